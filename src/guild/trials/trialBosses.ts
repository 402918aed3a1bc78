import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asTexts } from "@/core/config/configParsers";
import type { PrivilegeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, mergeGoods, parseGoodsList, previewGoods } from "@/core/goods/goodsList";
import type { CampTemp } from "@/pve/campaign/camps";
import type { TrialBoss } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The awards for a week's score, each with the score that it takes and, in its third place, a preview key. */
    SECT_COLLEGE_TRIAL_AWARD: string[];
    /** All that the trials may bring. */
    SECT_COLLEGE_TRIAL_GOODS: GoodsAmount[];
  }
}
ConfigManager.instance.define("SECT_COLLEGE_TRIAL_GOODS", parseGoodsList);
ConfigManager.instance.define("SECT_COLLEGE_TRIAL_AWARD", asTexts);

/** Woken for tokens, for spirit jade, and by VIPs for nothing. */
export const TrialKind = { Token: 1, Jade: 2, Vip: 3 } as const;

/** Heads the awards for the week's score. */
export const TRIAL_BANNER = 31_900;
/** What wakes a boss of the first kind, and what every challenge takes. */
export const TRIAL_TOKEN = 319_000_001;

/** The privilege rows of the kinds, and the one that lets a player claim everything at once. */
export const TRIAL_KINDS = 111;
export const CLAIM_ALL = { masterType: 158, sonType: 2 } as const;

export const kindRow = (kind: number): PrivilegeTemp | undefined =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(TRIAL_KINDS, kind)[0];

export const awakeCost = (row: PrivilegeTemp | undefined): GoodsAmount | undefined => parseGoodsList(row?.p3)[0];
export const challengeCost = (row: PrivilegeTemp | undefined): GoodsAmount | undefined => parseGoodsList(row?.p4)[0];

/** Its look and its map. */
export function campOfKind(kind: number): CampTemp | undefined {
  const row = kindRow(kind);
  return row && TemplateManager.getRow("camptemp", Number(row.p2));
}

/** Whoever has woken a boss gets a share of their own, besides that of all who have fought it. */
export const ownShare = (kind: number): GoodsAmount[] => previewGoods(`382_${kind}`);
export const fighterShare = (kind: number): GoodsAmount[] => previewGoods(`383_${kind}`);

export function shareOf(kind: number, isOwner: boolean): GoodsAmount[] {
  if (!isOwner) return fighterShare(kind);
  return mergeGoods([...ownShare(kind), ...fighterShare(kind)]).sort((a, b) => a.tid - b.tid);
}

/** The player's own boss comes first, then the mightier kinds. */
export function trailSort(own: number, a: TrialBoss, b: TrialBoss): number {
  if (a.u === own) return -1;
  if (b.u === own) return 1;
  return b.bt - a.bt || 1;
}

export interface ScoreAward {
  /** The score that it takes. */
  target: number;
  /** The preview key of its goods. */
  goods: string;
}

export const scoreAwards = (): ScoreAward[] =>
  (ConfigManager.instance.getDataByName("SECT_COLLEGE_TRIAL_AWARD") ?? []).map((text) => {
    const [target, , goods = ""] = text.split(",");
    return { target: Number(target), goods };
  });

/** The picture of a kind. */
export const trialIcon = (kind: number): string => `familytrail_json.ftrail_icon${kind}_png`;
