/*
 * Adds a verdict and the right answer to the usual reward box, taking both from what
 * `AnswerEventPop` left in the manager.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { type ReceivedGoods, RewardBoxFrame } from "@/widgets/reward/RewardBoxFrame";
import { answersOf } from "../rules";

/** The prize of a quiz, with the right answer. */
export class AnswerDelayPop extends RewardBoxFrame {
  constructor() {
    super("AnswerDelayPop");
  }

  override preData(goods: readonly ReceivedGoods[]): void {
    super.preData(goods);
    const { curEventTemp, isRight } = App.triggevt;
    if (!curEventTemp) return;
    // Answers count from 1, so a `p2` of 3 reads index 2. Without `p2` the index is -1 and the
    // text stays empty.
    const answer = answersOf(curEventTemp)[(curEventTemp.p2 ?? 0) - 1] ?? "";
    this.parts.noteTxt.set({
      visible: true,
      richText: Language.getString(isRight ? "triggevt13_1" : "triggevt13_2", answer),
    });
    this.own(() => {
      App.triggevt.curEventTemp = undefined;
    });
  }
}
