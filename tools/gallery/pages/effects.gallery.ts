/*
 * Puts looping sheet effects, a gauge and a turning star into a grid of captioned cells, and strip
 * effects into a row below. The cell builders each create an effect, place and scale it for a
 * square of CELL units, start it, and hand it to `cell`, which adds the caption. The ten sheets
 * with the gauge and the star make twelve cells, three full rows of four.
 */
import { App } from "@/core/App";
import { column, type DisplayObject, group, resources, tiles } from "@/engine";
import { addBtnEff } from "@/widgets/effects/addBtnEff";
import { BubbleEffect } from "@/widgets/effects/BubbleEffect";
import { EffectData } from "@/widgets/effects/EffectData";
import { RotateEffect } from "@/widgets/effects/RotateEffect";
import { hint, page, primaryButton, themeArt } from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { sampleGoods, section, spread } from "../samples";

const CELL = 108;
/** Each sheet effect, and the scale at which it fits a cell. */
const SHEETS = [
  ["LEVEL_UP_MC", 0.35],
  ["baodian_da", 0.3],
  ["js_guang", 0.3],
  ["ty_lizi", 1],
  ["TONGYONG", 1],
  ["CK_JINKA", 0.85],
  ["UI_FALUN", 0.35],
  ["SHENGXING2_MC", 1],
  ["QIANGHUA", 0.5],
  ["APERTURE_MC", 0.7],
] as const;

/**
 * The stand has a fixed size and the content is left out of the layout, so an effect whose frames
 * change size or spill over the edge does not shift its neighbours.
 */
function cell(text: string, content: DisplayObject) {
  const stand = group({ width: CELL, height: CELL }, content.set({ includeInLayout: false }));
  return column(stand, hint({ text, textAlign: "center" }));
}

/**
 * The name is a key of `EffectData`, and the value found there is both played and shown as the
 * caption. The effect is set at the middle of the cell, at (54, 54).
 */
function sheetCell([name, scale]: (typeof SHEETS)[number]) {
  const effect = App.uiEffFactory.getMovieEffect().set({ x: CELL / 2, y: CELL / 2, scaleX: scale, scaleY: scale });
  effect.play(EffectData[name]);
  return cell(EffectData[name], effect);
}

function gaugeCell() {
  const gauge = new BubbleEffect().set({ x: 6, y: 6, scaleX: 0.75, scaleY: 0.75 });
  gauge.initData();
  // The caption below is written by hand and must be changed together with this number.
  gauge.progress = 68;
  return cell("68%", gauge);
}

function turningCell() {
  const star = new RotateEffect().set({ x: CELL / 2, y: CELL / 2 });
  star.start(resources.getTexture(themeArt("star")), 5);
  return cell("旋转", star);
}

/**
 * Shows three uses of strips: one added to a button, one laid over a goods icon, and one standing
 * alone. The selection strip starts 20 units outside the icon's corner and is kept out of the
 * layout, so it cannot enlarge the icon's box.
 */
function strips() {
  const button = primaryButton({ label: "领取" });
  addBtnEff(button);
  const selection = App.uiEffFactory
    .getUIEffect(EffectData.SELECTED_MC_1)
    .set({ x: -20, y: -20, includeInLayout: false });
  const line = App.uiEffFactory.getUIEffect(EffectData.UI_LINE);
  line.setBmpWidth(150);
  return spread(button, sampleGoods(1, 5, selection), line);
}

export default defineGalleryPage({
  title: "特效",
  needsGame: true,
  build: () =>
    page(
      { gap: 18 },
      section("图集特效", tiles({ columns: 4, gap: 12 }, ...SHEETS.map(sheetCell), gaugeCell(), turningCell())),
      section("序列特效", strips()),
    ),
});
