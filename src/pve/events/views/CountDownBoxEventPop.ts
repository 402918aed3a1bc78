/*
 * Runs a box through its wait. At first the player can start the count-down; the server's record
 * then brings an end time, and the label counts towards it. When the label completes, the view is
 * updated again and the main button turns into a plain claim. Until then that button still claims
 * early for a player who meets the conditions.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import type { TriggerEventTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { RED_DOT, secondaryButton } from "@/widgets/theme";
import { isDone } from "../rules";
import { BaseEventPop } from "./BaseEventPop";
import { eventSkin } from "./eventPop.skin";

/** The count-down runs this much longer than the server's, so that no claim comes too early. */
const MARGIN_SECONDS = 3;

const countDownSkin = eventSkin("CountDownBoxEventPop", () => [
  { timeTxt: countdown("time_left", { textAlign: "center" }) },
  { countdownBtn: secondaryButton("triggevt_wait") },
]);

/** A box that opens after a wait, or at once for whoever meets its conditions. */
export class CountDownBoxEventPop extends BaseEventPop<PartsOf<typeof countDownSkin>> {
  protected readonly actionKey = "triggevt_open_now";

  constructor() {
    super("CountDownBoxEventPop", countDownSkin);
  }

  private get isDue(): boolean {
    // The end time is asked for first, so a wait that was never started is not due.
    return Boolean(this.info?.endtime) && this.parts.timeTxt.remaining <= 0;
  }

  protected override initEventView(temp: TriggerEventTemp): void {
    this.showConditions(temp);
    this.onTap(this.parts.countdownBtn, () => App.triggevt.startCountDown(temp.id));
    // The end of the count-down brings no new record, so the view has to be refreshed from here.
    this.addEnginEvent(this.parts.timeTxt, "complete", () => this.updateView(temp));
  }

  protected override updateView(temp: TriggerEventTemp): void {
    // Goes first, since the lines below adjust the visibility it sets.
    super.updateView(temp);
    const { timeTxt, countdownBtn, condTxt, allrightBtn } = this.parts;
    const end = this.info?.endtime;
    const isOpen = !isDone(this.info);
    // Has to be set before `remaining` is read, here and in `isDue`. An end at second 1000 counts
    // down to 1003.
    timeTxt.endSecond = end ? end + MARGIN_SECONDS : undefined;
    timeTxt.visible = isOpen && timeTxt.remaining > 0;
    // The wait can be started once: the button goes as soon as the record has an end time.
    countdownBtn.visible = isOpen && !end;
    if (!this.isDue) return;
    // The conditions no longer matter once the wait is over.
    condTxt.visible = false;
    allrightBtn.set({ label: Language.getString("104"), icon: RED_DOT });
  }

  protected override act(temp: TriggerEventTemp): void {
    // A wait that is over bypasses the conditions; before that the inherited check decides.
    if (this.isDue) CommonMsgProxy.triggEvtOpt(temp.id);
    else super.act(temp);
  }
}
