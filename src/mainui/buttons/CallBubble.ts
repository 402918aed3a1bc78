/*
 * Shows a text in a gold pill above a bar button and rocks it for as long as the tween loops. It
 * has no size and takes no part in layout, so the button's measure stays as it was.
 */
import { Language } from "@/core/text/Language";
import { Group, Tween } from "@/engine";
import { goldPill, hint, textStyles } from "@/widgets/theme";
import { BUTTON } from "../barMetrics";

const HEIGHT = 22;
const WOBBLE = { degrees: 10, ms: 100, restMs: 5000 };

/** A few words over a button, which wobble now and then. */
export class CallBubble extends Group {
  constructor(textKey: string) {
    super();
    this.set({ x: BUTTON.width / 2, width: 0, height: 0, includeInLayout: false, touchChildren: false });
    const words = hint({ text: Language.getString(textKey), textColor: textStyles.body.textColor, wordWrap: false });
    this.addChild(goldPill({ horizontalCenter: 0, y: -HEIGHT, height: HEIGHT, padding: [0, 8] }, words));
    // One round takes 5200 ms: 100 out, 100 back and 5000 at rest.
    Tween.get(this, { loop: true })
      .to({ rotation: WOBBLE.degrees }, WOBBLE.ms)
      .to({ rotation: 0 }, WOBBLE.ms)
      .wait(WOBBLE.restMs);
  }
}
