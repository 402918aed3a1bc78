import { petSystem } from "@/advance/pet/petSystem";
import { CardPage } from "@/advance/shared/CardPage";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { dotWhile, type RedDot } from "@/core/redpoint/RedDot";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { checkIsClose, isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { duePetDot } from "@/shop/direct/campPets";
import { ClaimStatus } from "@/shop/packs/rules";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";

const CHARGE_SWITCH = 255;

/** Whether the player has the pet that raises a camp's yield. */
export function ownsCampPet(campType: number): boolean {
  const pack = App.directBuy.getCampDBTemp(campType);
  return pack !== undefined && App.directBuy.getGoodPackageGetStatus(pack.mastype, pack.tid) === ClaimStatus.Claimed;
}

/** Whether there is a way to that pet: it is the player's, or its pack is on sale. */
export const hasWayToCampPet = (campType: number): boolean =>
  ownsCampPet(campType) ||
  (App.directBuy.getCampDBTemp(campType) !== undefined && isChargingOpen() && isopen(CHARGE_SWITCH, false));

/** Names that way, and what the pet would add. */
export function campPetLabel(campType: number, offerKey = "camp_raise_bonus"): string {
  if (ownsCampPet(campType)) return Language.getString("camp_pet");
  return Language.getString(offerKey, (App.directBuy.getCampDBTemp(campType)?.rate ?? 0) / 10);
}

export const campPetDot = (campType: number): RedDot => dotWhile(() => hasWayToCampPet(campType), duePetDot(campType));

/** Leads to the pet, or to the pack that holds it. */
export function openCampPet(campType: number): void {
  if (ownsCampPet(campType)) openPetOf(App.directBuy.getCampDBTemp(campType));
  else SwitchHelps.openDBCamp(campType);
}

/** Shows the pet that came with a pack, which may have been bought before the pets open. */
export function openPetOf(pack: GiftPackTemp | undefined): void {
  if (checkIsClose(petSystem.switchId)) return;
  const [card] = previewGoods(pack?.preview);
  const { masttype, sontype = 0 } = TemplateManager.getGoodsTempsById(card?.tid ?? 0) ?? {};
  const pet = rowOf(masttype, sontype);
  if (pet) void App.ui.open(UIConst.PET, CardPage.Grade, pet);
}
