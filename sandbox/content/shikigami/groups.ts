/*
 * Turns a list of companion groups into upgrade rows, gift packs and one text. The groups go
 * through the shared fetter helper, then get their stories, and after that the companions' own
 * lighting rows join the same book. A group is known here by its place in the list, counted from
 * one.
 */
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { Currency } from "@/core/goods/currencies";
import { groupSystem } from "@/shikigami/groups/groupSystem";
import { GiftKind, SkgmType } from "@/shikigami/model/protocol";
import type { FetterRecipe } from "../advance/shared/CardSystemRecipe";
import { addFetters, lightKeyOf } from "../advance/shared/cardRows";
import { RowBook } from "../advance/shared/RowBook";
import { defineContent } from "../build/defineContent";
import { definePacks } from "../shop/definePacks";
import { COMPANIONS } from "./roster";
import { SkgmGoods } from "./supplies";

/**
 * Order matters, since place plus one is the son type: moving a group would give its number, and
 * the gifts sold under it, to another.
 */
const GROUPS: readonly (FetterRecipe & { story: string })[] = [
  {
    name: "火与雪",
    quality: 4,
    members: [1, 2],
    art: ["fire-ray", "orange"],
    story: "小焰怕冷，雪团怕热。它们总隔着三步远，却谁也不肯走开。",
  },
  {
    name: "雷池莲影",
    quality: 5,
    members: [3, 4],
    art: ["lotus-flower", "green"],
    story: "雷啾常来池边喝水。每次打嗝，莲宝的花就要重开一遍。",
  },
  {
    name: "昼夜双麟",
    quality: 6,
    members: [5, 6],
    art: ["yin-yang", "gold"],
    story: "一个守着黑夜，一个守着清晨。它们只在日出的那一刻见面。",
  },
  {
    name: "兽王之约",
    quality: 6,
    members: [7, 8, 9],
    art: ["lion", "red"],
    story: "三位王约好比一场，输的管晚饭。到今天也没有分出胜负。",
  },
  {
    name: "山林小憩",
    quality: 6,
    members: [10, 14],
    art: ["mushroom", "jade"],
    story: "下雨时露露打伞，菇菇长帽子。雨停了，它们一起晒太阳。",
  },
  {
    name: "长明之誓",
    quality: 8,
    members: [11, 12, 13],
    art: ["candle-flame", "violet"],
    story: "有影子的地方，便有灯。三位约定，谁先熄了，另两位就去把它点亮。",
  },
];
/** A group's gifts, by its grade. */
const GIFTS = [1, 2];
/**
 * Leaves room for grades 1 to 9 between two groups: the gifts of the second one end in 21 and 22.
 */
const GIFTS_PER_GROUP = 10;

const book = new RowBook();
addFetters(book, groupSystem, { fetters: GROUPS });
// Has to run before the lighting rows are added, as their son type is a light key and not a place
// in GROUPS.
for (const row of book.rows) Object.assign(row, { p3: row.sonType, desc: GROUPS[row.sonType - 1]?.story });
// Companions outside the groups get a lighting row too; p2 leads back from the light key to the
// card.
for (const { id: sonType } of COMPANIONS) {
  const light = { masType: UpgradeType.LightUp, sonType: lightKeyOf(groupSystem, sonType) };
  book.addRow({ ...light, maxgrade: 1, p1: SkgmType.Card, p2: sonType });
}

/**
 * Two packs for each group: grade 2 holds 120 dew, 2 scrolls and 40 points.
 */
const packs = definePacks(
  GROUPS.flatMap((_, index) =>
    GIFTS.map((grade) => ({
      tid: GiftKind.Group * 1000 + (index + 1) * GIFTS_PER_GROUP + grade,
      mastype: GiftKind.Group,
      sontype: index + 1,
      p1: grade,
      value1: grade,
      goods: `${SkgmGoods.dew},${60 * grade}|${SkgmGoods.scroll},${grade}|${Currency.point},${20 * grade}`,
    })),
  ),
);

export default defineContent(book.content, packs, {
  texts: { skgm_groups: "式神羁绊" },
});
