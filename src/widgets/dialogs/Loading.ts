import { App } from "@/core/App";
import type { LoadingIndicator } from "@/core/ui/screens/UISet";
import { singleton } from "@/core/utils/singleton";
import { Component, type PartsOf, resources, Tween } from "@/engine";
import { loadingSkin } from "./Loading.skin";

/** A load that is over sooner is not worth a flicker. */
const UNSEEN_MS = 150;
const MS_PER_DEGREE = 5;
const PULSE_MS = 1000;
const PULSE_SCALE = 0.8;

/** The indicator that takes every tap while a screen loads, unless told to let them through. */
export class Loading extends Component<PartsOf<typeof loadingSkin>> implements LoadingIndicator {
  static get instance(): Loading {
    return singleton(Loading);
  }

  constructor() {
    super(loadingSkin);
    this.set({ name: "Loading", touchChildren: false });
  }

  show(): void {
    if (this.parent) return;
    const { backImg, ring } = this.parts;
    App.layer.stageTopLayer.addToLayer(this);
    this.alpha = 0;
    Tween.get<Loading>(this).wait(UNSEEN_MS).set({ alpha: 1 });
    ring.start(resources.getTexture("core_json.core_loading_img_png"), MS_PER_DEGREE, true);
    Tween.get(backImg.set({ scaleX: 1, scaleY: 1 }), { loop: true })
      .to({ scaleX: PULSE_SCALE, scaleY: PULSE_SCALE }, PULSE_MS)
      .to({ scaleX: 1, scaleY: 1 }, PULSE_MS);
  }

  hide(): void {
    this.parts.ring.stop();
    for (const moved of [this, this.parts.backImg]) Tween.removeTweens(moved);
    this.removeFromParent();
  }
}
