/*
 * Draws the bands behind power numbers and lists the picture fonts for the shared digits. Both
 * bands come from one function that differs in lettering size, position and height. The result of
 * numberFonts is spread in beside the other sheets, since it is itself a set of sheets.
 */
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { nineSlice, picture, place } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { defineContent } from "../build/defineContent";
import { band } from "./effects/ornaments";
import { AMOUNT_SYMBOLS, numberFonts } from "./numbers/numberFonts";

/**
 * The picture is taller than either band: a height of 42 in 66 leaves 12 free above and below.
 */
const BAND = { width: 160, height: 66, fade: 36 } as const;
/** Where the word for power ends. */
const WORD_END = 72;

/** The word for power, centred on `x`, on a band whose middle stretches as far as the number to its right. */
function powerBand(size: number, x: number, height: number) {
  const { width, height: full, fade } = BAND;
  const whole = picture(width, full, () => [
    place(band(width, height), width / 2, full / 2),
    place(lettering("战力", { size }), x, full / 2),
  ]);
  // The first 72 pixels and the last 36 keep their width, and the 52 between them stretch. A word
  // that reached past 72 would be distorted.
  return nineSlice(whole, 0, fade, 0, WORD_END);
}

export default defineContent({
  texts: { raisePower: "充值提升" },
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
