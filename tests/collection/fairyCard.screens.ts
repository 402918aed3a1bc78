/*
 * Opens the collection at the fairy cards, then activates and feeds one, so the sweep meets a card
 * in use; three seconds pass before it goes on.
 */
import { FAIRY_CARD_TAB } from "@/collection/fairyCard/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    fairyCards: {
      frame: UIConst.COLLECTION,
      async open(game) {
        await game.openFrame(UIConst.COLLECTION, FAIRY_CARD_TAB);
        await game.tap("FairyCardView > starBtn");
        await game.tap("FairyCardView > gradeBtn");
        await game.advance(3000);
      },
    },
  },
});
