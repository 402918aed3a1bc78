/*
 * Builds the VIP grades from a single list of charge totals. The position in that list is the
 * grade, and from it follow the upgrade row, two packs and, above grade 0, a reward. Shared
 * helpers for ids and keys make the rows point at the right packs and rewards. The ticket, the
 * noble box, the preview and its icons are added to the same content.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import type { UpgradeTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { TipButton } from "@/core/goods/goodsKinds";
import { FEN_PER_YUAN } from "@/core/player/protocol";
import { BoxCondition } from "@/items/tips/rules";
import { ShopJump } from "@/shop/frame/protocol";
import { PackType } from "@/shop/packs/rules";
import { VIP_PREVIEW_ROWS, VIP_PREVIEW_SWITCH, VIP_SWITCH, VIP_TICKET_KIND } from "@/shop/vip/protocol";
import { VIP_TRACK } from "@/shop/vip/rules";
import { GLEAM, VipEffect } from "@/shop/vip/vipArt";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { contentsKey, goodsText } from "../core/goods/boxContents";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { upgradeId } from "../core/upgradeTrack";
import { type ButtonArt, barButtons, barIcons } from "../mainui/barButtons";
import { discSheen } from "../widgets/effects/lights";
import { definePacks, type PackRecipe } from "./definePacks";

/** The total charge at which each grade begins. */
const YUAN_BY_GRADE = [
  0, 6, 30, 60, 100, 200, 400, 700, 1000, 1500, 2000, 3000, 5000, 7000, 10_000, 15_000, 20_000, 30_000, 40_000, 50_000,
  60_000,
];
/**
 * Runs from 0 to 20, so there are 21 grades and the highest is one less than the length.
 */
const GRADES = [...YUAN_BY_GRADE.keys()];

/**
 * The id appears in the goods definition, in the richer packs and in the key of its contents,
 * which is why it is kept in one place.
 */
const NOBLE_BOX = 500932752;
const NOBLE_BOX_GOODS = contentsKey(NOBLE_BOX, 0);
/** The grade that opens it. The packs of lower ones go without. */
const NOBLE_BOX_GRADE = 3;

/**
 * Each grade has ten ids to itself and uses two. Grade 3 gets the endings 31 and 32, the second
 * always being the first plus one.
 */
const firstPackId = (grade: number) => PackType.Vip * 1000 + grade * 10 + 1;
/**
 * The upgrade row stores this key in p5, and the preview table files the reward under it, so both
 * have to build it here.
 */
const rewardKey = (grade: number) => `vip_${grade}`;

/**
 * The cost is text and counts in fen: at 100 fen to the yuan, grade 2 with its 30 yuan stores
 * 3000. In p6 stand the ids of both packs, which must match those that packsOfGrade hands out.
 */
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
  // One more than the grade, so that grade 0 does not end up with empty packs at price 0.
  const size = grade + 1;
  const pack = {
    mastype: PackType.Vip,
    sontype: grade,
    buytype: Currency.point,
    type1: ConditionType.SuperVip,
    value1: grade,
    goods: `${Currency.gold},${size * 50_000}|${SampleGoods.treasureChest},${size}`,
  };
  // For grade 3 the size is 4: both packs hold 200000 gold and 4 treasure chests, at 120 and 240
  // points, and the second adds one noble box. Its after field names the first pack by id. The
  // overrides have to follow the spread, or the shared goods would win.
  return [
    { ...pack, tid, price: size * 30 },
    {
      ...pack,
      tid: tid + 1,
      price: size * 60,
      after: tid,
      renews: "halfWeek",
      goods: grade < NOBLE_BOX_GRADE ? pack.goods : `${pack.goods}|${NOBLE_BOX},1`,
    },
  ];
}

const packs = definePacks(GRADES.flatMap(packsOfGrade));
/**
 * Grade 0 is where everyone starts, so the slice leaves it out. Grade 1 earns 2 pouches and grade
 * 20 earns 40.
 */
const rewards = GRADES.slice(1).map((grade) => [rewardKey(grade), `${SampleGoods.goldPouch},${grade * 2}`]);

/** The milestones that the preview advertises. */
const MILESTONES = [1, 3, 6, 10] as const;
const functions = defineFunctions([
  { id: VIP_SWITCH, name: "贵族", opens: atChapter(5) },
  { id: VIP_PREVIEW_SWITCH, name: "贵族预告", opens: atChapter(5) },
]);
/** By then the main screen has room for it, and the player knows what the goods are worth. */
const promise = privilegeRows(VIP_PREVIEW_ROWS, 1, [{ p3: atChapter(30).join(), p4: atVip(MILESTONES[0]).join() }]);

/**
 * The config entry below repeats this id with the experience it gives, and the description shows
 * the same amount, so all three follow one constant.
 */
export const VIP_TICKET = 500932751;
/** As much as a yuan paid. */
const TICKET_EXP = FEN_PER_YUAN;
/**
 * The box takes its required grade from NOBLE_BOX_GRADE, the same constant that decides which
 * packs contain it, so no pack for a lower grade brings a box. Its p9 holds the key under which
 * the preview table lists the contents.
 */
const goods = defineGoods([
  {
    tid: VIP_TICKET,
    name: "贵族帖",
    qua: 5,
    desc: `递上此帖，可得${TICKET_EXP}点贵族经验。`,
    p1: VIP_TICKET_KIND,
    p8: TipButton.Use,
    jumpid: String(ShopJump.Mystical),
    art: goodsIcon("phoenix-crown", "gold", { mark: "帖" }),
  },
  {
    tid: NOBLE_BOX,
    name: "贵胄锦匣",
    qua: 6,
    desc: "匣上有贵族徽记，封侯者方可开启。",
    p2: BoxCondition.SuperVip,
    p3: NOBLE_BOX_GRADE,
    p8: TipButton.Use,
    p9: NOBLE_BOX_GOODS,
    outsrc: "贵族礼包",
    art: goodsIcon("locked-chest", "violet", { precious: true, mark: "贵" }),
  },
]);

const button = barButtons("top", { vip_pre: { art: ["crown", "贵族", "red"], index: 60 } });
/**
 * Names and labels both come from the grade, so a new milestone gets its icon, such as vip_pre_v6,
 * without further work.
 */
const milestones = MILESTONES.map((grade): [string, ButtonArt] => [
  `vip_pre_v${grade}`,
  ["crown", `VIP${grade}`, "red"],
]);

/**
 * Several settings follow the milestones: VIP_PRE becomes 1|3|6|10, and CHARGE_HIDE_LV takes the
 * last of them, 10. They must therefore stay in rising order, with the grade that the preview row
 * needs at the front.
 */
export default defineContent(functions, button, packs, goods, {
  tables: {
    privilegetemp: promise,
    upgradetemp: rowsBy("tid", rows),
    previewtemp: {
      ...Object.fromEntries(rewards),
      [NOBLE_BOX_GOODS]: goodsText([Currency.gold, 200_000], [SampleGoods.treasureChest, 1]),
    },
  },
  config: {
    VIP_TICKET: `${VIP_TICKET},${TICKET_EXP}`,
    VIP_PRE: MILESTONES.join("|"),
    VIP_SHOW: "0,8|5,12|9,16|13,20",
  },
  staticData: { VIPCHARGE_HIDE_LV: 1, CHARGE_HIDE_LV: MILESTONES.at(-1) },
  sheets: barIcons(Object.fromEntries(milestones)),
  strips: {
    [VipEffect.VIP_EFF]: discSheen("gold", GLEAM.size),
    [VipEffect.SVIP_EFF]: discSheen("violet", GLEAM.size),
  },
});
