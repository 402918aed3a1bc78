import { minerOf } from "@sandbox/server/pvp/mine/miners";
import { UIConst } from "@/core/ui/UIConst";
import { ExchangeTab } from "@/shop/exchange/protocol";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";

/** The veteran takes a vein that nobody holds, and is away until its boxes are filled. */
async function holdVein(game: Game): Promise<void> {
  if ((await game.onServer(minerOf)).nid > 0) return;
  await game.openFrame(UIConst.MINE);
  await game.tap("slots5");
  await game.tap("attackBtn");
  await game.closeFrame(UIConst.MINE);
  await game.gm("clock 4");
}

export default defineScreens({
  screens: {
    mine: {
      prepare: holdVein,
      frame: UIConst.MINE,
      popups: { floors: "listBtn", reports: "reportBtn", guarded: "slots0", own: "ownBtn" },
    },
    mineRanks: { frame: UIConst.MINE_RANK, popups: { stages: "stageBtn" }, tabs: { guilds: "familyBtn" } },
    mineShop: {
      open: (game) => game.evaluate(({ SwitchHelps }, tab) => SwitchHelps.openExchangeShop(tab), ExchangeTab.Mine),
      close: (game) => game.closeFrame("ExchangeShopFrame"),
    },
  },
});
