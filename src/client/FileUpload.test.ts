import { idOf, serviceForTestFile } from "../../test/service";
import { FileUpload, type UploadStep } from "./FileUpload";

const service = serviceForTestFile();
beforeAll(() => service.signIn("mia"));

const content = "x".repeat(1_000_000);
const file = {
  uri: `data:text/plain,${content}`,
  type: "text/plain",
  name: "notes.txt",
  size: content.length,
};

/** Uploads the file to a workspace, and returns all steps of the upload. */
async function uploadAndCollectSteps(workspace: string): Promise<UploadStep[]> {
  const channel = new FileUpload(service.client).createUploadFileChannel(file, idOf(workspace));
  const steps: UploadStep[] = [];
  for (;;) {
    const step = await new Promise<UploadStep>((resolve) =>
      channel.take((taken) => resolve(taken as UploadStep)),
    );
    steps.push(step);
    if (!("progress" in step)) return steps;
  }
}

test("reports the progress of an upload, and then the URL of the file", async () => {
  const steps = await uploadAndCollectSteps("acme");
  const progress = steps.flatMap((step) => ("progress" in step ? step.progress : []));
  expect(progress.length).toBeGreaterThan(5);
  expect(progress).toEqual([...progress].sort((a, b) => a - b));
  expect(progress.at(-1)).toBe(100);

  const url = steps.flatMap((step) => ("url" in step ? step.url : [])).join();
  expect(url).toMatch(/\.txt$/);
  expect(await (await fetch(url)).text()).toBe(content);
});

test("reports an error when an upload is refused or the connection breaks", async () => {
  expect(await uploadAndCollectSteps("bolt")).toMatchObject([
    { error: { params: { statusCode: 403 } } },
  ]);
  await service.control("POST faults", { path: "files/signature", drop: true });
  expect(await uploadAndCollectSteps("acme")).toMatchObject([{ error: { code: "FETCH_ERROR" } }]);
});
