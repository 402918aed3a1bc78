/*
 * Builds a row of buttons from a list of slots fixed at construction, gives them all one scale,
 * and makes them the row's only children.
 */
import { type Group, type LinearProps, row, skin } from "@/engine";
import type { BarEntry } from "../addBarButton";
import { boundSlots, type SlotName } from "../bindSlot";
import { ButtonBar } from "./ButtonBar";
import { holdOnly } from "./placeButtons";

/**
 * The layout props are closed over, so each bar gets a skin of its own.
 */
function slotRowSkin(props: LinearProps) {
  return skin("SlotRow", () => {
    const btnGroup = row(props);
    return { root: btnGroup, parts: { btnGroup } };
  });
}

/** Some slots side by side, closing up over those that have no button. */
export class SlotRow extends ButtonBar<{ btnGroup: Group }> {
  constructor(
    id: string,
    private readonly slots: readonly SlotName[],
    props: LinearProps,
    private readonly buttonScale = 1,
  ) {
    super(id, slotRowSkin(props));
  }

  protected entries(): readonly BarEntry[] {
    // Slots that nobody has bound drop out here, which is why the row has no gaps.
    return boundSlots(this.slots);
  }

  protected resetSort(): void {
    const { buttons, buttonScale } = this;
    for (const button of buttons) button.set({ scaleX: buttonScale, scaleY: buttonScale });
    holdOnly(this.parts.btnGroup, buttons);
  }
}
