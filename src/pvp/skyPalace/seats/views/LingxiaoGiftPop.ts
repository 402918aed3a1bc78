import { PushPackFrame } from "@/shop/push/views/PushPackFrame";

/** Sells what a challenge to the emperor takes. */
export class LingxiaoGiftPop extends PushPackFrame {
  constructor() {
    super("LingxiaoGiftPop", { titleKey: "lx_throne_pack", backdrop: "offer_throne_jpg" });
  }
}
