import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { singleton } from "@/core/utils/singleton";
import { isPackBought } from "../packs/isPackBought";
import { type AllBuyStatus, allBuyStatus, ONE_KILL_PACKS, singlePacks } from "./rules";

/** Three packs of which one is free, and one that holds them all. */
export class OneKPManager {
  /** Until the player first looks at them. */
  isFirstLogin = true;

  static get instance(): OneKPManager {
    return singleton(OneKPManager);
  }

  getPreviewByIndex(index: number): GoodsInfo[] {
    return App.goods.getGoodsListByPreId(singlePacks()[index]?.preview ?? "");
  }

  getPackStatus(tid: number): boolean {
    return App.directBuy.getGoodPackageStatus(ONE_KILL_PACKS, tid);
  }

  getAllBuyStatus(): AllBuyStatus {
    return allBuyStatus(isPackBought);
  }
}
