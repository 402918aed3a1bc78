import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { Button } from "@/engine";
import { openPetOf } from "../camps/openCampPet";
import { DEFENCE_GIFT, defenceGifts } from "./defenceGifts";

/** Names the way to the pet of the defence. There is none while its pack is neither the player's nor on sale. */
export function showDefenceGift(button: Button<object>): void {
  const isBought = App.towerDefend.checkGiftHasBuyEnd();
  button.label = Language.getString(isBought ? "athenadf_pet" : "athenadf_gift");
  button.visible = isBought || !App.directBuy.checkModelTargetIsOver(DEFENCE_GIFT);
}

/** Offers the pack that brings the pet of the defence or, to whoever has it, shows the pet. */
export function openDefenceGift(): void {
  if (App.towerDefend.checkGiftHasBuyEnd()) openPetOf(defenceGifts()[0]);
  else void App.ui.showPopup("AthenaDefendGiftPop");
}
