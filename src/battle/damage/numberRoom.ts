import { areaAt, clearSpot } from "@/core/utils/clearSpot";
import type { Area, XY } from "@/core/utils/GMath";

interface Shown extends Readonly<XY> {
  readonly alpha: number;
}

/** From the feet to the bar over the head. */
const HERO_AREA: Area = { x: -46, y: -150, width: 92, height: 150 };

/** Farther off, a number would no longer be told to belong to its unit. */
const REACH = 90;
/** A fading number may be covered. */
const FADING_ALPHA = 0.8;

/** Where damage numbers and the words of buffs start: clear of those that show already, and of the hero. */
class NumberRoom {
  hero: Readonly<XY> | undefined;
  /** Each number, and what it covers round its own place once it has popped. */
  private readonly shown = new Map<Shown, Area>();

  /** The nearest place with room for a number that covers one area, and needs another on its way. */
  enter(number: Shown, wanted: XY, covered: Area, needed: Area): XY {
    const taken = this.hero ? [areaAt(this.hero, HERO_AREA)] : [];
    for (const [other, area] of this.shown) if (other.alpha > FADING_ALPHA) taken.push(areaAt(other, area));
    this.shown.set(number, covered);
    return clearSpot(wanted, needed, taken, REACH);
  }

  leave(number: Shown): void {
    this.shown.delete(number);
  }
}

export const numberRoom = new NumberRoom();
