/*
 * Throws a number of equal icons out of one point, each along its own curve to a random spot lower
 * down on the left or right, and disposes each after a second.
 */
import { IconManager } from "@/core/resources/IconManager";
import { ClockManager } from "@/core/time/ClockManager";
import { BesselCurveUtil } from "@/core/ui/graphics/BesselCurveUtil";
import type { XY } from "@/core/utils/GMath";
import { type Group, random } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";

const PIECE = { width: 30, height: 30, includeInLayout: false, touchEnabled: false } as const;
const LEAP = { aside: 50, up: 100 };
/** How far from where they burst out they land. */
const LANDING = { aside: 30, asideSpread: 150, down: 130, downSpread: 50 };
const SHOWN_MS = 1000;

/** Pieces of goods burst out of something to either side, and lie there for a moment. */
export function scatterGoods(layer: Group, tid: number, from: XY, pieces: number): void {
  for (let piece = 0; piece < pieces; piece++) {
    const side = random.next() < 0.5 ? -1 : 1;
    const icon = layer.addChild(iconView({ ...PIECE, ...from, source: IconManager.getGoodsIconSrc(tid) }));
    const curve = new BesselCurveUtil();
    curve.beginPos = from;
    curve.anchorPos = { x: from.x + side * LEAP.aside, y: from.y - LEAP.up };
    // The piece lands on the side it leapt to, 30 to 180 away and 130 to 180 below. From (200,
    // 300) to the left, with both draws at 0.5, that is (95, 455).
    curve.endPos = {
      x: from.x + side * (LANDING.aside + LANDING.asideSpread * random.next()),
      y: from.y + LANDING.down + LANDING.downSpread * random.next(),
    };
    curve.target = icon;
    // The curve ends with its icon, so it does not go on moving one that was disposed early.
    icon.own(() => curve.dispose());
    ClockManager.setTimeout(icon.dispose, icon, SHOWN_MS);
  }
}
