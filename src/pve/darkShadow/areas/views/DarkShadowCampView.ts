/*
 * Shows the floor of a chapter's camp that is to be fought next, with its guard, prizes and needed
 * power, and what the camp has gathered. Setting the chapter chooses the camp, from which the rest
 * is worked out anew at each redraw. The main button either enters the fight or, if the player is
 * strong enough, offers to knock the guard out. Gathered goods are also refreshed at each
 * heartbeat, and methods that need a camp do nothing until there is one.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { HOUR_MINUTES } from "@/core/time/units";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, type PartsOf, row, skin } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { BaseSweepView, SweepFoe } from "@/widgets/reward/BaseSweepView";
import { caption, glassPanel, ONE_LINE, secondaryButton, spacing, title, valueText } from "@/widgets/theme";
import type { CampTemp } from "../../../campaign/camps";
import { ensureBagRoom } from "../../../campaign/InfCampManager";
import { enterCamp } from "../../../modes/entry/enterCamp";
import { usualChecks } from "../../../modes/entry/usualChecks";
import { WARNS_FROM } from "../../../modes/entry/warnOfPower";
import { campFoot } from "../../../modes/floors/campFoot";
import { foeStage } from "../../../modes/floors/FoeStage";
import { ownStrength } from "../../../modes/floors/ownStrength";
import { canKnockOut, guardNumber, guardOf } from "../../../modes/floors/rules";
import { DarkShadowMsgProxy } from "../../DarkShadowMsgProxy";
import { CAMPS_BEFORE, ShadowOp } from "../protocol";
import { SHADOW_EVENTS, shadowChecks } from "../redPoints";
import { floorGoods, floorsOf } from "../rules";
import { tellCampBefore } from "../tellCampBefore";

const campSkin = skin("DarkShadowCampView", () => {
  const floorTxt = title({ textAlign: "center", wordWrap: false });
  const stage = foeStage({ flex: 1, alignSelf: "stretch" });
  const outputIcon = smallIcon();
  const outputTxt = caption(ONE_LINE);
  const countTxt = valueText(ONE_LINE);
  const getBtn = secondaryButton("104");
  // The foot brings the parts goodsList, capView, goBtn and doneImg, which the view uses beside
  // those made here.
  const { prize, entry, parts } = campFoot("challenge55");
  const root = column(
    { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
    floorTxt,
    stage,
    glassPanel(
      row(
        { gap: spacing.sm },
        caption("timeplay20", ONE_LINE),
        outputIcon,
        outputTxt,
        countTxt.set({ flex: 1 }),
        getBtn,
      ),
    ),
    prize,
    entry,
  );
  return {
    root,
    parts: { ...parts, floorTxt, stage, outputIcon, outputTxt, countTxt, getBtn },
  };
});

/** The next floor of a chapter's camp, and what the camp puts out once all are cleared. */
export class DarkShadowCampView extends BaseUI<PartsOf<typeof campSkin>> {
  private camp: CampTemp | undefined;

  constructor() {
    super("DarkShadowCampView", campSkin);
  }

  /**
   * Can be set before or after the view is initialised. Before that only the camp is kept, and
   * initData does the first drawing; afterwards a new chapter redraws at once.
   */
  set chapter(chapter: number) {
    this.camp = App.dsa.getCampByChapter(chapter);
    if (this.initFinish) this.updateView();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.goBtn, this.challenge);
    this.onTap(this.parts.getBtn, () => {
      if (this.camp) DarkShadowMsgProxy.reqDarkShadowInfo(ShadowOp.Collect, this.camp.tid);
    });
    this.refreshOn([GEvent.HARMONY_PANEL_INFO, ...SHADOW_EVENTS], this.updateView);
    // Goods grow with time and not just with news, so the output row alone is redrawn at each
    // heartbeat, which leaves the stage and the prizes as they are.
    this.refreshOn([QVEvent.HEARTBEAT], this.showOutput);
  }

  protected override initData(): void {
    this.updateView();
  }

  /**
   * Worked out at each reading, so the label of the button and the tap on it each go by the
   * strength of that moment. Without a camp it is false.
   */
  private get canKnockOut(): boolean {
    const { power, rate } = ownStrength();
    return this.camp !== undefined && canKnockOut(power, rate, App.dsa.neededPower(this.camp));
  }

  private updateView(): void {
    const { camp } = this;
    if (!camp) return;
    const { floorTxt, stage, goodsList, capView, goBtn, doneImg } = this.parts;
    const top = floorsOf(camp);
    // The floor after the last one reached, held at the top. Of 20 floors, 7 gives floor 8, while
    // 20 gives 20 and not 21, so a cleared camp goes on showing its last guard.
    const floor = Math.min(App.dsa.getCampChapter(camp.mapid) + 1, top);
    doneImg.visible = App.dsa.isCleared(camp);
    // A cleared camp shows the done mark in place of the button, so no challenge can be started
    // from here past the top floor.
    goBtn.visible = !doneImg.visible;
    goBtn.label = Language.getString(this.canKnockOut ? "campaign56" : "37");
    // The check counts its camps from CAMPS_BEFORE on, so it takes sp1 plus that number, unlike
    // isReached below, which takes the bare sp1.
    showRedPoint(goBtn, shadowChecks.checkChapterHarmonyCampRp(Number(camp.sp1) + CAMPS_BEFORE));
    floorTxt.text = Language.getString("godcamp14", floor, top);
    stage.show(guardNumber(camp, floor));
    goodsList.goods = previewGoods(floorGoods(camp, floor));
    capView.cap = App.dsa.neededPower(camp);
    this.showOutput();
  }

  private showOutput(): void {
    const { camp } = this;
    if (!camp) return;
    const { outputIcon, outputTxt, countTxt, getBtn } = this.parts;
    const count = App.dsa.getGoodsCount(camp);
    outputIcon.goodsTid = Number(camp.sp6 ?? 0);
    // The output in sp8 is per minute and is shown per hour, rounded to one decimal: 0.123 makes
    // 7.38 an hour, times ten is 73.8, rounded 74, shown as 7.4.
    outputTxt.text = Language.getString("dsa_per_hour", Math.round(Number(camp.sp8 ?? 0) * HOUR_MINUTES * 10) / 10);
    countTxt.text = Language.getString("dsa_gathered", count);
    getBtn.visible = count > 0;
    // Needs no check of its own, as the button is hidden while nothing has been gathered.
    showRedPoint(getBtn, true);
  }

  private challenge(): void {
    const { camp } = this;
    // The order decides what the player is told first: room in the bag, then whether the chapter
    // is reached, and only then a knockout or a real fight. A knockout thus passes the first two
    // checks as well.
    if (!camp || !ensureBagRoom()) return;
    const chapter = Number(camp.sp1);
    if (!App.dsa.isReached(chapter)) {
      tellCampBefore(chapter);
      return;
    }
    if (this.canKnockOut) {
      this.knockOut(camp);
      return;
    }
    const needed = App.dsa.neededPower(camp);
    // The power check gets the needed power only from WARNS_FROM on, and 0 below that. The way
    // back carries the chapter, which is what the frame's preData takes.
    enterCamp(camp, {
      checks: [usualChecks.canSwitch, usualChecks.strong(() => (needed >= WARNS_FROM ? needed : 0), "godcamp16")],
      back: [UIConst.DARKSHADOWCAMP, chapter],
    });
  }

  private knockOut(camp: CampTemp): void {
    // Looks up the guard of the same next floor that the page shows. The cap at the top isn't
    // repeated, as the button is hidden on a cleared camp; a guard that isn't found falls back to
    // head 1.
    const head = guardOf(guardNumber(camp, App.dsa.getCampChapter(camp.mapid) + 1))?.head ?? 1;
    const foe = { type: SweepFoe.Monster, name: camp.title ?? "", cap: App.dsa.neededPower(camp), head };
    // The request goes out from the callback given to the popup and not from the tap itself, and
    // names the camp by its tid.
    App.ui.popup(UIConst.DARKSHADOWCAMP, BaseSweepView, null, foe, () =>
      DarkShadowMsgProxy.reqDarkShadowInfo(ShadowOp.KnockOut, camp.tid),
    );
  }
}
