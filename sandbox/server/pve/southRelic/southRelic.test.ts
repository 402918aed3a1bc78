/*
 * Plays the relic season from the outside: two clients send requests to a fresh test server, and
 * the tests read what it pushes back. The small helpers call a boss, fight it and look up the
 * latest pushes, so most tests are a sequence of those with a jump of the clock in between. A push
 * shows the state at the time it was sent, which is why some tests ask again after time has
 * passed. Goods, guilds and scores that would take long to earn are set directly on the server.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { beforeEach, expect, it } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyRequest } from "@/activity/model/protocol";
import { ActivityPassOp } from "@/activity/passes/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { RelicGoods, RelicOp, SouthRelicPush, SouthRelicRequest } from "@/pve/southRelic/protocol";
import { relicLimits } from "@/pve/southRelic/rules";
import { PaymentPush } from "@/shop/payment/protocol";
import { ChatType } from "@/social/chat/ChatType";
import { ChatPush } from "@/social/chat/protocol";
import { MailPush } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { ActivityRun } from "../../activity/ActivityRun";
import { countOf, give } from "../../core/goods/inventory";
import { createGuild } from "../../guild/guilds";
import { admit } from "../../guild/membership";
import { personById } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";

const FIRST_DAY = 22;
/**
 * The season closes 10 hours short of six full days after the setup below, which the test of its
 * end relies on.
 */
const SEASON_DAYS = 6;
/**
 * Requests name a tier, whose id is the activity type times 100 plus a running number.
 */
const EVENT = ActivityType.SouthRelic * 100 + 1;
const MAP = 32_290;
/**
 * Its first day comes this many days after that of the first edition, counted from the setup.
 */
const SECOND_EDITION = { event: ActivityType.SouthRelic2 * 100 + 1, map: 32_291, after: 14 };

let server: Awaited<ReturnType<typeof startTestServer>>;
let ann: TestClient;
let bob: TestClient;

/** Two players on the first day of a season. */
beforeEach(async () => {
  server = await startTestServer();
  // Day 22 is reached by advancing 21 days, before anybody logs in.
  server.advance((FIRST_DAY - 1) * DAY);
  [ann, bob] = ["ann", "bob"].map((name) => {
    const client = server.login(name);
    client.gm("chapter 40");
    client.onServer((player) =>
      give(
        player,
        [Currency.gold, Currency.point].map((tid) => ({ tid, count: 10_000_000 })),
        GoodsReason.Quiet,
      ),
    );
    return client;
  }) as [TestClient, TestClient];
});

/**
 * The fourth argument is the edition's tier by default, but the shop's great prize is claimed with
 * its own tier id in that place.
 */
const act = (client: TestClient, op: number, boss: number | null = null, tier = EVENT) =>
  client.send(SouthRelicRequest.act, op, null, null, tier, boss);
const infoOf = (client: TestClient) => client.last(SouthRelicPush.info);
const bossOf = (client: TestClient, owner: TestClient) =>
  infoOf(client)?.bosses?.find((boss) => boss.owner === owner.id);
const coinsOf = (client: TestClient) => client.onServer((player) => countOf(player, RelicGoods.coin));
/** The coins that some previews hold together. */
const coinsIn = (...keys: string[]) =>
  sumOf(previewGoods(keys.join("|")), ({ tid, count }) => (tid === RelicGoods.coin ? count : 0));
const mailsOf = (client: TestClient, key: string) =>
  [...client.pushes(MailPush.all), ...client.pushes(MailPush.some)].flat().filter((mail) => mail.key === key);

/** Ann calls a boss; answers its id. */
function summon(): number {
  act(ann, RelicOp.Summon);
  return bossOf(ann, ann)?.id ?? 0;
}

/** Does a share of the boss's life, and leaves if it stands. */
function fight(client: TestClient, id: number, share: number, map = MAP): void {
  // Asking with an id chooses the boss that the map will then hold. The damage is a share of the
  // life shown on entry, rounded up, so a share of 1 is sure to fell it. A smaller share leaves
  // the fight open, hence the exit.
  act(client, RelicOp.Ask, id);
  client.send(MapRequest.enter, map);
  const [foe] = client.last(MapPush.nodes) ?? [];
  const damage = Math.ceil(Number(foe?.hp) * share);
  client.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: foe?.id ?? 0, v: damage }] }]);
  if (share < 1) client.send(MapRequest.exit);
}

it("pays the owner of a boss and whoever has helped, each once, and then calls a greater one", () => {
  const id = summon();
  fight(ann, id, 0.3);
  // Bob has not hurt it yet: his index in the ranking is -1, and one is added to make the place 0.
  expect(bossOf(bob, ann)).toMatchObject({ type: 0, r: 0, grade: 1 });
  fight(bob, id, 1);
  // Bob has taken the larger part, about 70 percent against Ann's 30, so he is first and she
  // second. Type 1 marks a fallen boss.
  expect([bossOf(ann, ann), bossOf(bob, ann)]).toMatchObject([
    { type: 1, r: 2 },
    { type: 1, r: 1 },
  ]);

  // Ann is paid both as the owner and as a fighter, Bob for his fight alone.
  for (const [client, keys] of [
    [ann, ["344_1_1", "344_1_3"]],
    [bob, ["344_1_2"]],
  ] as const) {
    const before = coinsOf(client);
    act(client, RelicOp.Claim, id);
    expect(coinsOf(client) - before).toBe(coinsIn(...keys));
    expect(client.attempt(SouthRelicRequest.act, RelicOp.Claim, null, null, EVENT, id)).toContain("funny2");
  }
  summon();
  // The first boss no longer pays Ann, so it has left her list and the one found is the new one.
  // Its fall had raised her grade from 1 to 2.
  expect(bossOf(ann, ann)?.grade).toBe(2);
  const { score } = bob.send(RankRequest.list, RankType.SOUTH_RELIC).last(RankPush.list) ?? {};
  // Ten points for each grade of the fallen boss, which was of grade 1.
  expect(score).toBe(10);
});

it("gives challenges back over time, takes a ticket when none is left, and repeats the best fight", () => {
  const id = summon();
  fight(bob, id, 0.01);
  // Bob alone has hurt the boss so far, as no time has passed for residents to help. The life it
  // lacks is therefore the damage of his best fight.
  const { hp = 0, mhp = 0 } = bossOf(bob, ann) ?? {};
  // The fight was the first challenge, and four sweeps use up the other four of the stock of 5.
  for (let made = 1; made < 5; made++) bob.send(SouthRelicRequest.sweep, id, null, null, null);
  expect(infoOf(bob)).toMatchObject({ count: 0, made: 5 });
  expect(bob.last(SouthRelicPush.sweep)).toMatchObject({ damage: mhp - hp, grade: 1 });
  bob.send(SouthRelicRequest.sweep, id, null, null, null);
  // A refused sweep is answered with a push of its own, so send is used here and not attempt.
  expect(bob.last(SouthRelicPush.sweepError)).toEqual({ tip: "boss4" });

  bob.onServer((player) => give(player, [{ tid: RelicGoods.ticket, count: 1 }], GoodsReason.Quiet));
  bob.send(SouthRelicRequest.sweep, id, null, null, null);
  // The ticket pays for the sixth challenge while the stock stays at 0.
  expect(infoOf(bob)).toMatchObject({ count: 0, made: 6 });
  server.advance(30 * MINUTE);
  act(bob, RelicOp.Ask);
  expect(infoOf(bob)?.count).toBe(1);

  // An hour after it was called the boss is gone, whoever has hurt it.
  server.advance(HOUR);
  act(bob, RelicOp.Ask);
  expect(bossOf(bob, ann)).toBeUndefined();
});

it("sells no challenge that could not be used on the same day", () => {
  const id = summon();
  fight(bob, id, 0.01);
  const { challenges } = relicLimits();
  bob.onServer((player) => give(player, [{ tid: RelicGoods.ticket, count: challenges }], GoodsReason.Quiet));
  const sweep = () => bob.send(SouthRelicRequest.sweep, id, null, null, null);
  const buy = () => bob.attempt(SouthRelicRequest.act, RelicOp.Buy, null, null, EVENT, null);
  // The fight was number one, so the loop stops with exactly one challenge left for the day. The
  // tickets pay once the free stock is used up.
  for (let made = 2; made < challenges; made++) sweep();
  // The first purchase can still be used today. With it in hand a second could not, and is
  // refused.
  expect([buy(), buy()]).toEqual([undefined, expect.stringContaining("southrelic_enough")]);
  sweep();
  expect(infoOf(bob)).toMatchObject({ count: 0, made: challenges });
  // Now the daily limit itself is reached, which gives another refusal than a sufficient stock
  // does.
  expect(buy()).toContain("southrelic15");
});

it("gives the challenge of a fight back that a lost link has cut short, once a day", () => {
  const id = summon();
  // Logging in gives a new client, so bob has to be replaced before his info is read. That info
  // comes with the login, without a request.
  const loseLink = () => {
    act(bob, RelicOp.Ask, id);
    bob.send(MapRequest.enter, MAP);
    bob.logout();
    bob = server.login("bob");
    return infoOf(bob);
  };
  expect(loseLink()).toMatchObject({ count: 5, made: 0 });
  // The second cut on the same day costs the challenge: 5 becomes 4, and it counts as made.
  expect(loseLink()).toMatchObject({ count: 4, made: 1 });
});

it("pays a task to everybody, and more once the pass is bought; what is left comes by mail, like the places", () => {
  const id = summon();
  fight(bob, id, 1);
  const [first] = ann.onServer((player) => ActivityRun.ofType(player, ActivityType.SouthTasks)[0]?.tiers) ?? [];
  const tier = first?.id ?? 0;
  const before = coinsOf(ann);
  ann.send(FunnyRequest.reward, null, null, null, tier);
  expect(coinsOf(ann) - before).toBe(first?.condition.p6);
  expect(ann.attempt(FunnyRequest.reward, null, null, null, tier)).toContain("funny2");

  // This request only creates a payment. The pass takes effect once the payment is confirmed, and
  // then the same tier can be claimed a second time for its further part.
  ann.attempt(FunnyRequest.reward, null, null, null, tier, { op: ActivityPassOp.Buy });
  confirmPayment(server, ann.last(PaymentPush.created));
  ann.send(FunnyRequest.reward, null, null, null, tier);
  expect(coinsOf(ann) - before).toBeGreaterThan(first?.condition.p6 ?? 0);
  expect(ann.attempt(FunnyRequest.reward, null, null, null, tier)).toContain("funny2");

  // Eight days on, the season of six days is over. Both get exactly one such mail, although Ann
  // has claimed a task and Bob none.
  server.advance(8 * DAY);
  expect(mailsOf(bob, "south_relic_share")).toHaveLength(1);
  expect(mailsOf(ann, "south_relic_share")).toHaveLength(1);
});

it("opens the next level of the shop once one is bought out", () => {
  const shop = () => ann.onServer((player) => ActivityRun.ofType(player, ActivityType.SouthShop)[0]);
  ann.onServer((player) => give(player, [{ tid: RelicGoods.coin, count: 1000 }], GoodsReason.Quiet));
  const ofFirst = shop()?.tiers.filter(({ condition }) => condition.value === 1) ?? [];
  // The tier with p1 set is the level's great prize. It is refused until the other tiers of the
  // level are bought, and has a request of its own.
  const [great] = ofFirst.filter(({ condition }) => condition.p1);
  expect(ann.attempt(SouthRelicRequest.act, RelicOp.ClaimShop, null, null, great?.id ?? 0, null)).toContain("funny2");
  for (const { id } of ofFirst.filter((tier) => tier !== great)) ann.send(FunnyRequest.reward, null, null, null, id);
  // The great prize itself is still unclaimed, so the level does not count as bought out yet.
  expect(ann.attempt(SouthRelicRequest.act, RelicOp.Unlock, null, null, EVENT, null)).toContain("left");
  act(ann, RelicOp.ClaimShop, null, great?.id);
  act(ann, RelicOp.Unlock);
  // The field p2 counts the levels unlocked beyond the first, so 1 means that the second is open.
  // What was bought in the first stays on record.
  expect(shop()?.state.actData.p2).toBe(1);
  expect(shop()?.tiers.filter(({ haveGet }) => haveGet > 0)).toHaveLength(ofFirst.length);
});

it("fills the last level of the shop again", () => {
  ann.onServer((player) => give(player, [{ tid: RelicGoods.coin, count: 100_000 }], GoodsReason.Quiet));
  const goodsNow = () =>
    ann.onServer((player) => {
      const run = ActivityRun.ofType(player, ActivityType.SouthShop)[0];
      // Before the first unlock p2 may be missing, which gives level 1.
      const level = (run?.state.actData.p2 ?? 0) + 1;
      return { level, tiers: run?.tiers.filter(({ condition }) => condition.value === level) ?? [] };
    });
  const buyOut = () => {
    const { tiers } = goodsNow();
    // The list was read before buying, so each tier is bought as often as its total allows,
    // whatever the pushes say meanwhile.
    for (const { id, condition, totalGet } of tiers) {
      if (!condition.p1)
        for (let bought = 0; bought < totalGet; bought++) ann.send(FunnyRequest.reward, null, null, null, id);
    }
    act(ann, RelicOp.ClaimShop, null, tiers.find(({ condition }) => condition.p1)?.id);
    act(ann, RelicOp.Unlock);
  };
  for (let level = 1; level < 5; level++) buyOut();
  expect(goodsNow().level).toBe(5);
  buyOut();
  // Unlocking past the fifth level leaves the number at 5 and sets its seven tiers back to nothing
  // bought. The round after that shows that it works repeatedly.
  expect(goodsNow()).toMatchObject({ level: 5, tiers: Array(7).fill({ haveGet: 0 }) });
  buyOut();
  expect(goodsNow().level).toBe(5);
});

it("has residents call new bosses while a player looks on", () => {
  act(ann, RelicOp.Ask);
  const idsNow = () => infoOf(ann)?.bosses?.map(({ id }) => id) ?? [];
  const before = idsNow();
  expect(before).toHaveLength(3);
  // Bosses stay for 60 minutes, so all three have left by now. Each departure brings replacements
  // and a push to players online, so nothing needs to be asked again.
  server.advance(HOUR + MINUTE);
  expect(idsNow()).toHaveLength(3);
  expect(idsNow().some((id) => before.includes(id))).toBe(false);
});

it("ends each season's race, and starts the second edition afresh with rewards of its own", () => {
  fight(ann, summon(), 1);
  ann.onServer((player) => addRankScore(player, RankType.SOUTH_RELIC, 10_000));
  server.advance(SECOND_EDITION.after * DAY);
  // Only Ann has a score in the race that ended, so Bob gets no mail for a place.
  expect([ann, bob].map((client) => mailsOf(client, "rank_reward").length)).toEqual([1, 0]);
  const { event, map } = SECOND_EDITION;
  act(ann, RelicOp.Summon, null, event);
  const id = bossOf(ann, ann)?.id ?? 0;
  // Felling her boss had raised Ann to grade 2 in the first season. The new season's key differs,
  // so her record starts over.
  expect(infoOf(ann)).toMatchObject({ grade: 1, count: 5, made: 0 });
  fight(ann, id, 1, map);
  const before = coinsOf(ann);
  act(ann, RelicOp.Claim, id, event);
  expect(coinsOf(ann) - before).toBe(coinsIn("406_1_1", "406_1_2"));
  // The points of the first season are gone, and only the 10 for this boss count.
  expect(ann.send(RankRequest.list, RankType.SOUTH_RELIC).last(RankPush.list)?.score).toBe(10);
});

it("strengthens the mounts in their season, and not their riders", () => {
  act(bob, RelicOp.Ask, summon());
  const [blessing] = bob.send(MapRequest.enter, MAP).last(MapPush.buffs) ?? [];
  const { attrid } = TemplateManager.getBuffTempById(blessing?.buff ?? 0) ?? {};
  // The comparison is exact, so any attribute for the riders in the same row would fail it.
  expect(TemplateManager.getAttriTempsById(attrid)).toEqual({ ride_dmgup: 100 });
});

it("ends a fight with the season", () => {
  // Five seconds before the season closes, a boss called now gets those five seconds and not its
  // usual hour.
  server.advance(SEASON_DAYS * DAY - 10 * HOUR - 5 * SECOND);
  act(bob, RelicOp.Ask, summon());
  bob.send(MapRequest.enter, MAP);
  server.advance(5 * SECOND);
  expect(bob.last(MapPush.result)).toMatchObject({ timeout: true, awards: [] });
});

it("calls the guild for help, and brings some before long", () => {
  expect(ann.attempt(SouthRelicRequest.act, RelicOp.Help, null, null, EVENT, null)).toContain("southrelic50");
  const id = summon();
  expect(ann.attempt(SouthRelicRequest.act, RelicOp.Help, null, null, EVENT, null)).toContain("family103");
  ann.onServer((player) => admit(createGuild(player.world, "云岫", player), personById(player.world, bob.id)));
  act(ann, RelicOp.Help);
  expect(bob.last(ChatPush.line)).toMatchObject({ op: ChatType.CHANNEL_13, ac: 1, bossLv: 1, name: "ann" });
  expect(ann.attempt(SouthRelicRequest.act, RelicOp.Help, null, null, EVENT, null)).toContain("too soon");
  server.advance(MINUTE);
  // A resident strikes 20 seconds after the call and the next one only 6 minutes later, so one
  // fighter is listed after a minute.
  expect(infoOf(bob)?.bosses?.find((boss) => boss.id === id)?.rank).toHaveLength(1);
  expect(ann.attempt(SouthRelicRequest.act, RelicOp.Help, null, null, EVENT, null)).toBeUndefined();
});
