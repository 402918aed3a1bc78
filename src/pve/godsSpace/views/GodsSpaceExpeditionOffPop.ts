/*
 * Pops up what the camps of one area have gathered and what they yield per cycle, with a button to
 * collect it or a countdown to the next output. The area comes in through preData. Every redraw
 * runs through updateView, which fills both lists and leaves showState to choose between hint,
 * button and timer. The expedition event, the hour event and the end of the countdown lead back
 * there.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { footer, hint, insetPanel, primaryButton, sectionHeading, spacing } from "@/widgets/theme";
import { GodsSpaceMsgProxy } from "../GodsSpaceMsgProxy";
import { campsOfArea, campsWithOutput, cycleOf, outputOf, outputPerCycle } from "../rules";

const popSkin = skin("GodsSpaceExpeditionOffPop", () => {
  const rewardList = rewardStrip({ size: 66 });
  const emptyTxt = hint("gods_space_no_output", { textAlign: "center", left: 0, right: 0 });
  const outputList = rewardStrip({ size: 56 });
  const descTxt = hint({ textAlign: "center" });
  const timeTxt = countdown("gods_space_next_output", { textAlign: "center" });
  const getBtn = primaryButton("104");
  const frameGroup = popGroup(
    "timeplay14",
    insetPanel({ padding: spacing.md }, sectionHeading("gods_space_gathered"), group(rewardList, emptyTxt)),
    insetPanel({ padding: spacing.md }, sectionHeading("gods_space_per_cycle"), outputList),
    descTxt,
    timeTxt,
    footer(getBtn),
  );
  return { root: frameGroup, parts: { frameGroup, rewardList, emptyTxt, outputList, descTxt, timeTxt, getBtn } };
});

/** What an area's cleared camps have put out meanwhile. It opens with the area. */
export class GodsSpaceExpeditionOffPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private area = 0;
  private readonly guard = new TapGuard();

  constructor() {
    super("GodsSpaceExpeditionOffPop", popSkin);
  }

  /** Whether the area puts anything out yet. */
  private get isHasAll(): boolean {
    // The first camp alone decides: once it is cleared the area counts as putting something out.
    // An area without camps gives false.
    const [first] = campsOfArea(this.area);
    return first !== undefined && App.gsm.isCleared(first);
  }

  /**
   * The area can arrive before the parts are ready. It is then just stored, and initData draws it
   * later; after initFinish a new area is drawn at once.
   */
  override preData(area: number): void {
    this.area = area;
    if (this.initFinish) this.updateView();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.getBtn, () => {
      if (this.guard.accept()) GodsSpaceMsgProxy.sendExpeditionOff(this.area);
    });
    this.refreshOn([GEvent.GODS_SPACE_EXPEDITION, QVEvent.UPDATE_HOUR1], this.updateView);
    this.parts.timeTxt.on("complete", this.updateView, this);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { rewardList, emptyTxt, outputList } = this.parts;
    const camps = campsWithOutput(App.gsm, this.area);
    // Entries with a count of 0 are dropped, so that the length of the list can decide on the
    // empty hint here and on the button in showState.
    const gathered = outputOf(camps, (camp, place) => App.gsm.getGoodsCount(camp, place)).filter(
      ({ count }) => count > 0,
    );
    rewardList.goods = gathered;
    emptyTxt.visible = gathered.length === 0;
    outputList.goods = outputOf(camps, outputPerCycle);
    this.showState(gathered.length > 0);
  }

  /**
   * Exactly one of three shows: the hint until the first camp is cleared, then the button if
   * something is gathered, otherwise the timer.
   */
  private showState(hasGathered: boolean): void {
    const { descTxt, timeTxt, getBtn } = this.parts;
    const [first] = campsOfArea(this.area);
    const { isHasAll } = this;
    descTxt.visible = !isHasAll;
    descTxt.text = Language.getString("dsa_9", first?.title ?? "");
    getBtn.visible = isHasAll && hasGathered;
    // The dot can stay on, as the button itself is hidden while there is nothing to collect.
    showRedPoint(getBtn, true);
    timeTxt.visible = isHasAll && !hasGathered;
    // Must follow the line that sets visible, which it reads. With a receive time of 1000 and a
    // cycle of 600 the countdown ends at 1600; a hidden timer gets no end.
    timeTxt.endSecond = first && timeTxt.visible ? App.gsm.getOffReceiveTime(first.tid) + cycleOf(first) : undefined;
  }
}
