import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";

export default defineScreens({
  screens: {
    newGodSuit: {
      frame: UIConst.GOD_SUIT,
      popups: { compose: "composeBtn", attrs: "attrBtn" },
      tabs: { upgrade: { open: "upgradeTab", popups: { fetter: "upStepBtn" } }, jidu: "togBtn5" },
    },
    godSuits: {
      frame: UIConst.GOD_SUIT,
      tabs: {
        god: { open: "godBtn", popups: { wear: "part2011", step: "part2016", attrs: "attrBtn" } },
        quench: "quenchingBtn",
        cast: { open: "castBtn", popups: { part: "part2012" } },
        qisha: "togBtn2",
        pojun: "togBtn3",
      },
    },
    harmonySuit: { frame: UIConst.HARMONYEQUIP, tabs: { upgrade: "upgradeTab" } },
  },
});
