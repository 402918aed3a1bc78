import { SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { defineContent } from "../../build/defineContent";
import { numberFonts } from "./numberFonts";

/** Those that nothing on the map uses. */
export default defineContent({
  sheets: numberFonts(
    {
      [NumberFont.Rank]: { size: 26, tone: "silver" },
      [NumberFont.Level]: { size: 18, tone: "silver", symbols: { j: "级" } },
      [NumberFont.Percent]: { size: 24, tone: "silver", symbols: { a: "+", d: ".", "%": "%" } },
      [NumberFont.Stars]: { size: 20, symbols: { x: "星" } },
    },
    SECOND_WAVE_GROUP,
  ),
});
