/*
 * Gathers what the camps of one area have put out and lets the player collect it. Every refresh
 * computes the amounts from the mode's record and splits them into what waits now and what a cycle
 * brings. Whether anything waits then decides between the button and a countdown, and the end of
 * that countdown triggers the next refresh. Times are told by the area's first camp, while the
 * goods are summed over the camps with output.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { group, type PartsOf, skin } from "@/engine";
import { companionFigure } from "@/shikigami/frame/views/CompanionFigure";
import { SkgmType } from "@/shikigami/model/protocol";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { footer, hint, insetPanel, primaryButton, sectionHeading, spacing } from "@/widgets/theme";
import type { OutputCampMode } from "../OutputCampMode";
import { cycleOf, longestOf, outputOf } from "../rules";

/** The companion who looks after what the camps put out. */
const KEEPER = 3;

const popSkin = skin("CampOutputPop", () => {
  const keeper = companionFigure({ alignSelf: "center", visible: false });
  const rewardList = rewardStrip({ size: 66, left: 0, right: 0 });
  const motesEff = loopingEffect({ horizontalCenter: 0, verticalCenter: 0, scaleX: 3.4 });
  const emptyTxt = hint("output_camp_nothing", { textAlign: "center", left: 0, right: 0 });
  const outputList = rewardStrip({ size: 56 });
  const descTxt = hint({ textAlign: "center" });
  const timeTxt = countdown("output_camp_next", { textAlign: "center" });
  const getBtn = primaryButton("104");
  const frameGroup = popGroup(
    "timeplay14",
    keeper,
    insetPanel({ padding: spacing.md }, sectionHeading("output_camp_gathered"), group(motesEff, rewardList, emptyTxt)),
    insetPanel({ padding: spacing.md }, sectionHeading("output_camp_per_cycle"), outputList),
    descTxt,
    timeTxt,
    footer(getBtn),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, keeper, motesEff, rewardList, emptyTxt, outputList, descTxt, timeTxt, getBtn },
  };
});

/** What an area's cleared camps have put out meanwhile. It opens with the area. */
export abstract class CampOutputPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private area = 0;
  /**
   * Keeps `collect` from being sent for a tap that it does not accept.
   */
  private readonly guard = new TapGuard();

  constructor(
    id: string,
    private readonly mode: OutputCampMode,
  ) {
    super(id, popSkin);
  }

  private get first() {
    // `undefined` for an area without camps, which the callers have to allow for.
    return this.mode.camps().campsOfArea(this.area)[0];
  }

  /** Whether the area puts anything out yet. */
  private get isHasAll(): boolean {
    // A camp opens only behind a cleared one, so the first camp can answer for the whole area.
    const { first } = this;
    return first !== undefined && this.mode.camps().isCleared(first);
  }

  override preData(area: number): void {
    this.area = area;
    if (this.initFinish) this.updateView();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.getBtn, () => {
      if (this.guard.accept()) this.mode.collect(this.area);
    });
    this.refreshOn([...this.mode.events, QVEvent.UPDATE_HOUR1], this.updateView);
    // When the countdown ends a new cycle is due, and the refresh replaces the timer with the
    // button if a whole piece has come of it.
    this.parts.timeTxt.on("complete", this.updateView, this);
  }

  protected override initData(): void {
    const { keeper } = this.parts;
    const card = rowOf(SkgmType.Card, KEEPER);
    // The figure is set up only if the card's row exists and the display quality allows it;
    // otherwise `showCard` is never called and the keeper stays hidden.
    keeper.visible = card !== undefined && App.gamesetting.isHigher(DisplayQuality.High);
    if (card && keeper.visible) keeper.showCard(card);
    this.updateView();
  }

  private updateView(): void {
    const { motesEff, rewardList, emptyTxt, outputList } = this.parts;
    const state = this.mode.camps();
    // Includes the first camp even before it is cleared. Without a collecting time it has gathered
    // nothing, but its output per cycle can already be shown.
    const camps = state.campsWithOutput(this.area);
    // Only full cycles count: collected at 1000 with a cycle of 600, the time 2300 gives 1300
    // seconds and so 2 cycles. Goods that have not reached a whole piece are dropped.
    const gathered = outputOf(camps, (camp, place) => state.getGoodsCount(camp, place)).filter(
      ({ count }) => count > 0,
    );
    rewardList.goods = gathered;
    emptyTxt.visible = gathered.length === 0;
    motesEff.key = gathered.length > 0 ? EffectData.ty_lizi : undefined;
    // Whole pieces only: a base of 5 with a bonus of 100 per mille makes 5500 thousandths, shown
    // as 5.
    outputList.goods = outputOf(camps, (camp, place) => state.outputPerCycle(camp, place));
    this.showState(gathered.length > 0);
  }

  /**
   * There are three states. Before the first camp is cleared, only the text naming it shows; with
   * goods waiting, the gathered time and the button; with none, the countdown alone.
   */
  private showState(hasGathered: boolean): void {
    const { descTxt, timeTxt, getBtn } = this.parts;
    const { first, isHasAll } = this;
    if (!first) return;
    const state = this.mode.camps();
    // Stops at the longest time, so with a limit of 28800 seconds the text still says 28800 after
    // 30000.
    const gathered = DateUtil.formatDateBySec5_3(state.getGatheredTime(first));
    const longest = DateUtil.formatDateBySec5_3(longestOf(first));
    descTxt.visible = !isHasAll || hasGathered;
    descTxt.text = isHasAll
      ? Language.getString("timeplay21", gathered, longest)
      : Language.getString("dsa_9", first.title ?? "");
    getBtn.visible = isHasAll && hasGathered;
    showRedPoint(getBtn, true);
    timeTxt.visible = isHasAll && !hasGathered;
    // Last collected at 1000 with a cycle of 600, the timer ends at 1600 server seconds.
    timeTxt.endSecond = timeTxt.visible ? state.getOffReceiveTime(first.tid) + cycleOf(first) : undefined;
  }
}
