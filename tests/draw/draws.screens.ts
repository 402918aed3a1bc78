/*
 * Lists the draw screens for the sweep, with their tabs and the pop-ups to open on them. Texts
 * that move across a page are named as floating, apart from the pop-ups.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { turnTo } from "@tests/driver/sweep/turnTo";
import { UIConst } from "@/core/ui/UIConst";

import { MAP_TAB } from "@/draw/things/protocol";

export default defineScreens({
  screens: {
    draws: {
      frame: UIConst.LOTTERY_SKGM,
      floating: ["LskgmBarrageLab"],
      popups: { odds: "helpBtn", stages: "stageBtn", luck: "luckBtn", target: "targetGroup" },
      tabs: {
        boxes: { open: "tab_1", popups: { box: "LskgmBoxItem[0]", tips: "LskgmBoxItem[0] > helpBtn" } },
        charge: turnTo(100_021),
      },
    },
    treasures: {
      frame: UIConst.TASK,
      // The treasure map is a tab of the task frame, so the frame has to be opened on that tab.
      open: (game) => game.openFrame(UIConst.TASK, MAP_TAB),
      popups: { box: "TrMapBoxItem[0]" },
    },
    lotteries: {
      frame: UIConst.LOTTERY,
      popups: { prizes: "previewBtn" },
      tabs: { suit: "神装" },
      floating: ["strip", "upperStrip", "lowerStrip"],
    },
    luckyDraw: { frame: "LuckyDrawFrame", popups: { odds: "oddsBtn" }, tabs: { card: "金狮卡" } },
    dayLuckyDraw: { frame: "PurpleLuckyDrawFrame" },
  },
});
