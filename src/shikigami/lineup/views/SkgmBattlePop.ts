/*
 * Builds the line-up pop-up as a titled frame around tabs. The cards tab is defined here, and tabs
 * registered in the hub under the same id follow it. Opening hands slot and tab on to the tab
 * view, and each tab change puts the current tab's title on the frame.
 */
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { hubTabs } from "@/widgets/kit/hubTabs";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { LineUpTab } from "../LineUpTab";
import { lineUpChecks } from "../redPoints";
import { SkgmLineUpView } from "./SkgmLineUpView";

const ID = "SkgmBattlePop";
const BODY_HEIGHT = 620;

const battlePopSkin = skin(ID, () => {
  const tabs = new SubTabView("SkgmBattleTabs", [
    {
      key: LineUpTab.Cards,
      label: "shikigami171",
      title: "shikigami125",
      page: () => new SkgmLineUpView(),
      redDot: {
        check: lineUpChecks.checkSkgmFightTog1Rp,
        events: ["SHIKIGAMI_USE_UPDATE", "SHIKIGAMI_STAR_UPDATE"],
      },
    },
    ...hubTabs(ID),
  ]).set({ height: BODY_HEIGHT });
  const frameGroup = popGroup("shikigami125", tabs);
  return { root: frameGroup, parts: { frameGroup, tabs } };
});

/** Who fights: the cards of every slot, and on further tabs what goes with them. */
export class SkgmBattlePop extends BasePopFrame<PartsOf<typeof battlePopSkin>> {
  constructor() {
    super(ID, battlePopSkin);
    reportClosing(this, GuideView.ShikigamiBattlePop);
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.tabs, "change", this.showTitle);
    // Titles the tab that is already current, without waiting for a change event.
    this.showTitle();
  }

  /**
   * The order turns round here: callers give the slot first, the tab view takes the tab first.
   */
  override preData(slot?: number, tab: number = LineUpTab.Cards): void {
    this.parts.tabs.preData(tab, slot);
  }

  private showTitle(): void {
    const tab = this.parts.tabs.pager.current;
    // A tab without a title of its own lends its label key instead.
    if (tab) this.title = Language.getString(tab.title ?? tab.label);
  }
}
