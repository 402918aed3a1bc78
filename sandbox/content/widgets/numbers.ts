import { NumberFont } from "@/widgets/numbers/glyphNames";
import { picture, place } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { defineContent } from "../build/defineContent";
import { band } from "./effects/ornaments";
import { AMOUNT_SYMBOLS, numberFonts } from "./numbers/numberFonts";

/** The band ends soon after a number of usual length, so that a short one does not look pushed aside. */
const FADED_AT = 180;

/** The word for power, centred on `x`, with room for the number to its right. */
function powerBand(size: number, x: number, height: number) {
  return picture(240, 66, () => [
    place(band(FADED_AT, height, "gold", 0.4), FADED_AT / 2, 33),
    place(lettering("战力", { size }), x, 33),
  ]);
}

export default defineContent({
  texts: { raisePower: "提升" },
  sheets: {
    main: { frames: { game_fight_bg: powerBand(27, 40, 42) } },
    game: {
      frames: {
        game_fight2_bg: powerBand(21, 27, 32),
        game_recommended: lettering("推荐战力", { size: 22, tone: "silver" }),
      },
    },
    ...numberFonts({
      [NumberFont.Vip]: { size: 16 },
      [NumberFont.Power]: { size: 26, symbols: AMOUNT_SYMBOLS },
      [NumberFont.PowerUp]: { size: 28, tone: "green", symbols: AMOUNT_SYMBOLS },
      [NumberFont.Grade]: { size: 44 },
      [NumberFont.SuperVip]: { size: 16, tone: "orange", margin: 4 },
    }),
  },
});
