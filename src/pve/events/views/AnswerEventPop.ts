/*
 * Lets the player tap an answer and sends it to the server. When the updated record arrives, the
 * base class redraws the rows with the verdict and calls `finished`, which leaves the quiz in the
 * manager and queues the delayed award. The pop-up stays up until that award is shown.
 */
import { App } from "@/core/App";
import type { TriggerEventTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { parseGoodsList } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { DelayAwardAction } from "@/core/ui/actions/DelayAwardAction";
import { list, type PartsOf } from "@/engine";
import { spacing } from "@/widgets/theme";
import { EventRequest } from "../protocol";
import { answersOf, isDone } from "../rules";
import { AnswerEventItem, seesAnswers } from "./AnswerEventItem";
import { BaseEventPop } from "./BaseEventPop";
import { eventSkin } from "./eventPop.skin";

/** The kind of delayed award that ends in `AnswerDelayPop`. */
const QUIZ_AWARD = 2;

const answerSkin = eventSkin("AnswerEventPop", () => [
  { answerList: list({ renderer: AnswerEventItem, gap: spacing.sm }) },
  {},
]);

/** A question. The verdict shows for a moment, and then the prize. */
export class AnswerEventPop extends BaseEventPop<PartsOf<typeof answerSkin>> {
  /**
   * The base class labels its button with this, though the button is hidden here.
   */
  protected readonly actionKey = "104";

  constructor() {
    super("AnswerEventPop", answerSkin);
  }

  protected override initEventView(temp: TriggerEventTemp): void {
    this.addEnginEvent(this.parts.answerList, "itemTap", (index) => {
      // Taps after the event is done are ignored. Row 0 is sent as answer 1.
      if (!isDone(this.info)) App.triggevt.choose(temp.id, index + 1);
    });
  }

  protected override updateView(temp: TriggerEventTemp): void {
    // The text must be set before the base class updates, which hides an empty condition line.
    if (seesAnswers()) this.showTerms(Language.getString("triggevt_answer_seen"), true);
    super.updateView(temp);
    const { answerList, allrightBtn } = this.parts;
    // This has to follow the base class's update, which shows the button while the event is open.
    allrightBtn.visible = false;
    answerList.items = answersOf(temp).map((content) => ({ content, answer: temp.p2 ?? 0, showres: this.info?.index }));
  }

  protected override finished(): void {
    const { temp, info } = this;
    // Both values are set before the award is queued, because `AnswerDelayPop` reads them when it
    // gets its goods.
    App.triggevt.curEventTemp = temp;
    App.triggevt.isRight = info?.index === temp?.p2;
    App.aqueue.addAction(DelayAwardAction, EventRequest.choose, QUIZ_AWARD, parseGoodsList(String(info?.award ?? "")));
    // Replaces the immediate closing of the base class, so that the verdict can be seen first.
    this.addGevent(GEvent.DELAY_AWARD_SHOWN, this.dispose);
  }
}
