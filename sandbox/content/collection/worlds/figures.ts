/** Who rules each world, and stands in the middle of its pages. */
import { heroScreenSheet, type PhantomHero } from "../../advance/phantom/heroes";
import { darken, lighten } from "../../art/color";
import { monkeyKing } from "../../world/creatures/monkeyKing";
import { creatureScreenSheet } from "../../world/creatures/recipes";
import type { Weapon } from "../../world/doll/weapon";
import { joinSheets } from "../../world/figureSheets";

/** By world. */
export const worldFigure = (world: number): string => `world${world}`;

/** Who teaches the skills of the first world. */
const MASTERS: readonly (Pick<PhantomHero, "girl" | "light" | "tone" | "nimbus"> & {
  /**
   * Also darkened for hair and cape, so that one colour sets the dark parts of the outfit.
   */
  robe: number;
  blade: Weapon["blade"];
})[] = [
  { robe: 0x6a4418, light: 0xffc83c, tone: "gold", nimbus: "sun", blade: "halberd" },
  { girl: true, robe: 0x3c2c6a, light: 0xa868ff, tone: "violet", nimbus: "ghosts", blade: "crescent" },
  { robe: 0x1c3c74, light: 0x5aa8ff, tone: "blue", nimbus: "moon", blade: "icicle" },
  { girl: true, robe: 0x6a1c28, light: 0xff5a4a, tone: "red", nimbus: "wheel", blade: "flame" },
];
/**
 * Gives world277_1 to world277_4. The recipe of world 277 takes them as its masters by index, so
 * the order of MASTERS must follow that of its skills.
 */
export const MASTER_FIGURES = MASTERS.map((_, index) => `${worldFigure(277)}_${index + 1}`);

/**
 * Names and traits both come from MASTERS, so an index finds its name and the empty fallback is
 * not reached.
 */
const masterSheets = MASTERS.map(({ robe, light, blade, ...traits }, index) => {
  // Used for both the sash and the steel of the weapon, which keeps the two in one hue.
  const pale = lighten(light, 0.7);
  const outfit = { robe, trim: light, sash: pale, hair: darken(robe, 0.5), eyes: light, cape: darken(robe, 0.3) };
  return heroScreenSheet(MASTER_FIGURES[index] ?? "", {
    ...traits,
    outfit,
    light,
    weapon: { blade, steel: pale, light, radiant: true },
  });
});

/**
 * Rulers and masters end up in one set of sheets. The names matter: the tracks of a world refer to
 * worldFigure(type) as their model, so a new world needs a sheet here under that name.
 */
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
