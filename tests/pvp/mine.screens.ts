/*
 * Shows the sweep the mine, its ranks and its shop. The vein, the foes and the reports are made on
 * the server before the mine is shown, while the offer, the spoils and the closed mine are set up
 * in the client alone.
 */
import { minerOf, minersRevenge, noteFight } from "@sandbox/server/pvp/mine/miners";
import { residents } from "@sandbox/server/social/people/people";
import { UIConst } from "@/core/ui/UIConst";
import { ExchangeTab } from "@/shop/exchange/protocol";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";

/** The veteran takes a vein that nobody holds, has made enemies, and is away until its boxes are filled. */
async function holdVein(game: Game): Promise<void> {
  // Whoever holds a vein already has been through this, so a second call adds no more foes or
  // reports and leaves the clock as it is.
  if ((await game.onServer(minerOf)).nid > 0) return;
  await game.openFrame(UIConst.MINE);
  await game.tap("slots5");
  await game.tap("attackBtn");
  await game.closeFrame(UIConst.MINE);
  await game.onServer((player) => {
    for (const [index, resident] of residents(player.world).slice(0, 3).entries()) {
      minersRevenge.note(player, resident.id);
      // The three reports differ by index: the first, with aid 1, is neither won nor sought, the
      // second is won, and the third is sought but not won.
      noteFight(player, resident, { aid: index + 1, won: index === 1, sought: index === 2 });
    }
  });
  await game.gm("clock 4");
}

const offerVein = (game: Game) =>
  game.evaluate(({ App }) => {
    // The popup needs the vein's data, so nothing opens when the client doesn't know vein 101.
    const node = App.mine.getNodeInfoByNid(101);
    if (node) void App.ui.showPopup("MineSelectPop", node);
  });

const showSpoils = (game: Game) =>
  game.evaluate(({ App }) => {
    // The popup is opened without any data of its own, so the spoils have to be in the client's
    // state beforehand.
    App.mine.rewardInfo = { time: 1, item: { 100101401: 6000, 100201601: 20 } };
    void App.ui.showPopup("MineRewardPop");
  });

/** As from Sunday evening until midnight. The mine is open again whenever its screen opens. */
const closeMine = (game: Game) =>
  game.evaluate(({ App }) => {
    App.mine.mineInfo.open = 0;
    // Setting the field alone tells nobody. The announcement comes after it, so that whoever
    // listens finds the mine already closed.
    App.mine.announce("MINE_INFO_UPDATE");
  });

export default defineScreens({
  screens: {
    mine: {
      prepare: holdVein,
      frame: UIConst.MINE,
      popups: {
        floors: "listBtn",
        reports: "reportBtn",
        guarded: "slots0",
        own: "ownBtn",
        choice: offerVein,
        spoils: showSpoils,
        revenge: (game) => game.evaluate(({ App }) => void App.ui.showPopup("MineRevengePop")),
        lost: (game) => game.evaluate(({ App }) => void App.ui.showPopup("MineFailPop")),
        notice: (game) => game.evaluate(({ App }) => void App.ui.showPopup("MineOpenTipPop")),
      },
      tabs: { closed: closeMine },
    },
    mineRanks: { frame: UIConst.MINE_RANK, popups: { stages: "stageBtn" }, tabs: { guilds: "familyBtn" } },
    mineShop: {
      open: (game) => game.evaluate(({ SwitchHelps }, tab) => SwitchHelps.openExchangeShop(tab), ExchangeTab.Mine),
      close: (game) => game.closeFrame("ExchangeShopFrame"),
    },
  },
});
