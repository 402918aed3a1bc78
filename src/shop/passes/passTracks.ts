import { App } from "@/core/App";
import { Registry } from "@/core/features/Registry";
import { TaskHelp } from "@/core/links/TaskHelp";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { ACHIEVEMENT_JUMP, ACHIEVEMENT_SWITCH } from "@/guide/achievement/protocol";
import { realmRows } from "@/guide/achievement/rules";
import { PassType } from "./rules";

/** How a pass reads on its page, wherever that is shown. All texts are keys. */
export interface PassTrack {
  /** The name on its tab. */
  name: string;
  /** Heads the better rewards. */
  bestTitle: string;
  /** What the node of a goal says. */
  nodeLabel(target: number): string;
  /** The player's standing, where that is not a plain number. */
  valueText?(value: number): string;
  /** Tells the standing, where neither the pass's name nor its goals say what counts. */
  valueKey?: string;
  /** Where the player gets on, while nothing can be claimed. */
  go?: { label: string; open(): void };
  /** The title of the window that sells the pass, which may name it, and what stands above all it brings. */
  sale: readonly [title: string, gains: string];
  /** The button that offers it names the price. */
  tellsPrice?: boolean;
  /** Once the free rewards are all claimed, the claim button offers the pass with these words. */
  offer?: string;
  /** Nothing can be claimed before the opening of a function has been acknowledged. */
  awaits?: { functionId: number; tip: string };
  /** Whoever claims one reward gets all that can be claimed. */
  claimsAll?: boolean;
  /** A further condition for its red dots. */
  isRunning?(): boolean;
}

export const passTracks = new Registry<number, PassTrack>("passes");

const rebirthStep = (grade: number): string => App.turnup.getTurnupStepByGrade(grade);
const counted = (key: string) => (target: number) => Language.getString(key, target);

/** A goal is the chapter that the player must stand in, so one less has to be passed. */
const chaptersPassed = (chapter: number): string => Language.getString("flg_31", Math.max(0, chapter - 1));
const chapters = {
  bestTitle: "flg_40",
  nodeLabel: chaptersPassed,
  valueText: chaptersPassed,
  go: { label: "flg_12", open: () => void SwitchHelps.openTaskFrame() },
  sale: ["flg_35", "flg_38"] as const,
};
const power = {
  bestTitle: "flg_3",
  nodeLabel: (target: number) => StringUtil.formatNumber_4(target),
  sale: ["flg_76", "flg_77"] as const,
};
const realm = {
  name: "flg_tab_realm",
  bestTitle: "flg_3",
  nodeLabel: (target: number) => realmRows(target).current?.name ?? "",
  valueText: (grade: number) => realmRows(grade).current?.name ?? "",
  go: { label: "flg_11", open: () => void TaskHelp.skip(ACHIEVEMENT_JUMP) },
  sale: ["flg_9", "flg_20"] as const,
  awaits: { functionId: ACHIEVEMENT_SWITCH, tip: "flg_19" },
};

/** The passes that need nothing but the hall. */
export const hallTracks: Readonly<Record<number, PassTrack>> = {
  [PassType.Boss]: {
    name: "flg_tab_boss",
    bestTitle: "flg_26",
    nodeLabel: counted("flg_16"),
    go: { label: "flg_12", open: () => SwitchHelps.openBoss() },
    sale: ["flg_33", "flg_36"],
  },
  [PassType.Login]: {
    name: "flg_tab_login",
    bestTitle: "flg_27",
    nodeLabel: counted("flg_17"),
    sale: ["flg_34", "flg_37"],
  },
  [PassType.Chapter]: { ...chapters, name: "flg_tab_chapter1" },
  [PassType.Chapter2]: { ...chapters, name: "flg_tab_chapter2" },
  [PassType.Chapter3]: { ...chapters, name: "flg_tab_chapter3" },
  [PassType.TurnUp]: realm,
  [PassType.TurnUp2]: { ...realm, name: "flg_tab_realm2" },
  [PassType.Rebirth]: {
    ...realm,
    name: "flg_tab_rebirth",
    nodeLabel: rebirthStep,
    valueText: rebirthStep,
    sale: ["flg_73", "flg_74"],
    go: { label: "flg_reborn", open: () => SwitchHelps.openTurnup() },
    awaits: { functionId: 144, tip: "flg_72" },
  },
  [PassType.Power]: { ...power, name: "flg_tab_power" },
  [PassType.Power2]: { ...power, name: "flg_tab_power2" },
  [PassType.Draws]: {
    name: "flg_tab_draws",
    bestTitle: "flg_56",
    nodeLabel: counted("flg_59"),
    go: { label: "flg_draws", open: () => SwitchHelps.openLotterySkgm() },
    sale: ["flg_89", "flg_81"],
  },
  [PassType.Activeness]: {
    bestTitle: "flg_56",
    name: "flg_tab_activeness",
    nodeLabel: counted("flg_points"),
    go: { label: "flg_activeness", open: () => SwitchHelps.openDailyFrame() },
    sale: ["flg_115_1", "flg_82"],
  },
  [PassType.Jade]: {
    bestTitle: "flg_56",
    name: "flg_tab_jade",
    nodeLabel: counted("flg_coins"),
    go: { label: "flg_shop", open: () => void SwitchHelps.openShopFrame() },
    sale: ["flg_115_1", "flg_115_2"],
  },
  [PassType.Guild]: {
    name: "flg_tab_guild",
    bestTitle: "flg_56",
    nodeLabel: counted("flg_coins"),
    go: { label: "flg_guild", open: () => void SwitchHelps.openFamily() },
    sale: ["flg_100", "flg_102"],
  },
  [PassType.Honour]: {
    name: "flg_tab_honour",
    bestTitle: "flg_56",
    nodeLabel: counted("flg_coins"),
    go: { label: "mount14", open: () => SwitchHelps.openFairyRoad() },
    sale: ["flg_64", "flg_62"],
    offer: "flg_64",
  },
  [PassType.Refining]: {
    name: "flg_tab_refining",
    bestTitle: "flg_56",
    nodeLabel: counted("flg_59"),
    go: { label: "flg_60", open: () => void SwitchHelps.openRefinIng() },
    sale: ["flg_65", "flg_63"],
    offer: "flg_65",
  },
};

/** Those that the hall lists when it is opened for none in particular, in the order of their tabs. */
export const HALL_PASSES: readonly number[] = [5, 6, 7, 14, 20, 2, 13, 15, 16, 17, 18, 19, 11, 12, 24, 25];
