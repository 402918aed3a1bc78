import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    shikigami: {
      frame: UIConst.SHIKIGAMI,
      popups: { skill: "skillBtn", attrs: "attrBtn", preview: "stepBadge" },
    },
    companion: {
      frame: UIConst.SHIKIGAMI,
      open: async (game) => {
        await game.openFrame(UIConst.SHIKIGAMI);
        await game.tap("ShikigamiFightItem[2]");
        await game.tap("ShikigamiView > figure");
        await game.until("TipsShowView5");
      },
      popups: { lineUp: "upBtn", formation: "zhenfaBtn" },
    },
    formationGrade: {
      frame: UIConst.SHIKIGAMI,
      open: async (game) => {
        await game.openFrame(UIConst.SHIKIGAMI);
        await game.tap("zhenfaBtn");
        await game.tap("btn2");
      },
      popups: { attrs: "SkgmZfUpgradeView > attrBtn" },
    },
  },
});
