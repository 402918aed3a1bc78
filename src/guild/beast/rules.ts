import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asNumbers } from "@/core/config/configParsers";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import type { RankRewards } from "@/social/ranks/rankSteps";
import type { GuildTasks } from "../model/protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The tiers of a week: the experience that each takes, the members' egg and the officers' egg. */
    FAMILY_BEAT_EGG: number[][];
    /** The day's boxes for tasks: the beast's experience that each takes. */
    FAMILY_AWARD: number[];
  }
}
ConfigManager.instance.define("FAMILY_BEAT_EGG", asNumberRows, "");
ConfigManager.instance.define("FAMILY_AWARD", asNumbers, "");

export const BEAST_SWITCH = 31841;
export const BEAST_JUMP = 31841;
export const BEAST = { masType: 143, sonType: 1 } as const;
export const BEAST_EXP = 115900001;
export const BEAST_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10], preview: 361 };

/** The row of a stage. That of the first also holds what is true of the beast at any stage. */
export const beastRow = (stage = 1): UpgradeTemp | undefined => rowOf(BEAST.masType, BEAST.sonType, stage);

/** The experience, from the beginning, that a stage takes. */
export const godAniCost = (stage: number, { fp }: UpgradeTemp): number => Number(fp) * stage ** 2;

export function isStageDue(stage: number, experience: number): boolean {
  const row = beastRow();
  return row !== undefined && stage < row.maxgrade && experience >= godAniCost(stage + 1, row);
}

export const beastSkill = (stage: number) => TemplateManager.getSkillTempById(beastRow(stage)?.skillid ?? 0);

export const eggTiers = (): readonly number[][] =>
  ConfigManager.instance.getDataByName(ConfigConst.FAMILY_BEAT_EGG) ?? [];

/** The tier that a week's experience has reached, from 0; -1 for none. */
export const eggTier = (experience: number): number =>
  eggTiers().findLastIndex(([threshold = 0]) => experience >= threshold);

export const Egg = { Members: 1, Officers: 2 } as const;

export const taskBoxes = (): readonly number[] => ConfigManager.instance.getDataByName(ConfigConst.FAMILY_AWARD) ?? [];

/** @param box From 1. */
export const boxGoods = (box: number): GoodsAmount[] => previewGoods(`family_award_${box}`);

export const bitOf = (box: number): number => 1 << (box - 1);

export function canOpenBox({ gz, jz }: GuildTasks, box: number): boolean {
  const need = taskBoxes()[box - 1];
  return need !== undefined && gz >= need && (jz & bitOf(box)) === 0;
}
