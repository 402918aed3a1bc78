import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Tween } from "@/engine";
import { TabButton } from "@/widgets/frame/TabButton";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab } from "@/widgets/kit/Tab";
import { subTabSkin } from "@/widgets/theme";
import { ACTIVITY_EVENTS } from "../../frame/activityRedPoint";
import { activityTab } from "../../frame/activityTab";
import { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

/** The first few pop in as the page opens. */
const ENTRANCE = { most: 5, ms: 250, zoom: 1.1 };

function rebateButton({ describe }: FunnyVo, index: number): TabButton {
  const button = new TabButton(subTabSkin).set({ label: describe });
  const { most, ms, zoom } = ENTRANCE;
  if (index < most && App.gamesetting.tweenPlay) {
    Tween.get(button.set({ alpha: 0 }))
      .wait(ms)
      .set({ alpha: 1 })
      .to({ zoom }, ms)
      .to({ zoom: 1 }, ms);
  }
  return button;
}

function rebateTab(rebate: FunnyVo, index: number): Tab {
  return {
    ...activityTab(rebate),
    button: () => rebateButton(rebate, index),
    page: () => new FunnyBagView("DayRebateView"),
    // That of its type is lit for all of the group.
    redDot: { check: () => rebate.hasReceiveBag, events: ACTIVITY_EVENTS },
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
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE], () => {
      this.pager.refresh();
      this.fitTabs();
    });
  }

  protected override initData(): void {
    this.fitTabs();
  }

  /** A single rebate needs no tab: its banner names it. */
  private fitTabs(): void {
    const { subTabRow, pages } = this.parts;
    subTabRow.visible = App.funny.getRebateFunnys(this.group).length > 1;
    pages.top = subTabRow.visible ? subTabRow.height : 0;
  }
}
