import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundBand } from "./bandSteps";

export default defineScreens({
  screens: {
    bandTrial: {
      async open(game) {
        await foundBand(game);
        await game.openFrame(UIConst.BATTLE_TEAM_TRIAL);
      },
      close: (game) => game.closeFrame(UIConst.BATTLE_TEAM_TRIAL),
      popups: { members: "TeamSlotItem[0]", chat: "chatBtn", help: "helpBtn" },
      tabs: { ranks: "试炼榜" },
    },
  },
});
