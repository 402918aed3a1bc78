import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Slot } from "@/core/features/Slot";
import { Currency } from "@/core/goods/currencies";
import { chargeGateSlot } from "@/core/player/charging";
import { openByName } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import type { Popup } from "@/core/ui/screens/screenTypes";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The player chose a source of some goods: pop-ups get out of the way. */
    OUTPUT_CLOSE: [jumpId: number];
    /** The link to that source is being followed. */
    CLOSE_TIPSPP: [];
  }
}

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** Up to this chapter, a player who lacks something and has never paid is offered the first charge. */
    OUT_PUT_CHARGE: number;
    /** By goods id, the shop's entry that sells it. */
    MATERIAL_SHOP?: Record<number, number>;
  }
}

/** The first recharge, which a player who lacks something and has never paid is offered before anything else. */
export interface FirstChargeOffer {
  isMade(): boolean;
  /** Answers whether the offer came up. It does once, and not too early. */
  offer(): boolean;
}

export const firstChargeSlot = new Slot<FirstChargeOffer>("offer of the first recharge");
export const shopGoodsSlot = new Slot<(shopGoodsId: number) => object | undefined>("shop goods by id");

const RECHARGE_SWITCH = 201;

let last: { popup: Popup; soldGoods?: number } | "loading" | undefined;

/** Says where to get some goods, or offers to sell them. Safe to call from models. */
export const OutputAlert = {
  /**
   * For a player who lacks something.
   * @param count How many are missing.
   */
  show(goodsId: number, count = 1): void {
    if (StaticData.BANSHU) return;
    if (!hasPaid() && App.playerVo.chapter <= StaticData.OUT_PUT_CHARGE && firstChargeSlot.get()?.offer())
      showTip("goods_short", TemplateManager.getGoodsTempsById(goodsId)?.name ?? "");
    else OutputAlert.showSources(goodsId, count);
  },

  /** For a player who only asks, and may have plenty: he is neither told that he lacks it nor offered anything else. */
  showSources(goodsId: number, count = 1): void {
    if (StaticData.BANSHU) return;
    if (hasPaid() && goodsId === Currency.point && isopen(RECHARGE_SWITCH, false)) openByName("openRecharge");
    else if (!isHelping(goodsId)) void showPopup(goodsId, count);
  },
};

const hasPaid = (): boolean => firstChargeSlot.get()?.isMade() ?? true;

export function isChargingOpen(): boolean {
  return chargeGateSlot.get()?.isOpen() ?? false;
}

/** Whether the last pop-up is still there. A buy frame may itself lack its currency, and so lead on to another. */
function isHelping(goodsId: number): boolean {
  if (!last || last === "loading") return last === "loading";
  return !last.popup.disposed && (last.soldGoods === undefined || last.soldGoods === goodsId);
}

async function showPopup(goodsId: number, count: number): Promise<void> {
  const shopGoodsId = StaticData.MATERIAL_SHOP?.[goodsId];
  const shopGoods = shopGoodsId && shopGoodsSlot.get()?.(shopGoodsId);
  let popup: Popup | undefined;
  last = "loading";
  try {
    popup = await (shopGoods
      ? App.ui.showPopupByName("BuyFrame", [shopGoods, count])
      : App.ui.showPopup("GoodsSourcePop", goodsId));
  } finally {
    last = popup && { popup, soldGoods: shopGoods ? goodsId : undefined };
  }
}
