/*
 * Lists an activity's reward tiers in a popup, with a note beneath them. The activity arrives
 * through preData and is kept, and updateView fills the list from it at the opening and again
 * whenever the user's activity data changes.
 */
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { FunnyBagItem } from "@/activity/tiers/views/FunnyBagItem";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { hint, spacing } from "@/widgets/theme";

const HEIGHT = 640;

class GameTierItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    // A tier that can be taken three times and has been taken once shows 1/3. One that can be
    // taken only once has no note.
    const note = tier.totalGet > 1 ? `${tier.haveGet}/${tier.totalGet}` : undefined;
    return { ...super.entryOf(tier), note };
  }
}

const rewardsSkin = skin("TierRewardsPop", () => {
  const itemGroup = list({ renderer: GameTierItem, gap: spacing.sm });
  const noteTxt = hint({ textAlign: "center" });
  const frameGroup = popGroup("public107", { height: HEIGHT }, scroller(itemGroup).set({ flex: 1 }), noteTxt);
  return { root: frameGroup, parts: { frameGroup, itemGroup, noteTxt } };
});

/** What a game pays, and what of that can be taken. */
export class TierRewardsPop extends BasePopFrame<PartsOf<typeof rewardsSkin>> {
  private activity: FunnyVo | undefined;

  constructor() {
    super("TierRewardsPop", rewardsSkin);
  }

  override preData(activity: FunnyVo | undefined): void {
    this.activity = activity;
  }

  protected override initData(): void {
    // Claiming a tier can change its state and its place in the list, so both are drawn anew on
    // this event.
    this.refreshOn([GEvent.FUNNY_USER_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Without an activity the list stays empty and the note is hidden.
    const { bagList = [], p4: note = "" } = this.activity ?? {};
    // Sorts a copy, as others such as ClimbStairsView read bagList in its own order.
    this.parts.itemGroup.items = bagList.toSorted(App.funny.bagListSortFunc);
    this.parts.noteTxt.set({ richText: note, visible: note !== "" });
  }
}
