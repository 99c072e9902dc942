import { useEffect, useState, type ComponentProps } from "react";
import { Image as PlainImage } from "@/platform/image";
import { onRetrySignal } from "@/platform/retrySignal";

/** Image that tries again after it failed to load, for example when the device is back online. */
export function Image({ onError, ...props }: ComponentProps<typeof PlainImage>) {
  const [tries, setTries] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    if (!hasFailed) return;
    return onRetrySignal(() => {
      setHasFailed(false);
      setTries((count) => count + 1);
    });
  }, [hasFailed]);
  return (
    <PlainImage
      key={tries}
      {...props}
      onError={(event) => {
        setHasFailed(true);
        onError?.(event);
      }}
    />
  );
}
