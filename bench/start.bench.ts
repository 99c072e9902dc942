import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { resolve } from "node:path";
import { chromium, type Browser } from "playwright-core";
import { servePage } from "../service/servePage";
import { startService } from "../service/startService";
import { printLine } from "./measure";

/** Limit for the code that runs until the sign-in form appears, relative to an empty app. */
const MAX_CODE_RATIO = 4.5;
/** Limit for the CPU time of the same start, which varies by 20% on busy computers. */
const MAX_TIME_RATIO = 3.5;
const ROUND_COUNT = 8;

let browser: Browser;
let service: Awaited<ReturnType<typeof startService>>;
const emptyAppServer = createServer(({ url = "" }, response) => {
  void servePage(resolve(__dirname, "../dist/emptyApp"), url, response);
});

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: process.env["CHROMIUM"] ?? "" });
  service = await startService(0);
  await new Promise<void>((done) => emptyAppServer.listen(0, "localhost", done));
});
afterAll(async () => {
  await browser?.close();
  await service?.close();
  emptyAppServer.close();
});

/** Measures the CPU time from opening a page until it shows the text. */
async function start(address: string, text: string, prepare?: () => void) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  if (prepare) await page.addInitScript(prepare);
  const inspector = await context.newCDPSession(page);
  // Measure CPU time, without the time that the page waits for a processor.
  await inspector.send("Performance.enable", { timeDomain: "threadTicks" });
  await page.goto(address);
  await page.getByText(text).waitFor({ state: "attached" });
  await page.getByText(text).evaluate(waitUntilUncovered);
  const { metrics } = await inspector.send("Performance.getMetrics");
  const seconds = metrics.find(({ name }) => name === "TaskDuration")?.value ?? 0;
  const codeLength = await page.evaluate(() => Number(Reflect.get(window, "codeLength")));
  await context.close();
  return { milliseconds: seconds * 1000, codeLength };
}

// The next two functions run in the page, not in Node.js.

/** Waits until the splash screen no longer covers the element. */
const waitUntilUncovered = (element: Element) =>
  new Promise<void>((done) => {
    const look = () => {
      const { left, top } = element.getBoundingClientRect();
      if (document.elementFromPoint(left + 1, top + 1) === element) done();
      else requestAnimationFrame(look);
    };
    look();
  });

/** Adds up the length of all modules that run. The bundler passes each to the function `__d`. */
function countExecutedCode() {
  type File = (...args: unknown[]) => void;
  type Define = (file: File, ...details: unknown[]) => void;
  let codeLength = 0;
  let define: Define;
  Object.defineProperty(window, "codeLength", { get: () => codeLength });
  Object.defineProperty(window, "__d", {
    get: () => define,
    set(original: Define) {
      define = (file, ...details) => {
        const countedFile: File = (...args) => {
          codeLength += String(file).length;
          file(...args);
        };
        original(countedFile, ...details);
      };
    },
  });
}

test("the app does not start much slower than an empty app", async () => {
  const { port } = emptyAppServer.address() as AddressInfo;
  const startEmptyApp = (prepare?: () => void) =>
    start(`http://localhost:${port}`, "Empty", prepare);
  const startApp = (prepare?: () => void) => start(service.address, "Sign in to Vendaro", prepare);

  const code =
    (await startApp(countExecutedCode)).codeLength /
    (await startEmptyApp(countExecutedCode)).codeLength;
  const emptyTimes: number[] = [];
  const times: number[] = [];
  for (let round = 0; round < ROUND_COUNT; round++) {
    emptyTimes.push((await startEmptyApp()).milliseconds);
    times.push((await startApp()).milliseconds);
  }
  const time = Math.min(...times) / Math.min(...emptyTimes);
  printLine(
    `Showing the sign-in form runs ${code.toFixed(1)} times as much code as an empty app, and takes ${time.toFixed(1)} times as long`,
  );
  expect(code).toBeLessThan(MAX_CODE_RATIO);
  expect(time).toBeLessThan(MAX_TIME_RATIO);
});
