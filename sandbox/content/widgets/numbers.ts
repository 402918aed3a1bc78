import { NumberFont } from "@/widgets/numbers/glyphNames";
import { defineContent } from "../build/defineContent";
import { AMOUNT_SYMBOLS, numberFonts } from "./numbers/numberFonts";

export default defineContent({
  sheets: {
    ...numberFonts({
      [NumberFont.Vip]: { size: 16 },
      [NumberFont.Power]: { size: 26, symbols: AMOUNT_SYMBOLS },
      [NumberFont.Rank]: { size: 26, tone: "silver" },
      [NumberFont.Step]: { size: 24, font: "heavySerif", symbols: { s: "十", b: "百", q: "千", w: "万" } },
      [NumberFont.PowerUp]: { size: 28, tone: "green", symbols: AMOUNT_SYMBOLS },
      [NumberFont.Grade]: { size: 44, slanted: true },
      [NumberFont.Percent]: { size: 24, tone: "silver", symbols: { d: ".", "%": "%" } },
      [NumberFont.Stars]: { size: 20 },
      [NumberFont.SuperVip]: { size: 16, tone: "orange", margin: 4 },
    }),
  },
});
