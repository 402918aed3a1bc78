/*
 * Tests what becomes of goods in the bag: pieces smelted in the furnace, pieces composed into
 * better ones, and material decomposed for coins. Each test logs a client in on a fresh test
 * server, puts goods or progress straight into the player's records, and then sends the same
 * requests that a client would. The long table at the end pairs a material with the progress that
 * uses up its purpose. One test body runs over its rows and expects a refusal before that progress
 * and coins after it.
 */
import { substituteOf } from "@sandbox/content/advance/shared/cardRows";
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { TitleGoods } from "@sandbox/content/cultivation/titles";
import { TEMPLE_TILE } from "@sandbox/content/fairy/explore/offerings";
import { materialsOf } from "@sandbox/content/role/suits/stepSuits";
import { substituteOf as companionSubstitute } from "@sandbox/content/shikigami/substitutes";
import { SkgmGoods } from "@sandbox/content/shikigami/supplies";
import { growth } from "@sandbox/server/activity/demonDisplay/growth";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { setsOf } from "@sandbox/server/advance/shared/setFeature";
import { nineSwordRecords } from "@sandbox/server/collection/nineSwords";
import { legendWeapons } from "@sandbox/server/cultivation/legendWeapon";
import { skills } from "@sandbox/server/cultivation/skillAccount";
import { titles } from "@sandbox/server/cultivation/titles";
import { fairies } from "@sandbox/server/fairy/finding/fairies";
import { found, type Player } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, test } from "vitest";
import { DemonTrack } from "@/activity/demonDisplay/growth/rules";
import { inheritedSystem } from "@/advance/inherited/inheritedSystem";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { wingSystem } from "@/advance/wings/wingSystem";
import { SkillTrack } from "@/battle/skills/protocol";
import { childWingSystem } from "@/child/model/childSystems";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { pieceId } from "@/core/goods/goodsKinds";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { LegendTrack } from "@/cultivation/legendWeapon/protocol";
import { FairyTrack } from "@/fairy/finding/protocol";
import { TaskPush, TaskType } from "@/guide/task/protocol";
import { ItemTask } from "@/items/bag/ItemTask";
import { SMELT_PACK, SmeltGoods } from "@/items/bag/rules";
import { decomposes, RecipeKind } from "@/items/compose/rules";
import { PyxType } from "@/pvp/skyPalace/pyx/PyxState";
import { PortraitPart } from "@/role/personalize/protocol";
import { boneSystem } from "@/role/soul/collections";
import { GOD_SUIT } from "@/role/suits/steps/families";
import { InheritKey, InheritType } from "@/shikigami/inheritance/protocol";
import { SkgmType } from "@/shikigami/model/protocol";
import { campPack } from "@/shop/packs/rules";
import { worldsOf } from "../collection/worlds";
import { countOf, type Gift, give } from "../core/goods/inventory";
import { stacksIn } from "../core/goods/stacks";
import { moveGoods } from "../core/goods/wearing";
import { landGod } from "../fairy/explore/landGod";
import { pyxOf } from "../pvp/skyPalace/pyx";
import { portraits } from "../role/portraits";
import { inherited } from "../shikigami/inheritance";
import { shikigami } from "../shikigami/shikigami";
import { updatePack } from "../shop/packStates";

const HEAD = 2;
const HEAD_TOKEN = 500_530_902;
/**
 * The same piece in three grades, which differ in the middle argument alone. ORANGE is what gets
 * composed into RED, PLAIN goes into the furnace for coins, and RED is decomposed.
 */
const [PLAIN, ORANGE, RED] = [equipmentId(2001, 3, 1), equipmentId(2001, 5, 1), equipmentId(2001, 6, 1)];

/**
 * Gives back a reader of the bag and not a snapshot: each call of pieces looks at the stacks as
 * they are at that moment, in the equipment bag unless another is named.
 */
async function playerWith(...goods: Gift[]) {
  const client = (await startTestServer()).login("ann");
  client.onServer((player) => give(player, goods, GoodsReason.Quiet));
  const pieces = (bag: number = BagType.Equipment) => client.onServer((player) => stacksIn(player, bag));
  return { client, pieces };
}

test("smelting takes each spare piece once, and yields essence up to the daily limit", async () => {
  const { client, pieces } = await playerWith({ tid: ORANGE, count: 61 });
  // The 61 pieces split into one to be worn, one to be named twice, and 59 others.
  const [worn = 0, first = 0, ...others] = pieces().map(({ id }) => id);
  const smelt = (ids: number[]) =>
    client.attempt(
      GoodsRequest.smelt,
      null,
      null,
      null,
      ids.map((id) => ({ [id]: 1 })),
    );
  // Wearing the piece takes it out of the equipment bag, which leaves 60.
  client.send(GoodsRequest.move, BagType.Equipment, BagType.WornEquipment, worn);

  // An id given twice is refused, just as one that is not in the bag. The request fails as a
  // whole: the 60 pieces are still there afterwards, although the first id in each list was a good
  // one.
  expect(smelt([first, first])).toContain("no such piece");
  expect(smelt([first, worn])).toContain("no such piece");
  expect(pieces()).toHaveLength(60);
  smelt([first, ...others]);
  // Sixty pieces go in but 50 essence comes out, since the limit caps the yield and not the
  // smelting. The push reports both numbers.
  expect(client.onServer((player) => countOf(player, SmeltGoods.essence))).toBe(50);
  expect(client.last(PlayerPush.popInfo)).toEqual({ rglimit: 50, smelted: 60 });
});

test("the furnace gives more to whoever has the companion for it", async () => {
  // Enough for two rounds of twenty, one without the companion and one with it.
  const { client, pieces } = await playerWith({ tid: PLAIN, count: 40 });
  const coins = () => client.onServer((player) => countOf(player, SmeltGoods.coin));
  const smeltTwenty = () => {
    const before = coins();
    // Each piece goes in a request of its own. If the bonus were rounded off for each piece, the
    // loss would add up over twenty of them and show in the comparison below.
    for (const { id } of pieces().slice(0, 20)) client.send(GoodsRequest.smelt, null, null, null, [{ [id]: 1 }]);
    return coins() - before;
  };
  const plain = smeltTwenty();
  const pack = found(campPack(SMELT_PACK), "no such pack");
  // Writes the pack's state directly instead of buying it.
  client.onServer((player) => updatePack(player, pack, { count: 1 }));
  // The rate counts in thousandths: with a rate of 200, for instance, 100 coins would become 120.
  expect(smeltTwenty(), "one by one").toBe((plain * (1000 + (pack.rate ?? 0))) / 1000);
});

test("pieces too good for the furnace count for its tasks when they are decomposed", async () => {
  const { client } = await playerWith({ tid: RED, count: 4 });
  // The task is looked up by its type in the configuration, so the test does not hang on a fixed
  // id.
  const task = found(
    TemplateManager.getRows("tasktemp").find(({ type, tt }) => type === ItemTask.Smelt && tt === TaskType.Main),
    "no task to smelt",
  );
  // Brings the player to the task's chapter and then to the task itself, so that it is under way
  // when the pieces are decomposed.
  client.gm(`chapter ${task.chapter}`);
  client.gm(`task ${task.tid}`);
  const recipe = found(
    TemplateManager.getRows("forgetemp").find(({ mtype, nmat }) => mtype === RecipeKind.Decompose && nmat === RED),
    "no recipe",
  );
  // Two of the four pieces are decomposed, and both the task's progress and the count of smelted
  // pieces must rise by the same two.
  client.send(GoodsRequest.compose, recipe.id, 2);
  expect(client.last(TaskPush.tasks)).toContainEqual(expect.objectContaining({ tid: task.tid, pro: 2 }));
  expect(client.last(PlayerPush.popInfo)?.smelted).toBe(2);
});

test("composing takes the weakest pieces first, and replaces a worn one by the product, which keeps its bonus", async () => {
  // Six orange pieces: one with a bonus of 20, one with 10 and a further attribute, and four
  // without any. A red piece takes three of them.
  const { client, pieces } = await playerWith(
    { tid: ORANGE, count: 1, p1: 20 },
    { tid: ORANGE, count: 1, p1: 10, p5: "30810101" },
    { tid: ORANGE, count: 4 },
    { tid: Currency.gold, count: 15_000 },
  );
  // The second piece, with the bonus of 10, is put on. The bag keeps the one with 20 and the four
  // plain ones.
  client.send(GoodsRequest.move, BagType.Equipment, BagType.WornEquipment, pieces()[1]?.id ?? 0);
  // Three red pieces would take nine orange ones, and there are six, counting the worn one.
  expect(client.attempt(GoodsRequest.compose, RED, 3)).toBeTruthy();

  client.send(GoodsRequest.compose, RED, 1);
  // Three of the four plain pieces are gone, while the one with the bonus of 20 is spared.
  expect(pieces()).toMatchObject([{ tid: ORANGE, p1: 20 }, { tid: ORANGE }, { tid: RED }]);
  client.send(GoodsRequest.compose, RED, 1);
  // The second red piece uses up what is left: the plain one, the one with 20 and the worn one. It
  // takes the worn one's place and keeps that one's 10 and its attribute; the 20 is lost. The red
  // piece in the bag is the one composed before.
  expect([pieces(), pieces(BagType.WornEquipment)]).toMatchObject([
    [{ tid: RED }],
    [{ tid: RED, p1: 10, p5: "30810101" }],
  ]);
});

// Each row holds a name, the id of the goods, and a function that brings the player to where these
// goods serve no further purpose. The functions write into the records directly, as getting there
// by requests would take many steps.
test.each<[string, number, (player: Player) => void]>([
  [
    "food of the wings",
    itemOf(wingSystem.types.grade ?? 0),
    (player) => new CardAccount(player, wingSystem).write("grade", { 1: 100 }),
  ],
  [
    "the scroll of a talent",
    itemOf(wingSystem.types.talent ?? 0, 1),
    (player) => new CardAccount(player, wingSystem).raise("talent", 1),
  ],
  [
    "a card",
    itemOf(wingSystem.types.card, 1),
    (player) => {
      // A card has two tracks to feed, star and awake, and both have to be full before a spare one
      // is of no more use.
      const wings = new CardAccount(player, wingSystem);
      wings.write("star", { 1: 5 });
      wings.write("awake", { 1: 3 });
    },
  ],
  [
    "a piece of a set",
    itemOf(inheritedSystem.types.piece, 1),
    (player) => Object.assign(setsOf(player, inheritedSystem).record, { grd_1: 10 }),
  ],
  [
    "a shard of the legend weapon",
    itemOf(LegendTrack.Weapon),
    (player) => Object.assign(legendWeapons.of(player).lwMainInfo, { grd_1: 1 }),
  ],
  [
    "the remnant of a book",
    itemOf(SkillTrack.BookStar, 1),
    (player) => Object.assign(skills.of(player).learned[0] ?? {}, { star: 10 }),
  ],
  [
    "the token of a title",
    TitleGoods.beastFriend,
    (player) => Object.assign(titles.of(player), { 121501: { grade: 5 } }),
  ],
  [
    "the token of a head",
    HEAD_TOKEN,
    (player) => Object.assign(portraits.of(player)[PortraitPart.Head], { [HEAD]: 5 }),
  ],
  [
    "the soul of a nine-fairy sword",
    itemOf(NINE_SWORDS, 1),
    (player) => Object.assign(nineSwordRecords.of(player), { star_1: 10 }),
  ],
  [
    "a soul bone",
    itemOf(boneSystem.types.card, 1),
    (player) => {
      const bones = new CardAccount(player, boneSystem);
      // The key is asked of the account and not written out, as this system's records need not be
      // kept under the bare type.
      bones.write("star", { [bones.keyOf("star", 1)]: 5 });
    },
  ],
  [
    "what stands in for the children's wings",
    substituteOf(childWingSystem),
    (player) => {
      const wings = new CardAccount(player, childWingSystem);
      // The substitute can stand in for any of these wings, so each one has to be complete. A
      // single unfinished row would still have a use for it.
      for (const { sonType } of wings.getAllTemp()) {
        wings.write("star", { [wings.keyOf("star", sonType)]: 5 });
        wings.write("awake", { [wings.keyOf("awake", sonType)]: 3 });
      }
    },
  ],
  [
    "a companion's card",
    itemOf(SkgmType.Card, 1),
    (player) => {
      const { upstarInfo, awakeTalent } = shikigami.of(player);
      upstarInfo[1] = 10;
      // The stars are filled for companion 1 alone, but the awakening for each row of its table,
      // up to that row's own highest grade.
      for (const { sonType, maxgrade } of rowsOf(SkgmType.Awake)) awakeTalent.stars[sonType] = maxgrade;
    },
  ],
  [
    "what stands in for the companions of a quality",
    companionSubstitute(3),
    (player) => {
      const { upstarInfo, awakeTalent } = shikigami.of(player);
      // Here the stars of each companion of quality 3 are filled, as the substitute serves that
      // whole quality. Other qualities are left out, while the awakening is filled without regard
      // to quality.
      for (const { sonType, qua, maxgrade } of rowsOf(SkgmType.Card)) if (qua === 3) upstarInfo[sonType] = maxgrade;
      for (const { sonType, maxgrade } of rowsOf(SkgmType.Awake)) awakeTalent.stars[sonType] = maxgrade;
    },
  ],
  [
    "a piece of a companion's artifact",
    itemOf(SkgmType.Artifact, 11),
    (player) => Object.assign(shikigami.of(player).treasureInfo, { 11: 10 }),
  ],
  [
    "a part of the royal soul",
    itemOf(SkgmType.RoyalPart, 1),
    (player) => Object.assign(shikigami.of(player).royalSoulInfo.parts, { 1: 10 }),
  ],
  [
    "the hair of a monkey",
    itemOf(DemonTrack.Monkeys, 1),
    (player) => Object.assign(growth.of(player).monkeys, { 1: { grade: 1, star: 0 } }),
  ],
  [
    "what the skills of an album's world take",
    itemOf(280),
    (player) => {
      // The world's skills are merged in one at a time, so the earlier ones have to survive each
      // merge.
      for (const { sonType } of rowsOf(280)) worldsOf(player).merge({ 280: { [sonType]: 10 } });
    },
  ],
  ["a part of a pyx", itemOf(PyxType.Part, 1), (player) => Object.assign(pyxOf(player).record.parts, { 1: 50 })],
  [
    "a tile of the land god's temple",
    TEMPLE_TILE,
    (player) => Object.assign(landGod.of(player).stars, { 2: 1, 3: 1, 4: 1, 5: 1 }),
  ],
  [
    "what the companions' inheritance takes",
    SkgmGoods.relic,
    (player) => {
      // Each part has a key of its own in the record, made from its type. One part left out would
      // still take the relic.
      for (const { sonType } of rowsOf(InheritType.Part)) inherited.of(player)[InheritKey.part(sonType)] = 1;
    },
  ],
  ["a ghost's token", itemOf(FairyTrack.Ghosts, 1), (player) => void fairies.of(player).ghosts.push(1)],
  [
    "material of a suit",
    materialsOf(GOD_SUIT).step,
    (player) => {
      // A suit is measured by what is worn. The pieces are therefore given first and then moved
      // from the equipment bag into the suit's own.
      const pieces = GOD_SUIT.parts.map((part) => ({ tid: pieceId(part, 10), count: 1 }));
      give(player, pieces, GoodsReason.Quiet);
      for (const { id, tid } of stacksIn(player, BagType.Equipment)) {
        // Compares ids of goods, so that whatever else lies in the equipment bag stays where it
        // is.
        if (pieces.some((piece) => piece.tid === tid))
          moveGoods(player, { fb: BagType.Equipment, tb: GOD_SUIT.bag, id });
      }
    },
  ],
])("%s can be decomposed once it has no other use", async (_name, tid, complete) => {
  const client = (await startTestServer()).login("veteran");
  client.onServer((player) => give(player, [{ tid, count: 5 }], GoodsReason.Quiet));
  const coins = () => client.onServer((player) => countOf(player, SmeltGoods.coin));
  const before = coins();
  // Looks for the recipe that takes this material and decomposes it, since other recipes may take
  // the same material to make something.
  const recipe = TemplateManager.getRows("forgetemp").find((row) => row.nmat === tid && decomposes(row))?.id ?? 0;
  // The refusal comes first to show that the goods were locked, so that the success below can be
  // put down to the progress made in between.
  expect(client.attempt(GoodsRequest.compose, recipe, 5)).toContain("locked");

  client.onServer(complete);
  client.send(GoodsRequest.compose, recipe, 5);
  // How much a material yields differs from row to row, so it is enough that the coins have grown.
  expect(coins()).toBeGreaterThan(before);
});
