import { NotificationType } from "@/models/notifications/notificationEnums";
import { generateConversationId } from "@/store/conversationId";
import { idOf } from "../service/scenarios";
import { getRecordedRequests } from "../test/control";
import { until } from "../test/until";
import { devicesForTestFile } from "./devices";

const { signIn, restart, control } = devicesForTestFile();

const createPush = (type: NotificationType, target: object) => ({
  title: "Mia",
  body: "Hi",
  organizationId: idOf("acme"),
  notificationType: String(type),
  data: JSON.stringify(target),
});
const cardPush = createPush(NotificationType.TASK_MESSAGE_SENT, {
  taskId: idOf("Contact form loses long messages"),
  projectId: idOf("Website"),
});
const conversationPush = createPush(NotificationType.CONVERSATION_MESSAGE_SENT, {
  conversationId: generateConversationId([idOf("anna"), idOf("mia")], idOf("acme")),
  projectType: "direct-chat",
});

test("shows the card or chat of a push message when a tap on the message opens the app", async () => {
  const mia = restart(await signIn("android", "mia"), { tapped: cardPush });
  await mia.see("Anything above 2,000 letters.");
  await mia.reopen(conversationPush);
  await mia.see("Lunch at one?");
});

test("opens a card in another workspace when the user taps a push message about the card", async () => {
  const anna = await signIn("ios", "anna");
  const target = { taskId: idOf("Tune the piano"), projectId: idOf("Recordings") };
  const pianoPush = createPush(NotificationType.TASK_MESSAGE_SENT, target);
  anna.pushes.open({ ...pianoPush, organizationId: idOf("bolt") });
  await anna.see("No conversations in this task.");
});

test.each([
  ["ios", "active"],
  ["ios", "background"],
  ["android", "active"],
  ["android", "background"],
] as const)("shows a push message only once on %s (app state: %s)", async (phone, appState) => {
  const adam = await signIn(phone, "adam");
  adam.moveTo(appState);
  await adam.pushes.receive(cardPush);
  await until(() => [...adam.pushes.shown.values()].includes("Mia: Hi"));
  expect(adam.pushes).toMatchObject({ alerts: ["Mia: Hi"], shown: { size: 1 } });
});

test("still shows push messages when the service refuses the app's first request in the background", async () => {
  const anna = await signIn("ios", "anna");
  const path = "users/self";
  await control("DELETE requests");
  await control("POST faults", { path, status: 401, times: 1 });
  const restarted = restart(anna, { appState: "background" });
  await until(async () =>
    (await getRecordedRequests(control)).some((request) => request.path === path),
  );
  await new Promise((resolve) => setTimeout(resolve, 1000)); // until the app has handled the response
  await restarted.pushes.receive(cardPush);
  expect([...restarted.pushes.shown.values()]).toEqual(["Mia: Hi"]);

  restarted.moveTo("active");
  await restarted.see("The new photos are here.");
});
