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

/** The deeds of a list, as the configuration writes them: "value|value". */
function deedsIn(config: string, type: string): GloriousDeed[] {
  const text = TemplateManager.getConfigValue(`${config}_${type}`);
  if (typeof text !== "string" || text === "") return [];
  return text.split("|").map((part, index) => ({ type, val: Number.parseInt(part, 10), index: index + 1 }));
}

export const gloriousDeeds = (type: string): GloriousDeed[] => deedsIn("glorious_deeds_condition", type);

/** What war bands can reach in a list within a season. */
export const bandStages = (type: string): GloriousDeed[] => deedsIn("bc_glorious_deeds_condition", type);

export const deedRewardKey = ({ type, index }: Pick<GloriousDeed, "type" | "index">): string =>
  `glorious_${type}_${index}`;
