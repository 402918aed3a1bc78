/*
 * Previews what filling a type's slots with its best cards would bring, and asks for it on
 * confirmation. `preData` works out the best cards once and uses them for both the gain text and
 * the list. The request then carries the type without the listed cards.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, primaryButton } from "@/widgets/theme";
import { SLOTS } from "../protocol";
import { RandomCardMsgProxy } from "../RandomCardMsgProxy";
import { RandomCardAutoFightItem } from "./RandomCardAutoFightItem";

const autoSkin = skin("RandomCardAutoPop", () => {
  const gainLab = bodyText({ textAlign: "center" });
  // One column for each slot, so a full set fits in a single row.
  const cardList = tileList({ renderer: RandomCardAutoFightItem, columns: SLOTS, justify: "center" });
  const okBtn = primaryButton("child4");
  const frameGroup = popGroup("rc_best_title", gainLab, cardList, footer(okBtn));
  return { root: frameGroup, parts: { frameGroup, gainLab, cardList, okBtn } };
});

/** The strongest cards of a type and what they bring, before they are placed. */
export class RandomCardAutoPop extends BasePopFrame<PartsOf<typeof autoSkin>> {
  constructor() {
    super("RandomCardAutoPop", autoSkin);
  }

  override preData(type = 0): void {
    const { gainLab, cardList, okBtn } = this.parts;
    const { rc } = App;
    const best = rc.bestOf(type);
    // Puts the type's present power beside the power it would have with the best cards.
    gainLab.richText = Language.getString("rc_gain", rc.getCapByType(type), rc.capWith(type, best));
    cardList.items = best;
    this.onTap(okBtn, () => {
      RandomCardMsgProxy.placeBest(type);
      // The popup closes at once and does not wait for an answer.
      this.__closeBtnHandler();
    });
  }
}
