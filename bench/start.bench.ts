import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { resolve } from "node:path";
import { chromium, type Browser } from "playwright-core";
import { servePage } from "../service/servePage";
import { startService } from "../service/startService";
import { print } from "./measure";

/** How much longer a browser may compute until the sign-in form stands than for an empty app. */
const HIGHEST_RATIO = 3;
const ROUNDS = 10;

/** In the page. The splash screen covers the form until the app knows that nobody is signed in. */
const waitUntilUncovered = (element: Element) =>
  new Promise<void>((done) => {
    const look = () => {
      const { left, top } = element.getBoundingClientRect();
      if (document.elementFromPoint(left + 1, top + 1) === element) done();
      else requestAnimationFrame(look);
    };
    look();
  });

/** Milliseconds that the page computes until a text stands where nothing covers it. */
async function timeStart(address: string, text: string) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const inspector = await context.newCDPSession(page);
  // The time that it has a processor, which others on the machine hardly change.
  await inspector.send("Performance.enable", { timeDomain: "threadTicks" });
  await page.goto(address);
  await page.getByText(text).waitFor({ state: "attached" });
  await page.getByText(text).evaluate(waitUntilUncovered);
  const { metrics } = await inspector.send("Performance.getMetrics");
  await context.close();
  return (metrics.find(({ name }) => name === "TaskDuration")?.value ?? 0) * 1000;
}

let browser: Browser;
let service: Awaited<ReturnType<typeof startService>>;
const emptyApp = createServer(({ url = "" }, response) => {
  void servePage(resolve(__dirname, "../dist/emptyApp"), url, response);
});

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: process.env["CHROMIUM"] ?? "" });
  service = await startService(0);
  await new Promise<void>((done) => emptyApp.listen(0, "localhost", done));
});
afterAll(async () => {
  await browser?.close();
  await service?.close();
  emptyApp.close();
});

test("the sign-in form stands not much later than an empty app", async () => {
  const { port } = emptyApp.address() as AddressInfo;
  const empty: number[] = [];
  const signIn: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    empty.push(await timeStart(`http://localhost:${port}`, "Empty"));
    signIn.push(await timeStart(service.address, "Sign in to Vendaro"));
  }
  const [first, second] = [Math.min(...empty), Math.min(...signIn)];
  const ratio = second / first;
  print(
    `An empty app stands after ${first.toFixed()} ms, the sign-in form after ${second.toFixed()} ms, ${ratio.toFixed(1)} times that`,
  );
  expect(ratio).toBeLessThan(HIGHEST_RATIO);
});
