import { useState } from "react";
import type { ValidationResult } from "@/components/common/form/formValidators";

/**
 * Returns a function that validates the text of a field, and the error message of the last check.
 */
export function useTextValidation(validate: (text: string) => ValidationResult) {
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
