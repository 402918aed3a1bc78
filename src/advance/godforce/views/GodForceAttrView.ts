/*
 * Shows a god force with a mark and an effect, and opens GodForceAttrPopUI on a tap. The value
 * setter keeps the rounded number, which decides visibility and is what the popup receives.
 */
import { App } from "@/core/App";
import { Button, CENTER, group, image, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { pill } from "@/widgets/theme";
import { GOD_FORCE_FONT, GodForceEffect, godForceArt } from "../godForceArt";
import { godForceView } from "./GodForceView";

const PRESSED_SCALE = 0.96;

const attrViewSkin = skin("GodForceAttrView", () => {
  const effGroup = group({ ...CENTER, width: 0, height: 0, touchChildren: false });
  const number = godForceView({ font: GOD_FORCE_FONT });
  const mark = group({ width: 46, height: 30 }, effGroup, image({ ...CENTER, source: godForceArt.mark }));
  return { root: pill({ height: 32, gap: 2, padding: [0, 10] }, mark, number), parts: { effGroup, number } };
});

/** The god force of what a growth screen shows. A tap tells what it is worth. */
export class GodForceAttrView extends Button<PartsOf<typeof attrViewSkin>> {
  private godForce = 0;
  /**
   * Field initialisers run after super() has built the parts and before the rest of the
   * constructor, so the effect exists when `eff` is first set there.
   */
  private readonly effect = this.parts.effGroup.addChild(App.uiEffFactory.getMovieEffect());

  constructor() {
    super(attrViewSkin);
    this.pressScale = PRESSED_SCALE;
    this.eff = GodForceEffect.Value;
    this.on("tap", () => void App.ui.showPopup("GodForceAttrPopUI", this.godForce));
  }

  /** Without any god force, it is hidden. */
  set value(godForce: number | undefined) {
    // Rounding comes before the test: 0.4 becomes 0 and hides the view, while 0.5 becomes 1 and
    // shows it.
    this.godForce = Math.round(godForce ?? 0);
    this.visible = this.godForce > 0;
    this.parts.number.value = godForce;
  }

  set eff(key: string) {
    this.effect.play(key);
  }
}

export const godForceAttrView = builder(GodForceAttrView);
