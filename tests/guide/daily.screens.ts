/*
 * Tells the screen sweep how to reach the daily, welfare and retrieval screens. The start step
 * puts one veteran into a state in which they have something to show, and closes every window
 * again. An entry then names a frame, with the targets that open its pop-ups and tabs, or brings
 * an open function of its own for what is shown directly through App.ui.
 */
import { DAY } from "@sandbox/server/runtime";
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";
import { DailyTab } from "@/guide/daily/protocol";
import { WelfareTab } from "@/guide/welfare/protocol";

/** For the tabs that lie beyond the edge of the row. */
const welfareTab = (tab: number) => ({
  frame: UIConst.FAIRYWELFARE,
  // Opens the frame at the given tab at once, so no tap on the row is needed.
  open: (game: Game) => game.openFrame(UIConst.FAIRYWELFARE, tab),
});

export default defineScreens({
  async start(game: Game) {
    await game.login("veteran");
    // A day has to pass first, so that there is something missed to retrieve.
    await game.skip(DAY);
    await game.openFrame(UIConst.TASK);
    await game.advance(600);
    // The tip about missed rewards comes up over the frame after the skipped day. It is closed
    // here, so that it does not cover the screens that follow.
    await game.tap("RetrieveTipPop > closeBtn");
    await game.evaluate(({ App }) => App.ui.closeAll());
  },
  screens: {
    dailyHub: {
      frame: UIConst.TASK,
      popups: { box: "AwardBoxView[0]" },
      tabs: {
        queue: { open: "queueBtn", dotsDisagree: "the tab calls only newcomers" },
        schedule: "modelTimeBtn",
        achievements: { open: "achieveBtn", popups: { rewards: "rewardsBtn" } },
      },
    },
    dailyGlory: { frame: UIConst.TASK, open: (game) => game.openFrame(UIConst.TASK, DailyTab.GloryDeeds) },
    dailyWelfare: {
      frame: UIConst.FAIRYWELFARE,
      popups: { stage: "AwardBoxView[0]" },
      tabs: { logins: "loginTab", online: "onlineTab", weekly: "weeklyTab" },
    },
    dailyCodes: welfareTab(WelfareTab.Codes),
    dailyRecharge: welfareTab(WelfareTab.DailyRecharge),
    dailySignPop: { open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("SignPop")) },
    dailyGradeReward: {
      open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("ActivityRewardView", 153, 1, 4)),
    },
    dailyChengFo: { frame: "ChengFoFrame" },
    dailyNoviceAward: { open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("OpenXiuxianView")) },
    dailyRetrieve: { frame: "RetrieveFrame" },
    dailyRetrieveTip: { open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("RetrieveTipPop")) },
  },
});
