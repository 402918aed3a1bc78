/*
 * Plays through the growth of a guild on a test server: disciplines, beast, eggs, task boxes,
 * blood and badges. Clients send requests as a player would, while `onServer` sets up goods,
 * guilds and experience directly, and the checks read the latest pushes or the player's goods.
 * `attempt` gives the refusal, or undefined when the request went through, so `toBeDefined` means
 * refused. Steps within a test build on each other and on the time that `advance` has let pass, so
 * their order matters.
 */
import { DAY, type Player } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { BadgeOp } from "@/guild/badge/rules";
import { beastRow, Egg, eggTiers, godAniCost, taskBoxes } from "@/guild/beast/rules";
import { CollegeType, LEVELS_PER_ADVANCE, UpgradeKind } from "@/guild/college/rules";
import { COLLEGE_TYPE } from "@/guild/model/college";
import { Position } from "@/guild/model/positions";
import { GuildOp, GuildPush, GuildRequest } from "@/guild/model/protocol";
import { GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import { MailPush } from "@/social/mail/protocol";
import { countOf, give } from "../core/goods/inventory";
import { powerOf } from "../core/player/power";
import { updateProfile } from "../core/player/profile";
import { taskClaimed } from "../guide/tasks/taskBook";
import { createGuild, enrol, guildOf } from "./guilds";
import { admit, settle } from "./membership";

const OPENED = 90;

const stock = (player: Player, ...goods: GoodsAmount[]) => give(player, goods, GoodsReason.Quiet);

/**
 * Creates the guild on the server itself, without the request a player would send, and hands the
 * client back so that a login can be wrapped in it. The chapter is set before the guild is
 * created.
 */
function found(client: TestClient): TestClient {
  client.onServer((player) => {
    updateProfile(player, { chapter: OPENED });
    const guild = createGuild(player.world, client.id.toString(), player);
    settle(guild, player);
  });
  return client;
}

/** Has the player bring the beast that much experience. */
const feed = (client: TestClient, p1: number) =>
  client.onServer((player) => {
    // Any guild task will do, as only its reward `p1` is replaced. Emitting the claim spares the
    // test from fulfilling a task.
    const row = taskRows(TaskType.Guild)[0];
    if (row) taskClaimed.emit(player, { ...row, p1 });
  });

it("teaches a discipline by levels, advances, elements and stars, and only to members", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  // Refused twice for different reasons: here she has no guild, and below she has one but has not
  // been given the goods yet.
  expect(ann.attempt(GuildRequest.college, UpgradeKind.Advance, 1)).toBeDefined();
  found(ann);
  expect(ann.attempt(GuildRequest.college, UpgradeKind.Advance, 1)).toBeDefined();
  ann.onServer((player) => {
    const types = [COLLEGE_TYPE, CollegeType.Advance, CollegeType.Element, CollegeType.Star];
    // Takes the first item of the first row's cost for each kind of upgrade, so the test follows
    // the tables instead of naming goods. 5000 of each lasts for all the steps below.
    const costs = types.flatMap((type) => parseGoodsList(String(rowsOf(type)[0]?.cost).split(",")[0]));
    stock(player, ...costs.map(({ tid }) => ({ tid, count: 5000 })), { tid: GUILD_COIN, count: 5000 });
  });

  // The second discipline opens with the guild's second level.
  expect(ann.attempt(GuildRequest.college, UpgradeKind.Advance, 2)).toContain("grown up");
  // Levels need an advance first, so this fails although she can pay.
  expect(ann.attempt(GuildRequest.college, UpgradeKind.Level, 1)).toBeDefined();
  const power = ann.onServer(powerOf);
  ann.send(GuildRequest.college, UpgradeKind.Advance, 1);
  // Advances and levels take turns: the second advance has to wait until the levels of the first
  // are full, and the level after those waits for the second advance.
  expect(ann.attempt(GuildRequest.college, UpgradeKind.Advance, 1)).toContain("another step");
  for (let level = 0; level < LEVELS_PER_ADVANCE; level++) ann.send(GuildRequest.college, UpgradeKind.Level, 1);
  expect(ann.attempt(GuildRequest.college, UpgradeKind.Level, 1)).toContain("another step");
  // One advance is not enough for the first element; after the second, two elements can be
  // learned.
  expect(ann.attempt(GuildRequest.collegeElement, 1)).toBeDefined();
  ann.send(GuildRequest.college, UpgradeKind.Advance, 1);
  expect(ann.last(GuildPush.collegeUpgrades)).toMatchObject({ grd_1: LEVELS_PER_ADVANCE, star_1: 2 });

  // The third element asks for a third advance.
  ann.send(GuildRequest.collegeElement, 1).send(GuildRequest.collegeElement, 1);
  expect(ann.last(GuildPush.collegeElements)).toMatchObject({ grd_12: 1, star_1: 0 });
  expect(ann.attempt(GuildRequest.collegeElement, 1)).toBeDefined();

  // The last advance and the top level can both be reached.
  let steps = 0;
  // `some` stops at the first kind that is accepted, so each round takes one step. The loop ends
  // when both kinds are refused; 200 only keeps a fault from running it forever.
  while (steps < 200 && [2, 1].some((kind) => ann.attempt(GuildRequest.college, kind, 1) === undefined)) steps++;
  const [row] = rowsOf(COLLEGE_TYPE);
  // A new login shows that the levels are kept and sent again, not just pushed after each step.
  expect(server.login("ann").last(GuildPush.collegeUpgrades)).toMatchObject({
    grd_1: row?.maxgrade,
    star_1: rowsOf(CollegeType.Advance)[0]?.maxgrade,
  });
  const again = server.login("ann").send(GuildRequest.collegeStar, 1, 6);
  expect(again.last(GuildPush.collegeStars)).toMatchObject({ grd_16: 1 });
  // Compared with the power from before the first advance.
  expect(again.onServer(powerOf)).toBeGreaterThan(power);
});

it("raises the beast by its members' tasks and pays last week's eggs once, to those who were there", async () => {
  const server = await startTestServer();
  const [ann, bob] = [found(server.login("ann")), server.login("bob")];
  const beast = beastRow();
  bob.onServer((player) => updateProfile(player, { chapter: OPENED }));
  expect(ann.attempt(GuildRequest.operate, GuildOp.RaiseBeast)).toContain("experienced");
  // The larger of two needs: the experience that the first tier of eggs asks for, and the price of
  // the beast's first level.
  feed(ann, Math.max(eggTiers()[0]?.[0] ?? 0, beast ? godAniCost(1, beast) : 0));
  ann.send(GuildRequest.operate, GuildOp.RaiseBeast);
  expect(ann.last(GuildPush.info)).toMatchObject({ fma: 1, melc: 0 });
  // The eggs of the running week cannot be fetched yet; they are paid once the week is over.
  expect(ann.attempt(GuildRequest.egg, Egg.Members)).toBeDefined();

  ann.send(GuildRequest.taskBox, 1);
  expect(ann.attempt(GuildRequest.taskBox, 1)).toBeDefined();

  server.advance(7 * DAY);
  // Bob joins only after the week has turned. He shares the beast's level, `fma`, but has `melc` 0
  // and gets no eggs for a week he was not there.
  ann.onServer((player) => {
    const guild = guildOf(player);
    if (guild) admit(guild, player.world.player(bob.id));
  });
  expect(ann.last(GuildPush.info)).toMatchObject({ melc: 1, mes_1: 0 });
  expect(bob.last(GuildPush.info)).toMatchObject({ fma: 1, melc: 0, pd: Position.Member });
  expect(bob.attempt(GuildRequest.egg, Egg.Members)).toBeDefined();
  expect(bob.attempt(GuildRequest.operate, GuildOp.RaiseBeast)).toBeDefined();
  // A tier's row begins with the experience it asks for, and the eggs follow. `slice(1)` leaves
  // those, and one of each is expected.
  const eggs = () => ann.onServer((player) => (eggTiers()[0] ?? []).slice(1).map((tid) => countOf(player, tid)));
  ann.send(GuildRequest.egg, Egg.Members).send(GuildRequest.egg, Egg.Officers);
  expect(ann.attempt(GuildRequest.egg, Egg.Members)).toBeDefined();
  expect(eggs()).toEqual([1, 1]);
});

it("mails the boxes left closed at midnight, and the eggs that nobody has fetched within their week", async () => {
  const server = await startTestServer();
  const ann = found(server.login("ann"));
  // Mails come in two kinds of push, so both are searched.
  const mailed = (key: string) =>
    [...ann.pushes(MailPush.all), ...ann.pushes(MailPush.some)].flat().filter((mail) => mail.key === key);
  feed(ann, eggTiers()[0]?.[0] ?? 0);
  // Only the first box is opened. The experience reaches further boxes, and those are mailed at
  // midnight.
  ann.send(GuildRequest.taskBox, 1);
  server.advance(DAY);
  expect(mailed("guild_boxes")).not.toEqual([]);
  // Just enough for the first box, which is opened at once, so nothing is left to mail this time.
  feed(ann, taskBoxes()[0] ?? 0);
  ann.send(GuildRequest.taskBox, 1);

  // With the day above this makes seven, so the first week is over and its eggs can be fetched.
  // The next seven days let the egg she leaves run out.
  server.advance(6 * DAY);
  expect(mailed("guild_boxes")).toEqual([]);
  ann.send(GuildRequest.egg, Egg.Members);
  server.advance(7 * DAY);
  const eggs = mailed("guild_eggs");
  // `Egg.Officers` serves as the column of the tier's row as well. The members' egg was fetched,
  // so the second annex stays 0.
  expect(eggs).toMatchObject([{ annex1: eggTiers()[0]?.[Egg.Officers] }]);
  expect(eggs[0]?.annex2, "only the officers' egg").toBe(0);
});

it("sells blood for two currencies, and badges to officers", async () => {
  const server = await startTestServer();
  const [ann, bob] = [found(server.login("ann")), server.login("bob")];
  ann.onServer((player) => {
    const guild = guildOf(player);
    if (guild) enrol(guild, player.world.player(bob.id));
    stock(player, { tid: GUILD_COIN, count: 100 });
  });
  // Guild coins alone do not pay for blood.
  expect(ann.attempt(GuildRequest.blood, 1)).toBeDefined();
  ann.onServer((player) => stock(player, { tid: GUILD_HONOUR, count: 5 }, { tid: Currency.point, count: 300 }));
  ann.send(GuildRequest.blood, 1);
  expect(ann.last(GuildPush.blood)).toEqual({ 1: 1 });

  for (const op of [BadgeOp.Buy, BadgeOp.Wear]) {
    // Ann may not buy or wear badge 2 even as founder, and Bob, an ordinary member, may do neither
    // with the badge 101 that she gets below.
    expect(ann.attempt(GuildRequest.operate, GuildOp.Badge, op, 2)).toBeDefined();
    expect(bob.attempt(GuildRequest.operate, GuildOp.Badge, op, 101)).toBeDefined();
  }
  ann.send(GuildRequest.operate, GuildOp.Badge, BadgeOp.Buy, 101);
  ann.send(GuildRequest.operate, GuildOp.Badge, BadgeOp.Wear, 101);
  // `bapos` lists badge 1 too, though only 101 was bought.
  expect(ann.last(GuildPush.info)).toMatchObject({ badge: 101, bapos: [1, 101] });
  // The 300 points were given to be used up exactly by the purchases above.
  expect(ann.onServer((player) => countOf(player, Currency.point))).toBe(0);
});
