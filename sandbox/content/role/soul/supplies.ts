import { itemOf, type RowBook } from "@sandbox/content/advance/shared/RowBook";
import type { Tone } from "@sandbox/content/art/color";
import type { Subject } from "@sandbox/content/art/icon";
import { type Content, rowsBy } from "@sandbox/content/build/defineContent";
import { defineGoods } from "@sandbox/content/core/goods/defineGoods";
import { pieceId } from "@/core/goods/goodsKinds";
import { SourceJump } from "@/items/tips/protocol";
import { PILL_KINDS, SoulTab, SoulType } from "@/role/soul/protocol";

export type Art = [subject: Subject, tone: Tone];

/** The chapter at which each page opens. The soul itself opens with its rings. */
export const TAB_CHAPTERS: Record<SoulTab, number> = {
  [SoulTab.Rings]: 21,
  [SoulTab.Skills]: 22,
  [SoulTab.Body]: 24,
  [SoulTab.Bones]: 26,
  [SoulTab.Guide]: 27,
};
export const FOUND_AT = [SourceJump.ChapterBoss, SourceJump.Road].join();

export const SOULS: readonly { name: string; art: Art; motto: string }[] = [
  { name: "啸月苍狼", art: ["wolf-head", "green"], motto: "孤狼啸月，魂随风起" },
  { name: "玄水灵龟", art: ["turtle-shell", "blue"], motto: "灵龟负水，万载不移" },
  { name: "紫电神鹰", art: ["eagle-emblem", "violet"], motto: "神鹰掣电，一击千里" },
  { name: "裂山金虎", art: ["tiger-head", "orange"], motto: "金虎裂山，百兽低首" },
  { name: "焚天赤龙", art: ["sea-dragon", "red"], motto: "赤龙焚天，诸魂之主" },
];

export const FUSE_STONE = itemOf(SoulType.bigSkill);
export const FORCE_DUST = itemOf(SoulType.force);
export const PILLS = PILL_KINDS.map((kind) => itemOf(SoulType.force, 10 + kind));

const DIVINE_TIER = 5;

/** The rings of the last tier are divine ones, which have a master type of their own. */
export function ringId(part: number, tier: number): number {
  return pieceId((tier === DIVINE_TIER ? 15_000 : 14_000) + part, tier);
}

/** By body type, the son types of its pieces. */
export const bodyParts = (bodyType: number): number[] =>
  Array.from({ length: 8 }, (_, index) => 1981 + 100 * bodyType + index);

/** The tables and files that a book has gathered, for a content module to spread. */
export function contentOf(book: RowBook) {
  const goods = defineGoods(book.goods);
  return {
    tables: { upgradetemp: rowsBy("tid", book.rows), attrtemp: book.attrtemp, goodstemp: goods.rows },
    files: { ...book.files, ...goods.files },
  } satisfies Content;
}
