import { Language } from "@/core/text/Language";
import { ItemRenderer, type PartsOf } from "@/engine";
import { subTabSkin } from "@/widgets/theme";

/** A floor of the area. */
export class SpaceDAreaFloorItem extends ItemRenderer<number, PartsOf<typeof subTabSkin>> {
  constructor() {
    super(subTabSkin);
  }

  protected override dataChanged(floor: number): void {
    this.parts.labelDisplay.text = Language.getString("divineExp5", floor);
  }
}
