import { GObj } from "@/core/pools/GObj";
import { isFightInSight } from "./isFightInSight";
import { SkillView } from "./SkillView";

/** Plays an effect once at a point of the map. Gives nothing without a key, or while the fight is out of sight. */
export function playEffect(
  key: string | undefined,
  direction: number,
  x: number,
  y: number,
  tx = x,
  ty = y,
  soy = 0,
): SkillView | undefined {
  if (!key || !isFightInSight()) return undefined;
  const view = GObj.create(SkillView);
  view.x = x;
  view.y = y;
  view.soy = soy;
  view.start(key, direction, 1, tx, ty);
  return view;
}
