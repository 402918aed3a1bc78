import { Registry } from "@/core/features/Registry";
import type { LastPlace } from "./protocol";
import type { RankRewards } from "./rankSteps";

/** What the owner of a list tells the rank model about it. */
export interface RankMode {
  rewards?: RankRewards;
  /** Only for a mode whose own messages carry the place of the last period; else the rank kit's do. */
  lastPlace?(): LastPlace | undefined;
}

const modes = new Registry<string, RankMode>("rank modes");

/** `type` is a member of `RankType`. */
export function addRankMode(type: string, mode: RankMode): void {
  modes.register(type, mode);
}

export const rankModeOf = (type: string | number): RankMode | undefined => modes.find(String(type));
