import { generateConversationId } from "./ids";
import { makeObjectKeyPressId } from "./keys";

test("generates the same conversation ids and storage keys on every device", () => {
  const ofBoth = generateConversationId(["b", "a", "b"], "w");
  expect(ofBoth).toBe("9882a17e-1134-537d-bb3b-580a9a8a2c6d");
  expect(generateConversationId(["a", "b"], "w")).toBe(ofBoth);
  expect(makeObjectKeyPressId("c1", undefined)).toBe("messageKeypress::c1::");
});
