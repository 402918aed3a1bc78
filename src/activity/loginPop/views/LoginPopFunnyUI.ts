/*
 * Shows an announcement with its banner, its time left and one row for each bag that
 * `getLoginPopBags` returns. The activity arrives in `preData` and is kept in `_funnyVo`;
 * `initData` then draws it and draws it again on `REFRESH_LOGIN_POP`. The rows are there to lead
 * the player on, not to claim anything.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { activityLink } from "@/core/links/activityLinks";
import { IconManager } from "@/core/resources/IconManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseClaimRow, type ClaimEntry } from "@/widgets/kit/ClaimRow";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { ClaimState } from "@/widgets/kit/claimState";
import { roadTo } from "@/widgets/links/roadTo";
import { spacing } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { roadOf } from "../../tiers/tierEntry";

const BANNER = { width: 432, height: 130 };
const LIST_HEIGHT = 420;

/** One announced activity. Its button leads there once it runs and the player can take part. */
class LoginPopFunnyItem extends BaseClaimRow<FunnyBagVo> {
  protected entryOf(tier: FunnyBagVo): ClaimEntry {
    // The condition's `value` holds the type of the announced activity, 0 without a condition.
    const type = tier.getConditionInfo()?.value ?? 0;
    // The link needs the entry group too, taken from the existing activity of that type; 0 stands
    // in when there is none.
    const { go, reason } = roadTo(activityLink(App.funny.getExistFunnyVoByType(type)?.p5 ?? 0, type));
    return {
      state: ClaimState.Unreached,
      title: tier.bagTitle,
      rewards: tier.rewardGoodsList,
      go,
      reason: reason ?? roadOf(type).reason,
      // `ClaimEntry` is filled with an empty method, as the state is fixed at `Unreached`.
      claim() {},
    };
  }
}

const loginPopSkin = skin("LoginPopFunnyUI", () => {
  const bgIcon = iconView(BANNER);
  const funnyDataGroup = list({ renderer: LoginPopFunnyItem, gap: spacing.sm });
  const timeLab = countdown("time_left");
  const frameGroup = popGroup("activity_news", bgIcon, timeLab, scroller({ height: LIST_HEIGHT }, funnyDataGroup));
  return { root: frameGroup, parts: { frameGroup, bgIcon, timeLab, funnyDataGroup } };
});

/** Greets the player with what is on, or about to be. */
export class LoginPopFunnyUI extends BasePopFrame<PartsOf<typeof loginPopSkin>> {
  private _funnyVo: FunnyVo | undefined;

  constructor() {
    super("LoginPopFunnyUI", loginPopSkin);
  }

  /**
   * Must come before `initData`: without an activity `updateView` returns at once and the pop-up
   * stays unfilled.
   */
  override preData(activity: FunnyVo): void {
    this._funnyVo = activity;
  }

  protected override initData(): void {
    this.refreshOn([GEvent.REFRESH_LOGIN_POP], this.updateView);
    this.updateView();
  }

  /** An announcement that has ended keeps what it shows. */
  private updateView(): void {
    const activity = this._funnyVo;
    if (!activity?.isExist || activity.bagList.length === 0) return;
    const rows = App.funny.getLoginPopBags(activity);
    // `||` rather than `??`, so an empty or zero `backbanner` also falls back to the type.
    this.parts.bgIcon.icon = IconManager.getBannerImg(activity.backbanner || activity.type);
    showTimeLeft(this.parts.timeLab, activity);
    this.parts.funnyDataGroup.items = rows;
    // With no row left to announce, the pop-up closes itself, at the first drawing or on a later
    // refresh.
    if (rows.length === 0) this.dispose();
  }
}
