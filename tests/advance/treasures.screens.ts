/*
 * Lists the hub, the rewards, the souls, the power guide and the popups that the card systems
 * share, for the sweep. Popups have no button to reach them here, so two helpers build their open
 * functions: one shows a popup by name, the other looks up a card first and shows it in a given
 * frame.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { UIConst } from "@/core/ui/UIConst";
import type { Game } from "../driver";
import { defineScreens } from "../driver/sweep/defineScreens";
import { openTip } from "../items/tipSteps";

/**
 * Returns the open function instead of running it, as the sweep calls it later with its game. The
 * name and parameters are passed in as data, and the popup counts as open once its id is found.
 */
const popup =
  (id: string, ...params: unknown[]) =>
  async (game: Game) => {
    await game.evaluate(({ App }, args) => void App.ui.showPopupByName(args.id, args.params), { id, params });
    await game.until(id);
  };

/**
 * The show type is the card's own type unless another is given: the wings use 153 twice, while the
 * blade looks up its card by 172 and is shown as 336.
 */
const show = (id: string, masType: number, sonType: number, showType = masType) => ({
  async open(game: Game) {
    // The row is looked up in the page, where the game's tables are loaded, and then handed to the
    // popup.
    const card = await game.evaluate(({ rowOf }, [type = 0, son = 0]) => rowOf(type, son), [masType, sonType]);
    await popup(id, card, showType)(game);
    await game.advance(1000);
  },
  close: id,
});

/**
 * What a chat message carries about another player's card, so the popup can be shown without a
 * second player.
 */
const shownInChat = { name: "云中客", sex: 1, item: { mt: 170, st: 2, cap: 4200, p1: 12800, p2: 3 } };

export default defineScreens({
  screens: {
    treasureHub: { frame: UIConst.TRUMP },
    treasureRewards: { frame: "TrumpRewardFrame" },
    treasureSouls: { frame: "TrumpSoulFrame", popups: { part: "TrumpSoulItem[0]", attrs: "attrBtn" } },
    treasurePowerGuide: { open: "upCapBtn" },
    treasureShowWings: show("GoodsAwardAvatarFrame", 153, 4),
    treasureShowBlade: show("GoodsAwardAvatarFrame", 172, 3, 336),
    treasureShowShikigami: show("GoodsAwardAvatarFrame", 149, 1),
    treasureShowBone: show("GoodsAwardAvatarFrame", 243, 14),
    treasureShowSoul: show("GoodsWeaponSoulFrame", 389, 2),
    treasureShownInChat: { open: popup("BaseTrumpShow", shownInChat) },
    treasureCardTip: { open: (game) => openTip(game, itemOf(168, 2)) },
    treasureLinkedCard: {
      // Takes the path of a link in the news, which opens the system's tip for the card rather
      // than the one for goods in the bag.
      async open(game) {
        await game.evaluate(({ showNewsGoods }, tid) => showNewsGoods(tid), itemOf(170, 4));
        await game.until("GoodsCardTipsSystemFrame");
      },
    },
    treasureGodForce: { open: popup("GodForceAttrPopUI", 120), popups: { detail: "detailBtn" } },
    treasureWeakness: { open: popup("GodForceTips", 3) },
    treasureGodForceReached: { open: popup("GodForceTips", 5, "神力 120/100") },
  },
});
