import { PackPop } from "@/shop/showcase/PackPop";
import { defenceGifts } from "../defenceGifts";

/** Sells the pet of the defence, and what saints grow by. */
export class AthenaDefendGiftPop extends PackPop {
  constructor() {
    super("AthenaDefendGiftPop", { titleKey: "athenadf_gift", backdrop: "offer_defence_jpg" });
    this.offers = defenceGifts();
  }
}
