import { shades, type Tone } from "@sandbox/content/art/color";
import { standingDoll } from "@sandbox/content/world/doll/pictures";
import type { Weapon } from "@sandbox/content/world/doll/weapon";
import type { Wings } from "@sandbox/content/world/doll/wings";
import { Sex } from "@/core/utils/StringConst";
import { Line } from "@/role/suits/luohou/lines";
import { lineFigure, SuitFigure } from "@/role/suits/suitArt";

const [DARK_HAIR, PALE_HAIR] = [0x2f3552, 0xdfe3f5];

function champion(sex: number, tone: Tone, blade: Weapon["blade"], hair: number, shape?: Wings["shape"]) {
  const { light, base, dark } = shades(tone);
  return standingDoll(sex, {
    height: 280,
    outfit: { robe: base, trim: light, sash: dark, hair, eyes: base, plates: 0xf3c654 },
    weapon: { blade, steel: light, light: base, radiant: true },
    wings: shape && { shape, color: light, accent: base },
  });
}

/** Casting turns a step family's champion pale and gives them wings. */
export const suitFigures = {
  [SuitFigure.SHENZHUANG_FIGURE1]: champion(Sex.BOY, "gold", "greatsword", DARK_HAIR),
  [SuitFigure.SHENZHUANG_FIGURE2]: champion(Sex.BOY, "gold", "greatsword", PALE_HAIR, "feathered"),
  [SuitFigure.SHENZHUANG_FIGURE3]: champion(Sex.GIRL, "red", "sabre", DARK_HAIR),
  [SuitFigure.SHENZHUANG_FIGURE4]: champion(Sex.GIRL, "red", "sabre", PALE_HAIR, "butterfly"),
  [SuitFigure.SHENZHUANG_FIGURE5]: champion(Sex.BOY, "cyan", "sword", DARK_HAIR),
  [SuitFigure.SHENZHUANG_FIGURE6]: champion(Sex.BOY, "cyan", "sword", PALE_HAIR, "blades"),
  [lineFigure(Line.Luohou)]: champion(Sex.BOY, "violet", "sabre", PALE_HAIR, "blades"),
  [lineFigure(Line.Jidu)]: champion(Sex.GIRL, "blue", "sword", PALE_HAIR),
  [lineFigure(Line.Harmony)]: champion(Sex.GIRL, "jade", "greatsword", DARK_HAIR, "feathered"),
};
