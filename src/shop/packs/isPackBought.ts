import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";

/** Also for a free pack, which is "bought" when it is taken. */
export const isPackBought = ({ mastype, tid }: GiftPackTemp): boolean =>
  App.directBuy.getGoodPackageStatus(mastype, tid);
