import { singleton } from "@/core/utils/singleton";
import { Group, type Stage } from "@/engine";

/** The root of all that the login part shows. It covers the stage, and with it the main part while that starts. */
export class SmallLoading extends Group {
  static get instance(): SmallLoading {
    return singleton(SmallLoading);
  }

  cover(stage: Stage): void {
    const fitStage = () => this.set({ width: stage.stageWidth, height: stage.stageHeight });
    this.set({ touchEnabled: true, touchThrough: false });
    fitStage();
    stage.on("resize", fitStage);
    this.own(() => stage.off("resize", fitStage));
    stage.addChild(this);
  }
}
