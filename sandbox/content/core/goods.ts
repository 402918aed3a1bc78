/*
 * Declares a handful of sample goods, namely a rename card, a pouch, two chests and a series of
 * curios to sell, and says what the boxes hold. The recipes go through defineGoods, which turns
 * them into rows and icon files, and the export adds the rest to that result. A box row carries
 * only preview keys; the contents stand under the same keys in previewtemp, so contentsKey has to
 * be called with equal arguments on both sides. The export also tells which rows and resources a
 * goods row refers to, and gives the list of goods for veterans.
 */
import { Currency } from "@/core/goods/currencies";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { GoodsMasterType, masterTypeOf, TipButton } from "@/core/goods/goodsKinds";
import { previewKeys } from "@/core/goods/goodsList";
import { qualityColor } from "@/core/goods/qualities";
import { IconManager } from "@/core/resources/IconManager";
import { BagJump } from "@/items/bag/BagTab";
import { SourceJump } from "@/items/tips/protocol";
import { SETTINGS_JUMP } from "@/mainui/settings/protocol";
import { ShopJump } from "@/shop/frame/protocol";
import type { Subject } from "../art/icon";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { toGoods, toResource, toRow } from "../build/references";
import { contentsKey, goodsText as list } from "./goods/boxContents";
import { defineGoods } from "./goods/defineGoods";
import { QUALITY_NAMES } from "./goods/qualityNames";
import { equipmentId, SampleGoods } from "./goods/sampleGoods";

/**
 * The first four are plain ids, while curio is a function that makes an id from a quality.
 */
const { renameCard, goldPouch, travelChest, treasureChest, curio } = SampleGoods;

/**
 * The quality also makes the id, so no two entries may share one. The order sets the price, which
 * goes by position and not by quality: the first sells for 30,000, and the one of quality 99, at
 * index 10, for 11 × 30,000 = 330,000. An entry put in the middle makes all later ones dearer.
 */
const CURIOS: [quality: number, name: string, subject: Subject][] = [
  [3, "寒潭露", "water-drop"],
  [4, "紫云芝", "mushroom-gills"],
  [5, "离火羽", "feather"],
  [6, "赤龙珠", "dragon-orb"],
  [7, "金乌石", "sun"],
  [8, "建木枝", "tree-branch"],
  [9, "瑶池桃", "peach"],
  [10, "坠星石", "falling-star"],
  [11, "太初卵", "cosmic-egg"],
  [12, "混沌珠", "crystal-ball"],
  [99, "山河图", "scroll-unfurled"],
];

/** The egg, in which a beast can be seen: its tip previews that figure. */
const EGG = { qua: 11, look: { p7: "210006,7304", desc: "卵中映出上古神兽的身影，收藏家愿出高价。" } };

/** What the plainest one sells for; each further one brings as much more. */
const CURIO_PRICE = 30_000;

/** The shop goes on where the road ends. */
const CHEST_SOURCES = [SourceJump.ChapterBoss, ShopJump.Mystical].join();

/**
 * One piece for each equipment part, as pairs of id and count. The ids have rows only for what
 * equipment.ts makes: qualities 3 to 6, and tiers counted from 1, not 0.
 */
const fullSet = (quality: number, tier: number) =>
  GoodsSonTypeArray.EQUIP_TYPE_ARRAY.map((part): [number, number] => [equipmentId(part, quality, tier), 1]);

/**
 * A box has p9 for what is certain and p10 for what is drawn. In the curios the egg's look is
 * spread last, so that its desc replaces the common one; for the others the condition is false and
 * spreads nothing.
 */
const goods = defineGoods([
  {
    tid: renameCard,
    name: "改名卡",
    qua: 5,
    desc: "可在设置中更改一次名字或性别。",
    jumpid: `${ShopJump.Mystical},${BagJump.Compose}`,
    fucjumpid: SETTINGS_JUMP,
    art: goodsIcon("ink-brush", "orange"),
  },
  {
    tid: goldPouch,
    name: "铜钱袋",
    qua: 3,
    desc: "打开可得一万铜钱。",
    p8: TipButton.Use,
    jumpid: String(SourceJump.Road),
    p9: contentsKey(goldPouch, "fixed"),
    art: goodsIcon("swap-bag", "bronze"),
  },
  {
    tid: travelChest,
    name: "行者宝箱",
    qua: 4,
    desc: "必得铜钱与仙玉。@另得一件随机装备，品阶随等级与转生而升。",
    p8: TipButton.Use,
    jumpid: CHEST_SOURCES,
    p9: contentsKey(travelChest, "fixed"),
    p10: contentsKey(travelChest, "random"),
    art: goodsIcon("locked-chest", "violet"),
  },
  {
    tid: treasureChest,
    name: "奇珍宝匣",
    qua: 6,
    desc: "必得一枚仙晶。@另得一件随机奇珍。",
    p8: TipButton.Use,
    jumpid: CHEST_SOURCES,
    p9: contentsKey(treasureChest, "fixed"),
    p10: contentsKey(treasureChest, "random"),
    art: goodsIcon("open-treasure-chest", "red", { precious: true }),
  },
  ...CURIOS.map(([qua, name, subject], index) => ({
    tid: curio(qua),
    name,
    qua,
    desc: "游历三界时偶得的奇珍，可以卖个好价钱。",
    p8: TipButton.Sell,
    sellgold: CURIO_PRICE * (index + 1),
    outsrc: "开启奇珍宝匣",
    art: goodsIcon(subject, qualityColor(qua), { precious: qua >= 7 }),
    ...(qua === EGG.qua && EGG.look),
  })),
]);

/**
 * Serves both as the random part of the treasure chest and as part of the veterans' goods, so a
 * new curio turns up in both.
 */
const everyCurio = CURIOS.map(([quality]): [number, number] => [curio(quality), 1]);

export default defineContent(goods, {
  tables: {
    previewtemp: {
      [contentsKey(goldPouch, "fixed")]: list([Currency.gold, 10_000]),
      [contentsKey(travelChest, "fixed")]: list([Currency.gold, 5000], [Currency.point, 20]),
      [contentsKey(travelChest, "random")]: list(...fullSet(4, 1)),
      [contentsKey(treasureChest, "fixed")]: list([Currency.diamond, 1]),
      [contentsKey(treasureChest, "random")]: list(...everyCurio),
    },
  },
  references: {
    // The same field means different things by kind of goods, so the kind is checked first. A
    // currency's p9 is replaced by an empty text before keys are read from it, and p1 counts as an
    // attribute row only for equipment, where it equals the piece's own id.
    goodstemp: (row) => [
      toResource(IconManager.getGoodsIconURL(row.icon)),
      // Only what can be opened or smelted has contents; of a red bag it is the giver.
      ...previewKeys(masterTypeOf(row.tid) === GoodsMasterType.Currency ? "" : row.p9).map((key) =>
        toRow("previewtemp", key),
      ),
      toRow("previewtemp", row.p10),
      toRow("attrtemp", masterTypeOf(row.tid) === GoodsMasterType.Equipment ? row.p1 : undefined),
    ],
    previewtemp: toGoods,
  },
  config: {
    VETERAN_GOODS: list(
      [Currency.gold, 50_000_000],
      [Currency.point, 500_000],
      [Currency.fairyism, 1_000_000],
      [Currency.lingqi, 1_000_000],
      [Currency.fcul, 100_000],
      [Currency.lingyu, 50_000],
      [Currency.diamond, 5000],
      [Currency.minestoen, 5000],
      [Currency.supmark, 500],
      [renameCard, 2],
      [goldPouch, 20],
      [travelChest, 10],
      [treasureChest, 10],
      ...everyCurio,
      ...fullSet(5, 3),
    ),
  },
  texts: {
    quality_name: QUALITY_NAMES,
    public031: "等级不足",
    public046: "该物品无法穿戴",
    goods_before_rebirth: "转生境界不足",
    goods_short: "{}不足",
    goods_not_usable: "该物品无法直接使用",
    goods_too_early: "还未到使用时间",
    goods_expired: "该物品已过期",
    bag_full: "背包放不下{}，请先整理同类物品",
  },
});
