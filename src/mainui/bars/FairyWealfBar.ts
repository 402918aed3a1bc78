/*
 * Puts the welfare slots at the right margin, at the height that `barMetrics` reserves for them,
 * and leaves the filling and placing of the buttons to `SlotRow`.
 */
import { singleton } from "@/core/utils/singleton";
import { BarType } from "../BarType";
import { barMetrics } from "../barMetrics";
import { SLOTS } from "../bindSlot";
import { SlotRow } from "./SlotRow";

/** The welfare button, above the right bar. */
export class FairyWealfBar extends SlotRow {
  protected override _barType = BarType.Welfare;

  constructor() {
    super("FairyWealfBar", SLOTS.welfare, { right: barMetrics.margin, bottom: barMetrics.welfareBottom });
  }

  static get instance(): FairyWealfBar {
    return singleton(FairyWealfBar);
  }
}
