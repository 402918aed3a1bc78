import { App } from "@/core/App";
import { ClockManager } from "@/core/time/ClockManager";
import { CENTER, Component, type DisplayObject, FILL, group, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { lock } from "@/widgets/theme";

const BREAK_MS = 800;

const sealSkin = skin("UnveilSeal", () => {
  const lockImg = lock({ ...CENTER, width: 40, height: 40 });
  const callEffect = loopingEffect(CENTER);
  const breakGroup = group({ ...CENTER, width: 0, height: 0 });
  return { root: group(FILL, callEffect, lockImg, breakGroup), parts: { lockImg, callEffect, breakGroup } };
});

/** Lies over a place that has yet to be unveiled: a lock or, once a tap can break it, a light. */
export class UnveilSeal extends Component<PartsOf<typeof sealSkin>> {
  private breaking = false;

  constructor() {
    super(sealSkin);
    this.touchChildren = false;
  }

  get isBreaking(): boolean {
    return this.breaking;
  }

  set state(state: "open" | "ready" | "locked") {
    const { lockImg, callEffect } = this.parts;
    lockImg.visible = state === "locked";
    callEffect.key = state === "ready" ? EffectData.TONGYONG : undefined;
  }

  /** Breaks the seal. What it lay on then shines, and the callback runs, unless its screen has been left meanwhile. */
  break(place: DisplayObject, done: () => void): void {
    if (this.breaking) return;
    this.breaking = true;
    this.state = "open";
    this.parts.breakGroup.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA));
    ClockManager.setTimeout(
      () => {
        this.breaking = false;
        goldFlash(place);
        done();
      },
      this,
      BREAK_MS,
    );
  }
}
