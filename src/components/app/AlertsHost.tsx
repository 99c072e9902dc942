import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { AppEventType } from "@/client/appEnums";
import type { AlertEvent } from "@/client/AppEventEmitter";
import { AppEventEmitter } from "@/client/serviceContainer";
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from "@/platform/safeArea";
import { AlertBanner, type AlertBannerProps } from "./AlertBanner";

interface ShownAlert extends Pick<AlertBannerProps, "kind" | "text"> {
  readonly key: number;
  readonly topic: string;
}

/**
 * Shows all alerts above the rest of the app. It uses neither the store nor a shared
 * `SafeAreaProvider`, so that alerts still work after an error in the rest of the app.
 */
export function AlertsHost() {
  const [alerts, setAlerts] = useState<readonly ShownAlert[]>([]);

  useEffect(() => {
    let key = 0;
    const show = ({ actionResult }: AlertEvent) => {
      const { kind, text } = actionResult.humanMessage;
      // Many requests may fail for one reason, so a new alert replaces one with the same topic.
      const { topic = text } = actionResult;
      key += 1;
      const alert = { key, topic, kind, text };
      setAlerts((shown) => [...shown.filter((other) => other.topic !== topic), alert]);
    };
    AppEventEmitter.on(AppEventType.ALERT, show);
    return () => AppEventEmitter.off(AppEventType.ALERT, show);
  }, []);

  if (alerts.length === 0) return null;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.place}>
      <AlertBanners
        alerts={alerts}
        onClose={(key) => setAlerts((shown) => shown.filter((alert) => alert.key !== key))}
      />
    </SafeAreaProvider>
  );
}

interface AlertBannersProps {
  readonly alerts: readonly ShownAlert[];
  readonly onClose: (key: number) => void;
}

function AlertBanners({ alerts, onClose }: AlertBannersProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ paddingTop: top }}>
      {alerts.map(({ key, ...alert }) => (
        <AlertBanner {...alert} key={key} onClose={() => onClose(key)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  /** Only as large as the banners, so that touches beside them reach the app. */
  place: { flex: 0, position: "absolute", top: 0, left: 0, right: 0 },
});
