import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import { Bitmap, type Texture } from "@/engine";

/** A figure that after-images can follow. */
export interface GhostSource {
  /** Where its current frame is drawn on the map, before any mirroring. */
  readonly gx: number;
  readonly gy: number;
  /** -1 while it is mirrored. */
  readonly gscaleX: number;
  readonly ghost?: Bitmap;
}

interface Snapshot {
  texture: Texture | null;
  x: number;
  y: number;
  scaleX: number;
}

const FIRST_ALPHA = 0.5;
const ALPHA_STEP = 0.05;

/** A chain of after-images. Each link shows what the one before it showed a moment ago, a little fainter. */
export class GhostView extends Bitmap {
  private body?: GhostSource;
  private next?: GhostView;
  private remembered?: Snapshot;
  private playing = true;
  private stoppedFrames = 0;

  constructor(readonly index = 0) {
    super();
    this.alpha = FIRST_ALPHA - ALPHA_STEP * index;
    this.own(() => this.next?.dispose());
  }

  start(body: GhostSource): void {
    this.body = body;
    this.stoppedFrames = 0;
    for (let link: GhostView | undefined = this; link; link = link.next) link.playing = true;
    GApp.enterFrameMgr.registeEnterFrame2(this.follow, this);
  }

  /** The links then vanish one a frame, beginning at the head. */
  stop(): void {
    this.playing = false;
  }

  private follow(): void {
    if (!this.body?.ghost) return;
    const { ghost, gx, gy, gscaleX } = this.body;
    const x = gscaleX < 0 ? gx - 4 * ghost.x - ghost.width : gx;
    this.take({ texture: ghost.texture, x, y: gy, scaleX: gscaleX });
    if (this.playing || ++this.stoppedFrames <= GConfig.GHOST_NUM) return;
    GApp.enterFrameMgr.unRegisteEnterFrame2(this.follow, this);
    for (let link: GhostView | undefined = this; link; link = link.next) {
      link.remembered = undefined;
      link.removeFromParent();
    }
  }

  private take(snapshot: Snapshot): void {
    if (this.remembered?.texture) {
      if (this.index < GConfig.GHOST_NUM) this.next ??= new GhostView(this.index + 1);
      this.next?.take(this.remembered);
    }
    this.remembered = { ...snapshot, texture: this.texture };
    if (this.playing) {
      Object.assign(this, snapshot);
      GApp.avatarLayer.addEffect(this, true);
    } else {
      this.removeFromParent();
      this.next?.stop();
    }
  }
}
