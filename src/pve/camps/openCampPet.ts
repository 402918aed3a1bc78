import { CardPage } from "@/advance/shared/CardPage";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { ClaimStatus } from "@/shop/packs/rules";

/** Leads to the pet that raises a camp's yield, or to the pack that holds it. */
export function openCampPet(campType: number): void {
  const pack = App.directBuy.getCampDBTemp(campType);
  const status = pack && App.directBuy.getGoodPackageGetStatus(pack.mastype, pack.tid);
  if (status === ClaimStatus.Claimed) openPetOf(pack);
  else SwitchHelps.openDBCamp(campType);
}

/** Shows the pet that came with a pack. */
export function openPetOf(pack: GiftPackTemp | undefined): void {
  const [card] = previewGoods(pack?.preview);
  const { masttype, sontype = 0 } = TemplateManager.getGoodsTempsById(card?.tid ?? 0) ?? {};
  const pet = rowOf(masttype, sontype);
  if (pet) void App.ui.open(UIConst.PET, CardPage.Grade, pet);
}
