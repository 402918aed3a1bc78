/*
 * Draws the row of a gift that is earned by waiting, and refreshes it on the heartbeat. Each
 * refresh asks for the remaining time anew and derives the note and the claim state from it. The
 * clock picture then follows the note.
 */
import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { clock } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { isClaimedOut } from "../../model/rules";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";

/** A gift for time spent online. It counts down to its second, and falls due without any message. */
export class OnlineBagItem extends FunnyBagItem {
  private readonly clockImg = clock({ width: 18, height: 18 });

  protected override initView(): void {
    // Inserting at the note's own index puts the clock directly before it among the children.
    const { headGroup, noteLab } = this.parts;
    headGroup.addChildAt(this.clockImg, headGroup.getChildIndex(noteLab));
  }

  protected override initEvent(): void {
    this.refreshOn([QVEvent.HEARTBEAT]);
  }

  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const remaining = App.funny.getOnlineRemaining(tier);
    const isTaken = isClaimedOut(tier);
    // A claimed tier shows no countdown, even if time remains.
    const isWaiting = remaining > 0 && !isTaken;
    return {
      ...super.entryOf(tier),
      popsIn: true,
      title: tier.bagTitle || Language.getString("themeweek19"),
      note: isWaiting ? Language.getString("online_wait", DateUtil.formatDateBySec5_3(remaining)) : undefined,
      state: claimStateOf(remaining === 0, isTaken),
    };
  }

  /**
   * The clock copies the note's visibility after the inherited update, so a change made there
   * shows in the same pass.
   */
  protected override dataChanged(tier: FunnyBagVo): void {
    super.dataChanged(tier);
    this.clockImg.visible = this.parts.noteLab.visible;
  }
}
