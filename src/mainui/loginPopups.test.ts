import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { CommonPush, CommonRequest, ONLINE } from "@/core/common/protocol";
import { addLoginPopup, greetPlayer, LoginPopup } from "./loginPopups";

const app = await startTestApp();
const greeted: number[] = [];
for (const order of [LoginPopup.Ranks, LoginPopup.Offline, 25]) addLoginPopup(order, () => greeted.push(order));

it.each([
  { onLineStatus: ONLINE, greetings: [LoginPopup.Offline, 25, LoginPopup.Ranks] },
  { onLineStatus: 1, greetings: [] },
])("reports the device, and at status $onLineStatus greets with $greetings", ({ onLineStatus, greetings }) => {
  app.push(CommonPush.onlineStatus, { onLineStatus });
  greetPlayer();
  expect(app.requests).toEqual([[CommonRequest.deviceInfo, 2]]);
  expect(greeted.splice(0)).toEqual(greetings);
});
