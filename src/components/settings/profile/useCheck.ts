import { useState } from "react";
import type { ValidationResult } from "@/components/common/form/formValidators";

/** Checks the text of a field, and keeps what is to be said against it until the next check. */
export function useCheck(validate: (text: string) => ValidationResult) {
  const [message, setMessage] = useState<string | null>(null);
  return {
    message,
    check: (text: string) => {
      const result = validate(text);
      setMessage(result.message);
      return result.isValid;
    },
  };
}
