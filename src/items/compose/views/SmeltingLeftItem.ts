/*
 * Stacks a category heading and one button per sub category, and lets the owner read or set which
 * button is selected. The selection is held by the buttons themselves.
 */
import type { ForgeTemp } from "@/core/config/rows";
import { ColumnLayout, Group } from "@/engine";
import { heading, spacing } from "@/widgets/theme";
import { LeftItemBtnItem } from "./LeftItemBtnItem";

/** A category of recipes: its name above the buttons of its sub categories. */
export class SmeltingLeftItem extends Group {
  private readonly buttons: LeftItemBtnItem[];

  constructor(
    private readonly category: number,
    subs: Record<number, ForgeTemp[]>,
  ) {
    super();
    this.layout = new ColumnLayout({ gap: spacing.sm, align: "center" });
    this.addChild(heading(`smelting46_${category}`));
    // Object.entries gives the keys as strings, so Number is needed for the strict comparison with
    // sortB in markSelected.
    this.buttons = Object.entries(subs).map(([sub, recipes]) =>
      this.addChild(new LeftItemBtnItem(category, Number(sub), recipes)),
    );
  }

  get selectedButton(): LeftItemBtnItem | undefined {
    return this.buttons.find(({ selected }) => selected);
  }

  markSelected(category: number, sub: number): void {
    // Writes to each button, so a call for another category clears this one's selection.
    for (const button of this.buttons) button.selected = category === this.category && sub === button.sortB;
  }
}
