/*
 * Shows a figure from any of its five art directions, choosing the order of wings and body by the
 * side that is seen.
 */
import { AvatarConsts, type Direction, type PartKey } from "../AvatarConsts";
import type { AvatarPart } from "../parts/AvatarPart";
import { createMapPart, RoleAvatarPart } from "../parts/partKinds";
import { FigureView } from "./FigureView";

const { PART_WING, PART_BODY } = AvatarConsts;
const SWAPPED: Partial<Record<PartKey, PartKey>> = { [PART_WING]: PART_BODY, [PART_BODY]: PART_WING };
/**
 * The usual order with wings and body trading places; a key without a partner stays where it is.
 */
const WINGS_IN_FRONT = AvatarConsts.FIGURE_LAYER.map((key) => SWAPPED[key] ?? key);

/** A figure that can be turned round, in the map's art. */
export class FigureShowView extends FigureView {
  /** Takes an art direction, 1 to 5. */
  setDirection(direction: Direction): void {
    // Directions 1 to 5 are their own art, so nothing is mirrored.
    this.direction8 = direction;
  }

  protected override createPart(key: PartKey): AvatarPart {
    return createMapPart(key, RoleAvatarPart);
  }

  protected override get stacking(): readonly PartKey[] {
    return AvatarConsts.WING_FRONT[this._direction5] ? WINGS_IN_FRONT : AvatarConsts.FIGURE_LAYER;
  }
}
