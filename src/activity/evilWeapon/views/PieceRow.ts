import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { isClaimedOut } from "../../model/rules";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";

/** What lights a piece: so many of some goods, which are handed in. */
export class PieceRow extends FunnyBagItem {
  protected override initEvent(): void {
    this.refreshOn([GEvent.GOODS_UPDATE]);
  }

  /** The goods can be handed in to the very end. */
  protected override closedBy(): undefined {}

  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const { p3: tid = 0, p4: count = 0 } = tier.getConditionInfo() ?? {};
    const held = App.goods.getCountByTId(tid);
    return {
      ...super.entryOf(tier),
      title: Language.getString("ew_3", count, new GoodsInfo(tid, 1).templateInfo?.name ?? ""),
      progress: [isClaimedOut(tier) ? count : held, count],
      costs: [{ tid, count }],
      claimKey: "ew_hand_in",
      go: () => OutputAlert.show(tid, count - held),
    };
  }
}
