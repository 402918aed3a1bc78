/*
 * Builds a popup with one shelf of prizes per slot level and sends the choices of all shelves in
 * one message. The round given to `preData` decides what the shelves offer, and each shelf keeps
 * its own choice until the button reads it. The popup closes right after sending, without waiting
 * for an answer.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, hint, primaryButton, spacing } from "@/widgets/theme";
import { SLOTS } from "../rules";
import { sendChoices } from "../sendChoices";
import { ChoiceShelf } from "./ChoiceShelf";

const popSkin = skin("ChargeLotterySelPop", () => {
  const shelves = SLOTS.map((_, row) => new ChoiceShelf(row + 1));
  const sureBtn = primaryButton("lottery_choose");
  const note = hint("lottery_choose_note", { textAlign: "center" });
  const frameGroup = popGroup("lottery_change", { width: 500, gap: spacing.sm }, note, ...shelves, footer(sureBtn));
  return { root: frameGroup, parts: { frameGroup, shelves, sureBtn } };
});

/** The player chooses what the slots of the charge lottery hold in a round. */
export class ChargeLotterySelPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("ChargeLotterySelPop", popSkin);
  }

  override preData(round: number): void {
    for (const shelf of this.parts.shelves) shelf.show(round);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.sureBtn, () => {
      // The shelves stand in the order of `SLOTS`, so the outer index is the level less one. A
      // shelf that is not full is sent as it is.
      sendChoices(this.parts.shelves.map(({ chosen }) => chosen));
      this.dispose();
    });
  }
}
