import { defineFlatActions } from "@/store/actions";

/** The form of a new space, which the person fills in on several screens. */
export const createSpaceActions = defineFlatActions("CreateSpaceModel", {
  onChangeSpaceName: (spaceName: string) => ({ spaceName }),
  onChangeSpacePurpose: (spacePurpose: string) => ({ spacePurpose }),
  onAddSpaceMember: (userId: string) => ({ userId }),
  onRemoveSpaceMember: (userId: string) => ({ userId }),
  onChangeSpaceColor: (spaceColor: string) => ({ spaceColor }),
  onChangeSpaceIsPrivate: (isPrivate: boolean) => ({ isPrivate }),
  onChangeIsCurrentUserFollowingSpace: (isFollowing: boolean) => ({ isFollowing }),
  /** Makes the space, which gets this id. */
  onCreateSpace: (projectId: string) => ({ projectId }),
  onResetCreateSpaceData: () => undefined,
});
