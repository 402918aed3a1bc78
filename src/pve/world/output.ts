/*
 * Turns privilege rows into bonus rates, and those into the output of an hour. The caller passes
 * the condition test, so nothing here reads the player directly. outputRates gathers the rates,
 * and hourlyOutput hands them to the formulas.
 */
import { type ConditionTest, isRowReached } from "@/core/conditions/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "@/core/utils/lists";
import { OUTPUT_PRIVILEGE, OutputBonus, outputFormulas } from "./rules";

/** One number for each kind of hang-up output that has a bonus. */
export interface Output {
  exp: number;
  gold: number;
  zq: number;
  aura: number;
}

export interface OutputRates extends Output {
  expPill: number;
}

/** In per mille. */
export function bonusRate(bonus: number, test: ConditionTest): number {
  // Reached rows add up, not just the highest: rewards of 100 and 50 give 150. A row without a
  // reward counts as 0.
  return sumOf(
    TemplateManager.getRows("privilegetemp").filter(
      (row) => row.masterType === OUTPUT_PRIVILEGE && row.sonType === bonus && isRowReached(row, test),
    ),
    (row) => Number(row.reward ?? 0),
  );
}

/** @param gpimprate The player's own attribute, which adds to the experience rate. */
export function outputRates(test: ConditionTest, gpimprate = 0): OutputRates {
  return {
    exp: bonusRate(OutputBonus.Exp, test) + gpimprate,
    expPill: bonusRate(OutputBonus.ExpPill, test),
    gold: bonusRate(OutputBonus.Gold, test),
    zq: bonusRate(OutputBonus.Fairyism, test),
    aura: bonusRate(OutputBonus.Aura, test),
  };
}

export function hourlyOutput(worldChapter: number, rates: OutputRates): Output {
  // Experience takes two rates, which the formula adds before use: 150 and 50 raise the base by
  // 200 per mille.
  return {
    exp: outputFormulas.chapterOutputExp(worldChapter, rates.exp, rates.expPill),
    gold: outputFormulas.chapterOutputGold(worldChapter, rates.gold),
    zq: outputFormulas.chapterOutputZq(worldChapter, rates.zq),
    aura: outputFormulas.chapterOutputAura(worldChapter, rates.aura),
  };
}
