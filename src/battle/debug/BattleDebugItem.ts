/*
 * Shows a template in a list cell by its name, or by its id where the name is undefined, and sets
 * the cell's width with each change of data.
 */
import { ItemRenderer, type PartsOf } from "@/engine";
import { subTabSkin } from "@/widgets/theme";

export interface NamedTemplate {
  id: number;
  name?: string;
  width?: number;
}

const USUAL_WIDTH = 116;

/** A template in a list of the test bench. */
export class BattleDebugItem<Temp extends NamedTemplate> extends ItemRenderer<Temp, PartsOf<typeof subTabSkin>> {
  constructor() {
    super(subTabSkin);
  }

  protected override dataChanged({ id, name, width = USUAL_WIDTH }: Temp): void {
    this.parts.labelDisplay.text = name ?? String(id);
    this.width = width;
  }
}
