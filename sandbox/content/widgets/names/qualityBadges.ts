/*
 * Draws the badges that show an item's quality: still seals, shining strips and fires. Letter and
 * colour both follow from the quality number, so the three kinds agree. The keys come from the
 * maps in WidgetEffect, and a quality added there gets its pictures without a change here. Still
 * seals are made for a fixed list instead.
 */
import { qualityColor } from "@/core/goods/qualities";
import { SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { WidgetEffect } from "@/widgets/widgetEffects";
import { warmed } from "../../art/color";
import { animate, FULL_TURN } from "../../art/effects/animate";
import { flame } from "../../art/effects/flame";
import { halo } from "../../art/gradients";
import { glint, rays } from "../../art/ornaments";
import { atResolution, type Picture, place } from "../../art/picture";
import { textBadge } from "../../art/recipes/badge";
import { circle } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { qualityLetter } from "../../core/goods/qualityNames";
import { effectSheets } from "../effects/effectSheets";

const STILL_QUALITIES = [1, 2, 3, 4, 5, 6];
/**
 * Also sets how far the rays turn in one loop.
 */
const RAY_COUNT = 12;
const FRAMES = 8;
/** The name groups expect these pictures to be wider or shorter than the others. */
const WIDE_QUALITY = 10;
const SHORT_QUALITY = 99;

/**
 * One badge for both uses: alone as a still frame, and on top of the light in each shining frame.
 */
const seal = (quality: number, shape: "flower" | "burst") =>
  textBadge(qualityLetter(quality), qualityColor(quality), { shape, size: 54 });

/**
 * Layers go from back to front: glow, rays, seal, glint. The rays turn by 360 / 12 = 30 degrees in
 * a loop, the gap between two of them, so each ends where its neighbour began and no jump shows.
 */
function shining(quality: number, shape: "flower" | "burst"): Picture[] {
  const color = qualityColor(quality);
  const frames = animate(quality === WIDE_QUALITY ? 130 : 90, quality === SHORT_QUALITY ? 82 : 102, FRAMES, (time) => [
    circle(0, 0, 40, { fill: halo(color, 0.9) }),
    rays(0, 0, 41, color, RAY_COUNT, (time * 360) / RAY_COUNT),
    place(seal(quality, shape), 0, 0),
    glint(19, -18, 6 + 5 * Math.sin(time * FULL_TURN)),
  ]);
  return frames.map((frame) => atResolution(frame, 1.5));
}

/**
 * Object keys arrive as strings, so the quality is turned back into a number before it picks a
 * size, colour and letter.
 */
function strips(keys: Partial<Record<number, string>>, shape: "flower" | "burst") {
  return Object.fromEntries(Object.entries(keys).map(([quality, key]) => [key, shining(Number(quality), shape)]));
}

/**
 * The colour is warmed a little before it tints the flame; the pairs become an object in the
 * export.
 */
const fires = Object.entries(WidgetEffect.QUA_FIRE_EFF).map(
  ([quality, key]) => [key, flame(warmed(qualityColor(Number(quality)), 0.15), { size: 300 })] as const,
);

export default defineContent({
  animations: effectSheets(Object.fromEntries(fires)),
  sheets: {
    game: {
      group: SECOND_WAVE_GROUP,
      frames: Object.fromEntries(STILL_QUALITIES.map((quality) => [`game_b_qua_${quality}`, seal(quality, "flower")])),
    },
  },
  strips: { ...strips(WidgetEffect.QUA_BIG_EFF, "flower"), ...strips(WidgetEffect.LEGENDSKGM_QUA_BIG, "burst") },
});
