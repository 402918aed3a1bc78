import { App } from "@/core/App";
import { ConfigManager } from "@/core/config/ConfigManager";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PassTrack } from "../passes/passTracks";
import { PassType } from "../passes/rules";

/** Each investment is one of two passes: the older one while that runs. */
export const INVESTMENTS: readonly (readonly number[])[] = [[8, PassType.Tickets], [9, PassType.TimeOnline], [10]];

export const investmentPass = (index: number): number | undefined =>
  INVESTMENTS[index]?.find((type) => App.flg.checkTogDisplay(type));

/** The bowl must be activated, and the player's VIP grade suffice. */
const isRunning = (row: number) => (): boolean => {
  const [least = 0] = ConfigManager.instance.getDataByName("TREASURE_NEW_WAR_CONFIG")?.[row] ?? [];
  return App.jewelbowl.isActived && App.vip.svipGrade >= least;
};

export const investmentTracks: Readonly<Record<number, PassTrack>> = {
  [PassType.Tickets]: {
    name: "jewelbowl_invest1",
    bestTitle: "jewelbowl_best",
    nodeLabel: (target) => Language.getString("flg_59", target),
    sale: ["jewelbowl_buy", "jewelbowl_gains1"],
    isRunning: isRunning(0),
  },
  [PassType.TimeOnline]: {
    name: "jewelbowl_invest2",
    bestTitle: "jewelbowl_best",
    nodeLabel: DateUtil.formatDateBySec5_3,
    valueText: DateUtil.formatDateBySec5_3,
    sale: ["jewelbowl_buy", "jewelbowl_gains2"],
    isRunning: isRunning(1),
  },
};
