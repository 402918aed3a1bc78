/*
 * Draws one rebirth stage as a star, a name and a tick. RebirthStepPrePop prepares the entries:
 * `active` sets the text colour and the star's strength, `current` only the tick.
 */
import { ItemRenderer, type PartsOf, row, skin } from "@/engine";
import { bodyText, colors, rowPlate, star, tick } from "@/widgets/theme";

export interface StageEntry {
  name: string;
  /** The player has reached it. */
  active: boolean;
  /**
   * True for the reached stage alone, while `active` also holds for the stages before it.
   */
  current: boolean;
}

const stepPreItemSkin = skin("RebirthStepPreItem", () => {
  const icon = star({ width: 22, height: 22 });
  const nameLab = bodyText({ flex: 1, textAlign: "center", wordWrap: false });
  const currentImg = tick({ width: 22, height: 22, keepSpace: true });
  return { root: rowPlate(row({ flex: 1 }, icon, nameLab, currentImg)), parts: { icon, nameLab, currentImg } };
});

/** Two characters stand as wide as three. */
const spaced = (name: string): string => [...name].join(name.length === 2 ? "   " : " ");

/** A stage of rebirth in the list of all. */
export class RebirthStepPreItem extends ItemRenderer<StageEntry, PartsOf<typeof stepPreItemSkin>> {
  constructor() {
    super(stepPreItemSkin);
  }

  protected override dataChanged({ name, active, current }: StageEntry): void {
    const { icon, nameLab, currentImg } = this.parts;
    // Spacing evens out the widths: `AB` becomes `A   B` and `ABC` becomes `A B C`, five
    // characters each.
    nameLab.set({ text: spaced(name), textColor: active ? colors.text : colors.textDisabled });
    icon.alpha = active ? 1 : 0.3;
    currentImg.visible = current;
  }
}
