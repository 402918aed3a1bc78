import { Ease, Label, Tween } from "@/engine";
import { ONE_LINE, textStyles } from "@/widgets/theme";
import type { StoryLine } from "../StoryNode";

const FADE_MS = 600;
const LETTER_MS = 90;
const RISE = 16;

/** One line of a narration. It rises into view and stays. */
export class ForceTextDialogItem extends Label {
  constructor() {
    super();
    // Not the serif of titles: the prologue would have to fetch that font before the first fight.
    Object.assign(this, textStyles.figure, ONE_LINE, { size: 28, width: 500, horizontalCenter: 0 });
  }

  /** Calls back when there has been time to read it. */
  show({ text }: StoryLine, done: () => void): void {
    Object.assign(this, { text, alpha: 0, shiftY: RISE });
    Tween.get<ForceTextDialogItem>(this)
      .to({ alpha: 1, shiftY: 0 }, FADE_MS, Ease.sineOut)
      .wait(text.length * LETTER_MS)
      .call(done);
  }
}
