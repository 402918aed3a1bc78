/*
 * Draws the drifting clouds for item slots and files them with a currency picture, the shard mark
 * and a count text. One function makes both cloud strips, which differ in their tones alone.
 */
import { textBadge } from "@sandbox/content/art/recipes/badge";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { defineContent } from "@sandbox/content/build/defineContent";
import { IconManager } from "@/core/resources/IconManager";
import { SHARD_MARK } from "@/widgets/items/typeMarks";
import { WidgetEffect } from "@/widgets/widgetEffects";
import { shades, type Tone } from "../art/color";
import { animate, FULL_TURN } from "../art/effects/animate";
import { immortalJade } from "../art/emblems";
import { metal } from "../art/gradients";
import { glint, luckyCloud } from "../art/ornaments";

/** Two small clouds that drift at opposite corners of a slot, clear of its count. */
function clouds([upper, lower]: [Tone, Tone]) {
  // The origin is the middle of the 112 square, so opposite corners have opposite signs.
  return animate(112, 112, 12, (time) => {
    // Swings between -1 and 1 over one full turn, so the loop closes. The upper cloud moves
    // between 19 and 25 while the lower mirrors it, and one glint grows to 9 as the other shrinks
    // to 1.
    const drift = Math.sin(time * FULL_TURN);
    return [
      luckyCloud(22 + 3 * drift, -31, 32, metal(upper), shades(upper).dark),
      luckyCloud(-22 - 3 * drift, 31, -32, metal(lower), shades(lower).dark),
      glint(-29, -27, 5 + 4 * drift),
      glint(32, 8, 4 - 3 * drift),
    ];
  });
}

export default defineContent({
  texts: { public022: "{}/{}" },
  strips: {
    [WidgetEffect.UI_QUA_BAIYUN]: clouds(["silver", "silver"]),
    [WidgetEffect.UI_QIA_CAIYUN]: clouds(["pink", "cyan"]),
  },
  sheets: { main: { frames: { main_xianyu: goodsIcon(immortalJade, "cyan", { size: 26 }) } } },
  files: { [IconManager.getTypeIcon(SHARD_MARK.icon)]: textBadge("碎", "violet", { shape: "seal", size: 26 }) },
});
