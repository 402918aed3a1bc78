/** Who rules each world, and stands in the middle of its pages. */
import { heroScreenSheet, type PhantomHero } from "../../advance/phantom/heroes";
import { darken, lighten } from "../../art/color";
import { circle, path } from "../../art/svg";
import { brute } from "../../world/creatures/hillFolk";
import type { Creature } from "../../world/creatures/motion";
import { creatureScreenSheet } from "../../world/creatures/recipes";
import { crowned, haloed } from "../../world/creatures/regalia";
import type { Weapon } from "../../world/doll/weapon";
import { joinSheets } from "../../world/figureSheets";
import { at, band, GOLD, inked, line, wave } from "../../world/inking";

const FUR = 0xe0953c;
const FACE = 0xffdfbe;
const SCARLET = 0xd8382c;

/** Golden armour, a cape in the wind, and two long pheasant plumes on its crown. */
function armoured(king: Creature): Creature {
  const [x, y] = king.brow;
  return {
    ...king,
    draw(motion) {
      const sway = 5 * wave(motion.phase);
      const plume = (lean: number) => {
        const curve = `M0 0Q${lean * 10}-34 ${lean * 34 + sway}-40T${lean * 62 + sway} ${-12 + sway}`;
        return [band(curve, SCARLET, 4), line(curve, 0xffe08a, 1.4)];
      };
      const cape = `M-16-50Q-40-36 ${-50 + sway}-6Q-34-12-24-2Q-14-12 0-6L18-46Z`;
      return [
        path(cape, inked(SCARLET)),
        at({ x, y: y + 2 }, plume(-1), plume(1)),
        king.draw(motion),
        path("M-13-45Q4-38 20-45L21-27Q4-20-14-27Z", inked(GOLD)),
        path("M-21-24Q3-14 27-24L28-8L16-12L4-4L-9-12L-22-8Z", inked(SCARLET)),
        band("M-20-25Q3-15 26-25", GOLD, 3),
        at({ x: 2, y: -44 }, band("M-19 0Q0 9 19 0", SCARLET, 5), circle(0, 6, 4, inked(0xff5a4a, 1))),
      ];
    },
  };
}

const monkeyKing = haloed(armoured(crowned(brute(FUR, { skin: FACE, staff: SCARLET }), 0xff5a4a)), 0xffc83c);

/** By world. */
export const worldFigure = (world: number): string => `world${world}`;

/** Who teaches the skills of the first world. */
const MASTERS: readonly (Pick<PhantomHero, "girl" | "light" | "tone" | "nimbus"> & {
  robe: number;
  blade: Weapon["blade"];
})[] = [
  { robe: 0x6a4418, light: 0xffc83c, tone: "gold", nimbus: "sun", blade: "halberd" },
  { girl: true, robe: 0x3c2c6a, light: 0xa868ff, tone: "violet", nimbus: "ghosts", blade: "crescent" },
  { robe: 0x1c3c74, light: 0x5aa8ff, tone: "blue", nimbus: "moon", blade: "icicle" },
  { girl: true, robe: 0x6a1c28, light: 0xff5a4a, tone: "red", nimbus: "wheel", blade: "flame" },
];
export const MASTER_FIGURES = MASTERS.map((_, index) => `${worldFigure(277)}_${index + 1}`);

const masterSheets = MASTERS.map(({ robe, light, blade, ...traits }, index) => {
  const pale = lighten(light, 0.7);
  const outfit = { robe, trim: light, sash: pale, hair: darken(robe, 0.5), eyes: light, cape: darken(robe, 0.3) };
  return heroScreenSheet(MASTER_FIGURES[index] ?? "", {
    ...traits,
    outfit,
    light,
    weapon: { blade, steel: pale, light, radiant: true },
  });
});

export const worldFigures = joinSheets(
  heroScreenSheet(worldFigure(277), {
    girl: true,
    outfit: {
      robe: 0x16504a,
      trim: 0x8affd8,
      sash: 0xe0fff4,
      hair: 0xf0fffa,
      eyes: 0x1fd89a,
      plates: 0x6fc8b0,
      cape: 0x0e3432,
    },
    weapon: { blade: "willow", steel: 0xe0fff4, light: 0x3affc0, radiant: true },
    light: 0x4affc0,
    tone: "jade",
    nimbus: "wheel",
    wings: { shape: "blades", color: 0xd0ffec, accent: 0x1fb890 },
  }),
  heroScreenSheet(worldFigure(284), {
    outfit: {
      robe: 0x4a1418,
      trim: 0xffb05a,
      sash: 0xffd88a,
      hair: 0x2a1418,
      eyes: 0xff5a2c,
      plates: 0xd8482c,
      cape: 0x8c1018,
    },
    weapon: { blade: "halberd", steel: 0xffd8a8, light: 0xff5a2c, radiant: true },
    light: 0xff6a3a,
    tone: "red",
    nimbus: "ghosts",
    arms: 2,
  }),
  creatureScreenSheet(worldFigure(291), monkeyKing),
  ...masterSheets,
);
