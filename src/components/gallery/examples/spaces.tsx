import { ConversationAvatar } from "@/components/common/conversations/ConversationAvatar";
import { SpaceColorPicker } from "@/components/common/spaces/SpaceColorPicker";
import { SpaceIcon } from "@/components/common/spaces/SpaceIcon";
import { SpacePrivacyOptions } from "@/components/common/spaces/SpacePrivacyOptions";
import { colors } from "@/components/common/tokens/colors";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { WithState } from "@/components/gallery/WithState";
import { generateConversationId } from "@/store/ids";

export const spaceExamples: readonly ComponentExamples[] = [
  {
    file: "spaces/SpaceIcon",
    states: {
      public: <SpaceIcon spaceId="website" />,
      private: <SpaceIcon spaceId="hiring" />,
    },
  },
  {
    file: "conversations/ConversationAvatar",
    states: {
      "with three users": (
        <ConversationAvatar
          conversationId={generateConversationId(["anna", "mia", "igor"], "acme")}
        />
      ),
    },
  },
  {
    file: "spaces/SpaceColorPicker",
    background: colors.whiteTwoColor,
    states: {
      enabled: (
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
      enabled: (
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
