/*
 * Shows how a list's last period ended and lets the player claim the reward for it. The request
 * goes out in preData, and the popup opens with whatever the model holds by then. Both events lead
 * to updateView, which reads the places, the rewards and the claim state from App.rank again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimButton } from "@/widgets/kit/ClaimButton";
import { claimStateOf } from "@/widgets/kit/claimState";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { footer, sectionHeading, spacing } from "@/widgets/theme";
import { RankMsgProxy } from "../RankMsgProxy";
import type { RankType } from "../RankType";
import { ownLine } from "./OwnLine";
import { placeHeadings } from "./PlaceRow";
import { LastRankPopItem } from "./placeRows";

const lastRankSkin = skin("BaseRankGetRewradView", () => {
  // Filled in initData, once the type and with it the columns are known.
  const headings = group();
  const itemGroup = list({ renderer: LastRankPopItem, gap: spacing.xs });
  // Hidden at first, so that it does not claim an empty list before the answer has come.
  const emptyTip = emptyListTip("rank_last_none", { visible: false });
  const own = ownLine();
  const rewards = rewardStrip();
  const claim = claimButton();
  const rewardGroup = column({ gap: spacing.sm }, sectionHeading("rank_last_reward"), rewards, footer(claim));
  const frameGroup = popGroup(
    "rank_last",
    { height: 720, gap: spacing.sm },
    headings,
    group({ flex: 1 }, scroller(FILL, itemGroup), emptyTip),
    own,
    rewardGroup,
  );
  return { root: frameGroup, parts: { frameGroup, headings, itemGroup, emptyTip, own, rewardGroup, rewards, claim } };
});

/** The places of a list's last period, and the player's reward. */
export class BaseRankGetRewradView extends BasePopFrame<PartsOf<typeof lastRankSkin>> {
  private type: RankType | undefined;

  constructor(id = "BaseRankGetRewradView") {
    super(id, lastRankSkin);
  }

  override preData(type: RankType): void {
    this.type = type;
    RankMsgProxy.getLastRankList(type);
  }

  protected override initData(): void {
    // Done once here and not in updateView, which runs repeatedly and would add another set of
    // headings each time.
    if (this.type) this.parts.headings.addChild(placeHeadings(this.type).set({ left: 0, right: 0 }));
    this.refreshOn([GEvent.RANK_LAST_PLACES], this.updateView);
    // The event can bring the list of another type. Its payload is not used: updateView looks up
    // its own type, so such an event merely draws the same again.
    this.addGevent(GEvent.RANK_LAST_LIST, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { type } = this;
    if (!type) return;
    const { rank } = App;
    const { itemGroup, emptyTip, own, rewardGroup, rewards, claim } = this.parts;
    const record = rank.getLastData(type);
    itemGroup.items = record?.list ?? [];
    // Without a record the left side is undefined, not 0, so the tip appears for a list that has
    // come and is empty, and not while one is awaited.
    emptyTip.visible = record?.list.length === 0;
    own.show(type, record);
    rewards.goods = rank.getLastRewards(type);
    // A player with no reward for that period sees neither the heading nor the button.
    rewardGroup.visible = rewards.goods.length > 0;
    // Two answers of the model make up the state: whether there is something to claim, and whether
    // it has been claimed.
    const state = claimStateOf(rank.getIsNeedOpen(type), rank.getRewardStatus(type));
    claim.show({ state, claim: () => RankMsgProxy.claimLast(type) });
  }
}
