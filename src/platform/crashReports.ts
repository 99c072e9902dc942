import { captureException, init } from "@sentry/react-native";

interface CrashReports {
  /** Reports to the service with this address from now on, also what nobody catches. */
  readonly start: (dsn: string, cleanText: (text: string) => string) => void;
  readonly report: (error: unknown, user: object, extra: Readonly<Record<string, unknown>>) => void;
}

/** An iPhone's own half would note the address of each request; the library's type lacks the option. */
const nativeOptions = { enableNetworkBreadcrumbs: false };

/** The crash-report service; null where there is none. */
export const crashReports: CrashReports | null = {
  start: (dsn, cleanText) =>
    init({
      ...nativeOptions,
      dsn,
      normalizeDepth: 10, // by default the service's answer in an error is too deep to be sent
      // The library's notes of what came before hold addresses of requests and whatever was logged.
      beforeBreadcrumb: () => null,
      beforeSend(event) {
        delete event.breadcrumbs; // the phone's own
        delete event.extra?.["__serialized__"]; // a thrown value that is no error, as it was
        for (const exception of event.exception?.values ?? []) {
          exception.value = cleanText(exception.value ?? "");
        }
        return event;
      },
    }),
  report: (error, user, extra) => void captureException(error, { user, extra }),
};
