import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { PER_MILLE } from "@/core/utils/shares";

export const RAISED_REWARDS = { masterType: 149, sonType: 3 } as const;

/** Who gets more of the bosses that all players fight together. */
export const raisingRow = (): PrivilegeTemp | undefined =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(RAISED_REWARDS.masterType, RAISED_REWARDS.sonType)[0];

/** How many times as much that is. */
export const raiseOf = ({ reward = 0 }: PrivilegeTemp): number => 1 + Math.floor(reward) / PER_MILLE;
