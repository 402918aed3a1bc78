/*
 * Renders a title as ten frames of one loop, each a full picture with the plate, clouds, crest and
 * a passing light computed from the time within the loop. Sizes that depend on the name are
 * measured once, before the frames are drawn. The moving parts return to their starting look at
 * the end or jump while out of sight, so the loop shows no seam.
 */
import { alpha, shades, type Tone, WHITE } from "../art/color";
import { animate, FULL_TURN } from "../art/effects/animate";
import { glow } from "../art/filters";
import { halo, horizontal, vertical } from "../art/gradients";
import type { Subject } from "../art/icon";
import { emblem } from "../art/icon";
import { glint, luckyCloud, rays } from "../art/ornaments";
import { atResolution, type Picture, place } from "../art/picture";
import { ribbon } from "../art/recipes/badge";
import { clipped, ellipse, group, path, rect } from "../art/svg";

const FRAMES = 10;
const SIZE = { width: 200, height: 104 };
/** Name plates expect 20 pixels of room below an animated title. */
const RIBBON_Y = 10;
const RIBBON_SCALE = 1.12;

/** The finest titles: a ribbon on drifting clouds under a shining crest, over which a light passes. */
export function animatedTitle(name: string, tone: Tone, crest: Subject): Picture[] {
  const plate = ribbon(name, tone);
  const { light, dark } = shades(tone);
  // Half the width of the ribbon's face after scaling, with 34 taken off for what lies outside it.
  // A plate 134 wide gives 50 * 1.12 = 56.
  const half = ((plate.width - 34) / 2) * RIBBON_SCALE;
  // Never painted; it only clips the passing light to the ribbon.
  const face = rect(-half, RIBBON_Y - 15 * RIBBON_SCALE, 2 * half, 26 * RIBBON_SCALE, {});
  const cloud = vertical(WHITE, light);

  return animate(SIZE.width, SIZE.height, FRAMES, (time) => {
    const sway = Math.sin(time * FULL_TURN);
    // Runs from 40 before the left edge to 40 past the right one, from -96 to 96 when half is 56.
    // The slanted streak reaches at most 22 to either side, so it is hidden at both ends of the
    // loop.
    const passing = -half - 40 + time * (2 * half + 80);
    // The fourteen rays turn by 360 / 14 degrees per loop, exactly one gap, and so end looking as
    // they began. The negative width mirrors the right cloud, which drifts against the left one.
    // Each glint grows during one half of the sway, so they twinkle in turn.
    return [
      ellipse(0, RIBBON_Y - 14, 96, 40, { fill: halo(light, 0.5 + 0.15 * sway) }),
      rays(0, RIBBON_Y - 28, 34 + 3 * sway, 0xffe6b0, 14, (time * 360) / 14),
      luckyCloud(-half - 2 + 3 * sway, RIBBON_Y + 8, 52, cloud, alpha(dark, 0.6)),
      luckyCloud(half + 2 - 3 * sway, RIBBON_Y + 8, -52, cloud, alpha(dark, 0.6)),
      place(plate, 0, RIBBON_Y, RIBBON_SCALE),
      clipped(
        face,
        group(
          { transform: `translate(${passing} ${RIBBON_Y})` },
          path("M-6-24H14L-2 24H-22Z", { fill: horizontal(alpha(WHITE, 0), alpha(WHITE, 0.75), alpha(WHITE, 0)) }),
        ),
      ),
      glow(0xffd060, 4 + 2 * sway, emblem(crest, 0, RIBBON_Y - 30 - sway, 34, "gold")),
      glint(-half + 8, RIBBON_Y - 16, 4 + 4 * Math.max(0, sway)),
      glint(half - 10, RIBBON_Y + 10, 4 + 4 * Math.max(0, -sway)),
    ];
  }).map((frame) => atResolution(frame, 2));
}
