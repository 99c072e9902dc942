import { captureException, init } from "@sentry/react-native";

interface CrashReports {
  /** Reports errors from now on, even uncaught ones. `cleanText` removes secrets from messages. */
  readonly start: (dsn: string, cleanText: (text: string) => string) => void;
  readonly report: (error: unknown, user: object, extra: Readonly<Record<string, unknown>>) => void;
}

/** Stops Sentry's iOS code from recording request URLs. Sentry's types lack this option. */
const nativeOptions = { enableNetworkBreadcrumbs: false };

/** Sends crash reports to Sentry. Null in a browser, where no reports are sent. */
export const crashReporter: CrashReports | null = {
  start: (dsn, cleanText) =>
    init({
      ...nativeOptions,
      dsn,
      normalizeDepth: 10, // the default depth would cut off the service's response in an error
      // Drop Sentry's breadcrumbs, because they contain request URLs and console output.
      beforeBreadcrumb: () => null,
      beforeSend(event) {
        delete event.breadcrumbs; // added by native code
        delete event.extra?.["__serialized__"]; // raw copy of a thrown value that is not an `Error`
        for (const exception of event.exception?.values ?? []) {
          exception.value = cleanText(exception.value ?? "");
        }
        return event;
      },
    }),
  report: (error, user, extra) => void captureException(error, { user, extra }),
};
