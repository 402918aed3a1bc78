/*
 * Turns the usual tier row into one for handing in goods, with a bar of how much of them the
 * player holds. The goods and the count come from the tier's condition, and the held amount from
 * the bag, so the row is refreshed when goods change.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { inPercent } from "@/core/utils/shares";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { isClaimedOut } from "../../model/rules";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";

const FULL = 100;

/** What lights a piece: so many of some goods, which are handed in. */
export class PieceRow extends FunnyBagItem {
  private readonly taskPro = percentBar({ height: 12, alignSelf: "stretch" });

  protected override initView(): void {
    this.parts.headGroup.parent?.addChildAt(this.taskPro, 1);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.GOODS_UPDATE]);
  }

  /** The goods can be handed in to the very end. */
  protected override closedBy(): undefined {}

  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    // p3 is the template id of the goods and p4 how many are needed; both fall back to 0 without a
    // condition.
    const { p3: tid = 0, p4: count = 0 } = tier.getConditionInfo() ?? {};
    const held = App.goods.getCountByTId(tid);
    return {
      ...super.entryOf(tier),
      title: Language.getString("ew_3", count, new GoodsInfo(tid, 1).templateInfo?.name ?? ""),
      progress: [isClaimedOut(tier) ? count : held, count],
      costs: [{ tid, count }],
      claimKey: "ew_hand_in",
      claimedKey: "ew_handed_in",
      // Asks for just what is lacking: with 20 needed and 12 held, for 8.
      go: () => OutputAlert.show(tid, count - held),
    };
  }

  /** What has been handed in stays counted. */
  protected override dataChanged(tier: FunnyBagVo): void {
    // The base row is filled first, because the progress text it sets is replaced below for a lit
    // piece.
    super.dataChanged(tier);
    const { p3: tid = 0, p4: count = 0 } = tier.getConditionInfo() ?? {};
    const isLit = isClaimedOut(tier);
    // A lit piece is full whatever the bag holds, as the goods handed in no longer count there.
    // Otherwise 5 held of 20 give 25.
    this.taskPro.value = isLit ? FULL : inPercent(App.goods.getCountByTId(tid), count);
    if (isLit) this.parts.progressLab.text = Language.getString("public022", count, count);
  }
}
