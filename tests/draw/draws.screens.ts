import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";

export default defineScreens({
  screens: {
    draws: {
      frame: UIConst.LOTTERY_SKGM,
      floating: ["LskgmBarrageLab"],
      popups: { odds: "helpBtn", stages: "stageBtn", luck: "luckBtn" },
      tabs: { boxes: { open: "tab_1", popups: { box: "LskgmBoxItem[0]", tips: "LskgmBoxItem[2] > helpBtn" } } },
    },
    lotteries: {
      frame: UIConst.LOTTERY,
      popups: { prizes: "previewBtn" },
      tabs: { suit: "神装" },
      floating: ["strip", "upperStrip", "lowerStrip"],
    },
    luckyDraw: { frame: "LuckyDrawFrame", popups: { odds: "oddsBtn" }, tabs: { card: "月卡" } },
    dayLuckyDraw: { frame: "PurpleLuckyDrawFrame" },
  },
});
