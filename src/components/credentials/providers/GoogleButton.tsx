import { useEffect, useState, type ComponentType } from "react";
import { Platform, StyleSheet } from "react-native";
import { GoogleApiClient } from "@/client/serviceContainer";
import { doNothing } from "@/components/common/doNothing";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { useDispatch } from "@/store/views";
import { ProviderButton } from "./ProviderButton";
import { useFailureAlert } from "./useFailureAlert";

interface GoogleButtonProps {
  readonly text?: string;
}

interface GoogleButtonViewProps extends GoogleButtonProps {
  readonly isDisabled: boolean;
  readonly onSignIn: () => void;
}

/** Wraps a button that signs the user in with Google. Shows an alert if the sign-in fails. */
const withGoogleSignInButton = (View: ComponentType<GoogleButtonViewProps>) =>
  function GoogleSignInButton(props: GoogleButtonProps) {
    const dispatch = useDispatch();
    const [isDisabled, setIsDisabled] = useState(true);
    useEffect(() => {
      GoogleApiClient.isAvailable().then((isAvailable) => setIsDisabled(!isAvailable), doNothing);
    }, []);
    useFailureAlert(currentUserSelectors.onSignInWithGoogleAccountActionResult);

    return (
      <View
        {...props}
        isDisabled={isDisabled}
        onSignIn={() => dispatch(currentUserActions.onSignInWithGoogleAccount())}
      />
    );
  };

const GoogleButtonView = ({
  text = "Sign in with Google",
  isDisabled,
  onSignIn,
}: GoogleButtonViewProps) => (
  <ProviderButton
    logo={isDisabled ? greyLogo : logo}
    logoSize={25}
    text={text}
    style={[styles.button, isDisabled && styles.disabled]}
    textStyle={isDisabled ? styles.disabledText : styles.text}
    isDisabled={isDisabled}
    onPress={onSignIn}
  />
);

export const GoogleButton = withGoogleSignInButton(GoogleButtonView);

const logo: number = require("./g-icon.png");
const greyLogo: number = require("./g-icon-grey.png");

const styles = StyleSheet.create({
  button: {
    marginVertical: 2 * metrics.gridCellSize,
    backgroundColor: colors.whiteTwoColor,
    ...Platform.select({
      android: { elevation: 3 },
      default: { boxShadow: `0 1px 4px ${colors.black25Color}` },
    }),
  },
  disabled: { backgroundColor: colors.whiteColor },
  text: { color: colors.darkGreyBlueColor },
  disabledText: { color: colors.warmGreyColor },
});
