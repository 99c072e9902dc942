/*
 * Draws a planet with a ring, in a public and a private variant. `SpaceIcon` reads the privacy and
 * the colour of a space from the store and hands the colour to the matching variant. Both variants
 * are also exported, for places that have no space to look up.
 */
import type { StyleProp, ViewStyle } from "react-native";
import { createIcon } from "@/components/common/icons/createIcon";
import { colors } from "@/components/common/tokens/colors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { Path } from "@/platform/svg";
import { useSelector } from "@/store/views";

interface SpaceIconProps {
  readonly spaceId: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** Shows a planet in the colour of the space. Private spaces also have a padlock. */
export function SpaceIcon({ spaceId, style }: SpaceIconProps) {
  // The selectors expect the ID under the name `projectId`, so a space is looked up as a project.
  const space = { projectId: spaceId };
  const isPrivate = useSelector((state) => projectsSelectors.selectProjectIsPrivate(state, space));
  const color = useSelector((state) => projectsSelectors.selectProjectColor(state, space));
  const Icon = isPrivate ? PrivateSpaceIcon : PublicSpaceIcon;
  return <Icon color={color} style={style} />;
}

// The planet and its ring overlap. `evenodd` leaves the overlap empty, so that the ring is visible.

export const PublicSpaceIcon = createIcon(
  {
    width: 18,
    height: 18,
    shapes: (
      <Path
        fillRule="evenodd"
        transform="rotate(-45 9 9)"
        d="M2.5 9a6.5 6.5 0 1 0 13 0a6.5 6.5 0 1 0-13 0zM-2.5 9a11.5 1.7 0 1 0 23 0a11.5 1.7 0 1 0-23 0z"
      />
    ),
  },
  { color: colors.wisteriaColor },
);

/**
 * The shapes use a space of 40 by 40 units, not 18 by 18 as above, so paths can't be copied
 * between the icons unscaled. The arcs of radius 11 cut a round gap into the right side of the
 * planet and ring. Turning by -45 degrees moves that gap to the top right, where the unrotated
 * second path draws the padlock. The ring's left end starts outside the box, at x = -5, and the
 * same turn brings it to about 2.3.
 */
export const PrivateSpaceIcon = createIcon(
  {
    width: 40,
    height: 40,
    shapes: (
      <>
        <Path
          fillRule="evenodd"
          transform="rotate(-45 20 20)"
          d="M29.84 10.04A14 14 0 1 0 29.84 29.96A11 11 0 0 1 29.84 10.04zM24.12 16.35A25 3.7 0 1 0 24.12 23.65A11 11 0 0 1 24.12 16.35z"
        />
        <Path
          fillRule="evenodd"
          d="M26 8.5V6a4.3 4.3 0 0 1 8.6 0v2.5h.4a1.5 1.5 0 0 1 1.5 1.5v5.5a1.5 1.5 0 0 1-1.5 1.5h-9.4a1.5 1.5 0 0 1-1.5-1.5V10a1.5 1.5 0 0 1 1.5-1.5zM28.3 8.5h4V6a2 2 0 0 0-4 0z"
        />
      </>
    ),
  },
  { color: colors.wisteriaColor, size: { width: 20, height: 20 } },
);
