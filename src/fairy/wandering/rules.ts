import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { OPEN_END } from "@/social/ranks/rankSteps";
import type { FairyPvpInfo } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The scores that open the boxes of a day. */
    FAIRYROAD_STAGE: number[];
    /** The prices of the day's changes of opponents, in jade; 0 for a free one. */
    YUNYOU_REFRESH: number[];
    /** How many fights can be bought in a day, and the price of one in jade. */
    YUNYOU_BUY: number[];
  }
}
ConfigManager.instance.define("FAIRYROAD_STAGE", asNumbers);
ConfigManager.instance.define("YUNYOU_REFRESH", asNumbers);
ConfigManager.instance.define("YUNYOU_BUY", asNumbers);

export const WANDERING_RANK_REWARDS: RankRewards = { ends: [1, 3, 10, 50, OPEN_END], preview: 240 };
/** The preview keys of what a victory and a defeat give. */
export const WON_GOODS = "yunyou_1";
export const LOST_GOODS = "yunyou_2";
export const DEMON_GOODS = "yunyou_3";
/** What a duel with the leader gives, by the value of its report. */
export const leaderGoods = (result: number): string => `43_${result}`;

const SWEEP = { fights: 4, power: 0.7 };

/** Whether the player needn't fight to beat somebody: he knows how such fights go, and is by far the stronger. */
export const canSweep = (
  { new_all_count }: Pick<FairyPvpInfo, "new_all_count">,
  cap: number,
  ownCap: number,
): boolean => new_all_count >= SWEEP.fights && cap <= SWEEP.power * ownCap;

export const stageScores = (): number[] => ConfigManager.instance.getDataByName("FAIRYROAD_STAGE") ?? [];
export const boxGoodsKey = (score: number): string => `239_${score}`;
export const isBoxClaimed = ({ index }: Pick<FairyPvpInfo, "index">, score: number): boolean =>
  isStepClaimed(index, stageScores().indexOf(score));

/** The box that the player is on the way to, or has yet to open. */
export const nextBox = (info: Pick<FairyPvpInfo, "index" | "dscore">): number | undefined =>
  stageScores().find((score) => info.dscore < score || !isBoxClaimed(info, score));

/** The price of the next change of opponents; nothing when none is left today. */
export const changePrice = ({ refreshed }: Pick<FairyPvpInfo, "refreshed">): number | undefined =>
  (ConfigManager.instance.getDataByName("YUNYOU_REFRESH") ?? [])[refreshed];

export interface FightOffer {
  bought: number;
  most: number;
  price: number;
}

export function fightOffer({ bought }: Pick<FairyPvpInfo, "bought">): FightOffer | undefined {
  const [most = 0, price = 0] = ConfigManager.instance.getDataByName("YUNYOU_BUY") ?? [];
  return bought < most ? { bought, most, price } : undefined;
}
