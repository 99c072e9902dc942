import { defineFlatActions } from "@/store/actions";

/** Actions of the form for a new space, which is spread over several screens. */
export const createSpaceActions = defineFlatActions("CreateSpaceModel", {
  onChangeSpaceName: (spaceName: string) => ({ spaceName }),
  onChangeSpacePurpose: (spacePurpose: string) => ({ spacePurpose }),
  onAddSpaceMember: (userId: string) => ({ userId }),
  onRemoveSpaceMember: (userId: string) => ({ userId }),
  onChangeSpaceColor: (spaceColor: string) => ({ spaceColor }),
  onChangeSpaceIsPrivate: (isPrivate: boolean) => ({ isPrivate }),
  onChangeIsCurrentUserFollowingSpace: (isFollowing: boolean) => ({ isFollowing }),
  /** Creates the space with this id from the data of the form. */
  onCreateSpace: (projectId: string) => ({ projectId }),
  onResetCreateSpaceData: () => undefined,
});
