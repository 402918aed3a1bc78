import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { newRingTraits } from "../rules/RingRules";
import { SoulRingTips } from "./SoulRingTips";

/** A ring that is on offer, as it would be when new. */
export class SoulRingGoodsTips extends SoulRingTips {
  constructor() {
    super("SoulRingGoodsTips");
  }

  /** On a copy, since the record may be one that a bag holds. */
  override preData({ tid, count, templateInfo }: GoodsInfo): void {
    super.preData(Object.assign(new GoodsInfo(tid, count), templateInfo && newRingTraits(templateInfo)));
  }
}
