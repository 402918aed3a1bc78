import { ConditionType } from "@/core/conditions/ConditionType";
import type { UpgradeTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { FEN_PER_YUAN } from "@/core/player/protocol";
import { PackType } from "@/shop/packs/rules";
import { VIP_TRACK } from "@/shop/vip/rules";
import { defineContent, rowsBy } from "../build/defineContent";
import { SampleGoods } from "../core/goods/sampleGoods";
import { upgradeId } from "../core/upgradeTrack";
import { definePacks, type PackRecipe } from "./definePacks";

/** The total charge at which each grade begins. */
const YUAN_BY_GRADE = [
  0, 6, 30, 60, 100, 200, 400, 700, 1000, 1500, 2000, 3000, 5000, 7000, 10_000, 15_000, 20_000, 30_000, 40_000, 50_000,
  60_000,
];
const GRADES = [...YUAN_BY_GRADE.keys()];

const firstPackId = (grade: number) => PackType.Vip * 1000 + grade * 10 + 1;
const rewardKey = (grade: number) => `vip_${grade}`;

const rows = YUAN_BY_GRADE.map(
  (yuan, grade): UpgradeTemp => ({
    ...VIP_TRACK,
    tid: upgradeId(VIP_TRACK.masType, VIP_TRACK.sonType, grade),
    maxgrade: GRADES.length - 1,
    cost: String(yuan * FEN_PER_YUAN),
    p5: rewardKey(grade),
    p6: `${firstPackId(grade)},${firstPackId(grade) + 1}`,
  }),
);

/** The first is sold once at half price; the second then comes back twice a week. */
function packsOfGrade(grade: number): PackRecipe[] {
  const tid = firstPackId(grade);
  const size = grade + 1;
  const pack = {
    mastype: PackType.Vip,
    sontype: grade,
    buytype: Currency.point,
    type1: ConditionType.SuperVip,
    value1: grade,
    goods: `${Currency.gold},${size * 50_000}|${SampleGoods.treasureChest},${size}`,
  };
  return [
    { ...pack, tid, price: size * 30 },
    { ...pack, tid: tid + 1, price: size * 60, after: tid, renews: "halfWeek" },
  ];
}

const packs = definePacks(GRADES.flatMap(packsOfGrade));
const rewards = GRADES.slice(1).map((grade) => [rewardKey(grade), `${SampleGoods.goldPouch},${grade * 2}`]);

export default defineContent({
  tables: {
    ...packs,
    upgradetemp: rowsBy("tid", rows),
    previewtemp: { ...packs.previewtemp, ...Object.fromEntries(rewards) },
  },
  config: { VIP_PRE: "1|3|6|10" },
});
