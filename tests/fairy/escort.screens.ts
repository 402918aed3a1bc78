/*
 * Describes the screens of the jade pool for the screen sweep: the pool by itself, and the pool
 * with a box under way. For the second, fights are noted on the server and the box is then sent
 * through the game's own buttons.
 */
import { escorts } from "@sandbox/server/fairy/escort/boxes";
import { revenge } from "@sandbox/server/fairy/escort/info";
import { note } from "@sandbox/server/fairy/escort/robberies";
import { residents } from "@sandbox/server/social/people/people";
import { UIConst } from "@/core/ui/UIConst";
import { EscortLogType } from "@/fairy/escort/protocol";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";

/** The player's box is on its way, and there have been fights of every kind. */
async function sendBox(game: Game): Promise<void> {
  // A box that is already there means the work was done, so the log is not filled twice.
  if ((await game.onServer(escorts.of)).box) return;
  await game.onServer((player) => {
    const people = residents(player.world);
    for (const [index, type] of Object.values(EscortLogType).entries()) {
      const person = people[index];
      // Each kind of fight is paired with a resident of its own, and kinds beyond the number of
      // residents are left out.
      if (!person) continue;
      note(player, type, person, 2);
      if (type === EscortLogType.Robbed) revenge.note(player, person.id);
    }
  });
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
        // Opened by code, and void keeps the popup from being sent back out of the page.
        ownBox: (game) => game.evaluate(({ App }) => void App.ui.showPopup("YaoChiRewardPop")),
      },
    },
  },
});
