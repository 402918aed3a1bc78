/*
 * Plays one veteran account through the chaos camp, its tasks and its treasure hunt on a test
 * server. Each test calls start, which moves the clock before the login, so that the run is found
 * on the day the test needs. Actions go through ask and fight as client requests, while state and
 * onServer look directly at what the server keeps.
 */
import { calendar } from "@sandbox/content/activity/calendar";
import { tierId } from "@sandbox/content/activity/defineActivity";
import { DAY, SECOND, startOfDay, VETERAN } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, test } from "vitest";
import { ChaosGoods, ChaosOp, ChaosTask, chaosCamps, chaosLife, HuntOp } from "@/activity/chaosCamp/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyPush, FunnyRequest } from "@/activity/model/protocol";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { MailPush } from "@/social/mail/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { fightOf } from "../battle/bossRoom/Room";
import { countOf } from "../core/goods/inventory";
import { ActivityRun } from "./ActivityRun";

/**
 * Counted from one: start advances 9 - 1 = 8 days before anyone logs in.
 */
const FIRST_DAY = 9;

async function start() {
  const server = await startTestServer();
  server.advance((FIRST_DAY - 1) * DAY);
  const ann = server.login(VETERAN);
  // Cloned, so that a state read earlier does not change with later requests. It is undefined if
  // the player has no run of that type.
  const state = (type: number = ActivityType.ChaosCamp) =>
    ann.onServer((player) => structuredClone(ActivityRun.ofType(player, type)[0]?.state.actData));
  return { server, ann, state };
}

/**
 * Gives the refusal's text, or undefined on success. Without an op no extra is sent, which the
 * hunt takes as a draw.
 */
const ask = (client: TestClient, type: number, op?: number) =>
  client.attempt(FunnyRequest.reward, null, null, null, tierId(type, 1), op ? { op } : undefined);

function fight(client: TestClient, damage: number): TestClient {
  client.send(MapRequest.enter, chaosCamps()[0]?.mapid ?? 0);
  // The id depends on the map and the floor, so it is read from the running fight; a blow at
  // another id would miss this boss.
  const id = client.onServer((player) => fightOf(player)?.room.bosses[0]?.id ?? 0);
  return client.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id, v: damage }] }]);
}

test("a boss of the chaos camp keeps its wounds, until it falls and its reward is taken", async () => {
  const { server, ann, state } = await start();
  const life = chaosLife(1);
  const tickets = () => ann.onServer((player) => countOf(player, ChaosGoods.ticket));
  const held = tickets();
  expect(ask(ann, ActivityType.ChaosCamp, ChaosOp.Sweep)).toContain("never fought");

  // Two such wounds leave about a fifth of the life, less than the best damage, so the sweep below
  // has to be cut to what is left. With a life of 1000: 400 + 400, then 200.
  const wound = Math.floor(life * 0.4);
  const told = fight(ann, wound).send(CampaignRequest.exit).last(FunnyPush.progress);
  expect(JSON.stringify(told)).toContain(`"wounds":${wound}`);
  expect(state()?.p5.boss).toMatchObject({ wounds: wound, best: wound });
  fight(ann, wound);
  // This fight is not left early, so the clock runs on second by second until its time is up and
  // the result arrives.
  for (let second = 0; second < 46; second++) server.advance(SECOND);
  expect(ann.last(MapPush.result)).toMatchObject({ damage: wound, nhp: life - 2 * wound, mhp: life });
  expect(ask(ann, ActivityType.ChaosCamp, ChaosOp.Claim)).toContain("still stands");

  expect(ask(ann, ActivityType.ChaosCamp, ChaosOp.Sweep)).toBeUndefined();
  expect(ann.last(CampaignPush.sweepResult)).toMatchObject({ damage: life - 2 * wound, nhp: 0 });
  // Two fights and one sweep cost a ticket each; the sweep refused at the start cost none.
  expect(tickets()).toBe(held - 3);
  // It counts for the tasks and the race, whenever its reward is claimed, and so does the fight that was left early.
  expect(state(ActivityType.ChaosTasks)?.p5.counts).toMatchObject({ [ChaosTask.Floors]: 1, [ChaosTask.Fights]: 3 });
  expect(ask(ann, ActivityType.ChaosCamp, ChaosOp.Sweep)).toContain("fallen");
  expect(ask(ann, ActivityType.ChaosCamp, ChaosOp.Claim)).toBeUndefined();
  // The claim clears the wounds but keeps the best damage for the next floor.
  expect(state()?.p5).toMatchObject({ floor: 1, boss: { wounds: 0, best: wound } });
});

test("a boss that falls just after the camp has closed is beaten, and his floor pays", async () => {
  const { server, ann } = await start();
  // Goes to 20 seconds before the camp's end, counting its days from today. The 30 seconds that
  // follow put the last blow 10 seconds after the end, in the same fight.
  server.advance(server.inWorld(({ now }) => startOfDay(now) + calendar.chaosCamp.days * DAY - 20 * SECOND - now));
  fight(ann, 1);
  server.advance(30 * SECOND);
  const id = ann.onServer((player) => fightOf(player)?.room.bosses[0]?.id ?? 0);
  ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id, v: chaosLife(1) }] }]);
  expect(ask(ann, ActivityType.ChaosCamp, ChaosOp.Claim)).toBeUndefined();
});

test("what the camp's tasks have earned comes by mail, if nobody claims it", async () => {
  const { server, ann } = await start();
  ann.logout();
  server.advance(7 * DAY);
  const client = server.login(VETERAN);
  // Letters may arrive with either push, so both are searched.
  const letters = [MailPush.all, MailPush.some].flatMap((push) => client.pushes(push)).flat();
  expect(letters).toContainEqual(expect.objectContaining({ key: "activity_pack", annex1: ChaosGoods.ticket }));
});

test("the treasures of a round come once each, and the great one opens the next round", async () => {
  const { ann, state } = await start();
  const hunt = ActivityType.ChaosHunt;
  const round = () => (state(hunt)?.p3 ?? 0) + 1;
  expect(ask(ann, hunt, HuntOp.NextRound)).toContain("not over");
  // The round has nine treasures, so the tenth draw is refused. By then the great one is certainly
  // among those found, whatever the order.
  for (let draw = 0; draw < 9; draw++) expect(ask(ann, hunt)).toBeUndefined();
  expect(ask(ann, hunt)).toBeDefined();
  expect(ask(ann, hunt, HuntOp.NextRound)).toBeUndefined();
  expect(round()).toBe(2);
});
