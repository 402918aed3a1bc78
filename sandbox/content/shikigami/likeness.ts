import { type Picture, picture, place } from "../art/picture";
import { AT_REST, type Creature } from "../world/creatures/motion";
import { at } from "../world/inking";

const SPRITE_HEIGHT = 92;
/** How far a beast with a long tail reaches forward, mane and all. */
const AHEAD = 62;

/** The whole creature, standing in a square; `share` of the square is as high as it is. */
export function likeness({ height, behind = 0, draw }: Creature, side: number, share = 0.86): Picture {
  const scale = Math.min((share * side) / Math.max(height, SPRITE_HEIGHT), side / (behind + AHEAD));
  return picture(side, side, () =>
    at({ x: Math.max(side * 0.53, behind * scale), y: side * 0.94, scale }, draw(AT_REST)),
  );
}

/** For a card: below the creature there is room for its stars and its name. A beast is longer than high, tail and all. */
export function cardLikeness(creature: Creature, side: number): Picture {
  const figure = likeness(creature, side, creature.height > SPRITE_HEIGHT ? 0.6 : 0.86);
  return picture(side, side * 1.33, () => place(figure, side / 2, side * 0.54));
}
