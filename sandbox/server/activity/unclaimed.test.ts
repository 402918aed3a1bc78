/*
 * Checks what comes by mail when activities end with rewards earned and not taken. Players earn
 * something on a test server, by events or by writing to the activity's state, then the clock runs
 * on and their letters are compared with the tiers owed. `mailedFor` only counts the kinds of
 * goods pushed to a client, while `mailFor` adds up the goods of the whole mailbox. The big table
 * `LEFT` gives most cases one line each, and the tests after it cover players who were away or
 * couldn't see the activity.
 */
import { tierId } from "@sandbox/content/activity/defineActivity";
import { DAY, MINUTE, type Player, VETERAN } from "@sandbox/server/runtime";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { starCompanions } from "@tests/shikigami/starCompanions";
import { expect, test } from "vitest";
import { CARNIVAL_POINT } from "@/activity/carnival/rules";
import { Deed } from "@/activity/deeds/rules";
import { DAYS_PER_RACE, GAME_OPEN_RACES } from "@/activity/gameOpen/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityData } from "@/activity/model/protocol";
import { V9_PACK_TYPE } from "@/activity/tieredCharge/rules";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { LuckType } from "@/draw/shared/protocol";
import { EmailVO } from "@/social/mail/EmailVO";
import { MailPush } from "@/social/mail/protocol";
import { drawn } from "../draw/shared/draws";
import { createGuild, enrol, ensurePosition, strike } from "../guild/guilds";
import { scorePoints } from "../pve/southRelic/activities";
import { charged } from "../shop/payments";
import { ActivityRun, type RunState } from "./ActivityRun";
import { countActivity, sendActivityChanges } from "./activities";
import { rewardsOf } from "./unclaimed";

/** How many kinds of goods came in the letters about an activity. */
function mailedFor(client: TestClient, activity: string): number {
  // Goods lie in the fields that begin with `annex`, where 0 means empty. Two letters with one
  // such field filled count as 2, just like one letter with both.
  const letters = client.pushes(MailPush.some).flat();
  return letters
    .filter(({ key, subject }) => key === "activity_pack" && subject === activity)
    .flatMap((letter) => Object.entries(letter).filter(([key, tid]) => key.startsWith("annex") && tid !== 0)).length;
}

// `day` is the day of the payment, counted from 1, and `kinds` the number of filled goods fields
// expected in the letters.
test.each([
  { activity: "福运转盘", day: 1, yuan: 60, kinds: 2 },
  { activity: "鸿蒙日充", day: 1, yuan: 6, kinds: 3 },
  { activity: "飞升累充", day: 3, yuan: 6, kinds: 2 },
  { activity: "天灯祈福", day: 6, yuan: 998, kinds: 8 },
  { activity: "自选奇珍", day: 12, yuan: 300, kinds: 2 },
])("$activity sends what was paid for and left when it ends", async ({ activity, day, yuan, kinds }) => {
  const server = await startTestServer();
  server.advance((day - 1) * DAY);
  const ann = server.login("ann");
  ann.onServer((player) => charged.emit(player, yuan));
  // Nothing may come while the activity can still be used, or the player would be paid twice.
  expect(mailedFor(ann, activity)).toBe(0);
  server.advance(8 * DAY);
  expect(mailedFor(ann, activity)).toBe(kinds);
});

// Guards the random choice for draws that were never made. Four players pay 30 yuan each and never
// draw, and fewer than two of them may find the prize of the first place in the mail.
test("waiting for the mail wins the rare prizes no sooner than drawing", async () => {
  const server = await startTestServer();
  const names = sequence(4).map((index) => `patient ${index}`);
  for (const name of names) server.login(name).onServer(pay(30));
  server.advance(7 * DAY);
  const [rarest] = tiers(T.ThemeLottery, 1);
  const lucky = names.filter((name) => mailFor(server.login(name), T.ThemeLottery)[rarest?.tid ?? 0]);
  expect(lucky.length).toBeLessThan(names.length / 2);
});

test("the server doesn't start while an activity has a type that no feature knows", async () => {
  // Leaves out a single feature and starts with all the others. The check that it was there
  // matters: under another key nothing would be left out, and the server would rightly start.
  const { "activity/carnival": carnival, ...others } = await loadFeatures();
  expect(carnival).toBeDefined();
  await expect(startTestServer(others)).rejects.toThrow("全民狂欢");
});

test("goals of the opening races that were reached and left come by mail after the last of them", async () => {
  const server = await startTestServer();
  const ann = server.login(VETERAN);
  ann.onServer(starCompanions);
  // Advancing by one day less than all races take leads to the last day of the last race. No goal
  // may have been mailed by then, not even one of the first race, and one more day must bring
  // them.
  server.advance((DAYS_PER_RACE * GAME_OPEN_RACES.length - 1) * DAY);
  expect(mailedFor(ann, "开服冲榜")).toBe(0);
  server.advance(DAY);
  expect(mailedFor(ann, "开服冲榜")).toBeGreaterThan(0);
});

/** All that is on can be seen from here. */
const comeFar = (player: Player) => player.runGmCommand("chapter 60");

const rowOf = (type: number) => TemplateManager.getRows("funnytemp").find((row) => row.type === type);

/** The rewards of tiers by their places, from 1. */
const tiers = (type: number, ...places: number[]): GoodsAmount[] =>
  rewardsOf(places.flatMap((place) => rowOf(type)?.bagList[place - 1] ?? []));

/**
 * Raises the count of one activity only, whereas `pay` emits the event and so reaches every
 * listener for charges.
 */
const count = (type: number, amount: number) => (player: Player) => countActivity(player, type, amount);
const pay = (yuan: number) => (player: Player) => charged.emit(player, yuan);
/**
 * Writes straight to the state of the runs of this type. If none is on for the player, nothing is
 * changed, so the day in `LEFT` has to fit the activity.
 */
const inState = (type: number, change: (state: RunState) => void) => (player: Player) => {
  for (const { state } of ActivityRun.ofType(player, type)) change(state);
};
const measured = (type: number, data: Partial<ActivityData>) =>
  inState(type, ({ actData }) => Object.assign(actData, data));
/**
 * Replaces `p5` as a whole, so deeds counted before are gone. With `{}` the player has done
 * nothing, and any reward still owed has another source.
 */
const did = (type: number, deeds: Partial<Record<Deed, number>>) => measured(type, { p5: { deeds } });
/**
 * Marks tiers as claimed or bought once without going through a request. Places count from 1, as
 * in `tiers`.
 */
const marked = (list: "claims" | "purchases", type: number, ...places: number[]) =>
  inState(type, (state) => {
    for (const place of places) state[list][tierId(type, place)] = 1;
  });

/**
 * The changes are sent while he is still a member, and only then is he struck from the guild. The
 * entries that use this expect the guild's goal to be his all the same.
 */
const inGuildThenLeave = (earn: (player: Player) => void) => (player: Player) => {
  const guild = createGuild(player.world, `guild of ${player.name}`, player);
  earn(player);
  sendActivityChanges(player);
  strike(guild, player);
};

/** As many draws as the first goal of the theme week asks of a guild. */
function drawForGuild(player: Player): void {
  const prize = { tid: Currency.gold, count: 1, luck: 0, isCertain: false };
  drawn.emit(
    player,
    LuckType.Gold,
    sequence(300).map(() => prize),
  );
}

const T = ActivityType;
/**
 * All packs for the tier whose condition is 1. The table expects the first of them, as this player
 * names none.
 */
const choices = () => IndulgenceGiftCate.instance.getTempByMasAndsontype(V9_PACK_TYPE, 1);

/** What a player does on one day before he stays away, and what it has earned him. */
const LEFT: [activity: number, day: number, earn: (player: Player) => void, owed: () => GoodsAmount[]][] = [
  [T.ThemeTreasure, 1, did(T.ThemeTreasure, { [Deed.Task]: 5 }), () => tiers(T.ThemeTreasure, 1)],
  [T.ThemeGuildTasks, 1, inGuildThenLeave(drawForGuild), () => tiers(T.ThemeGuildTasks, 1)],
  [T.FlowerTargets, 1, count(T.FlowerTargets, 30), () => tiers(T.FlowerTargets, 1, 2)],
  [T.FlowerTasks, 1, count(T.FlowerTasks, 1), () => tiers(T.FlowerTasks, 1)],
  [T.FlowerGiftRank, 1, measured(T.FlowerGiftRank, { p1: 99 }), () => tiers(T.FlowerGiftRank, 1)],
  [T.FlowerDayGift, 1, () => {}, () => []],
  // Ten minutes online
  [T.OnlineBag, 5, () => {}, () => tiers(T.OnlineBag, 1)],
  // The points of a day and of six yuan
  [T.FloorExchange, 4, pay(6), () => tiers(T.FloorExchange, 5)],
  [T.LoginBag, 5, pay(30), () => tiers(T.LoginBag, 3)],
  [T.MascotTasks, 5, did(T.MascotTasks, {}), () => tiers(T.MascotTasks, 1)],
  // Three tasks bring the score of the first stage.
  [
    T.HolidayTasks,
    6,
    did(T.HolidayTasks, { [Deed.Task]: 4, [Deed.Boss]: 3 }),
    () => [...tiers(T.HolidayTasks, 1, 2, 3), ...tiers(T.HolidayStages, 1)],
  ],
  [T.GuildPurchase, 7, inGuildThenLeave(pay(6)), () => tiers(T.GuildPurchase, 1)],
  [T.CombinedTasks, 8, () => {}, () => []],
  // A score of 500 fills all boxes, and 200 more are worth the last one twice.
  [T.CombinedTasks, 8, count(T.CombinedTasks, 700), () => tiers(T.CombinedTasks, 1, 2, 3, 4, 5, 5, 5)],
  [T.EvilWeapon, 8, marked("claims", T.EvilWeapon, 1, 2, 3, 4), () => tiers(T.EvilWeapon, 5)],
  [T.PalaceRewards, 8, measured(T.PalaceRewards, { p2: 1_000_000 }), () => tiers(T.PalaceRewards, 1)],
  [T.TieredCharge, 9, pay(30), () => previewGoods(choices()[0]?.preview)],
  // A login earns four draws, and two tasks the others of the first wheel.
  [
    T.TreasureTasks3,
    10,
    did(T.TreasureTasks3, { [Deed.Task]: 5, [Deed.Boss]: 10 }),
    () => [...tiers(T.TreasureTasks3, 1, 2, 3), ...tiers(T.UniverseTreasure3, 1, 2, 3, 4, 5, 6, 7, 8)],
  ],
  // Three tasks bring the points of the first reward on the track.
  [
    T.Carnival,
    11,
    did(T.Carnival, { [Deed.Boss]: 5, [Deed.Refine]: 2 }),
    () => tiers(T.Carnival, 1, 2, 3, 17).filter(({ tid }) => tid !== CARNIVAL_POINT),
  ],
  [T.DirectCash, 13, marked("purchases", T.DirectCash, 2), () => tiers(T.DirectCash, 2)],
  [T.FieldBosses, 14, count(T.FieldBosses, 1), () => tiers(T.FieldBosses, 1)],
  [T.SouthGuildTasks, 22, inGuildThenLeave((player) => scorePoints(player, 500)), () => tiers(T.SouthGuildTasks, 1)],
];

/**
 * Keyed by `tid`, so neither the order of the goods nor their spread over several letters matters
 * in a comparison.
 */
const byId = (goods: readonly GoodsAmount[]) =>
  Object.fromEntries(mergeGoods(goods).map(({ tid, count }) => [tid, count]));

/** All that ever came by mail for an activity. */
function mailFor(client: TestClient, type: number) {
  const name = rowOf(type)?.describe;
  // The last full list is taken, not the letters pushed one by one, so letters that came while the
  // player was away are found after his next login.
  const letters = client.last(MailPush.all) ?? [];
  const ofActivity = letters.filter(({ key, subject }) => key === "activity_pack" && subject === name);
  // The fields are copied onto an `EmailVO` because its `goods` turn them into amounts.
  return byId(ofActivity.flatMap((letter) => Object.assign(new EmailVO(letter.eid), letter).goods));
}

test("whatever was earned and left comes by mail, once", async () => {
  const server = await startTestServer();
  // Each entry has a player of its own, named by its place in the table. Two entries for the same
  // activity, as with `CombinedTasks`, therefore don't mix their letters.
  const clientOf = (left: (typeof LEFT)[number]) => server.login(`player ${LEFT.indexOf(left)}`);
  // Runs through 28 days. The latest entry starts on day 22, which leaves its activity time to end
  // and be settled.
  for (let day = 1; day < 29; day++) {
    const present = LEFT.filter(([, start]) => start === day).map((left) => {
      const client = clientOf(left);
      // Has to come before the earning, since an activity that the player can't see yet may give
      // him nothing.
      client.onServer(comeFar);
      client.onServer(left[2]);
      return client;
    });
    // Ten minutes online are what the entry for `OnlineBag` is owed for. The rest of the day
    // passes after the logout, so each round takes exactly one day.
    server.advance(10 * MINUTE);
    for (const client of present) client.logout();
    server.advance(DAY - 10 * MINUTE);
  }
  const mailed = () => LEFT.map((left) => [rowOf(left[0])?.describe, mailFor(clientOf(left), left[0])]);
  // The activity's name stands beside the goods, so a failure shows which entry it belongs to.
  const owed = LEFT.map(([type, , , goods]) => [rowOf(type)?.describe, byId(goods())]);
  expect(mailed()).toEqual(owed);
  server.advance(DAY);
  // Another day must add nothing: a tier that was mailed twice would show here as a larger amount.
  expect(mailed()).toEqual(owed);
});

test("a payment that is done only once the player has left counts for his day", async () => {
  const server = await startTestServer();
  server.advance(4 * DAY);
  const ann = server.login("ann");
  ann.onServer(comeFar);
  ann.logout();
  // Emitted for a player who has logged out, on the fifth day. It must earn him the same tier as
  // the 30 yuan paid online in the entry for `LoginBag`.
  server.inWorld((world) => charged.emit(world.player(ann.id), 30));
  server.advance(10 * DAY);
  expect(mailFor(server.login("ann"), T.LoginBag)).toEqual(byId(tiers(T.LoginBag, 3)));
});

test("what a guild reaches while a member is away is his too", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  ann.onServer(comeFar);
  ann.onServer((player) => void createGuild(player.world, "drawers", player));
  ann.logout();
  server.advance(2 * DAY);
  bob.onServer((player) => {
    // Bob joins Ann's guild through her position, two days after she left. All 300 draws are his,
    // so what Ann gets can only come from the guild's progress.
    enrol(ensurePosition(player.world.player(ann.id)), player);
    drawForGuild(player);
  });
  server.advance(8 * DAY);
  expect(mailFor(server.login("ann"), T.ThemeGuildTasks)).toEqual(byId(tiers(T.ThemeGuildTasks, 1)));
});

test("nobody hears of an activity that he could not see yet, unless he paid while it was on", async () => {
  // Day 10, when `TreasureTasks3` is on. Neither player has called `comeFar`, so the payment of 6
  // yuan is the only difference between them.
  const server = await startTestServer();
  server.advance(9 * DAY);
  server.login("ann");
  server.login("bob").onServer(pay(6));
  server.advance(5 * DAY);
  // Ann logged in on that day, which alone earns draws for a player who has come far, yet she must
  // get no letter.
  expect(mailFor(server.login("ann"), T.TreasureTasks3)).toEqual({});
  expect(mailFor(server.login("bob"), T.TreasureTasks3)).not.toEqual({});
});
