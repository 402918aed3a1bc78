/*
 * Makes the critical hit captions for multiples 1 to 10 and two glowing, stretchable frames.
 */
import { glow } from "../art/filters";
import { nineSlice, picture } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { rect } from "../art/svg";
import { defineContent } from "../build/defineContent";

const MULTIPLES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

/**
 * A multiple of 1 shows the bare word without a number; 4 is still orange, 5 is the first red one.
 */
function critPicture(multiple: number) {
  const tone = multiple < 5 ? "orange" : "red";
  return lettering(multiple > 1 ? `暴击×${multiple}` : "暴击", { size: 26, font: "heavy", tone });
}

/**
 * The 4 pixels left free on each side give the glow room: a 48 by 26 frame holds a 40 by 18
 * rectangle.
 */
function lightFrame(width: number, height: number, radius: number) {
  const paint = { rx: radius, fill: 0xffd36a, fillOpacity: 0.35, stroke: 0xfff6d8, strokeWidth: 2 };
  return picture(width, height, () => glow(0xffb030, 1.6, rect(4, 4, width - 8, height - 8, paint)));
}

export default defineContent({
  sheets: {
    game: { frames: Object.fromEntries(MULTIPLES.map((multiple) => [`game_crit_${multiple}`, critPicture(multiple)])) },
    frame: {
      frames: {
        frame_crit_light: nineSlice(lightFrame(48, 26, 7), 11, 12),
        frame_crit_light_2: nineSlice(lightFrame(58, 26, 5), 9, 18),
      },
    },
  },
});
