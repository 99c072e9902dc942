import { chromium, type Browser, type Page } from "playwright-core";
import { createLocalServiceConfig } from "@/client/Config";
import type { PhonePlatform } from "@/platform/phone";
import { PASSWORD } from "../service/scenarios";
import { startService } from "../service/startService";
import { createControl, type Control } from "../test/control";
import { signIn, type OtherUser } from "../test/otherUser";
import { until } from "../test/until";

interface OpenOptions {
  /** User who is already signed in, such as "anna". By default, no user is signed in. */
  readonly person?: string;
  readonly phone?: PhonePlatform;
  readonly size?: { readonly width: number; readonly height: number };
}

interface Phones {
  /** Opens the app in a new browser profile without stored data. */
  readonly open: (options?: OpenOptions) => Promise<Page>;
  readonly control: Control;
  /** Stops the service and starts it again. The service keeps its data. */
  readonly restartService: () => Promise<void>;
  /** Signs in another user on another device. */
  readonly signInElsewhere: (name: string) => Promise<OtherUser>;
}

/** Starts a browser and a local service for a test file, with new data for each test. */
export function phonesForTestFile(): Phones {
  jest.setTimeout(180_000); // long: each step has its own timeout with a clearer message
  let browser: Browser;
  let service: Awaited<ReturnType<typeof startService>>;
  beforeAll(async () => {
    service = await startService(0);
    const executablePath = process.env["CHROMIUM"] ?? "/usr/bin/chromium";
    browser = await chromium.launch({ executablePath });
  });
  afterAll(async () => {
    await browser?.close();
    await service.close();
  });

  const control: Control = (lever, order) => createControl(service.address)(lever, order);
  beforeEach(() => control("POST reset"));
  // Close the pages. An app that stays open would mark messages of the next test as read.
  afterEach(() => Promise.all(browser.contexts().map((context) => context.close())));

  return {
    control,
    restartService: () => service.restart(),
    signInElsewhere: (name) => signIn(service.address, name),
    async open({ person, phone = "ios", size = { width: 390, height: 844 } } = {}) {
      const context = await browser.newContext({ viewport: size, hasTouch: true });
      // Use the local service, even if the app was built with other settings.
      await context.addInitScript(
        (config) => void Object.assign(globalThis, { __kx3_config: config }),
        createLocalServiceConfig(service.address),
      );
      if (person) {
        // Store the session cookie in the context, which sends it from all of its pages.
        await context.request.post(`${service.address}/api/authenticate/password`, {
          data: { login: `${person}@vendaro.test`, password: PASSWORD, type: "cookie" },
        });
      }
      const page = await context.newPage();
      await page.goto(`${service.address}/?phone=${phone}`);
      return page;
    },
  };
}

/** Waits until a text is on the screen. */
export const see = (page: Page, text: string) => page.getByText(text).waitFor();

/** Waits up to 30 seconds for a condition, because the app may still be starting. */
export const waitUntil = (condition: () => Promise<boolean>) => until(condition, 30_000);

/** Presses the button whose name contains this text. */
export const press = (page: Page, name: string) => page.getByRole("button", { name }).click();

/** Presses the button with exactly this name, even if other names contain it. */
export const pressExactly = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).click();

/** Waits until a space or conversation is on the screen. */
export const seeSpace = (page: Page) => page.getByRole("tab", { name: "Chat" }).waitFor();

/** Opens the side menu, and waits until this space or conversation is marked as open. */
export async function seeOpenInMenu(page: Page, name: string) {
  await pressExactly(page, "Menu");
  await page.locator("[aria-current=true]", { hasText: name }).waitFor();
}
