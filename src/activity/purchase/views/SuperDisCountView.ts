import { App } from "@/core/App";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { BasePackView } from "./BasePackView";

/** Packs for jade, under a banner that holds a gift for time online. */
export class SuperDisCountView extends BasePackView {
  constructor() {
    super("SuperDisCountView");
  }

  protected override tiersOf(activity: FunnyVo): FunnyBagVo[] {
    const gift = App.funny.getBannerOnlineBagData(activity.type);
    return super.tiersOf(activity).filter((tier) => tier !== gift);
  }
}
