import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { FunnyBagItem } from "@/activity/tiers/views/FunnyBagItem";
import { FunnyBagView, type TierRowClass } from "@/activity/tiers/views/FunnyBagView";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { DAY_SECONDS } from "@/core/time/units";
import { Color } from "@/core/utils/Color";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { HARMONY_BANNER } from "../protocol";

/** A tier that asks for an amount paid today. */
export class HmDrawChargeItem extends FunnyBagItem {
  /** Hook: the activity, for a sister page with the same rules. */
  protected getFunnyVo(): FunnyVo | undefined {
    return App.funny.getHmDrawChargeFunnyVo();
  }

  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const paid = this.getFunnyVo()?.actData.p3 ?? 0;
    const { p1: needed = 0 } = tier.getConditionInfo() ?? {};
    const color = paid >= needed ? Color.s41ff28 : Color.sff2d2d;
    return { ...super.entryOf(tier), title: Language.getString("wealth15", needed, color, paid, needed) };
  }
}

/** What the day's payments bring to the harmony draw. Some tiers show only once the player has come near them. */
export class HmDrawChargeView extends FunnyBagView {
  constructor(id = "HmDrawChargeView", row: TierRowClass = HmDrawChargeItem) {
    super(id, row);
    this.parts.banner.type = HARMONY_BANNER.charge;
  }

  /** Hook: the activity, as in its rows. */
  protected getFunnyVo(): FunnyVo | undefined {
    return App.funny.getHmDrawChargeFunnyVo();
  }

  protected override initView(): void {
    this.funnyData = this.getFunnyVo();
  }

  protected override updateView(activity: FunnyVo): void {
    super.updateView(activity);
    this.parts.timeLab.endSecond = App.clock.midnightTime + DAY_SECONDS;
  }

  protected override tiersOf(activity: FunnyVo): FunnyBagVo[] {
    return super.tiersOf(activity).filter((tier) => (tier.getConditionInfo()?.p2 ?? 0) <= activity.actData.p3);
  }
}
