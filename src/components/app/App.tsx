import { useEffect } from "react";
import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { appActions } from "../../store/app/actions";
import { appSelectors } from "../../store/app/selectors";
import { useDispatch, useSelector } from "../../store/views";

/** What a person sees first: the sign-in screens take this place. */
export function App() {
  const dispatch = useDispatch();
  const hasLoaded = useSelector(appSelectors.hasLoaded);
  useEffect(() => void dispatch(appActions.onInit()), [dispatch]);
  return (
    <View style={styles.screen}>
      {hasLoaded ? (
        <Text style={styles.text}>Nobody is signed in</Text>
      ) : (
        <ActivityIndicator accessibilityLabel="Loading" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "#fff" },
  text: { fontSize: 17 },
});
