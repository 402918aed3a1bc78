/*
 * Puts helpers into the scope that tests use inside the page. Some of the game's own functions and
 * one view class are handed through unchanged, while two recorders patch shared objects of the
 * running game. A recorder's watch has to run before the action under test, and its notes gather
 * in an array that nothing here empties.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSweepGodForceView } from "@/advance/shared/views/popups/BaseSweepGodForceView";
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { PackType } from "@/shop/packs/rules";
import { showNewsGoods } from "@/social/chat/chatLinks";
import { SuccessTips } from "@/widgets/effects/SuccessTips";

declare module "@tests/driver/page/scope" {
  interface Scope {
    banners: typeof banners;
    BaseSweepGodForceView: typeof BaseSweepGodForceView;
    godForceAttrView: typeof godForceAttrView;
    packOffers: typeof packOffers;
    rowOf: typeof rowOf;
    showNewsGoods: typeof showNewsGoods;
  }
}

const played: string[] = [];

/** Notes the success banners in place of playing them. */
export const banners = {
  played,
  watch(): void {
    SuccessTips.playEffect = (action) => void played.push(action);
  },
};

const log: string[] = [];

/** Stands in for the shop: it gives a growth line one timed pack, and notes when that is started and offered. */
export const packOffers = {
  log,
  watch(line: number): void {
    const pack = { tid: 1, mastype: PackType.UpgradeGift, sontype: line };
    IndulgenceGiftCate.instance.setup({ [pack.tid]: pack });
    // The end time is replaced only once the check has run, so the pack has no endless time left
    // before it is started.
    App.directBuy.checkPackTime = () => {
      log.push("started");
      App.directBuy.getGoodPackageEndTime = () => Number.POSITIVE_INFINITY;
    };
    Object.assign(SwitchHelps, { openPushPack: () => log.push("offered") });
  },
};

export { BaseSweepGodForceView, godForceAttrView, rowOf, showNewsGoods };
