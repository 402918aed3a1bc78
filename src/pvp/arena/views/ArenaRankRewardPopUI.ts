/*
 * Shows the rewards for the player's best place in a popup, with a countdown to the end of the
 * season. The skin builds the fixed parts once, and the view fills them from the arena's data at
 * opening and again at each ARENA_INFO. A claim only sends its request from here; the list changes
 * when new arena data is announced.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText } from "@/widgets/theme";
import { ArenaMsgProxy } from "../ArenaMsgProxy";
import { arenaTiers, isTierReached, TIER_BANNER } from "../rules";

const BANNER = { width: 432, height: 130, alignSelf: "center", type: TIER_BANNER } as const;

const rewardSkin = skin("ArenaRankRewardPopUI", () => {
  const timeLab = countdown("arena_season_ends", { alignSelf: "center" });
  const bestTxt = bodyText({ textAlign: "center" });
  const tierList = claimList({ height: 440, flex: undefined });
  const frameGroup = popGroup("danbattle20", bannerView(BANNER), timeLab, bestTxt, tierList);
  return { root: frameGroup, parts: { frameGroup, timeLab, bestTxt, tierList } };
});

/** What the player's best place has earned, once for each tier. */
export class ArenaRankRewardPopUI extends BasePopFrame<PartsOf<typeof rewardSkin>> {
  constructor() {
    super("ArenaRankRewardPopUI", rewardSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.ARENA_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { arena } = App;
    const best = arena.getMaxRank();
    // The end comes in milliseconds and the label counts in seconds, so 90500 becomes 90.
    this.parts.timeLab.endSecond = Math.floor(arena.arenaVo.etime / 1000);
    // A best place of 0 means none, so a text stands in for the number.
    const bestPlace = best > 0 ? best : Language.getString("public042");
    this.parts.bestTxt.richText = Language.getString("arena_best", bestPlace);
    this.parts.tierList.entries = arenaTiers().map((tier) => {
      const { tid, value1 = 0, preview = "" } = tier;
      const isReached = isTierReached(tier, best);
      // With a best place of 5, a tier whose value1 is 10 is reached and one whose value1 is 3 is
      // not. The same answer picks the colour and the claim state, so the two can't disagree.
      return {
        title: Language.getString("arena33", value1, isReached ? Color.s4eff28 : Color.sff2d2d, bestPlace, value1),
        rewards: App.fairyroad.prizeOf(preview),
        state: claimStateOf(isReached, arena.getStatusByTid(tid)),
        claim: () => ArenaMsgProxy.getStepReward(tid),
      };
    });
  }
}
