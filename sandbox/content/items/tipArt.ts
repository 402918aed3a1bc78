/*
 * Generates the quality-coloured art of item tips: header backgrounds, corner clouds, power bands
 * and animated borders. Small drawing functions take a quality or a colour, and byQuality runs
 * them over a list of qualities to build the name-to-art records that the exported content spreads
 * together. The header art is registered in two sheets under differently spelled names.
 */
import { qualityColor, qualityColors } from "@/core/goods/qualities";
import { colors } from "@/widgets/theme/tokens";
import { alpha, lighten, mix } from "../art/color";
import { borderSweep } from "../art/effects/borderSweep";
import { horizontal, metal } from "../art/gradients";
import { glint, luckyCloud } from "../art/ornaments";
import { nineSlice, picture } from "../art/picture";
import { path, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";

/**
 * Object keys are strings, hence the conversion. A quality added to the colour table gets its
 * headers without a change here, while the fixed lists for corners and borders must be extended by
 * hand.
 */
const QUALITIES = Object.keys(qualityColors).map(Number);
const PRECIOUS_QUALITIES = [9, 10, 11, 12, 99];

/** Sits inside a pop-up's trim, so its top corners follow the trim's inner curve. */
function headGround(quality: number) {
  const tint = (amount: number) => mix(colors.bar, qualityColor(quality), amount);
  // The slice margin of 14 is larger than the corner radius of 13, so the curves stay within the
  // unstretched corners.
  return nineSlice(
    picture(96, 32, () => [
      path("M0 32V13A13 13 0 0 1 13 0H83A13 13 0 0 1 96 13V32Z", {
        fill: horizontal(tint(0.24), tint(0.08), colors.bar),
      }),
      rect(0, 30, 96, 2, { fill: colors.gold }),
    ]),
    14,
  );
}

function corner(quality: number) {
  const color = qualityColor(quality);
  return picture(60, 40, () => [luckyCloud(30, 22, 54, metal(color), lighten(color, 0.6)), glint(50, 9, 7)]);
}

const powerBand = (color: number) =>
  picture(96, 28, () => rect(0, 0, 96, 28, { rx: 6, fill: horizontal(alpha(color, 0.5), alpha(color, 0)) }));

/**
 * The names must differ between qualities, since a repeated key would silently replace the earlier
 * drawing. With 9 in the list, the corner art is stored as equip_icon9.png.
 */
const byQuality = <Art>(qualities: number[], name: (quality: number) => string, draw: (quality: number) => Art) =>
  Object.fromEntries(qualities.map((quality) => [name(quality), draw(quality)]));

export default defineContent({
  sheets: {
    game: { frames: byQuality(QUALITIES, (quality) => `game_tipBg_${quality}`, headGround) },
    equip: { frames: byQuality(QUALITIES, (quality) => `equip_tipBg${quality}`, headGround) },
  },
  images: {
    ...byQuality([9, 10, 11], (quality) => `equip_icon${quality}.png`, corner),
    ...byQuality([10, 11], (quality) => `equip_icon${quality}_r.png`, corner),
    "equip_icon9_1.png": corner(9),
    "equip_txtBg.png": powerBand(colors.well),
    "equip_txtBg2.png": powerBand(colors.goldDark),
  },
  strips: byQuality(
    PRECIOUS_QUALITIES,
    (quality) => `equip_borderqua${quality}`,
    (quality) => borderSweep(qualityColor(quality), { width: 217, height: 58, frames: 16, radius: 5 }),
  ),
});
