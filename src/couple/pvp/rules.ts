import { ConfigManager } from "@/core/config/ConfigManager";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import type { RankRewards } from "@/social/ranks/rankSteps";
import type { PvpInfo } from "./protocol";

const BOX_PREVIEWS = 499;

/** Every week is a season, and three kinds of prizes take turns. */
export const PVP_RANK_REWARDS = { ends: [1, 2, 3, 10, 30], preview: 500, seasons: 3 } satisfies RankRewards;
/** What each victory gives. */
export const PVP_WIN = "cppvp_win";

export interface PvpConf {
  ticket: number;
  needed: number;
  price: number;
  purchases: number;
  lives: number;
  score: number;
}

export function pvpConf(): PvpConf {
  const [, ticket = 0, needed = 0, price = 0, purchases = 0, lives = 0, score = 0] =
    ConfigManager.instance.getDataByName("CP_PVP_CONF") ?? [];
  return { ticket, needed, price, purchases, lives, score };
}

/** A box opens at a number of victories; its bar fills from the one before. */
export interface PvpBox {
  lastTarget: number;
  curTarget: number;
}

export function pvpBoxes(): PvpBox[] {
  const targets = ConfigManager.instance.getDataByName("CP_PVP_BOX_TARGET") ?? [];
  return targets.map((curTarget, index) => ({ lastTarget: targets[index - 1] ?? 0, curTarget }));
}

/** The preview key of a box, from 0. */
export const boxKey = (box: number): string => `${BOX_PREVIEWS}_${box + 1}`;

/** The first box that can be opened, or -1. */
export const waitingBox = ({ max, box }: PvpInfo): number =>
  pvpBoxes().findIndex(({ curTarget }, index) => max >= curTarget && !isStepClaimed(box, index));
