/*
 * Checks that the latest line-up holds a fighter as soon as it is sent for, and goes back to the
 * pushed list after a reconnection.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { DivineExpeditionMsgProxy } from "./DivineExpeditionMsgProxy";
import divineFeature from "./feature";
import { DivinePush, FighterKind } from "./protocol";

it("counts on a fighter that was sent for, but not once the link has been lost", async () => {
  const app = await startTestApp(divineFeature);
  const latest = () => App.dem.getLatestList(FighterKind.Companion);
  app.push(DivinePush.lineUp, { [FighterKind.Companion]: [1] });
  // No push answers this request, so the 2 expected next can come only from what was sent.
  DivineExpeditionMsgProxy.sendUpBattle(FighterKind.Companion, 2);
  expect(latest()).toEqual([1, 2]);
  DispatcherManager.dispatch(QVEvent.GAME_RECONNECTION);
  expect(latest()).toEqual([1]);
});
