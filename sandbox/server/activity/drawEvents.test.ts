/*
 * Plays the draw events through a test server, from a client's requests to the pushes and mail
 * that come back. Each test starts its own server on a day when its event runs, supplies the goods
 * that draws cost, and compares counters, refusals and letters. Some then move the clock past the
 * end of the round to see what is mailed. `attempt` gives the text of a refusal, or undefined when
 * the request went through, and many checks rest on that.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { foodOf } from "@sandbox/content/draw/shared/poolGoods";
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { DRAGON_WISH, DragonGoods, DragonWishRequest } from "@/activity/dragonWish/protocol";
import type { DrawEvent } from "@/activity/drawEvent/rules";
import { FunnyRequest } from "@/activity/model/protocol";
import { PICK_STAR, PickStarPush, StarGoods, TOWER_UI_DATA } from "@/activity/pickStar/protocol";
import { SECRET_AREA, SecretGoods } from "@/activity/secretArea/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import { CommonPush, CommonRequest } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { parsePrize } from "@/draw/shared/prizes";
import { CostKind, DrawPush, DrawRequest } from "@/draw/shared/protocol";
import { EventRequest } from "@/pve/events/protocol";
import { MailPush } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { countOf, give } from "../core/goods/inventory";
import { updateProfile } from "../core/player/profile";
import { createGuild, ensurePosition } from "../guild/guilds";
import { part } from "../guild/membership";
import { ActivityRun } from "./ActivityRun";

/**
 * Days on which the events run, counted from 1.
 */
const WISH_DAY = 15;
const STAR_DAY = 29;
const SECRET_DAY = 22;

async function serverOn(day: number) {
  const server = await startTestServer();
  // The server starts on day 1, so day 15 lies 14 days ahead.
  server.advance((day - 1) * DAY);
  return server;
}

type Client = ReturnType<Awaited<ReturnType<typeof startTestServer>>["login"]>;

const supply = (client: Client, tid: number, count: number) =>
  client.onServer((player) => give(player, [{ tid, count }], GoodsReason.Quiet));
/**
 * Hands back the refusal, if there is one. A caller that ignores it would not notice a failed
 * draw.
 */
const drawAs = (client: Client, { luckType }: DrawEvent, count: number) =>
  client.attempt(DrawRequest.draw, luckType, 1, CostKind.First, count);
const held = (client: Client, tid: number) => client.onServer((player) => countOf(player, tid));
/**
 * Reads the reported data, which includes derived values such as the dragon's event id. The clone
 * keeps later draws from changing what a test has already read.
 */
const dataOf = (client: Client, type: number) =>
  client.onServer((player) => structuredClone(ActivityRun.ofType(player, type)[0]?.report().actData));
const tiersOf = (client: Client, type: number) =>
  client.onServer((player) => ActivityRun.ofType(player, type)[0]?.tiers ?? []);

it("lets two players build one tower, and tells each of it only when asked", async () => {
  const server = await serverOn(STAR_DAY);
  const [ann, bob] = [server.login("veteran"), server.login("bob")];
  // Only ann logs in as the veteran, so bob's chapter is set by hand.
  bob.onServer((player) => updateProfile(player, { chapter: 60 }));
  for (const client of [ann, bob]) supply(client, StarGoods.ladder, 20);
  // Takes the last push after asking; with no floors it gives an empty list.
  const ask = (client: Client) =>
    Object.values(client.send(CommonRequest.uiData, TOWER_UI_DATA).last(PickStarPush.tower) ?? {});
  // The tower may have floors before the test draws, so heights are compared with this one.
  const before = ask(ann).at(-1)?.floor ?? 0;

  expect(drawAs(ann, PICK_STAR, 10)).toBeUndefined();
  expect(drawAs(bob, PICK_STAR, 1)).toBeUndefined();
  const floors = ask(ann);
  // Ten floors by ann and one by bob make eleven, and the topmost is his, as he drew last.
  expect(floors.at(-1)).toMatchObject({ floor: before + 11, uid: bob.id, name: "bob" });
  expect(floors.filter(({ uid }) => uid === ann.id)).toHaveLength(10);
  expect(ask(bob)).toEqual(floors);
  // Bob has asked once, so neither ann's draws nor his own have sent him the tower.
  expect(bob.pushes(PickStarPush.tower)).toHaveLength(1);
});

it("counts draws for tasks, shop floors and both lists, and mails what nobody claimed", async () => {
  const server = await serverOn(STAR_DAY);
  const ann = server.login("veteran");
  // Enough for the four rounds of ten draws below.
  supply(ann, StarGoods.ladder, 40);
  for (let times = 0; times < 2; times++) drawAs(ann, PICK_STAR, 10);
  const { types, list, coin } = PICK_STAR;
  // Each draw brings one coin: 2 × 10 = 20.
  expect(held(ann, coin)).toBe(20);
  expect(ann.send(RankRequest.list, list).last(RankPush.list)?.score).toBe(20);

  ann.onServer((player) => void createGuild(player.world, "stars", player));
  drawAs(ann, PICK_STAR, 10);
  // She founded the guild after 20 draws, and 10 more make 30, so her earlier draws count for it
  // too.
  expect(dataOf(ann, types.guildTasks)?.p1).toBe(30);

  const [first] = tiersOf(ann, types.tasks);
  expect(ann.attempt(FunnyRequest.reward, null, 1, null, first?.id ?? 0)).toBeUndefined();
  const goods = tiersOf(ann, types.shop);
  // An unknown floor gives id 0.
  const onFloor = (floor: number) => goods.find(({ condition }) => condition.value === floor)?.id ?? 0;
  expect(ann.attempt(FunnyRequest.reward, null, 1, null, onFloor(2))).toBeUndefined();
  // The 10 draws since the last look raised the coins from 20 to 30, and the purchase brought them
  // back to 20.
  expect(held(ann, coin)).toBe(20);
  // Thirty draws open the second floor but not the third.
  expect(ann.attempt(FunnyRequest.reward, null, 1, null, onFloor(3))).toContain("funny108");

  // What her guild has reached stays hers when she leaves it.
  ann.onServer((player) => part(ensurePosition(player), player, 0));
  drawAs(ann, PICK_STAR, 10);
  // Ten draws outside the guild leave this at 30.
  expect(dataOf(ann, types.guildTasks)?.p1).toBe(30);

  // Eight days on, the round is over and unclaimed rewards have been mailed.
  server.advance(8 * DAY);
  const letters = ann
    .pushes(MailPush.some)
    .flat()
    .filter(({ key }) => key === "activity_pack");
  expect(letters.length).toBeGreaterThan(0);
});

it("earns a wish with every seventh draw, and spends it on a card", async () => {
  const server = await serverOn(WISH_DAY);
  const ann = server.login("veteran");
  supply(ann, DragonGoods.pearl, 100);
  expect(ann.attempt(DragonWishRequest.wish)).toContain("dragonwish_none");
  for (let times = 0; times < 6; times++) drawAs(ann, DRAGON_WISH, 1);
  // Six draws are one short of a circle, so there is no wish yet.
  expect(dataOf(ann, DRAGON_WISH.types.draw)).toMatchObject({ p1: 6, p2: 0 });
  drawAs(ann, DRAGON_WISH, 7);
  const { p2, p5 } = dataOf(ann, DRAGON_WISH.types.draw) ?? {};
  // 6 + 7 = 13 draws pass 7 but not 14, which makes one wish.
  expect(p2).toBe(1);

  const eventId = p5?.i ?? 0;
  // Having a wish is not enough: a card can be chosen only after the cards were dealt.
  expect(ann.attempt(EventRequest.choose, eventId, 1)).toContain("not open");
  ann.send(DragonWishRequest.wish);
  // The client cannot trigger the event by itself, even while its cards lie open.
  expect(ann.attempt(CommonRequest.triggerEvent, eventId)).toContain("terms");
  ann.send(EventRequest.choose, eventId, 2);
  const cards = ann.last(CommonPush.triggerEvents)?.[eventId]?.award2;
  // Four cards are dealt, and the second holds two goods, parted by a bar.
  expect(cards).toHaveLength(4);
  expect(cards?.[1]?.split("|")).toHaveLength(2);
  // Choosing the card finished the event, and that is what spent the wish.
  expect(dataOf(ann, DRAGON_WISH.types.draw)).toMatchObject({ p2: 0, p5: { granted: 1 } });
  expect(ann.attempt(DragonWishRequest.wish)).toContain("dragonwish_none");

  // Nobody makes the next two. Each card has gold beside its goods.
  drawAs(ann, DRAGON_WISH, 7);
  // From 13 the draws go to 20 and then 27, passing 14 and 21: two more wishes.
  drawAs(ann, DRAGON_WISH, 7);
  const goods = ann.onServer((player) => {
    const [run] = ActivityRun.ofType(player, DRAGON_WISH.types.draw);
    // Calls the payout directly, without waiting for the round to end.
    return run?.kind.untaken(run.activity, run.state, player).map(({ tid }) => tid === Currency.gold);
  });
  // Two cards of two goods each, with the gold second.
  expect(goods).toEqual([false, true, false, true]);
});

it("draws as many at once as can be paid for, but only in quick mode", async () => {
  const server = await serverOn(WISH_DAY);
  const ann = server.login("veteran");
  supply(ann, DragonGoods.pearl, 30);
  // One grade below what quick mode asks for.
  ann.onServer((player) => updateProfile(player, { svip: 7 }));
  // Refused for the number of draws, not for want of pearls: there are exactly 30.
  expect(drawAs(ann, DRAGON_WISH, 30)).toContain("not so many");
  expect(ann.attempt(DragonWishRequest.quick, true)).toContain("higher VIP");
  ann.onServer((player) => updateProfile(player, { svip: 8 }));
  ann.send(DragonWishRequest.quick, true);
  expect(drawAs(ann, DRAGON_WISH, 30)).toBeUndefined();
  expect(ann.last(DrawPush.result)?.i).toHaveLength(30);
  // 30 draws hold four full circles of 7, with 2 draws over.
  expect(dataOf(ann, DRAGON_WISH.types.draw)?.p2).toBe(4);
});

it("pays each great box of the secret area once, and mails those that nobody took", async () => {
  const server = await serverOn(SECRET_DAY);
  const ann = server.login("veteran");
  supply(ann, SecretGoods.key, 70);
  const [box] = tiersOf(ann, SECRET_AREA.types.draw);
  // Reads `box` when called, so both claims below ask for the same tier.
  const claim = () => ann.attempt(FunnyRequest.reward, null, 1, null, box?.id ?? 0);

  for (let times = 0; times < 5; times++) drawAs(ann, SECRET_AREA, 10);
  expect(claim()).toBeUndefined();
  expect(dataOf(ann, SECRET_AREA.types.draw)).toMatchObject({ p1: 50, p3: 2 });
  // The second claim is refused, although the draws still suffice.
  expect(claim()).toContain("funny2");

  for (let times = 0; times < 3; times++) drawAs(ann, SECRET_AREA, 10);
  server.advance(8 * DAY);
  const letters = ann.pushes(MailPush.some).flat();
  // Looks for one letter among all, and compares just the second attachment: three chests.
  expect(letters).toContainEqual(expect.objectContaining({ annex2: SampleGoods.treasureChest, count2: 3 }));
});

it("fills the boxes of the secret area anew in its second round", async () => {
  const prizesOn = async (day: number) => {
    // A fresh server for each day, so the two rounds share no draws or prizes.
    const server = await serverOn(day);
    const ann = server.login("veteran");
    supply(ann, SecretGoods.key, 100);
    for (let times = 0; times < 10; times++) drawAs(ann, SECRET_AREA, 10);
    // Ten pushes of ten prizes each become one list of goods ids.
    return ann
      .pushes(DrawPush.result)
      .flatMap(({ i }) => i)
      .map((prize) => parsePrize(prize).tid);
  };
  const [food] = foodOf(wingSystem, 1);
  expect(await prizesOn(SECRET_DAY)).not.toContain(food);
  // 28 days later the event is in its second round, and the wing food is among the prizes.
  expect(await prizesOn(SECRET_DAY + 28)).toContain(food);
});
