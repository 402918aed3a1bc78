/*
 * Describes the vault's draw to the shared draw cases: which type it is, how its page opens and
 * which button shows the preview.
 */
import { charge } from "@sandbox/server/core/goods/inventory";
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { BAND_LUCK, BAND_TOKEN } from "@/warband/draw/protocol";
import { SIGN_IN_GOODS } from "@/warband/model/rules";
import { foundBand } from "./bandSteps";

export default defineDrawCases({
  name: "the war band's vault",
  type: BAND_LUCK,
  async open(game) {
    await foundBand(game);
    // Whoever joins a band signs in, and that brings some.
    const tokens = previewGoods(SIGN_IN_GOODS).filter(({ tid }) => tid === BAND_TOKEN);
    // Takes those tokens away again, and only those, so that the cases start without an unexpected
    // surplus.
    await game.onServer((player) => charge(player, tokens, GoodsReason.Use));
    await game.openFrame(UIConst.BATTLE_TEAM_DRAW);
  },
  preview: "descBtn",
  pity: null,
});
