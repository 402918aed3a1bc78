import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { activityLink } from "@/core/links/activityLinks";
import { TaskHelp } from "@/core/links/TaskHelp";
import { IconManager } from "@/core/resources/IconManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseClaimRow, type ClaimEntry } from "@/widgets/kit/ClaimRow";
import { ClaimState } from "@/widgets/kit/claimState";
import { spacing } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";

const BANNER = { width: 432, height: 130 };
const LIST_HEIGHT = 420;

/** One announced activity. Its button leads there once it runs. */
class LoginPopFunnyItem extends BaseClaimRow<FunnyBagVo> {
  protected entryOf(tier: FunnyBagVo): ClaimEntry {
    const activity = App.funny.getExistFunnyVoByType(tier.getConditionInfo()?.value ?? 0);
    const go = activity && (() => TaskHelp.skip(activityLink(activity.p5, activity.type)));
    return { state: ClaimState.Unreached, title: tier.bagTitle, rewards: tier.rewardGoodsList, go, claim() {} };
  }
}

const loginPopSkin = skin("LoginPopFunnyUI", () => {
  const bgIcon = iconView(BANNER);
  const funnyDataGroup = list({ renderer: LoginPopFunnyItem, gap: spacing.sm });
  const frameGroup = popGroup("activity_news", bgIcon, scroller({ height: LIST_HEIGHT }, funnyDataGroup));
  return { root: frameGroup, parts: { frameGroup, bgIcon, funnyDataGroup } };
});

/** Greets the player with what is on, or about to be. */
export class LoginPopFunnyUI extends BasePopFrame<PartsOf<typeof loginPopSkin>> {
  private _funnyVo: FunnyVo | undefined;

  constructor() {
    super("LoginPopFunnyUI", loginPopSkin);
  }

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
    this.parts.bgIcon.icon = IconManager.getBannerImg(activity.backbanner || activity.type);
    this.parts.funnyDataGroup.items = rows;
    if (rows.length === 0) this.dispose();
  }
}
