import { TemplateManager } from "@/core/config/TemplateManager";

/** What a player gets for each worship. */
export const WORSHIP_REWARD = "rank_worship";

export interface GloriousDeed {
  type: string;
  /** The score to reach. */
  val: number;
  /** From 1. */
  index: number;
}

/** The glorious deeds of a list, as the configuration writes them: "value|value". */
export function gloriousDeeds(type: string): GloriousDeed[] {
  const text = TemplateManager.getConfigValue(`glorious_deeds_condition_${type}`);
  if (typeof text !== "string" || text === "") return [];
  return text.split("|").map((part, index) => ({ type, val: Number.parseInt(part, 10), index: index + 1 }));
}

export const deedRewardKey = ({ type, index }: Pick<GloriousDeed, "type" | "index">): string =>
  `glorious_${type}_${index}`;
