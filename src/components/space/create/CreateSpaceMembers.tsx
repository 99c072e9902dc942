import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { useUserSearch } from "@/components/common/people/useUserSearch";
import { AddMemberView } from "@/components/common/settings/AddMemberView";
import { RemovableMembers } from "@/components/space/members/RemovableMembers";
import { i18n } from "@/i18n/i18nSetup";
import { createSpaceActions } from "@/models/spaces/createSpace/actions";
import { createSpaceSelectors } from "@/models/spaces/createSpace/selectors";
import { useDispatch, useSelector, useStore } from "@/store/views";

// The user chooses the members of a new space here. They are added when the space is created.

export function CreateSpaceMembersScreen() {
  const dispatch = useDispatch();
  return (
    <RemovableMembers
      userIds={useSelector(createSpaceSelectors.selectSpaceMembers)}
      onRemove={(userId) => dispatch(createSpaceActions.onRemoveSpaceMember(userId))}
    />
  );
}

export const CreateSpaceMembersHeaderButton = () => (
  <HeaderButton
    text={i18n.t("Add")}
    onPress={() => NavigationService.navigate(Routes.CREATE_SPACE_MEMBER_ADD)}
  />
);

export function CreateSpaceMemberAddScreen() {
  const store = useStore();
  const search = useUserSearch(
    useSelector(createSpaceSelectors.selectInvitableOrganizationMembers),
    useSelector(createSpaceSelectors.selectSpaceMembers),
  );
  const onAdd = (userId: string) => {
    // Ignore a second press on the same user, whose row stays visible for a moment.
    if (createSpaceSelectors.selectSpaceMembers(store.getState()).includes(userId)) return;
    store.dispatch(createSpaceActions.onAddSpaceMember(userId));
  };
  return (
    <AddMemberView
      {...search}
      emptyUserListMessage={i18n.t("No users to add to space")}
      onItemPress={onAdd}
    />
  );
}
