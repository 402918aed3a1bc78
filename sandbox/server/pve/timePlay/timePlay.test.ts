/*
 * Plays the time worlds through a test server and its clients: the door's tasks, the bosses with
 * their seasons, lists and mail, and the camps with their companions. Requests go the way a
 * client's would, while onServer reaches into the player's state to set up or read what no request
 * offers. With attempt a refusal comes back as text, and undefined means success. Time moves only
 * by server.advance, so season ends and gathered goods can be met to the second.
 */
import { DOOR_CHAPTER } from "@sandbox/content/pve/timePlay";
import { DAY, found, HOUR, SECOND, VETERAN } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { SwitchId } from "@/core/switches/SwitchId";
import { sequence, sumOf } from "@/core/utils/lists";
import { TaskCondition, TaskRequest, TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import { METER_SECONDS } from "@/pve/modes/meter";
import { cycleOf, sweepFloor } from "@/pve/outputCamps/rules";
import {
  BOSS_RANKS,
  CAMP_SWITCHES,
  HitOp,
  TIME_TICKET,
  TIME_WORLDS,
  TimePush,
  TimeRequest,
  TravelOp,
  UpOp,
} from "@/pve/timePlay/protocol";
import { PassType } from "@/shop/passes/rules";
import { MailPush, MailRequest } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { charge, countOf, give } from "../../core/goods/inventory";
import { updateProfile } from "../../core/player/profile";
import { isOpen } from "../../core/switches";
import { countTask } from "../../guide/tasks/taskBook";
import { stateOf } from "../../shikigami/shikigami";
import { recordOf } from "../../shop/passes/passBook";
import { addRankScore, rankScoreOf } from "../../social/ranks/tally";
import { lifeOf } from "./bossStates";
import { timeCampsOf } from "./camps";

/**
 * The first boss camp in the table. The tests read its damage in BOSS_RANKS[1], so it has to
 * belong to world 1.
 */
const bossCamp = () => TemplateManager.getRows("camptemp").find(({ type }) => type === CampType.TimeBoss);
const BOSS = () => bossCamp()?.tid ?? 0;
/**
 * Asks anew each time, which also turns the season over if it has ended. The push is keyed by map
 * id, so the lookup by tid needs both to be the same for this camp.
 */
const bossOf = (client: TestClient) => client.send(TimeRequest.travel, TravelOp.Ask).last(TimePush.travel)?.b[BOSS()];

/**
 * Each hit takes a ticket, so the caller has to provide enough. The limit of 50 ends the loop if
 * the boss never falls; the loop also stops when no state comes back.
 */
function fell(client: TestClient): void {
  for (let hits = 0; hits < 50 && bossOf(client)?.hp; hits++) client.send(TimeRequest.hit, HitOp.Hit, BOSS());
}

it("opens the worlds to whoever has finished the door's tasks", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  // Far enough in chapters that the tasks asking for one are fulfilled from the start.
  ann.onServer((player) => updateProfile(player, { chapter: DOOR_CHAPTER + 3, gp: 1e12 }));
  const open = () =>
    ann.onServer((player) => [SwitchId.SpacetimeDoor, CAMP_SWITCHES[1]].map((id) => isOpen(player, id)));
  for (const { tid, type } of taskRows(TaskType.TimeDoor)) {
    // Checked before each task, the last included, so all but one are shown not to be enough.
    expect(open()).toEqual([false, false]);
    if (type !== TaskCondition.Chapter) {
      // Refused while nothing is counted, then accepted after 200 are, which shows that the count
      // decides.
      expect(ann.attempt(TaskRequest.complete, tid)).toContain("no complete task");
      ann.onServer((player) => countTask(player, type, 200));
    }
    expect(ann.attempt(TaskRequest.complete, tid)).toBeUndefined();
  }
  expect(open()).toEqual([true, true]);
});

it("keeps a boss's wounds, pays for its fall once, and begins anew with each season", async () => {
  const server = await startTestServer();
  const ann = server.login(VETERAN);
  ann.onServer((player) => give(player, [{ tid: TIME_TICKET, count: 100 }], GoodsReason.Quiet));
  expect(ann.attempt(TimeRequest.travel, TravelOp.Sweep, BOSS())).toContain("never fought");
  // Read and not taken to be 100, as a veteran is seeded with goods of his own.
  const held = ann.onServer((player) => countOf(player, TIME_TICKET));
  const life = bossOf(ann)?.mhp ?? 0;
  ann.send(TimeRequest.hit, HitOp.Hit, BOSS());
  expect(ann.onServer((player) => countOf(player, TIME_TICKET))).toBe(held - 1);
  expect(bossOf(ann)?.hp).toBeLessThan(life);
  // A wounded boss pays nothing yet.
  expect(ann.attempt(TimeRequest.travel, TravelOp.Claim, BOSS())).toContain("still stands");

  const beaten = () => ann.onServer((player) => recordOf(player, PassType.Boss).value);
  const beatenBefore = beaten();
  fell(ann);
  // Several hits, but one fall counted for the pass.
  expect(beaten()).toBe(beatenBefore + 1);
  // The fallen boss takes no more hits until it is claimed.
  expect(ann.attempt(TimeRequest.hit, HitOp.Hit, BOSS())).toContain("no boss");
  expect(ann.attempt(TimeRequest.travel, TravelOp.Claim, BOSS())).toBeUndefined();
  // The second claim meets the boss of floor 2, which is unhurt, so the first reward cannot be had
  // twice.
  expect(ann.attempt(TimeRequest.travel, TravelOp.Claim, BOSS())).toContain("still stands");
  expect(bossOf(ann)).toMatchObject({ l: 2 });
  // Exactly the boss's life, since the last hit is cut to what was left: 400 + 400 + 200 for a
  // life of 1000, and not 1200.
  expect(ann.send(RankRequest.list, BOSS_RANKS[1]).last(RankPush.list)?.score).toBe(life);

  // Floor 2 falls and is left unclaimed over the season's end. Floor 1 was claimed, so one letter
  // is due and not two.
  fell(ann);
  // A season's length crosses exactly one season's end, whatever day the test starts on.
  server.advance(7 * DAY);
  const letters = ann.pushes(MailPush.some).flat();
  expect(letters.filter(({ key }) => key === "time_boss_unclaimed")).toHaveLength(1);
  // The veteran may be rewarded for other lists too, so each letter is opened and its first
  // argument, the list's name, picks out this boss's.
  const lists = letters
    .filter(({ key }) => key === "rank_reward")
    .map(({ eid }) => ann.send(MailRequest.open, null, eid).last(MailPush.details)?.[0]?.args?.[0]);
  expect(lists.filter((list) => list === `${bossCamp()?.name}伤害榜`)).toHaveLength(1);
  expect(ann.send(RankRequest.list, BOSS_RANKS[1]).last(RankPush.list)?.score).toBe(0);
  // Back on floor 1 with its full life, and with nothing left to sweep.
  expect(bossOf(ann)).toMatchObject({ l: 1, hp: life, best: 0 });
});

it("has rivals in a world's list for a player who fells its boss on two floors a day", async () => {
  const server = await startTestServer();
  const ann = server.login(VETERAN);
  server.advance(6 * DAY);
  const camp = found(bossCamp(), "no boss");
  // Two floors a day over seven days make 14, each counted with its full life.
  const damage = sumOf(sequence(14, 1), (floor) => lifeOf(camp, floor));
  // Written straight to the tally, which spares the fights and tickets.
  ann.onServer((player) => addRankScore(player, BOSS_RANKS[1], damage));
  const { order = 0, rank = [] } = ann.send(RankRequest.list, BOSS_RANKS[1]).last(RankPush.list) ?? {};
  // Someone is ahead of the player, and someone behind him, so the list is neither beyond reach
  // nor won without effort.
  expect(order).toBeGreaterThan(1);
  expect(order).toBeLessThan(rank.length);
});

it("puts out no more tickets than the bosses of a season take", async () => {
  const server = await startTestServer();
  const ann = server.login(VETERAN);
  const bosses = TemplateManager.getRows("camptemp").filter(({ type }) => type === CampType.TimeBoss);
  ann.onServer((player) => {
    // Starts from no tickets, so that those used below all come from the camps.
    charge(player, [{ tid: TIME_TICKET, count: countOf(player, TIME_TICKET) }], GoodsReason.Quiet);
    const camps = timeCampsOf(player);
    const { floors, off } = camps.expeditionInfo;
    for (const { tid, sp2 } of TIME_WORLDS.flatMap((world) => camps.campsOfArea(world))) {
      // Puts each camp of all the worlds at the floor its sp2 names and starts its gathering now,
      // so the output is that of a player who has cleared them.
      floors[tid] = Number(sp2);
      off[tid] = player.second;
    }
  });
  for (let day = 1; day <= 4; day++) {
    server.advance(DAY);
    for (const world of TIME_WORLDS) ann.send(TimeRequest.collect, world);
    // Claims first, since a fallen boss would refuse the hit. A claim that is refused is ignored,
    // and the result tells whether the hit went through.
    const strike = ({ tid }: { tid: number }) => {
      ann.attempt(TimeRequest.travel, TravelOp.Claim, tid);
      return !ann.attempt(TimeRequest.hit, HitOp.Hit, tid);
    };
    // The filter does the work: each round hits every boss once, and the loop ends when none takes
    // a hit, for want of tickets or of bosses.
    while (bosses.filter(strike).length > 0);
  }
  // Tickets left over would mean that the bosses ran out first.
  expect(ann.onServer((player) => countOf(player, TIME_TICKET))).toBe(0);
});

it("pays for a boss that falls just after its season", async () => {
  const server = await startTestServer();
  const ann = server.login(VETERAN);
  ann.onServer((player) => give(player, [{ tid: TIME_TICKET, count: 50 }], GoodsReason.Quiet));
  fell(ann);
  // Moves the player to floor 2, so that the boss he fights differs from the floor 1 boss of the
  // next season. The push that follows carries the season's end.
  ann.send(TimeRequest.travel, TravelOp.Claim, BOSS());
  const { etime = 0 } = ann.last(TimePush.travel) ?? {};
  // Enters ten seconds before the season ends; the advance of twenty below puts the blow ten
  // seconds after it.
  server.advance(etime - ann.onServer(({ now }) => now) - 10 * SECOND);
  const [boss] = ann.send(MapRequest.enter, bossCamp()?.mapid ?? 0).last(MapPush.nodes) ?? [];
  server.advance(20 * SECOND);
  // Enough to fell the boss at one blow. The player's state is on floor 1 by then, so the reward
  // can reach him only by the letter that settle sends.
  ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: boss?.id ?? 0, v: 1e12 }] }]);
  const letters = ann.pushes(MailPush.some).flat();
  // One letter only: the turn of the season owes nothing for this boss, which still stood at that
  // time.
  expect(letters.filter(({ key }) => key === "time_boss_unclaimed")).toHaveLength(1);
  // The late blow has left no mark on the new season's boss.
  expect(bossOf(ann)).toMatchObject({ l: 1, best: 0 });
});

it("counts what a boss has lost for whoever walks away from it", async () => {
  const ann = (await startTestServer()).login(VETERAN);
  const mapId = bossCamp()?.mapid ?? 0;
  ann.onServer((player) => give(player, [{ tid: TIME_TICKET, count: 1 }], GoodsReason.Quiet));
  const [boss] = ann.send(MapRequest.enter, mapId).last(MapPush.nodes) ?? [];
  ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: boss?.id ?? 0, v: 10 }] }]);
  // Leaving brings no fight result, so the state must come with the push made on leaving the map.
  const { hp = 0, mhp, best } = ann.send(MapRequest.exit).last(TimePush.travel)?.b[mapId] ?? {};
  expect([hp, best]).toEqual([(mhp ?? 0) - 10, 10]);
  // The list has the blow as well, though the fight was never finished.
  expect(ann.onServer((player) => rankScoreOf(player, BOSS_RANKS[1]))).toBe(10);
});

it("counts what a player had done by the time that his link was lost, and gives his ticket back", async () => {
  const server = await startTestServer();
  const ann = server.login(VETERAN);
  ann.onServer((player) => give(player, [{ tid: TIME_TICKET, count: 1 }], GoodsReason.Quiet));
  // Read after the ticket is given and before entry takes it, so that equal counts at the end mean
  // a refund.
  const [gold = 0, tickets] = [Currency.gold, TIME_TICKET].map((tid) => ann.onServer((player) => countOf(player, tid)));
  const [boss] = ann.send(MapRequest.enter, bossCamp()?.mapid ?? 0).last(MapPush.nodes) ?? [];
  ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: boss?.id ?? 0, v: 10 }] }]);
  // Breaks the link in the middle of the fight, with no exit sent.
  ann.logout();
  const back = server.login(VETERAN);
  expect(bossOf(back)?.best).toBe(10);
  // The gold for the attempt is paid although the ticket comes back.
  expect(back.onServer((player) => countOf(player, Currency.gold))).toBeGreaterThan(gold);
  expect(back.onServer((player) => countOf(player, TIME_TICKET))).toBe(tickets);
});

it("tells what a sweep has won, and done to a boss", async () => {
  const server = await startTestServer();
  const ann = server.login(VETERAN);
  const [camp] = ann.onServer((player) => timeCampsOf(player).campsOfArea(1));
  const tid = camp?.tid ?? 0;
  const floor = sweepFloor();
  // One floor below the one that sweepFloor names, so that the sweep is expected to report that
  // floor.
  ann.onServer((player) => void Object.assign(timeCampsOf(player).expeditionInfo.floors, { [tid]: floor - 1 }));
  ann.send(TimeRequest.sweepCamp, null, tid);
  expect(ann.last(CampaignPush.sweepResult)).toMatchObject({ stype: CampType.TimeSpace, level: floor });
  expect(ann.last(CampaignPush.sweepResult)?.awards).not.toEqual([]);

  // One ticket for the fight and one for the sweep.
  ann.onServer((player) => give(player, [{ tid: TIME_TICKET, count: 2 }], GoodsReason.Quiet));
  const [boss] = ann.send(MapRequest.enter, bossCamp()?.mapid ?? 0).last(MapPush.nodes) ?? [];
  ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: boss?.id ?? 0, v: 10 }] }]);
  // Runs the fight to its time limit, which leaves 10 as the best.
  server.advance(METER_SECONDS * SECOND);
  ann.send(MapRequest.exit);
  const swept = ann.send(TimeRequest.travel, TravelOp.Sweep, BOSS()).last(CampaignPush.sweepResult);
  const mhp = bossOf(ann)?.mhp ?? 0;
  // The fight took 10 and the sweep repeats it, so 20 are gone, while the sweep reports only its
  // own 10.
  expect(swept).toMatchObject({ stype: CampType.TimeBoss, damage: 10, nhp: mhp - 20, mhp });
});

it("lets the stronger companions raise what cleared camps put out", async () => {
  const server = await startTestServer();
  const ann = server.login(VETERAN);
  const [camp] = ann.onServer((player) => timeCampsOf(player).campsOfArea(1));
  if (!camp) throw new Error("no camp");
  // The camps start with nothing to collect.
  expect(ann.attempt(TimeRequest.collect, 1)).toContain("nothing has gathered");
  ann.onServer((player) => {
    const camps = timeCampsOf(player);
    const { floors, off } = camps.expeditionInfo;
    // Each world's floors open a place for a helper.
    for (const { tid, sp2 } of TIME_WORLDS.flatMap((world) => camps.campsOfArea(world))) floors[tid] = Number(sp2);
    // Gathering at this camp counts from now, so the five hours below are its whole time.
    off[camp.tid] = player.second;
  });
  server.advance(5 * HOUR);
  const gathered = () => ann.onServer((player) => timeCampsOf(player).getGoodsCount(camp, 0));
  // The output with no companion chosen, against which the raised one is measured.
  const plain = gathered();
  const owned = ann.onServer((player) => Object.keys(stateOf(player).upstarInfo).map(Number));
  // Offers each owned card in turn. Refusals are expected, as a card gets in only if it is
  // stronger than the one it replaces.
  for (const card of owned) ann.attempt(TimeRequest.up, UpOp.Up, card);
  const { k = {}, pre = 0 } = ann.last(TimePush.upInfo) ?? {};
  // Five different cards, so the places are all filled and none holds a card twice.
  expect(new Set(Object.values(k)).size).toBe(5);
  // This card is either chosen already or too weak, so it is refused both ways.
  expect(ann.attempt(TimeRequest.up, UpOp.Up, owned[0] ?? 0)).toBeDefined();
  // The bonus reaches goods gathered before the companions were put up. With 100 gathered and a
  // rate of 250 that makes 125, and fractions are cut off.
  expect(gathered()).toBe(Math.floor(plain * (1 + pre / 1000)));
  expect(pre).toBeGreaterThan(0);
  expect(ann.attempt(TimeRequest.collect, 1)).toBeUndefined();
  expect(gathered()).toBe(0);

  // A cycle brings two of this at each camp, of which the bonus is less than one.
  const [, food = 0] = numbersOf(camp.sp7);
  const held = () => ann.onServer((player) => countOf(player, food));
  const before = held();
  // Collecting after each cycle shows that the fractions are carried on: at a rate of 100 a camp
  // owes 2.2 a cycle, and cutting off the 0.2 each time would lose the whole bonus.
  for (let cycle = 0; cycle < 100; cycle++) {
    server.advance(cycleOf(camp) * SECOND);
    ann.send(TimeRequest.collect, 1);
  }
  const camps = ann.onServer((player) => timeCampsOf(player).campsOfArea(1)).length;
  // What was gained, divided by the plain output of 100 cycles with two at each camp, leaves the
  // factor itself, 1.1 for a rate of 100.
  expect((held() - before) / (100 * 2 * camps)).toBeCloseTo(1 + pre / 1000, 2);
});
