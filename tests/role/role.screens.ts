import { suitPieceId } from "@sandbox/content/role/gather";
import { suitStages } from "@sandbox/server/role/gather";
import type { Game } from "@tests/driver/Game";
import { receive } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

async function showSuitHint(game: Game): Promise<void> {
  await game.onServer((player) => Object.assign(suitStages.of(player), { 1: 5 }));
  for (const part of [1, 2]) await receive(game, suitPieceId(2, part));
  await game.tap("roleBtn");
}

export default defineScreens({
  screens: {
    role: {
      frame: UIConst.ROLE,
      popups: { attributes: "lockAttrBtn" },
      tabs: { heads: "RoleFrame > headBtn", frames: "frameBtn" },
    },
    roleSuitHint: { open: showSuitHint, close: "RoleFrame > closeBtn" },
  },
});
