/*
 * Creates the packs that reward progress towards a goal. Every track brings a condition, its goals
 * and its own material; every tier brings a currency, a price and further goods. Crossing the two
 * lists gives five packs to a track, which definePacks then receives in one flat list. The banners
 * are listed separately by pack line, so a new track needs an entry there as well.
 */
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { HARMONY_DRAWS_CONDITION, HARMONY_TARGETS, HARMONY_TICKET } from "@/draw/harmony/protocol";
import { WANDERING_FIGHTS_CONDITION, WANDERING_TARGETS, WANDERING_TICKET } from "@/fairy/wandering/protocol";
import { SMELT_TARGETS, SMELTED_CONDITION, SmeltGoods } from "@/items/bag/rules";
import { FALL_FAIRY_TARGETS, LAYERS_CONDITION } from "@/pve/fallFairy/protocol";
import { PlaneCondition } from "@/pve/godsPlane/protocol";
import { CLOTHES_TARGETS } from "@/pve/goldClothes/protocol";
import { CROSS_ARENA_TICKET, CROSS_MATCHES_CONDITION, CROSS_TARGETS } from "@/pvp/crossArena/protocol";
import { LINES, Line, packLineOf } from "@/role/suits/luohou/lines";
import { GOD_SUIT_STEPS_CONDITION, lineUpgradesCondition } from "@/role/suits/protocol";
import { GOD_SUIT } from "@/role/suits/steps/families";
import { FOR_MONEY, PackType } from "@/shop/packs/rules";
import { targetTitle } from "@/shop/target/targetArt";
import { TARGET_BANNERS } from "@/shop/target/targetPacks";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { banner } from "../art/recipes/banner";
import { lettering } from "../art/recipes/lettering";
import { defineContent } from "../build/defineContent";
import { ForgingGoods } from "../items/forging/goods";
import { CLOTHES_GOLD } from "../pve/godsPlane/materials";
import { materialOf } from "../role/suits/newGodSuit";
import { materialsOf } from "../role/suits/stepSuits";
import { definePacks } from "./definePacks";
import { chests, gold, join, points } from "./growthGoods";

/**
 * One line of target packs. The two arrays run in step with TIERS, so position 0 in each describes
 * the free pack and position 4 the dearest one.
 */
interface Track {
  /**
   * Serves as the subtype, as part of the pack ids and as the key to the banner, so no two tracks
   * may share it.
   */
  packLine: number;
  /** Measures how far the player has come. */
  condition: number;
  /**
   * Must hold one value for each tier. A shorter list would leave the last packs with an undefined
   * value in their condition.
   */
  goals: readonly number[];
  /** What the track itself consumes, and how much of it each goal earns. */
  material: number;
  /**
   * Needs the same length as the goals. The amounts are written straight into the goods text,
   * where a gap would turn up as the word undefined.
   */
  counts: readonly number[];
}

/**
 * The suit lines at the end share one set of goals and amounts and differ only in pack line,
 * condition and material. They are derived from LINES, so a line added there gets its packs
 * without a change here. The fallback of 0 for the god suit must match the one used for its
 * banner.
 */
const TRACKS: readonly Track[] = [
  {
    packLine: SMELT_TARGETS,
    condition: SMELTED_CONDITION,
    goals: [50, 300, 1000, 3000, 8000],
    material: SmeltGoods.essence,
    counts: [20, 50, 100, 200, 500],
  },
  {
    packLine: GOD_SUIT.packLine ?? 0,
    condition: GOD_SUIT_STEPS_CONDITION,
    goals: [3, 8, 16, 30, 50],
    material: materialsOf(GOD_SUIT).step,
    counts: [5, 10, 20, 40, 100],
  },
  {
    packLine: HARMONY_TARGETS,
    condition: HARMONY_DRAWS_CONDITION,
    goals: [10, 50, 100, 200, 400],
    material: HARMONY_TICKET,
    counts: [1, 3, 5, 10, 20],
  },
  {
    packLine: CLOTHES_TARGETS,
    condition: PlaneCondition.Clothes,
    goals: [1, 3, 6, 10, 15],
    material: CLOTHES_GOLD,
    counts: [20, 50, 100, 200, 500],
  },
  {
    packLine: CROSS_TARGETS,
    condition: CROSS_MATCHES_CONDITION,
    goals: [5, 20, 50, 100, 200],
    material: CROSS_ARENA_TICKET,
    counts: [1, 2, 3, 5, 10],
  },
  {
    packLine: WANDERING_TARGETS,
    condition: WANDERING_FIGHTS_CONDITION,
    goals: [5, 20, 60, 150, 300],
    material: WANDERING_TICKET,
    counts: [1, 2, 3, 5, 10],
  },
  {
    packLine: FALL_FAIRY_TARGETS,
    condition: LAYERS_CONDITION,
    goals: [6, 30, 80, 160, 320],
    material: ForgingGoods.evolutionStone,
    counts: [5, 10, 20, 40, 100],
  },
  ...LINES.map((line) => ({
    packLine: packLineOf(line),
    condition: lineUpgradesCondition(line),
    goals: [10, 40, 100, 200, 350],
    material: materialOf(line),
    counts: [50, 100, 200, 400, 1000],
  })),
];

/** Goal by goal: the currency, the price, and what comes with the material. */
const TIERS: readonly [buytype: number, price: number, goods: string][] = [
  [FOR_MONEY, 0, gold(50_000)],
  [Currency.gold, 100_000, chests(2)],
  [Currency.point, 100, chests(3)],
  [Currency.point, 200, chests(5)],
  [FOR_MONEY, 30, join(chests(10), points(300))],
];

/**
 * The index picks the goal and the amount that belong to a tier. The third harmony pack, at index
 * 2, asks for 100 draws and costs 100 points; it holds 5 tickets and 3 chests, and its id ends in
 * 3. The last digit of the id has room for nine tiers, and a tenth would spill into the tens,
 * which belong to the pack line.
 */
const packs = definePacks(
  TRACKS.flatMap(({ packLine, condition, goals, material, counts }) =>
    TIERS.map(([buytype, price, goods], index) => ({
      tid: PackType.Target * 1000 + packLine * 10 + index + 1,
      mastype: PackType.Target,
      sontype: packLine,
      buytype,
      price,
      type1: condition,
      value1: goals[index],
      goods: join(`${material},${counts[index]}`, goods),
    })),
  ),
);

/** Only the first pack is free, which nobody should learn from a button alone. */
const goalBanner = (title: string, subject: Subject, tone: Tone) =>
  banner(title, subject, tone, { subtitle: "首份免费，其余特惠购买" });

/**
 * A line missing from TARGET_BANNERS falls back to banner 0. Two such lines would get the same
 * file name, and the later entry below would replace the earlier one.
 */
const bannerOf = (line: number) => IconManager.getBannerImg(TARGET_BANNERS[line] ?? 0);

/**
 * The keys are computed, so each banner lands under the name that the lookup gives for its line.
 * Unlike the packs, the banners of the three suit lines are spelled out one by one, because each
 * has its own title, subject and colour.
 */
export default defineContent(packs, {
  files: {
    [targetTitle]: lettering("目标礼包", { size: 17 }),
    [bannerOf(GOD_SUIT.packLine ?? 0)]: goalBanner("天神目标", "general-armor", "gold"),
    [bannerOf(SMELT_TARGETS)]: goalBanner("熔炼目标", "anvil", "orange"),
    [bannerOf(HARMONY_TARGETS)]: goalBanner("秘藏目标", "tied-scroll", "cyan"),
    [bannerOf(CLOTHES_TARGETS)]: goalBanner("圣衣目标", "breastplate", "gold"),
    [bannerOf(CROSS_TARGETS)]: goalBanner("论道目标", "winged-sword", "gold"),
    [bannerOf(WANDERING_TARGETS)]: goalBanner("云游目标", "mountain-road", "jade"),
    [bannerOf(FALL_FAIRY_TARGETS)]: goalBanner("登塔目标", "pagoda", "violet"),
    [bannerOf(packLineOf(Line.Luohou))]: goalBanner("罗睺目标", "eclipse", "violet"),
    [bannerOf(packLineOf(Line.Jidu))]: goalBanner("计都目标", "moon", "blue"),
    [bannerOf(packLineOf(Line.Harmony))]: goalBanner("鸿蒙目标", "yin-yang", "jade"),
  },
  texts: {
    mt_tab: "目标礼包",
    mt_title: "目标礼包",
    godsuit_total_steps: "天神套装总阶数达到{}阶",
    godsuit_total_upgrades: "各部位强化总等级达到{}级",
  },
});
