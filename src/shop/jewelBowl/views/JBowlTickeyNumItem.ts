/*
 * Draws one ticket number as a small pill in a tile list, padded with zeros to six digits, so that
 * 42 reads 000042.
 */
import { ItemRenderer, type PartsOf, skin } from "@/engine";
import { ONE_LINE, pill, valueText } from "@/widgets/theme";
import { ticketNumber } from "../rules";

const numberSkin = skin("JBowlTickeyNumItem", () => {
  const numLab = valueText({ ...ONE_LINE, size: 16 });
  return { root: pill({ height: 26 }, numLab), parts: { numLab } };
});

/** The number of one of today's tickets. */
export class JBowlTickeyNumItem extends ItemRenderer<number, PartsOf<typeof numberSkin>> {
  constructor() {
    super(numberSkin);
  }

  protected override dataChanged(number: number): void {
    this.parts.numLab.text = ticketNumber(number);
  }
}
