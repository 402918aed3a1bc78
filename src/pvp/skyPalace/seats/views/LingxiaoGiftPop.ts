import type { GiftPackTemp } from "@/core/config/rows";
import { PackPop } from "@/shop/showcase/PackPop";

/** Sells what a challenge to the emperor takes. */
export class LingxiaoGiftPop extends PackPop {
  constructor() {
    super("LingxiaoGiftPop", { titleKey: "lx_throne_pack", backdrop: "offer_throne_jpg" });
  }

  override preData(pack: GiftPackTemp): void {
    this.offers = [pack];
  }
}
