/** What marks a creature as the lord of its kind. */
import { lighten } from "../../art/color";
import { circle, path, polar, times } from "../../art/svg";
import { at, GOLD, inked, line, wave } from "../inking";
import type { Creature } from "./motion";

/**
 * How far a crown rises over the brow. A brow at -90 needs a height of 106, while a creature
 * already taller than that keeps its own.
 */
const CROWN_HEIGHT = 16;

/** A lord's crown of gold clouds on its pin. */
export function crowned(creature: Creature, gem: number): Creature {
  const [x, y] = creature.brow;
  const crown = [
    line("M-18-3H18", GOLD, 3),
    [-18, 18].map((end) => circle(end, -3, 2.4, inked(gem, 0.8))),
    path("M-12 2Q-18-7-12-10Q-8-14-5-10Q-6-17 0-21Q6-17 5-10Q8-14 12-10Q18-7 12 2Q0 5-12 2Z", inked(GOLD, 1.2)),
    circle(0, -5, 3.2, inked(gem, 0.8)),
  ];
  return {
    ...creature,
    height: Math.max(creature.height, CROWN_HEIGHT - y),
    draw(motion) {
      // It comes off as its wearer falls.
      const { phase, fall } = motion;
      // At fall 1 the crown lies 34 further ahead, turned by 70, with only 0.15 of its height
      // left: a brow at -68 brings it to about -10.
      const place = { x: x + 34 * fall, y: (y + wave(phase)) * (1 - 0.85 * fall), turn: 70 * fall };
      return [creature.draw(motion), at(place, crown)];
    },
  };
}

const WHEEL_HEIGHT = 16;
const TONGUES = 9;
const DEGREES_APART = 30;

/** A wheel of flames behind it, which goes out when it falls. */
export function haloed(creature: Creature, color: number): Creature {
  // Taken from the height passed in, so a crown put on first widens the wheel. A height of 92
  // gives a ring from 8 to 100 above the feet.
  const radius = creature.height / 2;
  return {
    ...creature,
    height: creature.height + WHEEL_HEIGHT,
    draw(motion) {
      const tongues = times(TONGUES, (index) => {
        // Nine tongues run from -120 to 120 degrees, which leaves the bottom of the wheel bare.
        const turn = DEGREES_APART * (index - (TONGUES - 1) / 2);
        const scale = 1 + 0.2 * wave(motion.phase + index / 2);
        const [x, y] = polar(0, 0, radius, turn);
        return at({ x, y, turn, scale }, path("M-7 1Q-7-8 2-15Q1-8 7 1Z", inked(color, 1)));
      });
      // Two half circles, because an SVG arc that ends where it starts draws nothing.
      const ring = `M${-radius} 0a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`;
      const wheel = at({ y: -radius - 8 }, tongues, line(ring, color, 5), line(ring, lighten(color, 0.8), 2));
      // The wheel is gone from the first pose with any `fall`, not faded.
      return [motion.fall === 0 && wheel, creature.draw(motion)];
    },
  };
}

/** A pair of wings on its back, which beat slowly. */
export function winged(creature: Creature, color: number): Creature {
  const [x, y] = creature.brow;
  const feathers = (turn: number) =>
    times(5, (index) =>
      at(
        { turn: turn - 17 * index, scale: 1 - 0.09 * index },
        path("M-6 0Q-13-26-2-50Q11-28 6 0Z", inked(lighten(color, 0.08 * index), 1.2)),
      ),
    );
  return {
    ...creature,
    height: creature.height + 10,
    draw(motion) {
      // Added to one wing's turn and taken from the other's, so they swing against each other.
      const beat = 6 * wave(motion.phase);
      const wing = (across: number, turn: number) => at({ x: x - across, y: y + 28 }, feathers(turn));
      return [wing(14, 38 + beat), wing(28, -8 - beat), creature.draw(motion)];
    },
  };
}
