/*
 * Shows the colour picker and the privacy options of a space as gallery entries. The pressable
 * states keep their value in WithState, whose setter goes back in as the change handler, so a
 * press redraws the component with the new value.
 */
import { SpaceColorPicker } from "@/components/common/spaces/SpaceColorPicker";
import { SpacePrivacyOptions } from "@/components/common/spaces/SpacePrivacyOptions";
import { colors } from "@/components/common/tokens/colors";
import type { GalleryEntry } from "@/components/gallery/GalleryEntry";
import { WithState } from "@/components/gallery/WithState";

/**
 * WithState gets an explicit string type so that the setter takes other colours too, even if the
 * colour token has a literal type.
 */
export const spaceEntries: readonly GalleryEntry[] = [
  {
    file: "spaces/SpaceColorPicker",
    background: colors.whiteTwoColor,
    states: {
      "to press": (
        <WithState<string> initial={colors.clearBlueColor}>
          {(color, setColor) => <SpaceColorPicker selectedColor={color} onUpdateColor={setColor} />}
        </WithState>
      ),
      disabled: <SpaceColorPicker selectedColor={colors.clearBlueColor} isDisabled />,
    },
  },
  {
    file: "spaces/SpacePrivacyOptions",
    background: colors.whiteTwoColor,
    states: {
      "to press": (
        <WithState initial={false}>
          {(isPrivate, setIsPrivate) => (
            <SpacePrivacyOptions isPrivate={isPrivate} onSetIsPrivate={setIsPrivate} />
          )}
        </WithState>
      ),
      disabled: <SpacePrivacyOptions isPrivate isDisabled onSetIsPrivate={() => undefined} />,
    },
  },
];
