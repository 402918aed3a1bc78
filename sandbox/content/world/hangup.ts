/*
 * Gathers what fighting on the map needs: drop rows, kill reward, looks of passing robots, texts
 * and a few pictures. The drop table is computed from the equipment tiers, each crossed with four
 * qualities, and a gold pouch is added at the end. The references then tie each drop to the goods
 * it can give.
 */
import type { RobotLook } from "@/battle/maps/robotRoles";
import { Sex } from "@/core/utils/StringConst";
import type { DropTemp } from "@/world/drops/rules";
import { alpha, WHITE } from "../art/color";
import { blur } from "../art/filters";
import { radial, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { picture } from "../art/picture";
import { ellipse, path, times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { toRow } from "../build/references";
import { type EquipmentTier, TIERS } from "../core/goods/equipmentTiers";
import { equipmentId, SampleGoods } from "../core/goods/sampleGoods";

/**
 * The ten part numbers, 2001 to 2010.
 */
const PARTS = times(10, (index) => 2001 + index);
/** About one kill in twelve leaves a piece, which fills the ten places within five chapters. */
const CHANCE_BY_QUALITY = [
  [3, 52],
  [4, 22],
  [5, 7],
  [6, 2],
] as const;

/** Each tier falls until a better one does: by level at first, and after the first rebirth by the rebirths. */
function findersOf({ needgrade, step = 0 }: EquipmentTier, index: number): Omit<DropTemp, "id" | "chance" | "goods"> {
  // Undefined for the last tier, which leaves its upper bound open.
  const next = TIERS[index + 1];
  if (step > 0) return { fromLevel: 1, fromRebirth: step, untilRebirth: next?.step };
  // When the next tier asks for a rebirth, this one has no upper level and ends at the first
  // rebirth instead. `Math.max` lifts a tier that needs level 0 to level 1.
  return { fromLevel: Math.max(1, needgrade), untilLevel: next?.step ? undefined : next?.needgrade, untilRebirth: 1 };
}

/**
 * Four rows for each tier, each listing all ten parts in one quality. The chances add up to 83 a
 * tier. equipmentId gets the tier counted from 1, hence the + 1.
 */
const equipment = TIERS.flatMap((row, tier) =>
  CHANCE_BY_QUALITY.map(([quality, chance]) => ({
    ...findersOf(row, tier),
    chance,
    goods: PARTS.map((part) => equipmentId(part, quality, tier + 1)),
  })),
);
/**
 * Ids follow position, so another tier or quality shifts those after it, the pouch's included.
 */
const drops = [...equipment, { fromLevel: 1, chance: 6, goods: [SampleGoods.goldPouch] }].map(
  (row, index): DropTemp => ({ id: index + 1, ...row }),
);

/**
 * The ids are those of wardrobe.ts, as strings. Nobody here has both `wing` and `m`.
 */
const passersBy: RobotLook[] = [
  { name: "柳下听风", sex: Sex.BOY, b: "102", w: "202" },
  { name: "阿萝", sex: Sex.GIRL, b: "101", w: "204", wing: "302" },
  { name: "醉卧云端", sex: Sex.BOY, b: "103", w: "203", m: "403" },
  { name: "苏小满", sex: Sex.GIRL, b: "103", w: "201", m: "401" },
  { name: "一剑霜寒", sex: Sex.BOY, b: "103", w: "201", m: "402" },
  { name: "红绡", sex: Sex.GIRL, b: "102", w: "202", wing: "303" },
  { name: "白鹿青崖", sex: Sex.BOY, b: "102", w: "204", wing: "301" },
  { name: "月上海棠", sex: Sex.GIRL, b: "101", w: "203" },
];

// White, so that they can be tinted in the colour of a quality.
const glow = picture(72, 30, () =>
  ellipse(36, 15, 36, 15, { fill: radial(WHITE, [0.5, alpha(WHITE, 0.7)], alpha(WHITE, 0)) }),
);
/**
 * Widens from 16 at the top to 32 at the bottom, with 12 left free at the sides and below for the
 * blur. The top needs no margin, as the fill is transparent there.
 */
const beam = picture(56, 170, () =>
  blur(4, path("M20 0h16l8 158H12z", { fill: vertical(alpha(WHITE, 0), alpha(WHITE, 0.9)) })),
);

export default defineContent({
  texts: {
    "31_1": "现在退出将无法获得奖励，确定要退出吗？",
    duel_leave: "现在退出视为落败，确定要退出吗？",
    map_exit: "退出",
    214: "复活中，请稍候",
    s25: "不能攻击自己",
    fs_18: "不能攻击同一仙盟的道友",
  },
  staticData: { KILL_REWARD: { exp: 40, gold: 6 }, ROBOT_LOOKS: passersBy },
  tables: { droptemp: rowsBy("id", drops) },
  references: { droptemp: ({ goods }) => goods.map((tid) => toRow("goodstemp", tid)) },
  sheets: {
    main: {
      group: "main",
      frames: { drop_glow: glow, drop_beam: beam, map_exit: picture(28, 28, () => emblem("exit-door", 14, 14, 25)) },
    },
  },
});
