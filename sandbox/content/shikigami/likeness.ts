import { type Picture, picture, place } from "../art/picture";
import { AT_REST, type Creature } from "../world/creatures/motion";
import { at } from "../world/inking";

/** The whole creature, standing in a square. */
export function likeness({ height, draw }: Creature, side: number): Picture {
  const scale = (0.86 * side) / Math.max(height, 92);
  return picture(side, side, () => at({ x: side * 0.53, y: side * 0.94, scale }, draw(AT_REST)));
}

/** For a card: below the creature there is room for its stars and its name. */
export const overStars = (creature: Picture): Picture =>
  picture(creature.width, creature.width * 1.33, () => place(creature, creature.width / 2, creature.width * 0.54));
