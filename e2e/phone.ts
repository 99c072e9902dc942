import { chromium, type Browser, type Page } from "playwright-core";
import { startService } from "../service/startService";
import { configFor } from "../src/client/Config";
import type { Phone } from "../src/platform/phone";
import { controlOf, type Control } from "../test/control";

interface OpenOptions {
  readonly phone?: Phone;
  readonly size?: { readonly width: number; readonly height: number };
}

interface Phones {
  /** Opens the app on a phone that has never seen it. */
  readonly open: (options?: OpenOptions) => Promise<Page>;
  readonly control: Control;
}

/** For the top of a test file: a browser and a local service of its own, both new for each test. */
export function phonesForFile(): Phones {
  let browser: Browser;
  let service: Awaited<ReturnType<typeof startService>>;
  beforeAll(async () => {
    service = await startService(0);
    browser = await chromium.launch({ executablePath: process.env["CHROMIUM"] ?? "chromium" });
  });
  afterAll(async () => {
    await browser?.close();
    await service.close();
  });

  const control: Control = (lever, order) => controlOf(service.address)(lever, order);
  beforeEach(() => control("POST reset"));

  return {
    control,
    async open({ phone = "ios", size = { width: 390, height: 844 } } = {}) {
      const context = await browser.newContext({ viewport: size, hasTouch: true });
      // Whatever settings the app was built with.
      await context.addInitScript(
        (config) => void Object.assign(globalThis, { __kx3_config: config }),
        configFor(service.address),
      );
      const page = await context.newPage();
      await page.goto(`${service.address}/?phone=${phone}`);
      return page;
    },
  };
}
