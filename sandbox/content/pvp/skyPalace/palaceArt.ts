import { alpha, lighten, shades, type Tone } from "../../art/color";
import { halo, vertical } from "../../art/gradients";
import { glint, luckyCloud } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { circle, group, type Markup, times } from "../../art/svg";
import { type Body, hall } from "../../guild/buildingArt";

const WIDTH = 256;
const HEIGHT = 230;
/** The name of the building stands below its clouds. */
const FLOOR = 168;

/** By the number of the building: what stands there, its colour and its scale. */
const BODIES: Record<number, readonly [body: Body, tone: Tone, scale: number]> = {
  1: [hall(3, 52, "imperial-crown"), "gold", 1.32],
  2: [hall(2, 50, "crossed-swords"), "red", 1.4],
  3: [hall(1, 52, "gems"), "cyan", 1.5],
  4: [hall(2, 48, "pagoda"), "jade", 1.36],
  5: [hall(1, 52, "demon-face"), "blue", 1.45],
  6: [hall(2, 46, "three-friends"), "violet", 1.4],
  7: [hall(1, 50, "chest"), "orange", 1.5],
};

function clouds(tone: Tone): Markup {
  const { light } = shades(tone);
  const white = vertical(0xffffff, lighten(light, 0.35));
  const cloud = (x: number, y: number, span: number) => luckyCloud(x, y, span, white, alpha(light, 0.9));
  return [cloud(58, FLOOR + 8, 74), cloud(196, FLOOR + 10, -80), cloud(124, FLOOR + 20, 96)];
}

function building(number: number, [body, tone, scale]: (typeof BODIES)[number]): Picture {
  return picture(WIDTH, HEIGHT, () => [
    circle(WIDTH / 2, FLOOR - 60, 112, { fill: halo(shades(tone).light, 0.5) }),
    group({ transform: `translate(${WIDTH / 2} ${FLOOR}) scale(${scale})` }, body(tone)),
    clouds(tone),
    times(5, (index) =>
      glint(34 + ((index * 61 + number * 23) % 190), 24 + ((index * 37) % 90), 6, shades(tone).light),
    ),
  ]);
}

/** The buildings of the sky palace, by their numbers. */
export const palaceBuildings: [number: number, art: Picture][] = Object.entries(BODIES).map(([number, recipe]) => [
  Number(number),
  building(Number(number), recipe),
]);
