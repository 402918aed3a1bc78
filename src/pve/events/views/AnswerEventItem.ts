/*
 * Draws one answer of a quiz with its mark. Each row works out from its own position whether it is
 * the right answer, the player's answer or neither, and shows a mark accordingly.
 */
import { App } from "@/core/App";
import { ItemRenderer, image, type PartsOf, skin } from "@/engine";
import { bodyText, rowPlate } from "@/widgets/theme";

export interface AnswerChoice {
  content: string;
  /** The right answer and, once it is given, the player's; both from 1. */
  answer: number;
  showres?: number;
}

/** The right answer is marked beforehand: a privilege. */
export const seesAnswers = (): boolean => App.vip.svipGrade >= HINTED_SVIP;

/**
 * `seesAnswers` reads this only when called, so it may stand below that function.
 */
const HINTED_SVIP = 4;

const answerItemSkin = skin("AnswerEventItem", () => {
  const contentTxt = bodyText({ flex: 1 });
  const resultImg = image({ width: 30, height: 30 });
  return {
    root: rowPlate({ height: 54, touchThrough: false }, contentTxt, resultImg),
    parts: { contentTxt, resultImg },
  };
});

/** One answer of a quiz. */
export class AnswerEventItem extends ItemRenderer<AnswerChoice, PartsOf<typeof answerItemSkin>> {
  constructor() {
    super(answerItemSkin);
  }

  protected override dataChanged({ content, answer, showres }: AnswerChoice): void {
    const { contentTxt, resultImg } = this.parts;
    // Rows count from 0, answers from 1.
    const position = this.itemIndex + 1;
    const isRight = position === answer;
    contentTxt.text = content;
    resultImg.source = `answerevent_json.answerevent_${isRight ? "proper" : "error"}_png`;
    // If 2 is right and the player gave 3, row 2 shows its mark, row 3 shows the error and the
    // others show nothing. Before an answer is given, only the right row can be marked, and only
    // for those with the privilege.
    resultImg.visible = isRight ? Boolean(showres) || seesAnswers() : position === showres;
  }
}
