import { App } from "@/core/App";
import { openPetOf } from "../camps/openCampPet";
import { defenceGifts } from "./defenceGifts";

/** Offers the pack that brings the pet of the defence or, to whoever has it, shows the pet. */
export function openDefenceGift(): void {
  if (App.towerDefend.checkGiftHasBuyEnd()) openPetOf(defenceGifts()[0]);
  else void App.ui.showPopup("AthenaDefendGiftPop");
}
