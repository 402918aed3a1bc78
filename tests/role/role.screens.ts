/*
 * Gives the screen sweep three states of the role frame: plain, for a player with land and stones,
 * and with a suit hint showing. The prepared states are written straight to the server before the
 * frame is opened.
 */
import { suitPieceId } from "@sandbox/content/role/gather";
import { territory } from "@sandbox/server/cultivation/territory";
import { forging } from "@sandbox/server/items/forging";
import { suitStages } from "@sandbox/server/role/gather";
import type { Game } from "@tests/driver/Game";
import { once } from "@tests/driver/sweep/once";
import { receive } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

/**
 * The stage record and the two suit pieces must be in place before the role frame opens, because
 * the hint depends on them.
 */
async function showSuitHint(game: Game): Promise<void> {
  await game.onServer((player) => Object.assign(suitStages.of(player), { 1: 5 }));
  for (const part of [1, 2]) await receive(game, suitPieceId(2, part));
  await game.tap("roleBtn");
}

/** With land of his own, and stones in all that he wears. */
const settled = once(async (game) => {
  await game.onServer((player) => {
    territory.of(player).step = 3;
    forging.of(player).stones.fill(4);
  });
  // The records were changed on the server without a request from the client, so the client has to
  // load them again.
  await game.reload();
});

export default defineScreens({
  screens: {
    role: {
      frame: UIConst.ROLE,
      popups: { attributes: "lockAttrBtn" },
      tabs: { heads: "RoleFrame > headBtn", frames: "frameBtn" },
    },
    roleOnLand: {
      frame: UIConst.ROLE,
      prepare: settled,
      tabs: {
        // Time is advanced after the tap so that what it sets in motion can finish before the
        // sweep goes on.
        async dressed(game) {
          await game.tap("wearBtn");
          await game.advance(1500);
        },
      },
    },
    roleSuitHint: { open: showSuitHint, close: "RoleFrame > closeBtn" },
  },
});
