import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { isopen } from "@/core/switches/switchTests";
import { singleton } from "@/core/utils/singleton";
import { isPackBought } from "../packs/isPackBought";
import { PackStage } from "../packs/rules";
import { STAYS_LISTED, XIAN_YU_SWITCHES, type XianYuType } from "./rules";

const packsOf = (mastype: XianYuType): GiftPackTemp[] => IndulgenceGiftCate.instance.getMasTypeTempByMas(mastype);

/** The packs for the premium currency, on two lists. */
export class XianYuPackManager {
  /** Until the player first looks at them. */
  isFirstEnter = true;

  static get instance(): XianYuPackManager {
    return singleton(XianYuPackManager);
  }

  getDisplayTempVec(mastype: XianYuType): GiftPackTemp[] {
    return packsOf(mastype).filter(
      (pack) => isGPackCanShowByTemp(pack, false) && (pack.p2 === STAYS_LISTED || !isPackBought(pack)),
    );
  }

  /** Despite its name: whether some pack of the list can still be had. */
  getIsAllBuy(mastype: XianYuType): boolean {
    return (
      isopen(XIAN_YU_SWITCHES[mastype], false) &&
      packsOf(mastype).some((pack) => App.directBuy.getPackStage(pack) === PackStage.Offered)
    );
  }
}
