import { Bitmap, type Texture, ticker } from "@/engine";

const DEFAULT_INTERVAL_MS = 100;

/** A frame animation. Frames go by the time passed, so a slow device skips some. A counted play emits `complete`. */
export class LoadingMeanEffect extends Bitmap {
  playing = false;

  private frames: readonly Texture[] = [];
  private interval = DEFAULT_INTERVAL_MS;
  private loop = 0;
  private startTime = 0;

  constructor() {
    super();
    this.own(() => this.stop());
  }

  textureData(frames: readonly Texture[], interval = DEFAULT_INTERVAL_MS): void {
    this.frames = frames;
    this.interval = interval;
    this.texture = frames[0] ?? null;
    this.invalidateSize();
  }

  /** @param loop The number of passes; 0 is without end. */
  play(loop = 0): void {
    if (this.disposed) return;
    this.loop = loop;
    this.startTime = ticker.now;
    this.playing = true;
    ticker.add(this.showFrame, this);
  }

  stop(): void {
    this.playing = false;
    ticker.remove(this.showFrame, this);
  }

  private showFrame(): void {
    const { length } = this.frames;
    if (length === 0) return;
    const frame = Math.floor((ticker.now - this.startTime) / this.interval);
    if (this.loop > 0 && frame >= this.loop * length) {
      this.stop();
      this.emit("complete");
    } else {
      this.texture = this.frames[frame % length] ?? null;
    }
  }
}
