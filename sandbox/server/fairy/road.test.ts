/*
 * Plays the road of the fairies and the modes around it through a test server: training, body
 * equipment, wandering fights, duels with the leader and the coin privilege. Tests send requests
 * as a client would, move the server's clock by hand, and check the last pushes or the text of a
 * refusal. `attempt` gives that text, or undefined when the request went through. Where a state
 * would take long to reach by play, `onServer` writes it straight into the player's records.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { ConfigManager } from "@/core/config/ConfigManager";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import { EscortOp, YaoChiRequest } from "@/fairy/escort/protocol";
import { RoadGoods, RoadOp, RoadPush, RoadRequest } from "@/fairy/road/protocol";
import { FairyPvpOp, LeaderOp, WANDERING_SCENE, WanderingPush, WanderingRequest } from "@/fairy/wandering/protocol";
import { SouthRelicPush } from "@/pve/southRelic/protocol";
import { CrossArenaRequest, CrossOp } from "@/pvp/crossArena/protocol";
import { Hall, HallInfo, HallRequest } from "@/pvp/warGodHall/protocol";
import { MailPush } from "@/social/mail/protocol";
import { MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import { countOf } from "../core/goods/inventory";
import { attributesOf, powerOf } from "../core/player/power";
import { ladderOf } from "../pvp/crossArena/ladder";
import { hallStateOf } from "../pvp/warGodHall/warGodHall";
import { residents } from "../social/people/people";
import { scores } from "./escort/info";
import { wandering } from "./wandering/info";

/**
 * Each call starts a server of its own, so players, clock and records are not shared between
 * tests. The "unlock" command is run for ann alone; a veteran logs in separately.
 */
async function start() {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("unlock");
  return { server, ann };
}

/**
 * Gives plenty of every road good, so that a refusal in these tests comes from a rule and not from
 * an empty bag.
 */
const stock = (client: TestClient) => {
  for (const tid of Object.values(RoadGoods)) client.gm(`give ${tid} 5000`);
};

it("lets a player choose a road once, train up to the limit of the step, and then take the step", async () => {
  const { ann } = await start();
  stock(ann);
  // With no road chosen, `advance` skips its check for a due step, so the refusal about joining is
  // the one that comes through.
  expect(ann.attempt(RoadRequest.advance, RoadOp.Train)).toContain("road_join_first");
  ann.send(RoadRequest.join, 2);
  expect(ann.attempt(RoadRequest.join, 1)).toContain("for good");
  const before = ann.onServer(powerOf);
  // Trains until the push reports grade 10, where a step falls due. The fallback to 0 covers the
  // time before a training push is there.
  while ((ann.last(RoadPush.training)?.grade ?? 0) < 10) ann.send(RoadRequest.advance, RoadOp.Train);
  expect(ann.last(RoadPush.road)).toMatchObject({ type: 2, step: 0 });
  // One tap too many must not pay for the step.
  expect(ann.attempt(RoadRequest.advance, RoadOp.Train)).toContain("a step is due");
  // The step goes up while the grade stays at 10, because a step hands no spent goods on to the
  // training.
  expect(ann.send(RoadRequest.advance, RoadOp.Step).last(RoadPush.road)?.step).toBe(1);
  expect(ann.last(RoadPush.training)?.grade).toBe(10);
  expect(ann.onServer(powerOf)).toBeGreaterThan(before);
});

it("raises the body equipment, its magic slots and its star, and opens talents by rebirth", async () => {
  const { ann } = await start();
  stock(ann);
  // Before any piece is raised, neither the first magic slot nor the star is to be had.
  expect(ann.attempt(RoadRequest.enchant, 1, 0)).toContain("public026");
  expect(ann.attempt(RoadRequest.raiseStar)).toContain("road_star_needs");
  // Ten raises for each of six pieces, 60 in all, bring the equipment far enough for both.
  for (let piece = 1; piece <= 6; piece++) {
    for (let grade = 0; grade < 10; grade++) ann.send(RoadRequest.raiseEquip, piece);
  }
  // Pays for the first slot of piece 1 and gives back that piece's three slots from the push.
  const enchant = () => ann.send(RoadRequest.enchant, 1, 0).last(RoadPush.bodyEquip)?.magic[1];
  let present = enchant();
  // Only the slot that was paid for is filled; the other two keep their starting 0.
  expect(present).toEqual([expect.any(Number), 0, 0]);
  // The draw is random, so a single try could differ by luck. Twenty in a row make a repeated
  // attribute very likely to show.
  for (let again = 0; again < 20; again++) {
    const next = enchant();
    expect(next).not.toEqual(present);
    present = next;
  }
  expect(ann.attempt(RoadRequest.enchant, 1, 1)).toContain("public026");
  expect(ann.send(RoadRequest.raiseStar).last(RoadPush.bodyEquip)?.star).toBe(1);

  expect(ann.attempt(RoadRequest.raiseSkill, 11)).toContain("road_talent_needs");
  // Rebirth opens the first talent, but 12 and 41 are still refused, each for a reason of its own.
  ann.gm("rebirth 30 1");
  expect(ann.attempt(RoadRequest.raiseSkill, 12)).toContain("fairyroad13");
  expect(ann.attempt(RoadRequest.raiseSkill, 41)).toContain("co11");
  // The push after a raise names just the raised skill, so the whole object can be compared.
  expect(ann.send(RoadRequest.raiseSkill, 11).last(RoadPush.bodySkills)).toEqual({ 11: 1 });
});

it("beats a far weaker wanderer without a fight, once, and only for whoever knows how such fights go", async () => {
  const { server } = await start();
  const veteran = server.login("veteran");
  veteran.send(WanderingRequest.act, FairyPvpOp.Ask);
  // Puts the weakest resident at place 0 and sets the total of wins to 3, one short of what a
  // sweep asks for.
  veteran.onServer((player) => {
    const [weakest] = residents(player.world).sort((a, b) => a.progress.power - b.progress.power);
    Object.assign(wandering.of(player), { total: 3 });
    Object.assign(wandering.of(player).met[0] ?? {}, { id: weakest?.id });
  });
  const sweep = (place: number) => veteran.attempt(WanderingRequest.act, FairyPvpOp.Sweep, place);
  expect(sweep(0)).toContain("he would fight");
  veteran.onServer((player) => Object.assign(wandering.of(player), { total: 4 }));
  // At a total of 4 the weakest gives way, while the opponent at place 3 still has to be fought.
  // Both are tried in one go to show that the total alone is not enough.
  expect([sweep(3), sweep(0)]).toEqual([expect.stringContaining("he would fight"), undefined]);
  expect(veteran.last(SouthRelicPush.sweep)).toMatchObject({ stype: WANDERING_SCENE, r: MapOutcome.Win });
  // The sweep counts as a win like any other: the total goes from 4 to 5, and one of the 8 fights
  // is used.
  expect(veteran.last(WanderingPush.info)).toMatchObject({ count: 7, dscore: 10, new_all_count: 5 });
  expect(sweep(0)).toContain("beaten already");
});

it("pays a wandering fight once, counts whoever leaves as beaten, lets fights recover, and mails unopened boxes", async () => {
  const { server, ann } = await start();
  const act = (op: number, value?: number) => ann.send(WanderingRequest.act, op, value);
  const info = () => ann.last(WanderingPush.info);
  act(FairyPvpOp.Ask);
  expect(info()?.list).toHaveLength(4);

  act(FairyPvpOp.Challenge, 3);
  // A challenge alone is no fight yet. The report is refused until the player has entered the map.
  expect(ann.attempt(WanderingRequest.act, FairyPvpOp.Report, 1)).toContain("no fight");
  server.advance(2 * SECOND);
  act(FairyPvpOp.Challenge, 3);
  // The second challenge to place 3 finds the way already paid, so the count stays at 7 rather
  // than falling to 6.
  expect(info()?.count, "not paid twice for the way to a fight").toBe(7);
  ann.send(MapRequest.enter, StaticData.FAIRY_MAP_ID);
  act(FairyPvpOp.Report, 1);
  expect(ann.last(MapPush.result)).toMatchObject({ r: MapOutcome.Win });
  expect(info()).toMatchObject({ dscore: 30, count: 7, new_all_count: 1 });
  // The first report closed the fight, so a second one cannot bring the 30 points again.
  expect(ann.attempt(WanderingRequest.act, FairyPvpOp.Report, 1)).toContain("no fight");
  expect(ann.attempt(WanderingRequest.act, FairyPvpOp.Challenge, 3)).toContain("beaten");
  ann.send(MapRequest.exit);

  // Enters and leaves without a report. The fight is used up all the same, and the score goes from
  // 30 to 33.
  act(FairyPvpOp.Challenge, 0);
  ann.send(MapRequest.enter, StaticData.FAIRY_MAP_ID);
  ann.send(MapRequest.exit);
  expect(info()).toMatchObject({ dscore: 33, count: 6 });

  // A score of 33 reaches the box at 30 but not the one at 80, and a box opens once.
  act(FairyPvpOp.Claim, 30);
  expect(info()?.index).toBe(1);
  expect(ann.attempt(WanderingRequest.act, FairyPvpOp.Claim, 30)).toContain("no such box");
  expect(ann.attempt(WanderingRequest.act, FairyPvpOp.Claim, 80)).toContain("themeday11");

  // After half an hour the count has gone from 6 to 7, and the client learns it without having
  // asked.
  server.advance(1800 * SECOND);
  expect(info()?.count, "told unasked").toBe(7);
  ann.gm(`give ${Currency.point} 1000`);
  ann.send(RoadRequest.buyPrivilege);
  expect(info()?.recovery, "sooner from the purchase on").toEqual([8, 1440, 1]);
  // A new day clears score and boxes and fills the fights up to 8.
  server.advance(DAY);
  act(FairyPvpOp.Ask);
  expect(info()).toMatchObject({ dscore: 0, index: 0, count: 8 });
  const letters = () =>
    ann
      .pushes(MailPush.some)
      .flat()
      .filter(({ key }) => key === "wandering_box").length;
  // The box at 30 was claimed the day before, so the change of day has nothing to mail.
  expect(letters()).toBe(0);
  // Two wins on the new day reach a box that is left unopened on purpose; the next change of day
  // must send it in one letter.
  for (const place of [1, 2]) {
    act(FairyPvpOp.Challenge, place);
    ann.send(MapRequest.enter, StaticData.FAIRY_MAP_ID);
    act(FairyPvpOp.Report, 1);
    ann.send(MapRequest.exit);
  }
  server.advance(DAY);
  expect(letters()).toBe(1);
});

it("takes a second tap on the last free change of opponents for no order of a paid one", async () => {
  const { ann } = await start();
  const prices = ConfigManager.instance.getDataByName("YUNYOU_REFRESH") ?? [];
  // The price list starts with changes that cost 0, and their number tells how many are free.
  const free = prices.filter((price) => price === 0);
  const change = (price: number) => ann.attempt(WanderingRequest.act, FairyPvpOp.Change, price);
  expect(free.map(change)).toEqual(free.map(() => undefined));
  // With points in hand, the refusal below can only be about the price offered, not about being
  // too poor.
  ann.gm(`give ${Currency.point} 1000`);
  expect(change(0)).toContain("dearer");
  // After the free ones, `prices[free.length]` is the first price above 0. Naming it is what makes
  // the client agree to pay.
  expect(change(prices[free.length] ?? 0)).toBeUndefined();
});

it("lets a demon wait for each company that was beaten", async () => {
  const { ann } = await start();
  const act = (op: number, value?: number) => ann.send(WanderingRequest.act, op, value);
  act(FairyPvpOp.Ask);
  // Beats four places twice over, which uses the day's 8 fights. The second round needs no request
  // for new opponents, since a beaten company makes room for the next. Two companies leave two
  // demons.
  for (const place of [0, 1, 2, 3, 0, 1, 2, 3]) {
    act(FairyPvpOp.Challenge, place);
    ann.send(MapRequest.enter, StaticData.FAIRY_MAP_ID);
    act(FairyPvpOp.Report, 1);
    ann.send(MapRequest.exit);
  }
  expect(ann.onServer((player) => wandering.of(player).demon)).toBe(2);
});

it("pays for a duel with the leader that outlasts midnight, and has another for the new day", async () => {
  const { server, ann } = await start();
  // Kept as constant tuples so that they can be spread into `send` and `attempt` as typed
  // arguments.
  const duel = { begin: [LeaderOp.Challenge], win: [LeaderOp.Report, MapOutcome.Win] } as const;
  ann.send(WanderingRequest.leader, ...duel.begin);
  // The day changes between challenge and report. The win is accepted, yet `leaderMet` stays false
  // because it belongs to the day before.
  server.advance(DAY);
  expect(ann.send(WanderingRequest.leader, ...duel.win).last(WanderingPush.info)).toMatchObject({ leaderMet: false });
  expect(ann.attempt(WanderingRequest.leader, ...duel.win)).toContain("no duel");

  ann.send(WanderingRequest.leader, ...duel.begin);
  // This duel begins and ends on one day, so it does use up the day's meeting.
  expect(ann.send(WanderingRequest.leader, ...duel.win).last(WanderingPush.info)).toMatchObject({ leaderMet: true });
  expect(ann.attempt(WanderingRequest.leader, ...duel.begin)).toContain("met today");
});

it("brings the leader as a match for a weaker player, and weakened for one who is far stronger", async () => {
  const { server, ann } = await start();
  const veteran = server.login("veteran");
  const shares = [ann, veteran].map((player) => {
    // Compares the leader's health with the player's own. If no leader came, the share would be 0
    // and the test would fail.
    const leader = player.send(WanderingRequest.leader, LeaderOp.Challenge).last(WanderingPush.leader);
    return (leader?.attr?.hp ?? 0) / (player.onServer(attributesOf).hp ?? 1);
  });
  // The leader has 1.05 times ann's health but just 0.35 times the veteran's. With two digits,
  // `closeTo` allows a difference below 0.005.
  expect(shares).toEqual([expect.closeTo(1.05, 2), expect.closeTo(0.35, 2)]);
});

it("forgives a player who has left the duel with the leader once a day, and then counts it as lost", async () => {
  const { server, ann } = await start();
  // Challenging again while a duel is open counts as having left it. The minute puts some time
  // between the challenges.
  const begin = () => {
    server.advance(MINUTE);
    return ann.send(WanderingRequest.leader, LeaderOp.Challenge);
  };
  begin();
  // The second challenge is forgiven and brings the leader again; the third brings none and marks
  // him as met.
  expect(begin().last(WanderingPush.leader)).toBeDefined();
  expect(begin().last(WanderingPush.leader)).toBeUndefined();
  expect(ann.last(WanderingPush.info)).toMatchObject({ leaderMet: true });
});

it("pays more coins for whatever the modes of the road bring, once the privilege is bought", async () => {
  const { server, ann } = await start();
  // Measures a deed by the coins held before and after, so the amounts below are what really
  // reached the bag.
  const coinsOf = (deed: () => void): number => {
    const held = () => ann.onServer((player) => countOf(player, RoadGoods.coin));
    const before = held();
    deed();
    return held() - before;
  };
  ann.gm(`give ${Currency.point} 1000`);
  ann.send(RoadRequest.buyPrivilege);

  // Writes the win and, further down, the escort score directly, since the payout is under test
  // and not the way to it.
  ann.onServer((player) => Object.assign(ladderOf(player), { wins: 1 }));
  expect(coinsOf(() => ann.send(CrossArenaRequest.act, CrossOp.ClaimBox, 0))).toBe(10);
  ann.onServer((player) => Object.assign(scores.of(player), { score: 2 }));
  expect(coinsOf(() => ann.send(YaoChiRequest.act, EscortOp.Stage, 1, null, null))).toBe(6);

  const hall = () => ann.onServer(hallStateOf);
  // The request counts places from 1 and the seats from 0, so place 3 goes with
  // `seats[Hall.Own][2]`.
  ann.send(HallRequest.challenge, Hall.Own, 3, hall().seats[Hall.Own][2]?.[0]?.uid ?? 0);
  ann.send(MapRequest.enter, StaticData.ZHAN_SHEN);
  ann.send(HallRequest.info, HallInfo.OwnFought, MapOutcome.Win).send(MapRequest.exit);
  server.advance(5 * HOUR);
  // Read before the claim. The claim pays exactly this amount, so whatever the privilege adds is
  // already in the gathered 36 and not added at the payout.
  const gathered = hall().records[Hall.Own].item[RoadGoods.coin];
  expect(coinsOf(() => ann.send(HallRequest.claim, Hall.Own))).toBe(gathered);
  expect(gathered).toBe(36);
});
