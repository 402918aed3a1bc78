import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GiftPackItem } from "./GiftPackItem";

/** The row of a pack whose button also calls whoever has the currency for it. */
export class CallingPackItem extends GiftPackItem {
  protected override calls(pack: GiftPackTemp): boolean {
    return App.directBuy.callsBuyer(pack);
  }
}
