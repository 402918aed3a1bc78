/*
 * Draws life as layers of stage_hp each, with the current layer's bar lying over the full bar of
 * the layer beneath. reset fixes the size of a layer and sets both values; afterwards curr_hp and
 * trail_hp move separately, which is how HpLowerAction runs the loss down. Both setters cut their
 * picture by the same rule in cutAt.
 */
import { inPercent } from "@/core/utils/shares";
import { Component, type Image, type PartsOf, Rectangle } from "@/engine";
import { clamp } from "@/engine/math";
import { hpLayersSkin } from "./HpLayers.skin";
import type { LayeredBar } from "./HpLowerAction";
import { HP_BAR, hpBarArt } from "./hudArt";

/** A boss's life as a stack of coloured bars, of which the top one runs down over the next. */
export class HpLayers extends Component<PartsOf<typeof hpLayersSkin>> implements LayeredBar {
  readonly color_count = HP_BAR.colors;
  readonly hp_width = HP_BAR.width;
  stage_hp = 1;

  private total = 0;
  private current = 0;
  private trail = 0;

  constructor() {
    super(hpLayersSkin);
  }

  get curr_hp(): number {
    return this.current;
  }

  set curr_hp(hp: number) {
    const { lowerBar, currentBar, layersTxt, progTxt } = this.parts;
    // With 1000 HP in 5 layers, 450 HP gives layer 2 and 3 layers left: a quarter of colour 2 lies
    // over colour 1.
    const layer = Math.floor(hp / this.stage_hp);
    // A layer that has been begun counts as a whole one. The tiny deduction keeps a rounding error
    // just above a whole number from adding a layer.
    const layersLeft = Math.ceil(hp / this.stage_hp - Number.EPSILON * HP_BAR.maxLayers);
    this.current = hp;
    currentBar.source = this.colorOf(layer);
    lowerBar.source = layer > 0 ? this.colorOf(layer - 1) : "";
    this.cutAt(currentBar, hp);
    layersTxt.text = layersLeft > 1 ? `×${layersLeft}` : "";
    progTxt.text = `${inPercent(hp, this.total).toFixed(2)}%`;
  }

  get trail_hp(): number {
    return this.trail;
  }

  set trail_hp(hp: number) {
    this.trail = hp;
    this.cutAt(this.parts.dele_hp_display, hp);
  }

  reset(total: number, left: number, layers = 1): void {
    this.total = total;
    // Has to be set before the values below, whose setters divide by it. A total of 0 would make
    // it 0, so 1 is used.
    this.stage_hp = total / clamp(layers, 1, HP_BAR.maxLayers) || 1;
    this.curr_hp = this.trail_hp = Math.max(0, left);
  }

  private colorOf(layer: number): string {
    return hpBarArt(`hb_bar_${layer % this.color_count}`);
  }

  private cutAt(bar: Image, hp: number): void {
    const inLayers = hp / this.stage_hp;
    // At an exact multiple of stage_hp the width is 0, and the uncut bar beneath, coloured for the
    // layer below, shows as the full layer.
    bar.scrollRect = new Rectangle(0, 0, this.hp_width * (inLayers - Math.floor(inLayers)), HP_BAR.height);
  }
}
