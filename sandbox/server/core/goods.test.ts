/*
 * Tests the goods from the player's side: gifts, costs, boxes, and wearing equipment with its
 * effect on looks and power. Most tests start a server, log in a player with given goods, send
 * requests as the client would, and then look at the pushes received or the stacks held. Stacks
 * are addressed by bag and instance id, so the order in which goods are given decides the ids used
 * later.
 */
import { equipmentId, SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { defineServerFeature, SECOND, VETERAN } from "@sandbox/server/runtime";
import { startTestServer, type TestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { CommonPush } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { gradeOf } from "@/core/goods/goodsKinds";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsPush, GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { equipmentPower, isStackable } from "@/core/goods/rules";
import { PlayerPush } from "@/core/player/protocol";
import { MapRequest } from "@/world/map/protocol";
import { charge, countOf, give, giveWhatFits } from "./goods/inventory";
import { allStacks, stacksIn } from "./goods/stacks";
import { wearPart } from "./player/look";
import { powerOf } from "./player/power";
import { updateProfile } from "./player/profile";

const { Equipment, WornEquipment, Props, Materials } = BagType;
const { Quiet, Upgrade } = GoodsReason;
const CURIO = SampleGoods.curio(3);
const SWORD = equipmentId(2001, 3, 1);
const BETTER_SWORD = equipmentId(2001, 4, 1);
const LEVEL_30_SWORD = equipmentId(2001, 3, 2);

/** A new player with these goods, whose stacks have the instance ids 1, 2, 3 and so on. */
async function playerWith(goods: string, server?: TestServer): Promise<TestClient> {
  const ann = (server ?? (await startTestServer())).login("ann");
  // Drops the pushes of the login, so that a test sees just those caused by the gift and what
  // follows.
  ann.inbox.length = 0;
  ann.onServer((player) => give(player, goods, Quiet));
  return ann;
}

const counts = (client: TestClient, ...tids: number[]) =>
  client.onServer((player) => tids.map((tid) => countOf(player, tid)));
const idsIn = (client: TestClient, bag: number) =>
  client.onServer((player) => stacksIn(player, bag).map(({ id }) => id));

it("gives nobody a part of a thing", async () => {
  await startTestServer();
  // A remainder after division by 1 betrays a fractional count, such as 0.5.
  const broken = Object.entries(TemplateManager.getTable("previewtemp")).filter(([, goods]) =>
    parseGoodsList(goods).some(({ count }) => count % 1 > 0),
  );
  expect(broken).toEqual([]);
});

it("stacks materials, keeps pieces apart, and sends one push of each kind with the gain last", async () => {
  // The two entries of the curio end in one stack of 2 + 3 = 5, while the two swords take a slot
  // each. Gold is kept in the profile, so it shows up in the player's info and not among the
  // changed stacks.
  const ann = await playerWith(`${CURIO},2|${SWORD},2|${CURIO},3|${Currency.gold},70`);
  expect(ann.pushes(GoodsPush.changed)).toMatchObject([
    [
      { tid: CURIO, count: 5, btype: Materials },
      { tid: SWORD, count: 1, btype: Equipment },
      { tid: SWORD, count: 1, btype: Equipment },
    ],
  ]);
  expect(ann.pushes(PlayerPush.info)).toEqual([{ gold: 70 }]);
  // The gain is pushed just before the commit, yet must come after the changed stacks and the
  // info.
  expect(ann.inbox.at(-1)?.[0]).toBe(GoodsPush.gained);
});

it("charges all of a cost or nothing, and never what is worn", async () => {
  const ann = await playerWith(`${SWORD},2|${CURIO},5|${Currency.gold},70`);
  // The swords have ids 1 and 2. Wearing the first leaves one that can be spent.
  ann.send(GoodsRequest.move, Equipment, WornEquipment, 1);
  const pay = (cost: Parameters<typeof charge>[1]) => () => ann.onServer((player) => charge(player, cost, Upgrade));

  // Each entry of 3 curios could be paid from the 5, but merged they are 6. The gold stands first
  // and has already been taken when the curios fall short, so the count of 70 below proves that
  // the refusal undoes it.
  expect(pay(`${Currency.gold},70|${CURIO},3|${CURIO},3`)).toThrow("goods_short");
  // Two swords are owned, but the worn one lies outside the bag that is charged.
  expect(pay(`${SWORD},2`)).toThrow("goods_short");
  // A negative cost would add gold, so it is refused before anything is taken.
  expect(pay([{ tid: Currency.gold, count: -5 }])).toThrow("not a count");
  expect(counts(ann, Currency.gold, CURIO, SWORD)).toEqual([70, 5, 1]);

  // This uses up the curios and the loose sword exactly. Their stacks vanish at zero, and the worn
  // sword is the one stack left.
  pay(`${Currency.gold},20|${CURIO},5|${SWORD}`)();
  expect(counts(ann, Currency.gold)).toEqual([50]);
  expect(ann.onServer(allStacks)).toMatchObject([{ id: 1, btype: WornEquipment }]);
});

it("refuses a gift that a bag has no room for, but takes what fits of loot", async () => {
  const ann = await playerWith("");
  ann.onServer((player) => updateProfile(player, { equipBagSize: 2 }));
  // Two swords would fit, but a refused gift leaves none behind: the next step still finds both
  // slots free.
  expect(() => ann.onServer((player) => give(player, `${SWORD},3`, Quiet))).toThrow("bag_full");

  // Two of the three are stored. The third comes back with its trait p1, so a caller can still
  // place it elsewhere without losing anything.
  const leftOver = ann.onServer((player) => giveWhatFits(player, [{ tid: SWORD, count: 3, p1: 20 }], Quiet));
  expect(leftOver).toEqual([{ tid: SWORD, count: 1, p1: 20 }]);
  expect(ann.onServer(allStacks)).toMatchObject([{ p1: 20 }, { p1: 20 }]);
});

it("has room for everything that stacks, since nobody can throw it away", async () => {
  const kinds = TemplateManager.getRows("goodstemp").filter(({ tid }) => isStackable(tid));
  const ann = (await startTestServer()).login("ann");
  // One of each kind is enough, since further pieces join the stack that is already there.
  const goods = kinds.map(({ tid }) => ({ tid, count: 1 }));
  expect(ann.onServer((player) => giveWhatFits(player, goods, Quiet))).toEqual([]);
});

it("stocks the veteran beyond what the bags hold, so that no feature's goods shut the login", async () => {
  // Runs as an additional feature whose stock alone overfills the equipment bag.
  const stock = defineServerFeature({ seedVeteran: (player) => give(player, `${SWORD},300`, Quiet) });
  const veteran = (await startTestServer({ stock })).login(VETERAN);
  expect(idsIn(veteran, Equipment)).toHaveLength(300);
  // The exception holds for the stocking only. Afterwards the bag counts as full, and even one
  // sword is refused.
  expect(() => veteran.onServer((player) => give(player, `${SWORD}`, Quiet))).toThrow("bag_full");
});

it("opens boxes, and leaves them shut when it cannot", async () => {
  // The chests become stack 1 and the curio stack 2, each in a bag of its own.
  const ann = await playerWith(`${SampleGoods.travelChest},3|${CURIO}`);
  // The arguments are the bag, the stack's id and how many to use.
  ann.send(GoodsRequest.use, Props, 1, 2);
  expect(ann.last(GoodsPush.gained)?.reason).toBe(GoodsReason.OpenBox);
  expect(idsIn(ann, Equipment)).toHaveLength(2);

  // The two pieces found so far now fill the bag, so another box has nowhere to put its equipment.
  ann.onServer((player) => updateProfile(player, { equipBagSize: 2 }));
  // In turn: three chests asked for where one is left, a box whose equipment finds no room, goods
  // without a use, and an id that lies in another bag.
  const attempts = [
    [[Props, 1, 3], "goods_short"],
    [[Props, 1, 1], "bag_full"],
    [[Materials, 2, 1], "goods_not_usable"],
    [[Materials, 1, 1], "request_refused"],
  ] as const;
  for (const [args, tip] of attempts) {
    ann.attempt(GoodsRequest.use, ...args);
    expect(ann.last(CommonPush.tip)?.key).toBe(tip);
  }
  // The gold and points are those of the two boxes opened at first, 5,000 and 20 each. The third
  // chest is still there, so the attempt that failed for lack of room cost nothing.
  expect(counts(ann, SampleGoods.travelChest, Currency.gold, Currency.point)).toEqual([1, 10_000, 40]);
});

// Level and rebirth both limit the tier: level 200 without a rebirth stops at tier 3, while level
// 60 with one reaches tier 5.
it.each([
  ["level 79", "rebirth 0 0", 2],
  ["level 200", "rebirth 0 0", 3],
  ["level 60", "rebirth 4 2", 5],
  ["level 200", "rebirth 72 18", 21],
])("finds gear in a box that suits him, at %s and %s", async (level, rebirth, tier) => {
  const ann = await playerWith(`${SampleGoods.travelChest},1`);
  // Both orders have to run before the box is opened, as its contents are fitted to the player at
  // that moment.
  for (const order of [level, rebirth]) ann.gm(order);
  ann.send(GoodsRequest.use, Props, 1, 1);
  const found = ann.onServer((player) => stacksIn(player, Equipment).map(({ tid }) => gradeOf(tid)));
  expect(found).toEqual([tier]);
});

it("tells nobody that the second half of a double tap was in vain, but whoever taps again later", async () => {
  const server = await startTestServer();
  const ann = await playerWith(`${SampleGoods.travelChest},3`, server);
  // Each tap opens two of the three chests, so the second finds just one left and is refused.
  const open = () => ann.attempt(GoodsRequest.use, Props, 1, 2);
  // The fight goes on between the taps.
  expect([open(), ann.attempt(MapRequest.attack, 0, 0, []), open()]).toEqual([
    undefined,
    undefined,
    expect.any(String),
  ]);
  // The refusal was returned to the caller, but no tip was pushed, because no time has passed
  // since the first tap.
  expect(ann.last(CommonPush.tip)).toBeUndefined();

  // Once a second has gone by, the same refusal counts as a new attempt and brings its tip.
  server.advance(SECOND);
  open();
  expect(ann.last(CommonPush.tip)?.key).toBe("goods_short");
});

it("dresses the figure in the tier of its sword and armour, beneath what the player has chosen", async () => {
  const ann = await playerWith(`${LEVEL_30_SWORD},1|${equipmentId(2003, 3, 1)},1`);
  // Raises the level first, so that the sword, which a new player may not wear, can be put on.
  ann.onServer((player) => player.runGmCommand("level 30"));
  ann.send(GoodsRequest.move, Equipment, WornEquipment, 1).send(GoodsRequest.move, Equipment, WornEquipment, 2);
  // The sword sets w and the armour sets b.
  expect(ann.last(PlayerPush.model)).toEqual({ w: "202", b: "101" });

  // The chosen part covers the one from the sword and leaves the armour's alone.
  ann.onServer((player) => wearPart(player, "w", "204"));
  expect(ann.last(PlayerPush.model)).toEqual({ w: "204", b: "101" });
  // Without the armour b disappears altogether, while the chosen w stays.
  ann.send(GoodsRequest.move, WornEquipment, Equipment, 2);
  expect(ann.last(PlayerPush.model)).toEqual({ w: "204" });
});

it("lets nobody wear the gear of a rebirth that he has not reached", async () => {
  const ann = await playerWith(`${equipmentId(2001, 3, 5)},1`);
  // The level is raised well beyond a beginner's, so that the refusal comes from the rebirth
  // alone.
  for (const order of ["level 100", "rebirth 3 1"]) ann.gm(order);
  ann.attempt(GoodsRequest.move, Equipment, WornEquipment, 1);
  expect([ann.last(CommonPush.tip)?.key, idsIn(ann, WornEquipment)]).toEqual(["goods_before_rebirth", []]);
  ann.gm("rebirth 4 2");
  ann.send(GoodsRequest.move, Equipment, WornEquipment, 1);
  expect(idsIn(ann, WornEquipment)).toEqual([1]);
});

it("swaps worn pieces and counts them into the power", async () => {
  const ann = await playerWith(`${SWORD}|${BETTER_SWORD}`);
  // The power without any gear, against which the later values are measured.
  const bare = ann.onServer(powerOf);

  ann.send(GoodsRequest.move, Equipment, WornEquipment, 1);
  // The hero has 50, his first skill adds 1, and the sword 20.
  expect(ann.last(PlayerPush.attributes)).toMatchObject({ attrs: { atk: 71 }, totalCap: bare + 200 });
  // Sword 2 takes the place of sword 1, which goes back to the bag without a move of its own. The
  // three nulls fill arguments that the handler ignores.
  ann.send(GoodsRequest.moveBatch, null, null, null, [{ fb: Equipment, tb: WornEquipment, id: 2 }]);
  expect([idsIn(ann, WornEquipment), idsIn(ann, Equipment)]).toEqual([[2], [1]]);
  ann.send(GoodsRequest.move, WornEquipment, Equipment, 2);
  expect(ann.onServer(powerOf)).toBe(bare);

  // The trait p1 has to count as well: the power worn must equal what the shared rule computes for
  // this very piece.
  const smithed = { tid: BETTER_SWORD, p1: 2 };
  ann.onServer((player) => give(player, [{ ...smithed, count: 1 }], Quiet));
  ann.send(GoodsRequest.move, Equipment, WornEquipment, 3);
  expect(ann.onServer(powerOf), "as its tip says").toBe(bare + equipmentPower(smithed));
});

// Each row holds a second move that must fail, and a part of the reason expected for it.
it.each([
  ["a piece above the player's level", { fb: Equipment, tb: WornEquipment, id: 2 }, "public031"],
  ["a material", { fb: Materials, tb: WornEquipment, id: 3 }, "not worn there"],
  ["a move into any other bag", { fb: Equipment, tb: Props, id: 2 }, "nothing is worn"],
  ["a stack that lies elsewhere", { fb: WornEquipment, tb: Equipment, id: 2 }, "no such stack"],
])("undoes a whole batch of moves for %s", async (_name, move, reason) => {
  // Gives the ids 1, 2 and 3 in this order, which the moves in the table rely on.
  const ann = await playerWith(`${SWORD}|${LEVEL_30_SWORD}|${CURIO}`);
  // The first move is valid by itself, so an empty bag of worn pieces at the end shows that it was
  // undone with the second.
  const moves = [{ fb: Equipment, tb: WornEquipment, id: 1 }, move];
  expect(ann.attempt(GoodsRequest.moveBatch, null, null, null, moves)).toContain(reason);
  expect(idsIn(ann, WornEquipment)).toEqual([]);
});
