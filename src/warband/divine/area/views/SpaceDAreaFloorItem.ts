/*
 * A tab for one floor, with a red dot that is checked on the events of DIVINE_EVENTS and whenever
 * the tab gets new data. The area is part of the data because a floor number alone does not tell
 * which events to check.
 */
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { ItemRenderer, type PartsOf } from "@/engine";
import { redDot, subTabSkin } from "@/widgets/theme";
import { DIVINE_EVENTS, isFloorDue } from "../../redPoints";

interface AreaFloor {
  area: number;
  floor: number;
}

/** A floor of the area. */
export class SpaceDAreaFloorItem extends ItemRenderer<AreaFloor, PartsOf<typeof subTabSkin>> {
  private readonly updateDot = bindRedPoint(this.addChild(redDot()), () => this.hasDot(), DIVINE_EVENTS);

  constructor() {
    super(subTabSkin);
  }

  protected override dataChanged({ floor }: AreaFloor): void {
    this.parts.labelDisplay.text = Language.getString("divineExp5", floor);
    this.updateDot();
  }

  /**
   * False until the first data arrives.
   */
  private hasDot(): boolean {
    return this.data !== undefined && isFloorDue(this.data.area, this.data.floor);
  }
}
