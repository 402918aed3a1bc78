import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TabButton } from "@/widgets/frame/TabButton";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab } from "@/widgets/kit/Tab";
import { subTabSkin } from "@/widgets/theme";
import { activityTab } from "../../frame/activityTab";
import { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

function rebateTab(rebate: FunnyVo): Tab {
  return {
    ...activityTab(rebate),
    button: () => new TabButton(subTabSkin).set({ label: rebate.describe }),
    page: () => new FunnyBagView("DayRebateView"),
  };
}

/** All rebates of an entry group, each behind a small tab. */
export class RebateView extends SubTabView {
  private group = 0;

  constructor() {
    super("RebateView", () => App.funny.getRebateFunnys(this.group).map(rebateTab));
  }

  /** It is given the first of the group's rebates. */
  override preData(rebate?: unknown): void {
    if (rebate instanceof FunnyVo) this.group = rebate.p5;
    super.preData();
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE], () => this.pager.refresh());
  }
}
