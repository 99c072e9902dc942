import { chromium, type Browser, type Page } from "playwright-core";
import { createLocalServiceConfig } from "@/client/Config";
import type { PhonePlatform } from "@/platform/phone";
import { PASSWORD } from "../service/scenarios";
import { startService } from "../service/startService";
import { createControl, type Control } from "../test/control";
import { signIn, type OtherUser } from "../test/otherUser";
import { until } from "../test/until";

interface OpenOptions {
  /** Who is signed in already: "anna". */
  readonly person?: string;
  readonly phone?: PhonePlatform;
  readonly size?: { readonly width: number; readonly height: number };
}

interface Phones {
  /** Opens the app on a phone that has never seen it. */
  readonly open: (options?: OpenOptions) => Promise<Page>;
  readonly control: Control;
  /** Ends the service and starts it again; it keeps its data. */
  readonly restartService: () => Promise<void>;
  /** Somebody else, on another phone. */
  readonly signInElsewhere: (name: string) => Promise<OtherUser>;
}

/** For the top of a test file: a browser and a local service of its own, both new for each test. */
export function phonesForFile(): Phones {
  jest.setTimeout(180_000); // each step has a shorter limit of its own, which says what it waits for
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

  return {
    control,
    restartService: () => service.restart(),
    signInElsewhere: (name) => signIn(service.address, name),
    async open({ person, phone = "ios", size = { width: 390, height: 844 } } = {}) {
      const context = await browser.newContext({ viewport: size, hasTouch: true });
      // Whatever settings the app was built with.
      await context.addInitScript(
        (config) => void Object.assign(globalThis, { __kx3_config: config }),
        createLocalServiceConfig(service.address),
      );
      if (person) {
        // The context keeps the cookie for its pages.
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

/** Waits for a condition as long as `see` waits for a text: the app may still be starting. */
export const untilSeen = (condition: () => Promise<boolean>) => until(condition, 30_000);

/** Presses the button that has this in its name. */
export const press = (page: Page, name: string) => page.getByRole("button", { name }).click();

/** The same for a name that others contain. */
export const pressExactly = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).click();

/** Waits until a space or conversation is on the screen. */
export const seeSpace = (page: Page) => page.getByRole("tab", { name: "Chat" }).waitFor();

/** Opens the side menu, and waits until it marks this as open. */
export async function seeOpened(page: Page, name: string) {
  await pressExactly(page, "Menu");
  await page.locator("[aria-current=true]", { hasText: name }).waitFor();
}
