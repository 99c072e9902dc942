import { useRef, useState } from "react";
import { SectionList, StyleSheet, TouchableOpacity, View, type TextInput } from "react-native";
import { Button } from "@/components/common/Button";
import { BoxedInput } from "@/components/common/form/BoxedInput";
import { ChevronDownIcon } from "@/components/common/icons/icons";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { useToast } from "@/components/common/useToast";
import { i18n } from "@/i18n/i18nSetup";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { blurFocusedField } from "@/platform/keyboard";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { ignoreSecondPress } from "@/platform/secondPress";
import { useSelector } from "@/store/views";
import { TeamMemberRow } from "./TeamMemberRow";
import { useInvitationField } from "./useInvitationField";

/** Lists the users of the workspace on Android. A form above the list invites more users. */
export function TeamMembersScreenAndroid() {
  const { toast, showToast } = useToast();
  return (
    <View style={styles.screen}>
      <View style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>
          {i18n.t("Invite or manage team members")}
        </Text>
        <InvitationForm showMessage={showToast} />
        <TeamMemberList />
      </View>
      {toast}
    </View>
  );
}

function InvitationForm({ showMessage }: { readonly showMessage: (message: string) => void }) {
  const input = useRef<TextInput>(null);
  const [isInputValid, setIsInputValid] = useState(true);
  const { inputProps, invite } = useInvitationField({
    source: "workspace-members",
    onInvited: showMessage,
  });
  const onInvite = () => {
    const refusal = invite();
    setIsInputValid(!refusal);
    if (refusal) {
      showMessage(refusal);
      input.current?.focus();
    } else blurFocusedField();
  };
  return (
    <View style={styles.form}>
      <BoxedInput
        ref={input}
        aria-label={i18n.t("Email")}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        {...inputProps}
        isInvalid={!isInputValid}
        style={styles.input}
      />
      <Button text={i18n.t("Invite")} onPress={onInvite} style={styles.invite} />
    </View>
  );
}

/** Lists the active users. Owners and admins can also show the deactivated users. */
function TeamMemberList() {
  const [isDisabledUsersVisible, setIsDisabledUsersVisible] = useState(false);
  const activeIds = useSelector(
    organizationPeopleSelectors.selectCurrentOrganizationActivePeopleWithoutBot,
  );
  const deactivatedIds = useSelector(organizationsSelectors.selectDeactivatedUserIds);
  const isAdmin = useSelector(organizationPeopleSelectors.selectIsCurrentUserOrganizationAdmin);
  const { bottom } = useSafeAreaInsets();
  const active = { key: "active", data: activeIds };
  const deactivated = { key: "deactivated", data: isDisabledUsersVisible ? deactivatedIds : [] };
  return (
    <SectionList
      sections={isAdmin && deactivatedIds.length > 0 ? [active, deactivated] : [active]}
      keyExtractor={(userId) => userId}
      windowSize={5}
      renderItem={({ item: userId }) => <TeamMemberRow userId={userId} />}
      renderSectionHeader={({ section }) =>
        section === deactivated ? (
          <DisabledUsersButton
            isOpen={isDisabledUsersVisible}
            onPress={() => {
              // Ignore the second tap of a double tap. It would hide the deactivated users again.
              ignoreSecondPress();
              setIsDisabledUsersVisible(!isDisabledUsersVisible);
            }}
          />
        ) : null
      }
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{ paddingBottom: bottom }}
    />
  );
}

interface DisabledUsersButtonProps {
  readonly isOpen: boolean;
  readonly onPress: () => void;
}

const DisabledUsersButton = ({ isOpen, onPress }: DisabledUsersButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-expanded={isOpen}
    onPress={onPress}
    style={styles.switch}
  >
    <Text style={styles.switchText}>{i18n.t("Disabled users")}</Text>
    <ChevronDownIcon
      color={colors.cloudyBlueColor}
      style={[styles.chevron, isOpen && styles.turned]}
    />
  </TouchableOpacity>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 2 * gridCellSize, backgroundColor: colors.lightGreyColor },
  card: {
    flex: 1,
    padding: 4 * gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  title: { fontSize: metrics.mediumFontSize, fontWeight: metrics.boldFontWeight },
  form: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4 * gridCellSize,
    marginVertical: 4 * gridCellSize,
  },
  input: {
    flex: 1,
    minWidth: 0, // lets the field shrink, so that a browser keeps the button on the screen
    borderColor: colors.silverColor,
  },
  invite: { width: 80, paddingHorizontal: 0 },
  switch: {
    minHeight: minTouchHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    marginTop: 4 * gridCellSize,
  },
  switchText: { color: colors.cloudyBlueColor, fontWeight: metrics.boldFontWeight },
  chevron: { width: 3 * gridCellSize, height: 3 * gridCellSize },
  turned: { transform: [{ rotate: "180deg" }] },
});
