/*
 * Gathers the screens of the couple's rings and beauties for the sweep. The ring screens come
 * ready made from cardScreens, while the beauties are listed one by one: their frame, a tip, the
 * show for a new one, and the frame again once they have grown.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { CardPage } from "@/advance/shared/CardPage";
import { beautySystem } from "@/couple/beauties/beautySystem";
import { ringSystem } from "@/couple/ring/ringSystem";
import { cardScreens } from "../advance/cardScreens";
import { dismissShows, grow } from "../advance/cardSteps";
import { defineScreens } from "../driver/sweep/defineScreens";
import { openTip } from "../items/tipSteps";

const { screen: frame } = beautySystem;

export default defineScreens({
  screens: {
    ...cardScreens(ringSystem),
    beauties: {
      frame,
      popups: { spirit: "spiritBtn" },
      tabs: { lotus: "采莲", painted: "画中仙", lute: "素弦", river: "洛灵" },
    },
    beautyTip: { open: (game) => openTip(game, itemOf(beautySystem.types.card, 3)) },
    beautyShow: {
      async open(game) {
        // The row is looked up inside the page and brought back, then handed to the popup in a
        // second call.
        const row = await game.evaluate(({ rowOf }, type) => rowOf(type, 5), beautySystem.types.card);
        await game.evaluate(({ App }, card) => void App.ui.showPopupByName("GoodsAwardAvatarFrame", [card]), row);
        await game.until("GoodsAwardAvatarFrame");
        await game.advance(2000);
      },
      close: "GoodsAwardAvatarFrame",
    },
    beautiesGrown: {
      frame,
      async open(game) {
        await game.onServer((player) => grow(player, beautySystem));
        // Growing on the server sets off shows in the client; they are dismissed first, or they
        // would lie over the frame.
        await dismissShows(game);
        await game.openFrame(frame, CardPage.Cards, 1);
      },
      popups: { attrs: "attrBtn", awake: "awakeBtn" },
    },
  },
});
