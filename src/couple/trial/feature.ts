/*
 * Brings the couple's trial into the game: its messages, its boss map, its page among the couple's
 * pages, its stage popup, its ranking and its row in the daily queue. The page, the ranking and
 * the queue row share the checks in `trialChecks` and refresh on TRIAL_EVENTS, so their dots
 * follow the same state. The go-to link and the queue row both open the trial's page through one
 * `open` function.
 */
import { addResultOpener, showResultFrame } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { addQueueRow, QueueType } from "@/guide/daily/queueRows";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { coupleRank } from "../coupleRank";
import { addCpPage } from "../frame/addCpPage";
import { CpPage } from "../frame/CpPage";
import { COUPLE_SWITCH } from "../model/rules";
import { CpTrialMsgProxy } from "./CpTrialMsgProxy";
import { MapCpTrialObiter } from "./MapCpTrialObiter";
import { TRIAL_CAMP, TRIAL_JUMP, TRIAL_TICKET } from "./protocol";
import { TRIAL_EVENTS, trialChecks } from "./redPoints";
import { TRIAL_RANK_REWARDS } from "./rules";
import type { CpTrialStagePop } from "./views/CpTrialStagePop";

type TrialChecks = typeof trialChecks;

declare module "@/core/redpoint/RedPointUtils" {
  // Takes its members from the checks object, so a check added there is typed here as well.
  interface RedPointChecks extends TrialChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    CpTrialStagePop: CpTrialStagePop;
  }
}

export default defineFeature({
  proxies: [CpTrialMsgProxy],
  popups: { CpTrialStagePop: () => import("./views/CpTrialStagePop") },
  maps: { [TRIAL_CAMP]: bossScene(MapCpTrialObiter, { sharedMoves: true, tellsDamage: true }) },
  register() {
    const open = () => SwitchHelps.openCp(CpPage.Trial);
    addRedPointChecks(trialChecks);
    // The outcome is not used: a win and a loss open the same result frame, which gets the result.
    addResultOpener([TRIAL_CAMP], (_outcome, result) => showResultFrame("CpTrialWinFrame", result));
    addJump(TRIAL_JUMP, open, { openType: COUPLE_SWITCH, page: UIConst.CPFRAME });
    // The page's dot lights for either cause: a fight or stage reward of the trial, or whatever
    // `ranksDot` reports for its ranking.
    addCpPage({
      key: CpPage.Trial,
      name: "trialBtn",
      label: "cp_trial",
      page: lazyPage("CpTrialView", () => import("./views/CpTrialView")),
      redDot: anyDot(
        { check: trialChecks.checkCptrialRedPoint, events: TRIAL_EVENTS },
        ranksDot(RankType.CP_TRIAL_RANK),
      ),
    });
    // `coupleRank` is spread last, so a key it shares with the ones above would win.
    addRankMode(RankType.CP_TRIAL_RANK, {
      title: "cp_trial",
      score: "cptrial3",
      rewards: TRIAL_RANK_REWARDS,
      // A function, since each push of the trial's info replaces the object that holds the end.
      endSecond: () => App.cp.trialInfo.endtime,
      openStages: () => void App.ui.showPopup("CpTrialStagePop"),
      redDot: { check: trialChecks.checkCptrialStage, events: TRIAL_EVENTS },
      ...coupleRank,
    });
    addQueueRow({
      type: QueueType.CoupleTrial,
      switchId: COUPLE_SWITCH,
      // Worked out anew on each call. The state follows the tickets alone, while the dot also
      // counts stage rewards: with 0 tickets and a reward waiting, the row shows "public220" and
      // still has its dot.
      status() {
        const tickets = App.goods.getCountByTId(TRIAL_TICKET);
        return {
          title: Language.getString("public229", Language.getString("cptrial16"), tickets),
          state: tickets > 0 ? "public219" : "public220",
          dot: trialChecks.checkCptrialRedPoint(),
          obstacle: App.cp.cpInfo.isMarried ? undefined : Language.getString("CP55"),
        };
      },
      events: TRIAL_EVENTS,
      go: open,
    });
  },
});
