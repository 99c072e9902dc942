import type { Ref } from "react";
import { FlatList, type ViewStyle } from "react-native";
import { useRowHeight } from "./section/useRowHeight";
import { useSpacesNavRows } from "./spaces/list/useSpacesNavRows";
import { SpacesHeader, SpacesHeaderModals } from "./spaces/SpacesHeader";
import { withSpacesHeaderModals, type SpacesHeaderProps } from "./spaces/withSpacesHeaderModals";
import { useTeamNavRows } from "./team/list/useTeamNavRows";
import { TeamHeader, TeamHeaderModals } from "./team/TeamHeader";
import { withTeamHeaderModals, type TeamHeaderProps } from "./team/withTeamHeaderModals";

interface LeftMenuNavProps {
  readonly listRef: Ref<FlatList>;
  readonly style: ViewStyle | false;
}

interface PropsWithSpacesHeader extends LeftMenuNavProps {
  readonly spacesHeader: SpacesHeaderProps;
}

interface PropsWithBothHeaders extends PropsWithSpacesHeader {
  readonly teamHeader: TeamHeaderProps;
}

function LeftMenuNavView({ listRef, style, spacesHeader, teamHeader }: PropsWithBothHeaders) {
  const rowHeight = useRowHeight();
  const rows = [
    <SpacesHeader key="spaces" {...spacesHeader} />,
    ...useSpacesNavRows(),
    <TeamHeader key="team" {...teamHeader} />,
    ...useTeamNavRows(),
  ];
  return (
    <>
      <FlatList
        ref={listRef}
        data={rows}
        keyExtractor={({ key }) => String(key)}
        getItemLayout={(_rows, index) => ({ length: rowHeight, offset: index * rowHeight, index })}
        renderItem={({ item }) => item}
        initialNumToRender={ROWS_PER_SCREEN}
        windowSize={5}
        style={style}
      />
      {/* Keep the modals outside the list, which unmounts headers that are scrolled out of view. */}
      <SpacesHeaderModals {...spacesHeader} />
      <TeamHeaderModals {...teamHeader} />
    </>
  );
}

/** List of spaces and conversations. Only the rows near the visible part are rendered. */
export const LeftMenuNav = withSpacesHeaderModals<LeftMenuNavProps>(
  withTeamHeaderModals<PropsWithSpacesHeader>(LeftMenuNavView),
);

const ROWS_PER_SCREEN = 20;
