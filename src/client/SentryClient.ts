import { crashReporter } from "@/platform/crashReports";
import { removeUrlSecrets } from "./copyWithoutSecrets";

export interface SentryClient {
  readonly init: () => void;
  readonly captureException: (
    error: unknown,
    user: object,
    extra: Readonly<Record<string, unknown>>,
  ) => void;
}

/** Creates a client that sends crash reports. Without a `sentryDSN`, it does nothing. */
export function createSentryClient({ sentryDSN }: { readonly sentryDSN?: string }): SentryClient {
  if (!crashReporter || !sentryDSN) return { init() {}, captureException() {} };
  const { start, report } = crashReporter;
  return { init: () => start(sentryDSN, removeUrlSecrets), captureException: report };
}
