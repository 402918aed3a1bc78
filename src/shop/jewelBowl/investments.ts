/*
 * Describes the bowl's investments as passes and picks the one to show in each place.
 * `INVESTMENTS` lists the passes that share a place, `investmentPass` chooses among them, and
 * `investmentTracks` holds the texts, links and running conditions by pass type. The tracks are
 * registered by the bowl's feature, after which `App.flg` is asked about them by type. Values
 * common to several tracks are spread in from the constants above the table.
 */
import { App } from "@/core/App";
import { ConfigManager } from "@/core/config/ConfigManager";
import { TaskHelp } from "@/core/links/TaskHelp";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PassTrack } from "../passes/passTracks";
import { PassType } from "../passes/rules";
import { JBOWL_JUMP } from "./protocol";

/** The first two are each one of two passes: the newcomers' while that runs. */
export const INVESTMENTS: readonly (readonly number[])[] = [
  [PassType.FirstTickets, PassType.Tickets],
  [PassType.RefiningTime, PassType.TimeOnline],
  [PassType.LandGodTime],
];

/** Once everything is claimed, the last one stays and tells when it starts afresh. */
export function investmentPass(index: number): number | undefined {
  // An index beyond the list gives no passes and so undefined. Otherwise the first pass on display
  // wins, then the last one running: if neither pass of place 0 is on display but both run, the
  // result is `Tickets`.
  const passes = INVESTMENTS[index] ?? [];
  return passes.find((type) => App.flg.checkTogDisplay(type)) ?? passes.findLast((type) => App.flg.isRunning(type));
}

/** The bowl must be activated, and the player's VIP grade suffice. */
const isRunning = (config: "TREASURE_BANNER_REBATE_CONFIG" | "TREASURE_NEW_WAR_CONFIG", row: number) => (): boolean => {
  // The first cell of the config row is the least grade; a missing table or row counts as 0. All
  // this sits in the returned function, so config and player are read when asked, not while the
  // module loads.
  const [least = 0] = ConfigManager.instance.getDataByName(config)?.[row] ?? [];
  return App.jewelbowl.isActived && App.vip.svipGrade >= least;
};

const investment = { bestTitle: "jewelbowl_best", tellsPrice: true };
/**
 * Shared by both ticket passes, which differ only in the config row that says whether they run.
 */
const tickets = {
  ...investment,
  name: "jewelbowl_invest1",
  valueKey: "jewelbowl_standing1",
  nodeLabel: (target: number) => Language.getString("flg_59", target),
  go: { label: "flg_51", open: () => void TaskHelp.skip(JBOWL_JUMP) },
  sale: ["jewelbowl_buy", "jewelbowl_gains1"] as const,
};
/**
 * Targets and standing go through the same formatter, so the two can be compared on screen.
 */
const duration = { ...investment, nodeLabel: DateUtil.formatDateBySec1_2, valueText: DateUtil.formatDateBySec1_2 };

/**
 * The row numbers count within their own config table, so both tables have a row 0 and a row 1.
 */
export const investmentTracks: Readonly<Record<number, PassTrack>> = {
  [PassType.FirstTickets]: { ...tickets, isRunning: isRunning("TREASURE_BANNER_REBATE_CONFIG", 0) },
  [PassType.RefiningTime]: {
    ...duration,
    name: "jewelbowl_invest3",
    valueKey: "jewelbowl_standing3",
    go: { label: "flg_60", open: () => void SwitchHelps.openRefinIng() },
    sale: ["jewelbowl_buy", "jewelbowl_gains3"],
    isRunning: isRunning("TREASURE_BANNER_REBATE_CONFIG", 1),
  },
  [PassType.LandGodTime]: {
    ...duration,
    name: "jewelbowl_invest4",
    valueKey: "jewelbowl_standing4",
    go: { label: "flg_53", open: () => void SwitchHelps.openLandGod() },
    sale: ["jewelbowl_buy", "jewelbowl_gains4"],
    isRunning: isRunning("TREASURE_BANNER_REBATE_CONFIG", 2),
  },
  [PassType.Tickets]: { ...tickets, isRunning: isRunning("TREASURE_NEW_WAR_CONFIG", 0) },
  [PassType.TimeOnline]: {
    ...duration,
    name: "jewelbowl_invest2",
    valueKey: "jewelbowl_standing2",
    sale: ["jewelbowl_buy", "jewelbowl_gains2"],
    isRunning: isRunning("TREASURE_NEW_WAR_CONFIG", 1),
  },
};
