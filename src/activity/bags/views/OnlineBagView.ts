import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { TierStatus } from "../../model/protocol";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

/** A gift for time spent online. It counts down to its second. */
class OnlineBagItem extends FunnyBagItem {
  protected override initEvent(): void {
    this.addGevent(QVEvent.HEARTBEAT, () => {
      if (this.data?.status === TierStatus.Unmet) this.parts.noteLab.richText = waitOf(this.data);
    });
  }

  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    return { ...super.entryOf(tier), note: tier.status === TierStatus.Unmet ? waitOf(tier) : undefined };
  }
}

const waitOf = (tier: FunnyBagVo) =>
  Language.getString("online_wait", DateUtil.formatDateBySec5_3(App.funny.getOnlineRemaining(tier)));

/** Gifts for time spent online today. */
export class OnlineBagView extends FunnyBagView {
  constructor() {
    super("OnlineBagView", OnlineBagItem);
  }
}
