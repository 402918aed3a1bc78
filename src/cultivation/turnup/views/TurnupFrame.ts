/*
 * Frames the hub's tabs, shows or hides the shared money display as the tab changes, and keeps the
 * data of the houses' yield fresh. That data is requested when the frame is set up, after each
 * grade update and whenever the houses tab is chosen.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { HOUSE_UI_DATA, TurnupTab } from "../protocol";

/** These show a currency of their own. */
const WITHOUT_MONEY: readonly unknown[] = [TurnupTab.Houses, TurnupTab.Roots];
/**
 * `Devour` is not among the tabs that `addTurnupTabs` registers, yet its money display is decided
 * here.
 */
const WITH_MONEY: readonly unknown[] = [TurnupTab.Rebirth, TurnupTab.Devour];

const askForYield = () => CommonMsgProxy.getUiData(HOUSE_UI_DATA);

/** The hub of the hero's own growth. All its tabs are registered with `addHubTab`. */
export class TurnupFrame extends TabFrame {
  protected override initData(): void {
    reportClosing(this, GuideView.Turnup);
    this.addGevent(GEvent.TURNUP_GRADE_UPDATE, askForYield);
    askForYield();
  }

  protected override tabChanged({ key }: Tab): void {
    const { moneyGroup } = this.parts.frameGroup.parts;
    if (WITHOUT_MONEY.includes(key)) moneyGroup.visible = false;
    if (WITH_MONEY.includes(key)) moneyGroup.visible = true;
    if (key === TurnupTab.Houses) askForYield();
    // Runs on every change of tab, after the money display has been set.
    App.guide.execute(GuideView.Turnup, 1, this.btnGroup, this.closeButton);
  }
}
