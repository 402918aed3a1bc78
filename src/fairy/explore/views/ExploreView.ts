/*
 * Shows the explore page: the player's grade with its progress, the list of places, and the
 * buttons for exploring, help and an encounter. The skin builds the parts, initEvent binds taps,
 * red points and refreshes to them, and initData fills the list and draws the rest through
 * updateView. Grade and trigger events later run updateView again, which leaves the list of places
 * as initData set it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { NextPopupAction } from "@/core/ui/actions/NextPopupAction";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, list, type PartsOf, row, scroller, skin } from "@/engine";
import { footer, heading, helpButton, page, primaryButton, progressBar, smallButton, spacing } from "@/widgets/theme";
import { EXPLORE_EVENTS, exploreChecks } from "../redPoints";
import { explorePlaces, expOfGrade } from "../rules";
import { ExploreMainItem } from "./ExploreMainItem";
import { ExplorePop } from "./ExplorePop";

const viewSkin = skin("ExploreView", () => {
  const gradeTxt = heading();
  const expBar = progressBar({ tone: "jade", flex: 1, height: 18 });
  const meetBtn = smallButton("explore_encounter");
  const helpBtn = helpButton();
  const placeList = list({ renderer: ExploreMainItem, gap: spacing.sm });
  const exploreBtn = primaryButton("explore01");
  return {
    root: page(
      { gap: spacing.sm },
      row({ gap: spacing.md }, column({ flex: 1, gap: spacing.xs }, gradeTxt, row(expBar)), meetBtn, helpBtn),
      scroller({ flex: 1 }, placeList),
      footer(exploreBtn),
    ),
    parts: { gradeTxt, expBar, meetBtn, helpBtn, placeList, exploreBtn },
  };
});

/** The places to which the hero's bodies are sent. */
export class ExploreView extends BaseUI<PartsOf<typeof viewSkin>> {
  constructor() {
    super("ExploreView", viewSkin);
  }

  protected override initEvent(): void {
    const { meetBtn, helpBtn, exploreBtn } = this.parts;
    this.onTap(exploreBtn, ExplorePop.open);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "EXPLORE"));
    // The encounter is read at the moment of the tap, so a tap without one does nothing.
    this.onTap(meetBtn, () => App.explore.encounter && App.triggevt.triggerEvent(App.explore.encounter.id));
    bindRedPoint(exploreBtn, exploreChecks.checkCanExploreRP, EXPLORE_EVENTS);
    bindRedPoint(meetBtn, exploreChecks.checkEncounterRp, EXPLORE_EVENTS);
    this.refreshOn([GEvent.EXPLORE_GRADE_INFO, GEvent.TRIGGER_EVENT_UPDATE], this.updateView);
    // The popup joins the action queue with the event's grade instead of being opened here.
    this.addGevent(GEvent.EXPLORE_UPGRADE, (grade) => {
      App.aqueue.addAction(NextPopupAction, "ExploreUpPop", grade);
    });
  }

  protected override initData(): void {
    this.parts.placeList.items = explorePlaces();
    this.updateView();
    App.guide.execute(GuideView.Explore, 1, this.parts.exploreBtn);
    reportClosing(this, GuideView.Explore);
  }

  /**
   * Reads everything afresh from App.explore, so it can run on any of its events in any order.
   */
  private updateView(): void {
    const { gradeTxt, expBar, meetBtn } = this.parts;
    const grade = App.explore.getExploreGrade();
    const from = expOfGrade(grade);
    gradeTxt.text = Language.getString("explore_grade", grade);
    // The bar counts from the start of the current grade, so `from` comes off both numbers. If
    // this grade starts at 100 and the next at 250, an experience of 180 gives a maximum of 150
    // and a value of 80. A missing exp_1 counts as 0 before the subtraction.
    expBar.set({ maximum: expOfGrade(grade + 1) - from, value: (App.explore.eventInfo.exp_1 ?? 0) - from });
    meetBtn.visible = App.explore.encounter !== undefined;
  }
}
