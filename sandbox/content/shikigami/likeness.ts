import { type Picture, picture } from "../art/picture";
import { AT_REST, type Creature } from "../world/creatures/motion";
import { at } from "../world/inking";

/** The whole creature, standing in a square. */
export function likeness({ height, draw }: Creature, side: number): Picture {
  const scale = (0.86 * side) / Math.max(height, 92);
  return picture(side, side, () => at({ x: side * 0.53, y: side * 0.94, scale }, draw(AT_REST)));
}
