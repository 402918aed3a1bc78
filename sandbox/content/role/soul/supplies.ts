import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import type { Tone } from "@sandbox/content/art/color";
import type { Subject } from "@sandbox/content/art/icon";
import type { Picture } from "@sandbox/content/art/picture";
import { beast } from "@sandbox/content/world/creatures/beast";
import { eagle } from "@sandbox/content/world/creatures/eagle";
import type { Creature } from "@sandbox/content/world/creatures/motion";
import { creatureStill } from "@sandbox/content/world/creatures/recipes";
import { serpent, turtle } from "@sandbox/content/world/creatures/waterFolk";
import { pieceId } from "@/core/goods/goodsKinds";
import { SourceJump } from "@/items/tips/protocol";
import { PILL_KINDS, SoulTab, SoulType } from "@/role/soul/protocol";
import { ExchangeJump } from "@/shop/exchange/protocol";

export type Art = [subject: Subject, tone: Tone];

/** The chapter at which each page opens. The soul itself opens with its rings. */
export const TAB_CHAPTERS: Record<SoulTab, number> = {
  [SoulTab.Rings]: 21,
  [SoulTab.Skills]: 23,
  [SoulTab.Body]: 26,
  [SoulTab.Bones]: 30,
  [SoulTab.Guide]: 34,
};
export const FOUND_AT = [SourceJump.ChapterBoss, SourceJump.Road, ExchangeJump.SoulStone].join();

/** The creature that something of the soul's is shown as. */
export interface Likeness {
  creature: Creature;
  /** Centres one that trails much behind it. */
  shift?: number;
}

export const likenessStill = ({ creature, shift }: Likeness): Picture => creatureStill(creature, shift);

export const SOULS: readonly ({ name: string; art: Art; motto: string } & Likeness)[] = [
  {
    name: "啸月苍狼",
    art: ["wolf-head", "green"],
    creature: beast(0x7d93a8, { brushes: 1, mane: 0xdfeaf4, mark: 0xfff0a0, pale: 0xeef4fa, eyes: 0xffd23c }),
    shift: 8,
    motto: "孤狼啸月，魂随风起",
  },
  {
    name: "玄水灵龟",
    art: ["turtle-shell", "blue"],
    creature: turtle(0x8fd0f4, 0x2468b8, 0x7ff0d8),
    shift: 9,
    motto: "灵龟负水，万载不移",
  },
  {
    name: "紫电神鹰",
    art: ["eagle-head", "violet"],
    creature: eagle(0x7c54d0, 0xe8dcff, 0xffd23c),
    motto: "神鹰掣电，一击千里",
  },
  {
    name: "裂山金虎",
    art: ["tiger-head", "orange"],
    creature: beast(0xffd04c, { ears: "round", striped: true, mane: 0xf06a2c, eyes: 0xe0482c }),
    shift: 6,
    motto: "金虎裂山，百兽低首",
  },
  {
    name: "焚天赤龙",
    art: ["sea-dragon", "red"],
    creature: serpent(0xf0602c, 0xfff0cf, 0xb82438),
    shift: 10,
    motto: "赤龙焚天，诸魂之主",
  },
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
