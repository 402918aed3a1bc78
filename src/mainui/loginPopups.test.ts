/*
 * Tests the order of the login greetings and the point where they stop. Each case names the
 * greetings that queue a pop-up, starts with a new queue, and compares the greetings that ran with
 * those expected.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { CommonPush, CommonRequest, ONLINE } from "@/core/common/protocol";
import { defineFeature } from "@/core/features/defineFeature";
import { ActionQueueBase, ActionType } from "@/core/ui/actions/ActionQueueBase";
import { ActionQueueManager } from "@/core/ui/actions/ActionQueueManager";
import { addLoginPopup, greetPlayer, LoginPopup } from "./loginPopups";

class SomePopup extends ActionQueueBase<[]> {
  override readonly actionType = ActionType.OnMainScreen;
}

const app = await startTestApp(defineFeature({ models: () => ({ aqueue: ActionQueueManager.instance }) }));
const greeted: number[] = [];
let popups: readonly number[] = [];
// Registered out of order, with 25 as a newcomer between two named places, to show that the number
// decides.
for (const order of [LoginPopup.Ranks, LoginPopup.Offline, 25]) {
  addLoginPopup(order, () => {
    greeted.push(order);
    if (popups.includes(order)) App.aqueue.addAction(SomePopup);
  });
}

// In the third case the offline pop-up raises the limit from 1 to 2, so 25 still runs; its pop-up
// makes two, and Ranks is not reached.
it.each([
  { onLineStatus: ONLINE, shows: [], greetings: [LoginPopup.Offline, 25, LoginPopup.Ranks] },
  { onLineStatus: ONLINE, shows: [25], greetings: [LoginPopup.Offline, 25] },
  { onLineStatus: ONLINE, shows: [LoginPopup.Offline, 25], greetings: [LoginPopup.Offline, 25] },
  { onLineStatus: ONLINE, shows: [LoginPopup.Offline], greetings: [LoginPopup.Offline, 25, LoginPopup.Ranks] },
  { onLineStatus: 1, shows: [], greetings: [] },
])("reports the device, and greets until one has a pop-up beside the offline rewards: %j", (login) => {
  popups = login.shows;
  App.aqueue = new ActionQueueManager();
  app.push(CommonPush.onlineStatus, { onLineStatus: login.onLineStatus });
  greetPlayer();
  // The report is expected even when the status stops the greetings.
  expect(app.requests).toEqual([[CommonRequest.deviceInfo, 2]]);
  // `splice(0)` also empties the list for the next case.
  expect(greeted.splice(0)).toEqual(login.greetings);
});
