import { colors } from "@/widgets/theme/tokens";
import { alpha, darken, lighten, mix } from "../../art/color";
import { halo, horizontal, vertical } from "../../art/gradients";
import { glints } from "../../art/ornaments";
import { atResolution, type Picture, picture } from "../../art/picture";
import { circle, ellipse, group, type Markup, path, rect, times } from "../../art/svg";

// The rooms in which the player's dress and arms are kept. Text and panels lie on their lower halves.

export const [WIDTH, HEIGHT] = [540, 756];
export const MIDDLE = WIDTH / 2;
export const FLOOR = 470;

export function chamber(...drawing: Markup[]): Picture {
  const shade = vertical(alpha(colors.bar, 0.1), [0.5, alpha(colors.bar, 0.35)], alpha(colors.bar, 0.8));
  return atResolution(
    picture(WIDTH, HEIGHT, () => [drawing, rect(0, 0, WIDTH, HEIGHT, { fill: shade })]),
    1.5,
  );
}

export const bothSides = (...content: Markup[]): Markup => [
  content,
  group({ transform: `translate(${WIDTH} 0) scale(-1 1)` }, content),
];

/** A dressing room: a moon window, gauze curtains and lanterns. */
export function boudoir(): Picture {
  const [wall, wood, silk, lamp] = [0x5a2a4e, 0x3a1530, 0xd06a98, 0xffc27a];
  const folds = times(4, (index) => {
    const x = index * 27;
    const fold = `M${x - 10} 0H${x + 24}Q${x + 8} 200 ${x * 0.35 - 4} 330Q${x * 0.5 + 2} 420 ${x * 0.8 - 10} ${FLOOR}H${x * 0.2 - 40}V0Z`;
    return path(fold, { fill: alpha(mix(silk, wall, 0.2 + 0.15 * index), 0.55) });
  });
  const lantern = (x: number, y: number) => [
    path(`M${x} 0V${y}`, { fill: "none", stroke: darken(wood, 0.3), strokeWidth: 2 }),
    circle(x, y + 20, 70, { fill: halo(lamp, 0.55) }),
    ellipse(x, y + 20, 19, 23, { fill: vertical(lighten(lamp, 0.4), lamp, 0xd8603c) }),
    rect(x - 11, y - 5, 22, 5, { fill: wood, rx: 2 }),
    rect(x - 11, y + 40, 22, 5, { fill: wood, rx: 2 }),
  ];
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(darken(wall, 0.3), [0.6, wall], darken(wall, 0.45)) }),
    circle(MIDDLE, 200, 196, { fill: wood }),
    circle(MIDDLE, 200, 184, { fill: vertical(0x33306e, 0xb878a8, 0xffc9a8) }),
    circle(MIDDLE + 66, 116, 34, { fill: 0xfff3d8 }),
    circle(MIDDLE + 66, 116, 100, { fill: halo(0xfff3d8, 0.5) }),
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, { fill: vertical(mix(wood, silk, 0.25), darken(wood, 0.4)) }),
    ellipse(MIDDLE, FLOOR + 10, 230, 40, { fill: alpha(silk, 0.3) }),
    bothSides(folds, lantern(128, 56)),
  );
}

/** The tomb of swords: blades of the fallen in the ground, under a shaft of light. */
export function swordTomb(): Picture {
  const [stone, steel, light] = [0x1d3440, 0x6f93a6, 0xa6f0ff];
  const blade = (x: number, y: number, height: number, turn: number, nearness: number) => {
    const color = mix(stone, steel, nearness);
    return group(
      { transform: `translate(${x} ${y}) rotate(${turn})` },
      path(`M-6 0V${-height * 0.66}H6V0Z`, { fill: horizontal(lighten(color, 0.25), color, darken(color, 0.3)) }),
      rect(-19, -height * 0.7, 38, 6, { fill: darken(color, 0.2), rx: 3 }),
      rect(-3.5, -height, 7, height * 0.3, { fill: darken(color, 0.45) }),
      circle(0, -height, 6, { fill: color }),
    );
  };
  const row = (count: number, y: number, height: number, nearness: number) =>
    times(count, (index) => {
      const x = ((index + 0.5) / count) * WIDTH + 13 * Math.sin(index * 5 + y);
      const fromMiddle = Math.abs(x - MIDDLE) / MIDDLE;
      return blade(x, y, height * (0.6 + 0.5 * fromMiddle), 16 * Math.sin(index * 3.1 + y), nearness);
    });
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(darken(stone, 0.6), [0.55, stone], darken(stone, 0.5)) }),
    path(`M${MIDDLE - 60} 0H${MIDDLE + 60}L${MIDDLE + 220} ${FLOOR}H${MIDDLE - 220}Z`, {
      fill: vertical(alpha(light, 0.5), alpha(light, 0.05)),
    }),
    row(13, FLOOR - 50, 130, 0.25),
    path(`M0 ${FLOOR - 40}Q${MIDDLE} ${FLOOR - 110} ${WIDTH} ${FLOOR - 40}V${HEIGHT}H0Z`, {
      fill: vertical(mix(stone, steel, 0.2), darken(stone, 0.4)),
    }),
    row(8, FLOOR + 10, 200, 0.55),
    glints(WIDTH, FLOOR, 22, light, "tomb"),
  );
}

/** A stage for masked plays, with its curtain drawn aside. */
export function maskStage(): Picture {
  const [velvet, gold, dusk] = [0x9c1f2c, 0xe8b04c, 0x20264e];
  const folds = times(5, (index) => {
    const x = index * 24;
    const fill = horizontal(lighten(velvet, 0.12), velvet, darken(velvet, 0.5));
    return path(
      `M${x} 40H${x + 25}Q${x + 20} 250 ${x * 0.5 + 12} 330L${x * 0.75 + 16} ${FLOOR + 30}H${x * 0.75 - 4}L${x * 0.5 - 2} 330Q${x} 240 ${x} 40Z`,
      { fill },
    );
  });
  const swag = (x: number) => [
    path(`M${x} 0H${x + 108}V34Q${x + 54} 112 ${x} 34Z`, {
      fill: vertical(lighten(velvet, 0.1), darken(velvet, 0.35)),
    }),
    path(`M${x} 34Q${x + 54} 112 ${x + 108} 34`, { fill: "none", stroke: gold, strokeWidth: 5 }),
  ];
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(darken(dusk, 0.3), dusk, darken(dusk, 0.5)) }),
    circle(MIDDLE, 230, 250, { fill: halo(gold, 0.7) }),
    times(9, (index) =>
      path(`M${MIDDLE} 230L${MIDDLE + 420 * Math.cos(index * 0.7)} ${230 + 420 * Math.sin(index * 0.7)}l40 40Z`, {
        fill: alpha(gold, 0.1),
      }),
    ),
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, { fill: vertical(0x7a4626, 0x2c160e) }),
    times(8, (index) => {
      const from = MIDDLE + (index - 3.5) * 62;
      return path(`M${from} ${FLOOR}L${MIDDLE + (index - 3.5) * 150} ${HEIGHT}`, {
        fill: "none",
        stroke: alpha(0x1a0a06, 0.6),
        strokeWidth: 2,
      });
    }),
    bothSides(folds),
    times(5, (index) => swag(index * 108)),
  );
}
