/*
 * Puts the header slots in a row at the top right, drawn at about two thirds of their size, and
 * leaves the filling and placing of the buttons to `SlotRow`.
 */
import { singleton } from "@/core/utils/singleton";
import { BarType } from "../BarType";
import { barMetrics } from "../barMetrics";
import { SLOTS } from "../bindSlot";
import { SlotRow } from "./SlotRow";

const PLACE = { right: barMetrics.margin, top: 41, gap: 8 };
const SCALE = 0.66;

/** The small buttons in the header, below the currencies. */
export class HeaderSlots extends SlotRow {
  protected override _barType = BarType.Resources;

  constructor() {
    super("HeaderSlots", SLOTS.header, PLACE, SCALE);
  }

  static get instance(): HeaderSlots {
    return singleton(HeaderSlots);
  }
}
