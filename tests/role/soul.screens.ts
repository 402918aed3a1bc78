import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    soul: {
      frame: UIConst.SOUL,
      popups: { attrs: "SoulView > attrBtn", bigSkill: "bSkillBtn", help: "SoulView > helpBtn", spares: "resolveBtn" },
      tabs: {
        body: {
          open: "bodyBtn",
          popups: {
            piece: "SoulBodyView > slots0",
            bag: "SoulBodyView > bagBtn",
            compose: "SoulBodyView > composeBtn",
            breakDown: "SoulBodyView > analyBtn",
          },
        },
        skills: { open: "SoulFrame > skillBtn", popups: { skill: "SoulSkillItem[0]", pills: "lhBtn" } },
        bones: { open: "soulBoneBtn", popups: { bone: "SoulBonPartItem[0]" } },
        guide: "guideBtn",
        fetters: "fettersBtn",
      },
    },
    soulRings: {
      frame: UIConst.SOUL,
      async open(game) {
        await game.openFrame(UIConst.SOUL);
        if (await game.sees("SoulView > unlockBtn")) await game.tap("SoulView > unlockBtn");
        await game.tap("SoulView > onekeyBtn");
      },
      popups: { ring: "SoulView > slots0" },
    },
  },
});
