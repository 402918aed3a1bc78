import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { Bitmap, Container, type Texture } from "@/engine";

const FULL_TURN = 360;

/** A picture that turns about the effect's origin at a fixed speed. */
export class RotateEffect extends Container {
  private readonly bitmap = this.addChild(new Bitmap());
  private startTime = 0;
  private msPerDegree = 1;
  private anticlockwise = false;

  /** Without a new texture it goes on with the one it has; with neither, it disposes itself. */
  start(texture?: Texture, msPerDegree = StaticData.PLAY_UI_INTERVAL, anticlockwise = false): void {
    const shown = texture ?? this.bitmap.texture;
    if (!shown) {
      this.dispose();
      return;
    }
    this.bitmap.set({ texture: shown, x: -shown.width / 2, y: -shown.height / 2 });
    this.startTime = GApp.timer;
    this.msPerDegree = Math.max(Math.floor(msPerDegree), 1);
    this.anticlockwise = anticlockwise;
    App.enterFrame.registeEnterFrame(this.turn, this);
  }

  stop(): void {
    App.enterFrame.unRegisteEnterFrame(this.turn, this);
  }

  private turn(): void {
    if (!this.stage) return;
    const angle = Math.floor(((GApp.timer - this.startTime) / this.msPerDegree) % FULL_TURN);
    this.rotation = this.anticlockwise ? FULL_TURN - angle : angle;
  }
}
