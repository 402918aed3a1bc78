/*
 * Runs the row of buttons that lead from the road to its side screens. Taps and red dots are bound
 * once. The box, the offline chest and the preview button are refreshed through updateView, at the
 * start and again on the events of the road dot. The pass button is decided a single time, when
 * the view is filled.
 */
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { type PartsOf, row, skin } from "@/engine";
import { leftPreviewDot, previewButton, previewDot, showsPreviews } from "@/mainui/preview/previews";
import { PREVIEW_SWITCH } from "@/mainui/preview/protocol";
import { RankType } from "@/social/ranks/RankType";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { addLightRing } from "@/widgets/effects/addLightRing";
import { MeanEffect } from "@/widgets/effects/MeanEffect";
import { claimStateOf } from "@/widgets/kit/claimState";
import { roundButton, spacing } from "@/widgets/theme";
import { ROAD_PASS_TYPES, roadPassesSlot } from "../passSlot";
import { CHAPTER_BOX } from "../protocol";
import { furthestDot, roadDot } from "../redPoints";
import { worldPicture } from "../roadLayout";
import { offlineChestEffect } from "../worldEffects";
import { BoxRewardPop } from "./BoxRewardPop";
import { LISTED_PLACES, WorldRankPopUI } from "./WorldRankPopUI";

const worldEntriesSkin = skin("WorldEntries", () => {
  // The order of the keys is the order on screen, because the row is built from Object.values.
  const buttons = {
    offlineBtn: roundButton(""),
    boxBtn: awardBox(),
    eventBtn: roundButton(worldPicture("event"), "world_event"),
    rankBtn: roundButton(worldPicture("rank"), "challengRank_2"),
    previewBtn: roundButton(""),
    passBtn: roundButton(worldPicture("pass"), "world_pass", { visible: false }),
  };
  const offlineMc = new MeanEffect().set({ x: 4, y: -2, includeInLayout: false });
  // Index 1 puts the effect directly above the first child of the button's main group and beneath
  // the rest.
  buttons.offlineBtn.parts.mainGroup.addChildAt(offlineMc, 1);
  const root = row({ justify: "between", padding: [0, spacing.md] }, ...Object.values(buttons));
  return { root, parts: { ...buttons, offlineMc } };
});

/** The buttons beneath the road. */
export class WorldEntries extends BaseUI<PartsOf<typeof worldEntriesSkin>> {
  constructor() {
    super("WorldEntries", worldEntriesSkin);
  }

  protected override initEvent(): void {
    const { offlineBtn, eventBtn, rankBtn, boxBtn, previewBtn } = this.parts;
    this.onTap(offlineBtn, () => SwitchHelps.openOfflineRewardPop());
    this.onTap(eventBtn, () => SwitchHelps.openRoadEvent());
    this.onTap(rankBtn, () => App.ui.popup("WorldFrame", WorldRankPopUI, null, LISTED_PLACES, RankType.world_road));
    this.onTap(boxBtn, this.openBox);
    this.onTap(previewBtn, () => SwitchHelps.openFucPreview());
    // The same events also drive the dots of the offline and event buttons, so labels and dots
    // follow the same changes.
    this.refreshOn(roadDot.events, this.updateView);
    bindRedPoint(offlineBtn, () => RedPointUtils.checkOfflineRedPoint(), roadDot.events);
    bindRedPoint(eventBtn, () => RedPointUtils.checkRoadEventRedPoint(), roadDot.events);
    bindRedPoint(rankBtn, furthestDot.check, furthestDot.events);
    bindRedPoint(previewBtn, previewDot.check, previewDot.events);
  }

  /**
   * updateView may run again at any time, while showPassBtn may not, as it adds a tap handler, a
   * dot and a light ring.
   */
  protected override initData(): void {
    this.updateView();
    this.showPassBtn();
  }

  private updateView(): void {
    const { nextBox, canClaimBox } = App.world;
    // The 0 merely fills the label when no box is left; the button is hidden in that case.
    const label = Language.getString("39", nextBox ?? 0);
    this.parts.boxBtn.set({ visible: nextBox !== undefined, label, state: claimStateOf(canClaimBox, false) });
    this.showOfflineBtn();
    this.showFucPreBtn();
  }

  private showOfflineBtn(): void {
    const { offlineBtn, offlineMc } = this.parts;
    const { elapsed } = App.raid;
    const chest = offlineChestEffect(elapsed);
    offlineBtn.label = Language.getString("task63", DateUtil.formatDateBySec5_6(elapsed));
    // Starts the effect when the chest has changed. Without the check every refresh would begin
    // the same animation anew.
    if (offlineMc.key !== chest) offlineMc.start(chest);
  }

  private showFucPreBtn(): void {
    const { previewBtn } = this.parts;
    const next = previewButton();
    const isLate = leftPreviewDot.check();
    // Either reason, a dot of leftPreviewDot or showsPreviews(), is enough, but the switch must be
    // open in both cases.
    previewBtn.visible = (isLate || showsPreviews()) && SwitchHelps.isopen(PREVIEW_SWITCH, false);
    // Nothing to preview, or a hidden button, leaves the label and picture as they were.
    if (!next || !previewBtn.visible) return;
    // When leftPreviewDot is set the general title replaces the label, while the picture still
    // comes from the next preview.
    previewBtn.label = isLate ? Language.getString("func_preview_title") : next.label;
    previewBtn.parts.picture.source = next.picture;
  }

  private showPassBtn(): void {
    const { passBtn } = this.parts;
    const passes = roadPassesSlot.get();
    // The slot may be empty, and one pass type on display is enough. Otherwise the button stays
    // hidden, as the skin made it, and gets no handler.
    if (!passes || !ROAD_PASS_TYPES.some((type) => passes.checkTogDisplay(type))) return;
    passBtn.visible = true;
    this.onTap(passBtn, () => passes.open());
    bindRedPoint(passBtn, () => passes.hasDot(), passes.dotEvents);
    addLightRing(passBtn);
  }

  private openBox(): void {
    const { nextBox } = App.world;
    // With no box left a tap does nothing, in line with the hidden button in updateView.
    if (nextBox) App.ui.popup("WorldFrame", BoxRewardPop, null, CHAPTER_BOX, nextBox, App.world.getCurChapter());
  }
}
