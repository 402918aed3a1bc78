import { App } from "@/core/App";
import type { TriggerEventTemp } from "@/core/config/rows";
import { parseGoodsList } from "@/core/goods/goodsList";
import { ClockManager } from "@/core/time/ClockManager";
import { list, type PartsOf } from "@/engine";
import { spacing } from "@/widgets/theme";
import { answersOf, isDone } from "../rules";
import { AnswerDelayPop } from "./AnswerDelayPop";
import { AnswerEventItem } from "./AnswerEventItem";
import { BaseEventPop } from "./BaseEventPop";
import { eventSkin } from "./eventPop.skin";

const VERDICT_MS = 1000;

const answerSkin = eventSkin("AnswerEventPop", () => [
  { answerList: list({ renderer: AnswerEventItem, gap: spacing.sm }) },
  {},
]);

/** A question. The verdict shows for a moment, and then the prize. */
export class AnswerEventPop extends BaseEventPop<PartsOf<typeof answerSkin>> {
  protected readonly actionKey = "104";

  constructor() {
    super("AnswerEventPop", answerSkin);
  }

  protected override initEventView({ id }: TriggerEventTemp): void {
    this.addEnginEvent(this.parts.answerList, "itemTap", (index) => {
      if (!isDone(this.info)) App.triggevt.choose(id, index + 1);
    });
  }

  protected override updateView(temp: TriggerEventTemp): void {
    super.updateView(temp);
    const { answerList, allrightBtn, condTxt } = this.parts;
    allrightBtn.visible = false;
    condTxt.visible = false;
    answerList.items = answersOf(temp).map((content) => ({ content, answer: temp.p2 ?? 0, showres: this.info?.index }));
  }

  protected override finished(): void {
    const { temp, info } = this;
    App.triggevt.curEventTemp = temp;
    App.triggevt.isRight = info?.index === temp?.p2;
    this.own(() => App.ui.popup(null, AnswerDelayPop, null, parseGoodsList(String(info?.award ?? ""))));
    ClockManager.setTimeout(this.dispose, this, VERDICT_MS);
  }
}
