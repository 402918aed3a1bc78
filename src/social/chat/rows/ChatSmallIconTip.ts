/*
 * Fills a small popup that explains a rebirth level in two centred lines. The number handed to
 * preData is split by turnsOf into ordinary turns and peaks, and each part goes to its own label.
 */
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { gradesInTurn, turnsOf } from "@/cultivation/turnup/rules/rebirth";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText } from "@/widgets/theme";

const tipSkin = skin("ChatSmallIconTip", () => {
  const turnsTxt = bodyText({ textAlign: "center" });
  const peakTxt = bodyText({ textAlign: "center" });
  const frameGroup = popGroup("chat125", turnsTxt, peakTxt);
  return { root: frameGroup, parts: { frameGroup, turnsTxt, peakTxt } };
});

/** What the marks of rebirth beside a name stand for. */
export class ChatSmallIconTip extends BasePopFrame<PartsOf<typeof tipSkin>> {
  constructor() {
    super("ChatSmallIconTip", tipSkin);
  }

  override preData(relife: number): void {
    const { turnsTxt, peakTxt } = this.parts;
    const { ordinary, peak } = turnsOf(relife);
    turnsTxt.richText = Language.getString("chat126", ordinary, gradesInTurn(relife));
    // The second line is hidden while there are no peaks, so a level of ordinary turns alone shows
    // just the first.
    peakTxt.set({ visible: peak > 0, richText: Language.getString("chat127", peak) });
  }
}
