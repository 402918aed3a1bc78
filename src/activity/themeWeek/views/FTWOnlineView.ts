import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { isClaimedOut } from "../../model/rules";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

/** A gift for time online. It falls due without any message. */
class FTWOnlineItem extends FunnyBagItem {
  protected override initEvent(): void {
    this.refreshOn([QVEvent.HEARTBEAT]);
  }

  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const remaining = App.funny.getOnlineRemaining(tier);
    const isTaken = isClaimedOut(tier);
    return {
      ...super.entryOf(tier),
      title: tier.bagTitle || Language.getString("themeweek19"),
      note: isTaken || remaining === 0 ? "" : Language.getString("themeweek18", DateUtil.formatDateBySec5_3(remaining)),
      state: claimStateOf(remaining === 0, isTaken),
    };
  }
}

/** The theme weeks' gifts for time online, in their order. */
export class FTWOnlineView extends FunnyBagView {
  constructor() {
    super("FTWOnlineView", FTWOnlineItem);
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList;
  }
}
