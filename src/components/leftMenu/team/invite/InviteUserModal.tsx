import { StyleSheet } from "react-native";
import { AlertText } from "@/components/common/AlertText";
import { doNothing } from "@/components/common/doNothing";
import { AuthButton } from "@/components/common/form/AuthButton";
import { FullScreenModal } from "@/components/common/overlay/FullScreenModal";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { ModalInput } from "@/components/leftMenu/section/ModalInput";
import { withInviteUser, type InviteUserProps } from "./withInviteUser";

const InviteUserModalView = ({
  isVisible = false,
  onClose = doNothing,
  inputProps,
  isValid,
  message,
  onInvite,
}: InviteUserProps) => (
  <FullScreenModal isVisible={isVisible} title="Invite user" onClose={onClose}>
    <ModalInput
      aria-label="Email"
      keyboardType="email-address"
      autoFocus
      {...inputProps}
      onSubmitEditing={onInvite}
    />
    <AlertText style={[styles.message, !isValid && styles.refusal]}>{message}</AlertText>
    <AuthButton text="Invite" onPress={onInvite} style={styles.submit} />
  </FullScreenModal>
);

export const InviteUserModal = withInviteUser(InviteUserModalView);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  message: {
    minHeight: 6 * gridCellSize,
    paddingTop: gridCellSize,
    color: colors.alertSuccessFontColor,
    fontSize: metrics.smallFontSize,
  },
  refusal: { color: colors.coralPinkTwoColor },
  submit: { marginTop: 0 },
});
