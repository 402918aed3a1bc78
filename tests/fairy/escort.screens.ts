import { escorts } from "@sandbox/server/fairy/escort/boxes";
import { UIConst } from "@/core/ui/UIConst";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";

async function sendBox(game: Game): Promise<void> {
  if ((await game.onServer(escorts.of)).box) return;
  await game.openFrame(UIConst.YAO_CHI);
  await game.tap("YaoChiView > escortBtn");
  await game.tap("YaoChiEscortPop > escortBtn");
  await game.closeFrame(UIConst.YAO_CHI);
}

export default defineScreens({
  screens: {
    jadePool: { frame: UIConst.YAO_CHI, popups: { escort: "escortBtn", stages: "stageBtn", revenge: "revengeBtn" } },
    jadePoolEscort: {
      prepare: sendBox,
      frame: UIConst.YAO_CHI,
      popups: {
        history: "historyBtn",
        ownBox: (game) => game.evaluate(({ App }) => void App.ui.showPopup("YaoChiRewardPop")),
      },
    },
  },
});
