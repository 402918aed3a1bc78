/** Old things that have come alive. */
import { darken, lighten, WHITE } from "../../art/color";
import { halo } from "../../art/gradients";
import { circle, ellipse, type Markup, path, rect, times } from "../../art/svg";
import { at, band, GOLD, inked, line, paired, wave } from "../inking";
import { strike } from "./bipeds";
import { blush, eyes, maw } from "./face";
import type { Creature } from "./motion";

const LACQUER = 0x40283a;

/**
 * A flame standing on the origin, so that callers place it by its base. Only the tip follows sway,
 * by 3 units for a sway of 1; the foot stays still. The pale core reuses the same outline at 0.55
 * of its size and therefore leans along with it.
 */
export function flame(color: number, sway: number): Markup {
  const tongue = `M0 0Q-12-1-10-12Q-8-9-6-12Q-6-22 ${3 * sway} -30Q2-20 8-15Q14-2 0 0Z`;
  return [path(tongue, inked(color, 1)), at({ y: -1, scale: 0.55 }, path(tongue, { fill: lighten(color, 0.75) }))];
}

/** It floats between two ghost lights. */
export function lantern(paper: number, lights: number): Creature {
  return {
    height: 98,
    face: [3, -54],
    portraitScale: 1.45,
    brow: [0, -84],
    draw(motion) {
      const { phase, lunge } = motion;
      const sway = wave(phase);
      // Both lights share one sway and flicker together, but the callers below give them opposite
      // signs in y, so one rises as the other sinks.
      const light = (x: number, y: number) => at({ x, y, scale: 0.8 }, flame(lights, sway));
      // One light is drawn before the lantern and the other after it, which puts the lantern
      // between them in depth as well. Only the front light strikes: at a lunge of 1 it moves from
      // x 44 to 54 and rises by 10. The rise uses the absolute value, so it also lifts when the
      // lunge is negative. The tassel turns against the sway of the lantern that holds it.
      return [
        light(-44, -46 + 4 * sway),
        at(
          { y: -54 - 2 * sway, turn: 3 * sway },
          circle(0, 0, 44, { fill: halo(0xffc860, 0.6) }),
          band("M-7-29Q-8-42 0-42T7-29", GOLD, 2),
          at({ y: 28, turn: -10 * sway }, band("M0 0V7", GOLD, 1.6), path("M-3 7H3L7 22H-7Z", inked(paper, 1.1))),
          ellipse(0, 0, 32, 27, inked(paper)),
          ellipse(2, 2, 24, 21, { fill: halo(0xffe9a0, 0.95) }),
          paired(line("M7-26Q20 0 7 26M14-24Q36 0 14 24", darken(paper, 0.35), 1, 0.6)),
          [-31, 24].map((y) => [
            rect(-16, y, 32, 7, { ...inked(LACQUER, 1.1), rx: 2 }),
            line(`M-13 ${y + 3.5}H13`, GOLD, 1.2),
          ]),
          at({ x: 3, y: -4, scale: 1.25 }, eyes(9.5, lights, motion, true), at({ y: 9 }, maw(motion))),
        ),
        light(44 + 10 * lunge, -40 - 4 * sway - 10 * Math.abs(lunge)),
      ];
    },
  };
}

/** An alchemist's furnace on three legs, whose lid jumps when it strikes. */
export function cauldron(bronze: number, fire: number): Creature {
  return {
    height: 98,
    face: [3, -46],
    brow: [0, -84],
    draw(motion) {
      const { phase, lunge, stride } = motion;
      const leg = (color: number) => path("M-6 0Q-7 12-3 18H9Q9 13 5 12L7 0Z", inked(color));
      // One value drives both the lid and the fire, so the flames grow with the gap they fill.
      // With the wave at 0, lift goes from 7 at rest to 19 at a full lunge either way; the lid
      // then rises from y -69 to -81 and the flames scale from 0.775 to 1.075.
      const lift = 7 + 1.5 * wave(phase) + 12 * Math.abs(lunge);
      // The flames come before the bowl, whose mouth and rim hide their bases, and the lid comes
      // after them to cover their tips. The middle leg is darker, does not move and is drawn
      // first, so it reads as the one behind. The outer two are mirrored by side and turn in
      // opposite senses with the stride.
      return [
        at({ y: -21 }, leg(darken(bronze, 0.3))),
        [-1, 1].map((side) => at({ x: 19 * side, y: -18, scaleX: side, turn: 20 * side * stride }, leg(bronze))),
        paired(band("M29-44Q45-44 43-58V-68H37", GOLD, 4)),
        times(3, (index) =>
          at({ x: 17 * index - 17, y: -56, scale: 0.6 + lift / 40 }, flame(fire, wave(phase + index / 3))),
        ),
        path("M-27-58Q-42-36-28-20Q0-6 28-20Q42-36 27-58Z", inked(bronze)),
        line("M-28-44Q-31-36-28-30", WHITE, 2.4, 0.5),
        line("M-25-24h6v4h6v-2M25-24h-6v4h-6v-2", GOLD, 1.5),
        rect(-32, -62, 64, 7, { ...inked(GOLD, 1.2), rx: 3 }),
        at(
          { y: -62 - lift, turn: -7 - 12 * lunge },
          circle(0, -19, 5, inked(fire, 1.1)),
          path("M-28 0Q-22-16 0-16T28 0Z", inked(bronze)),
          line("M-19-5Q0-10 19-5", GOLD, 1.6),
        ),
        at({ x: 3, y: -42, scale: 1.25 }, eyes(10, fire, motion, true), at({ y: 10 }, maw(motion))),
      ];
    },
  };
}

/** A maiden who never came home from the rain, floating under her paper parasol. */
export function parasol(paper: number, rim: number): Creature {
  // Dress and sleeves are tints of the paper colour, so a new paper recolours the whole figure;
  // only the rim is chosen apart from it.
  const silk = lighten(paper, 0.82);
  const skirt = lighten(paper, 0.35);
  const hair = 0x2c2038;
  return {
    height: 112,
    face: [4, -56],
    brow: [2, -74],
    draw(motion) {
      const { phase, lunge } = motion;
      const sway = wave(phase);
      // Six arcs run from right to left along the hem of the canopy, each 16 wide. The first ends
      // at x 31 and the last at -49, starting from the 47 at which the canopy path opens. Changing
      // the count or the step means changing those outer points too.
      const scallops = times(6, (index) => `Q${38 - index * 16} -6 ${31 - index * 16} 0`).join("");
      const canopy = `M47 0${scallops}Q-36-30 0-34Q36-30 47 0Z`;
      // The order carries the depth: hair and far sleeve, dress, head, then the open parasol, and
      // last the near sleeve, which covers the handle. The parasol turns about the hand at a full
      // lunge from 8 to 52 degrees, passing in front of the face, while the near sleeve turns the
      // other way.
      return at(
        { y: -6 - 2 * sway, scale: 0.88 },
        path(`M-17-60Q-26-34 ${-22 - 2 * sway} -18Q0-10 ${20 - 2 * sway} -20Q24-40 18-60Z`, inked(hair)),
        at({ x: -15, y: -36, turn: 18 + 8 * sway }, path("M-5-4Q-14 12-12 24Q-2 28 6 22L6-4Z", inked(silk))),
        path(
          `M-14-42Q-30-14 ${-30 - 3 * sway} 2Q-20-4-14 4Q-6-4 0 5Q7-4 13 3Q20-5 ${27 - 3 * sway} 0Q26-18 15-42Z`,
          inked(skirt),
        ),
        line(`M-9-32Q-16-14 ${-17 - 3 * sway}-4M1-31V-2M10-32Q16-16 ${16 - 3 * sway}-5`, darken(skirt, 0.25), 1.4),
        path("M-14-43L-18-33Q0-27 18-33L15-43Z", inked(silk)),
        band("M-18-32Q0-26 18-32", rim, 3.2),
        band(`M-2-27Q-7-14 ${-5 - 2 * sway}-3M0-27Q5-16 ${6 - 2 * sway}-8`, rim, 2),
        band(`M-21-30Q-42-14 ${-38 - 4 * sway} 12`, 0x9fe6dc, 3),
        circle(2, -58, 20, inked(0xfff4ee)),
        path("M-20-52Q-24-80 2-80T23-52Q18-66 8-70Q0-58-14-60Q-16-54-20-52Z", inked(hair, 1.2)),
        times(5, (petal) => at({ x: -14, y: -72, turn: petal * 72 }, ellipse(0, -4, 2.8, 4, inked(paper, 0.8)))),
        circle(-14, -72, 2, { fill: rim }),
        at({ x: 5, y: -55 }, eyes(8, rim, motion), at({ y: 8, scale: 0.7 }, blush(17), maw(motion))),
        at(
          { x: 19, y: -30, turn: 8 + 44 * lunge + 3 * sway },
          band("M0 6V-58", 0x9a6a3c, 3.4),
          at(
            { x: -8, y: -52 },
            path(canopy, inked(paper)),
            line("M0-33L31-1M0-33L14-1M0-33L-2-1M0-33L-17-1M0-33L-34-1", darken(paper, 0.35), 1, 0.6),
            line("M37-14Q0-26-37-14", rim, 3, 0.9),
            band("M0-33V-41", GOLD, 3),
          ),
        ),
        at({ x: 17, y: -36, turn: -24 - 20 * lunge }, path("M-6-4Q-10 10-4 18Q6 20 10 12L6-4Z", inked(silk))),
      );
    },
  };
}

/** A suit of armour with nobody inside, in the fashion of an old guard. */
export function guard(plates: number, plume: number, glow: number): Creature {
  return {
    height: 112,
    face: [4, -72],
    brow: [3, -96],
    draw(motion) {
      const { phase, stride } = motion;
      const dark = darken(plates, 0.3);
      // Side sets both the place and the sense of the swing, so the two legs are always turned
      // oppositely: at a stride of 0.5 by -12 and 12 degrees.
      const leg = (side: number) =>
        at(
          { x: side * 9, y: -22, turn: -24 * side * stride },
          path("M-7-2L-6 21H10Q10 15 6 13L7-2Z", inked(dark)),
          line("M-6 6H6", GOLD, 1.6),
        );
      // Multiplying each x by side mirrors the neck guard without a transform. The minus sign of a
      // y value also separates it from the number before it, so a positive y put there would need
      // a space.
      const flap = (side: number) => [
        path(`M${side * 14} 0L${side * 26}-2L${side * 31} 20L${side * 13} 17Z`, inked(dark)),
        line(`M${side * 15} 6L${side * 28} 5M${side * 14} 12L${side * 29} 12`, GOLD, 1.2),
      ];
      const sleeve = [path("M-11-5Q0-14 11-5L9 9H-9Z", inked(plates)), line("M-10 1H10", GOLD, 1.4)];
      // Drawn about the grip, with the shaft reaching 34 below it and the tip 76 above, so that it
      // can turn in the fist.
      const spear = [
        band("M0 34V-52", 0x7a4636, 3),
        path("M-5-50L0-76L5-50L0-45Z", inked(0xdfe8f2, 1.1)),
        path("M-6-46Q0-34 6-46L3-30H-3Z", inked(plume, 1)),
      ];
      // The plume-coloured cape lies behind everything. In the helmet a flat dark shape stands
      // where a face would be, with only the eyes upon it, and the gold brim follows to cover its
      // upper edge. The spear comes before the fist, which closes over the shaft; a forward lunge
      // tips it from 72 to 132 degrees on top of the turn of the arm.
      return [
        path(`M-14-58Q-34-40 ${-32 + 3 * wave(phase)} -10Q-12-6 14-18Z`, inked(plume)),
        [leg(1), leg(-1)],
        path("M-20-34L-23-14L-10-10L0-16L10-10L23-14L20-34Z", inked(dark)),
        line("M-21-24L-9-20L0-26L9-20L21-24", GOLD, 1.5),
        path("M-19-58Q0-66 19-58L21-32Q0-26-21-32Z", inked(plates)),
        [circle(0, -45, 8, inked(GOLD, 1.1)), circle(0, -45, 5, inked(0xdfe8f2, 0.8))],
        at(
          { x: -21, y: -54, turn: 14 + 16 * stride },
          band("M0 4V20", dark, 8),
          sleeve,
          circle(0, 24, 5.6, inked(dark)),
        ),
        at(
          { x: 4, y: -74 + wave(phase) },
          [flap(1), flap(-1)],
          path("M-24 6Q-27-22 0-27T24 6Z", inked(plates)),
          band("M0-26V-42", GOLD, 3),
          path("M-3-40Q-17-34-15-20Q-7-28 0-30Q7-28 15-20Q17-34 3-40Z", inked(plume, 1.1)),
          circle(0, -43, 3, inked(GOLD, 1)),
          path("M-16-6Q0-12 17-6L15 10Q0 16-14 10Z", { fill: 0x16121f }),
          path("M-25-6Q0-18 26-6V0Q0-11-25 0Z", inked(GOLD, 1.1)),
          at({ x: 2, y: 2 }, eyes(7.5, glow, motion, true)),
        ),
        at(
          { x: 21, y: -52, turn: strike(motion) + 8 },
          band("M0 4V20", dark, 8),
          sleeve,
          at({ y: 25, turn: 72 + 60 * Math.max(0, motion.lunge) }, spear),
          circle(0, 25, 5.8, inked(dark)),
        ),
      ];
    },
  };
}

/** A sword that has outlived its master, and floats point down. */
export function livingBlade(steel: number, light: number): Creature {
  return {
    height: 118,
    face: [2, -70],
    brow: [0, -108],
    draw(motion) {
      const { phase, lunge } = motion;
      const bob = 3 * wave(phase);
      // Side mirrors the ribbon. The bob lowers the first control point while it raises the
      // middle, and pushes the end outwards, so the ribbon ripples instead of moving as one piece.
      const ribbon = (side: number) =>
        band(
          `M${side * 6}-92Q${side * 26} ${-100 + bob} ${side * 30} ${-78 - bob}T${side * (38 + bob)} -54`,
          light,
          3.4,
        );
      // The point of the blade is the origin of this group, so a lunge swings the hilt around it,
      // by 24 degrees at 1. The bob lifts everything together: a bob of 3 puts the point 9 above
      // the ground. The guard is drawn after the blade to hide its square top.
      return at(
        { y: -6 - bob, turn: 24 * lunge },
        ellipse(0, -50, 42, 62, { fill: halo(light, 0.75) }),
        [ribbon(1), ribbon(-1)],
        path("M-17-84L-15-24L0 0L15-24L17-84Z", inked(steel)),
        path("M0-84V-4L14-25L16-84Z", { fill: lighten(steel, 0.4), opacity: 0.55 }),
        line("M0-46V-8", light, 2.4),
        path("M-34-92Q0-76 34-92L30-80Q0-66-30-80Z", inked(GOLD)),
        band("M0-92V-108", 0x5c3048, 6),
        circle(0, -112, 5.4, inked(GOLD, 1.1)),
        at({ x: 2, y: -62 }, eyes(7.6, light, motion, true), at({ y: 9, scale: 0.85 }, maw(motion))),
      );
    },
  };
}
