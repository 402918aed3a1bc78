/*
 * Runs one pop-up for any host reward, led by its entry in `hostRewards`. The button either starts
 * the action on the host or, when the host reports it done, sends the claim. The host's answer and
 * each reward update lead back to `refresh`, which works out the state anew.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { ACTION_DONE } from "../../bridge/ExtraAction";
import { PlatformMsgProxy } from "../../bridge/PlatformMsgProxy";
import { AWARD_PREVIEWS, claimsLeft } from "../../bridge/rules";
import { type HostReward, type HostRewardId, hostRewards, isDoneOnHost } from "../hostRewards";
import { getHostBanner } from "../pictures";
import { hostRewardSkin } from "./HostRewardPop.skin";

/** Shows a reward, has the host do what earns it, and claims it. */
export class HostRewardPop extends BasePopFrame<PartsOf<typeof hostRewardSkin>> {
  /**
   * Typed as the interface, because the entries differ in which optional fields they have.
   */
  private readonly reward: HostReward;
  private claimable = false;

  constructor(id: HostRewardId) {
    super(id, hostRewardSkin);
    this.reward = hostRewards[id];
  }

  protected override initEvent(): void {
    // `claimable` is read at the tap, so the button does what its latest label says.
    this.onTap(this.parts.actionBtn, () => (this.claimable ? this.claim() : this.runAction()));
    this.refreshOn([GEvent.PLATFORM_REWARD_UPDATE], this.refresh);
  }

  protected override initData(): void {
    const { key, type } = this.reward;
    const { bannerImg, descTxt, rewards } = this.parts;
    this.title = Language.getString(`${key}_title`);
    bannerImg.source = getHostBanner(key);
    descTxt.richText = Language.getString(`${key}_desc`);
    rewards.goods = TemplateManager.getPreviewByKey(AWARD_PREVIEWS[type]);
    this.refresh();
  }

  private refresh(): void {
    const { type, actionText } = this.reward;
    const { actionBtn, claimedImg, leftTxt } = this.parts;
    const count = App.platform.getInfoByType(type);
    // With no record the reward counts as a single one, and the line on claims left stays hidden.
    const max = count?.max ?? 1;
    // Stays false for a reward without `isDone`, such as the subscription, whose claim follows the
    // host's answer instead.
    this.claimable = isDoneOnHost(this.reward);
    claimedImg.visible = App.platform.isReceived(type);
    actionBtn.set({ visible: !claimedImg.visible, label: Language.getString(this.claimable ? "share2" : actionText) });
    showRedPoint(actionBtn, this.claimable);
    leftTxt.set({ visible: max > 1, text: Language.getString("host_claims_left", claimsLeft(count), max) });
  }

  private runAction(): void {
    const { action, claims, stateEvent } = this.reward;
    // Here the claim goes out without waiting for the host to answer.
    if (claims === "atOnce") {
      vyrPlatSdk.gameExtraAction(action);
      this.claim();
      return;
    }
    vyrPlatSdk.gameExtraAction(action, undefined, ({ retCode }) => {
      // Without `claims`, success only refreshes the pop-up, and the player taps again to claim.
      if (claims === "onSuccess" && retCode === ACTION_DONE) App.platform.claimDeed(this.reward.type);
      if (stateEvent) DispatcherManager.dispatch(stateEvent);
      // The answer may come after the pop-up was closed; the claim and the event still matter
      // then, but there is nothing left to draw.
      if (!this.disposed) this.refresh();
    });
  }

  private claim(): void {
    PlatformMsgProxy.platformAward(this.reward.type);
  }
}
