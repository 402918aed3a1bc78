/*
 * Each suit model gets a champion, a function that draws a doll with its weapon and perhaps wings
 * for one view and pose. A table pairs the models with their champions, and every pair becomes a
 * posed sheet on the same canvas. The sheets are then joined into the one export.
 */
import { shades, type Tone } from "@sandbox/content/art/color";
import type { Markup } from "@sandbox/content/art/svg";
import { body, dollOf } from "@sandbox/content/world/doll/body";
import type { Pose, View } from "@sandbox/content/world/doll/poses";
import { posedScreenSheet } from "@sandbox/content/world/doll/recipes";
import { heldWeapon, type Weapon } from "@sandbox/content/world/doll/weapon";
import { type Wings, wingPair } from "@sandbox/content/world/doll/wings";
import { type Canvas, joinSheets } from "@sandbox/content/world/figureSheets";
import { Sex } from "@/core/utils/StringConst";
import { Line } from "@/role/suits/luohou/lines";
import { lineFigure, SuitFigure } from "@/role/suits/suitArt";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";

const [DARK_HAIR, PALE_HAIR] = [0x2f3552, 0xdfe3f5];
const CANVAS: Canvas = { side: 124, above: 160, below: 56 };

type Draw = (view: View, pose: Pose) => Markup;

/**
 * Colours, doll, weapon and wings are worked out once per champion, and the returned function
 * reuses them for each view and pose. Without a shape, wings stays undefined and the champion is
 * drawn without them.
 */
function champion(sex: number, tone: Tone, blade: Weapon["blade"], hair: number, shape?: Wings["shape"]): Draw {
  const { light, base, dark } = shades(tone);
  const doll = dollOf({ robe: base, trim: light, sash: dark, hair, eyes: base, plates: 0xf3c654 }, sex);
  const weapon: Weapon = { blade, steel: light, light: base, radiant: true };
  const wings = shape && { shape, color: light, accent: base };
  // The order is the order of painting: wings go down first so that the body covers their roots,
  // and the weapon comes last, over both. Only the wings take the bare phase; body and weapon need
  // the whole pose.
  return (view, pose) => [
    wings && wingPair(wings, view, pose.phase),
    body(doll, view, pose),
    heldWeapon(weapon, view, pose),
  ];
}

/** Casting turns a step family's champion pale and gives them wings. */
const CHAMPIONS = {
  [SuitFigure.SHENZHUANG_FIGURE1]: champion(Sex.BOY, "gold", "greatsword", DARK_HAIR),
  [SuitFigure.SHENZHUANG_FIGURE2]: champion(Sex.BOY, "gold", "greatsword", PALE_HAIR, "feathered"),
  [SuitFigure.SHENZHUANG_FIGURE3]: champion(Sex.GIRL, "red", "sabre", DARK_HAIR),
  [SuitFigure.SHENZHUANG_FIGURE4]: champion(Sex.GIRL, "red", "sabre", PALE_HAIR, "butterfly"),
  [SuitFigure.SHENZHUANG_FIGURE5]: champion(Sex.BOY, "cyan", "sword", DARK_HAIR),
  [SuitFigure.SHENZHUANG_FIGURE6]: champion(Sex.BOY, "cyan", "sword", PALE_HAIR, "blades"),
  [lineFigure(Line.Luohou)]: champion(Sex.BOY, "violet", "sabre", PALE_HAIR, "flames"),
  [lineFigure(Line.Jidu)]: champion(Sex.GIRL, "blue", "sword", PALE_HAIR),
  [lineFigure(Line.Harmony)]: champion(Sex.GIRL, "jade", "greatsword", DARK_HAIR, "feathered"),
};

/**
 * Weapon and wings are part of the same drawing, so the single PART_BODY sheet of a model carries
 * the whole champion.
 */
export const suitFigures = joinSheets(
  ...Object.entries(CHAMPIONS).map(([model, draw]) => posedScreenSheet(model, AvatarConsts.PART_BODY, CANVAS, draw)),
);
