import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { befallSkin } from "./MapBefallEnterEffect.skin";

/** The banner that announces a strong foe. It disposes itself, and calls back however it ends. */
export class MapBefallEnterEffect extends BaseUI<PartsOf<typeof befallSkin>> {
  constructor() {
    super("MapBefallEnterEffect", befallSkin);
    this.touchEnabled = this.touchChildren = false;
  }

  show(complete?: () => void): void {
    if (this.parent || this.disposed) return;
    if (complete) this.own(complete);
    App.layer.announce(this);
    this.parts.bosslaixi.on("complete", this.dispose, this);
    this.parts.bosslaixi.play();
  }
}
