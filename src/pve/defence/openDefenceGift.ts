import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { UIConst } from "@/core/ui/UIConst";
import { defenceGifts } from "./defenceGifts";

/** Offers the pack that brings the pet of the defence or, to whoever has it, shows the pet. */
export function openDefenceGift(): void {
  if (!App.towerDefend.checkGiftHasBuyEnd()) {
    void App.ui.showPopup("AthenaDefendGiftPop");
    return;
  }
  const [goods] = previewGoods(defenceGifts().find(({ p4 }) => p4)?.preview);
  const { masttype, sontype = 0 } = TemplateManager.getGoodsTempsById(goods?.tid ?? 0) ?? {};
  const pet = rowOf(masttype, sontype);
  if (pet) App.ui.open(UIConst.PET, 0, pet);
}
