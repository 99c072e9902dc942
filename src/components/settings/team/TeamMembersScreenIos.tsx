import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { TabNavigation } from "@/components/common/header/TabNavigation";
import { SettingsUserList } from "@/components/common/settings/SettingsUserList";
import { colors } from "@/components/common/tokens/colors";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { useDispatch, useSelector } from "@/store/views";
import { TransferOwnershipModal, UserDeactivationConfirmationModal } from "./memberModals";

type Tab = "active" | "deactivated";
type Dialog = "options" | "transfer" | "deactivation";

const tabItems = [
  { key: "active", text: i18n.t("Active") },
  { key: "deactivated", text: i18n.t("Deactivated") },
] as const;

/**
 * Lists the users of the workspace on iOS. Owners and admins can press another user to see options.
 */
export function TeamMembersScreenIos() {
  const [selectedTab, setSelectedTab] = useState<Tab>("active");
  const activeIds = useSelector(
    organizationPeopleSelectors.selectCurrentOrganizationActivePeopleWithoutBot,
  );
  const deactivatedIds = useSelector(organizationsSelectors.selectDeactivatedUserIds);
  const currentUserId = useSelector(usersSelectors.selectCurrentUserId);

  const [selectedUserId, setSelectedUserId] = useState("");
  const [openDialog, setOpenDialog] = useState<Dialog | null>(null);
  const closeDialog = () => setOpenDialog(null);
  const options = useMemberActions(
    selectedUserId,
    deactivatedIds.includes(selectedUserId),
    setOpenDialog,
  );

  return (
    <View style={styles.screen}>
      <TabNavigation
        tabItems={tabItems}
        selectedTab={selectedTab}
        onChangeTab={setSelectedTab}
        wrapperBackgroundColorIOS={colors.lightGreyColor}
      />
      <SettingsUserList
        key={selectedTab}
        userIds={selectedTab === "active" ? activeIds : deactivatedIds}
        userNamesByIds={useSelector(usersSelectors.selectUsersName)}
        areItemsClickable={useSelector(
          organizationPeopleSelectors.selectIsCurrentUserOrganizationAdmin,
        )}
        onItemPress={(userId) => {
          if (userId === currentUserId) return;
          setSelectedUserId(userId);
          setOpenDialog("options");
        }}
        selectedUserId={selectedUserId}
        isActionSheetOpen={openDialog === "options"}
        onCloseActionSheet={closeDialog}
        listOptions={options.map(({ text }) => text)}
        destructiveOptions={[DISABLE_USER_TEXT]}
        onOptionSelect={(index) => {
          closeDialog();
          options[index]?.onSelect();
        }}
      >
        <TransferOwnershipModal
          userId={selectedUserId}
          isVisible={openDialog === "transfer"}
          onClose={closeDialog}
        />
        <UserDeactivationConfirmationModal
          userId={selectedUserId}
          isVisible={openDialog === "deactivation"}
          onClose={closeDialog}
        />
      </SettingsUserList>
    </View>
  );
}

const DISABLE_USER_TEXT = i18n.t("Disable user");

/** Returns the options for a user. All admins see all options, but the service may refuse some. */
function useMemberActions(
  userId: string,
  isDeactivated: boolean,
  openDialog: (dialog: Dialog) => void,
) {
  const dispatch = useDispatch();
  if (isDeactivated) {
    return [
      {
        text: i18n.t("Reactivate user"),
        onSelect: () => dispatch(organizationsActions.onReactivateUserFromOrganization(userId)),
      },
    ];
  }
  return [
    {
      text: i18n.t("Resend invitation"),
      onSelect: () => dispatch(organizationsActions.onResendInvitation(userId)),
    },
    { text: i18n.t("Transfer ownership"), onSelect: () => openDialog("transfer") },
    { text: DISABLE_USER_TEXT, onSelect: () => openDialog("deactivation") },
  ];
}

/** Opens the form that invites users. Hidden from guests, because they may not invite anyone. */
export function TeamMembersInviteHeaderButton() {
  const isGuest = useSelector(organizationPeopleSelectors.selectIsCurrentUserOrganizationGuest);
  if (isGuest) return null;
  return (
    <HeaderButton
      text={i18n.t("Invite")}
      onPress={() => NavigationService.navigate(Routes.INVITE_TO_WORKSPACE)}
    />
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
