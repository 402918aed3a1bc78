/*
 * Shows the quench sheet of the chosen part and sends the two quench requests, one for that part
 * and one for the whole suit. The choice is not kept here: chosenPart is asked again at each
 * redraw and tap. The sheet is filled from the suit's quench track, and step events or a new
 * selection fill it again.
 */
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { footer, goldPanel, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { EquipMsgProxy } from "../../EquipMsgProxy";
import { STEP_EVENTS } from "../../redPoints";
import { suitPanel } from "../../views/suitStage";
import type { StepSuit } from "../StepSuit";
import { chosenPart } from "./chosenPart";
import { fillTrackSheet, trackSheet } from "./trackSheet";

/**
 * The sheet's pieces are spread into the parts, because fillTrackSheet is later handed this.parts
 * as a whole.
 */
const quenchingSkin = skin("GodQuenChingView", () => {
  const sheet = trackSheet();
  const quenchBtn = secondaryButton("godsuit24");
  const oneKeyBtn = primaryButton("godsuit_quench_all");
  const gains = goldPanel({ padding: [spacing.md, spacing.xs] }, sheet.gradeTxt, sheet.attrs);
  const root = suitPanel([sheet.item, sheet.nameTxt, gains], [sheet.cost, footer(quenchBtn, oneKeyBtn)]);
  return { root, parts: { ...sheet, quenchBtn, oneKeyBtn } };
});

/** Quenches the chosen part, or all parts evenly. */
export class GodQuenChingView extends BaseUI<PartsOf<typeof quenchingSkin>> {
  private readonly guard = new TapGuard();

  constructor(private readonly suit: StepSuit) {
    super("GodQuenChingView", quenchingSkin);
  }

  protected override initEvent(): void {
    const { cost, quenchBtn, oneKeyBtn } = this.parts;
    const { quench } = this.suit;
    // The part is looked up inside the callback, so a tap quenches the part chosen at that moment,
    // not the one chosen when the button was bound.
    cost.bind(quenchBtn, () => EquipMsgProxy.raisePart(quench.type, quench.subOf(chosenPart(this.suit))));
    this.onTap(oneKeyBtn, this.quenchAll);
    // The dot and quenchAll ask the same oneKeyList, so a lit button has something to do.
    bindRedPoint(oneKeyBtn, () => quench.oneKeyList().length > 0, STEP_EVENTS);
    this.refreshOn([...STEP_EVENTS, GEvent.GOD_SUIT_ITEM_SEL], this.initData);
  }

  protected override initData(): void {
    fillTrackSheet(this.parts, this.suit.quench, chosenPart(this.suit), this.suit.family.bag);
  }

  private quenchAll(): void {
    const { quench } = this.suit;
    // An empty list ends in a tip without using up the tap guard; isAllMax decides which tip.
    if (quench.oneKeyList().length === 0) showTip(quench.isAllMax ? "godsuit69" : "revelry09");
    else if (this.guard.accept()) {
      // Just the master type is sent. The list above serves to decide whether a request is
      // worthwhile, not to name the parts.
      EquipMsgProxy.requestQuenChing(quench.type);
      SuccessTips.playEffect(SuccessTips.zhulian);
    }
  }
}
