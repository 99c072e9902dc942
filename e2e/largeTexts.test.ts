import type { Locator } from "playwright-core";
import { phonesForTestFile, press } from "./phone";

const { open } = phonesForTestFile();

const screenSize = { width: 320, height: 568 };

async function expectOnScreen(control: Locator) {
  const { x, width } = (await control.boundingBox()) ?? { x: NaN, width: NaN };
  expect(x).toBeGreaterThanOrEqual(0);
  expect(x + width).toBeLessThanOrEqual(screenSize.width);
}

test("fits all controls on a small screen when texts are twice as large as usual", async () => {
  const page = await open({ person: "anna", size: screenSize });
  await page.addInitScript(() => {
    // oxlint-disable-next-line typescript/unbound-method
    const insertRule = CSSStyleSheet.prototype.insertRule;
    CSSStyleSheet.prototype.insertRule = function (rule, place) {
      const larger = rule.replace(/\b(font|font-size|line-height):([\d.]+px)/g, "$1:calc(2 * $2)");
      return insertRule.call(this, larger, place);
    };
  });
  await page.reload();

  await page.getByRole("tab", { name: "Board" }).click();
  await page.getByRole("button", { name: "More Options" }).first().click();
  await expectOnScreen(page.getByRole("switch"));
  await page.keyboard.press("Escape");

  await page.getByText("Dark theme").click();
  await press(page, "Description");
  await expectOnScreen(page.getByRole("button", { name: "Cancel" }));
});
