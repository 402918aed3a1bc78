/*
 * Checks the rewards met along the road of chapters: events, boxes, chests, sweeps and the income
 * that builds up over time. Most tests set a player's chapter directly and then try requests,
 * where `attempt` yields the refusal's text, or undefined if the request went through.
 */
import { MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { CommonRequest } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { TaskRequest } from "@/guide/task/protocol";
import { EventRequest } from "@/pve/events/protocol";
import { IncomeBag, RaidOp, RaidRequest } from "@/pve/offline/protocol";
import { WorldRequest } from "@/pve/world/protocol";
import { countOf } from "../core/goods/inventory";
import { updateProfile } from "../core/player/profile";

const RoadEvent = { Quiz: 1, Lottery: 2, Casket: 3, Sword: 5, Cards: 6, Tower: 7, Story: 8 };

/**
 * Starts a new server each time, and writes the chapter straight into the profile, so nothing is
 * earned on the way there.
 */
async function travellerAt(chapter: number) {
  const ann = (await startTestServer()).login("ann");
  ann.onServer((player) => updateProfile(player, { chapter }));
  return ann;
}

it("pays no event whose terms are not met", async () => {
  const ann = await travellerAt(30);
  for (const id of Object.values(RoadEvent)) expect(ann.attempt(CommonRequest.triggerEvent, id)).toContain("not met");
  // Starting the countdown is not enough: no time passes before the next line, so the casket is
  // still refused.
  ann.send(EventRequest.startCountDown, RoadEvent.Casket);
  expect(ann.attempt(CommonRequest.triggerEvent, RoadEvent.Casket)).toContain("not met");
});

it("takes one valid choice, and only for an event that has been reached", async () => {
  const ann = await travellerAt(7);
  expect(ann.attempt(EventRequest.choose, RoadEvent.Cards, 1)).toContain("not open");
  // A refused card must not use up the event, or the valid choice that follows would fail.
  expect(ann.attempt(EventRequest.choose, RoadEvent.Lottery, 4)).toContain("no such card");
  ann.send(EventRequest.choose, RoadEvent.Lottery, 3);
  expect(ann.attempt(EventRequest.choose, RoadEvent.Lottery, 1)).toContain("not open");
});

it("refuses boxes out of reach, income that has not accrued, a chest twice, and a sweep that costs more than agreed", async () => {
  const ann = await travellerAt(7);
  for (const target of [6, 10]) expect(ann.attempt(WorldRequest.chapterBox, target)).toContain("no box");
  expect(ann.attempt(RaidRequest.offlineReward, RaidOp.Receive)).toContain("no income");
  // The 0 is the price the player agrees to, which suits the first sweep because it is free.
  ann.send(RaidRequest.sweep, 0);
  ann.send(RaidRequest.chests, RaidOp.Chests);
  expect(ann.attempt(RaidRequest.chests, RaidOp.Chests)).toContain("no chest");
  // Gives her the means to pay, so the next refusal can only be about the agreed price.
  ann.gm(`give ${Currency.point} 1000`);
  expect(ann.attempt(RaidRequest.sweep, 0), "the free one is gone").toContain("dearer");
  expect(ann.attempt(RaidRequest.sweep, 200)).toBeUndefined();
});

it("brings as many bags to whoever collects his income often as to whoever comes once a day", async () => {
  const server = await startTestServer();
  const visitors = [10, 30, 120, 1440].map((minutes) => ({ minutes, client: server.login(`every ${minutes}`) }));
  for (const { client } of visitors) client.onServer((player) => updateProfile(player, { chapter: 30 }));
  // Steps of ten minutes suit the most frequent visitor. Over the day the four collect 144, 48, 12
  // and 1 times.
  for (let minute = 10; minute <= 1440; minute += 10) {
    server.advance(10 * MINUTE);
    const callers = visitors.filter(({ minutes }) => minute % minutes === 0);
    for (const { client } of callers) client.send(RaidRequest.offlineReward, RaidOp.Receive);
  }
  for (const { minutes, client } of visitors) {
    const bags = client.onServer((player) => Object.values(IncomeBag).map((tid) => countOf(player, tid)));
    // A day of 1440 minutes brings one bag per 30, 60 and 120 minutes. Whoever calls every ten
    // minutes comes before any bag is full, so the part accrued must carry over between visits.
    expect(bags, `every ${minutes} minutes`).toEqual([48, 24, 12]);
  }
});

it("lets a sweep do the task of collecting income, for a player who comes too early for any", async () => {
  const COLLECT_INCOME = 1304;
  const ann = await travellerAt(13);
  ann.gm(`task ${COLLECT_INCOME}`);
  // Shows that the task is still open, so that its completion below is owed to the sweep.
  expect(ann.attempt(TaskRequest.complete, COLLECT_INCOME)).toContain("no complete task");
  ann.send(RaidRequest.sweep, 0);
  expect(ann.attempt(TaskRequest.complete, COLLECT_INCOME)).toBeUndefined();
});
