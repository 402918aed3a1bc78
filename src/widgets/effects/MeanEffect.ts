import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { EffectUICache } from "@/core/resources/caches/EffectUICache";
import { Bitmap, Container, Rectangle, ROUNDING_MS, type Texture } from "@/engine";

/** The share of a frame's height that lies above the effect's origin. */
const ABOVE_ORIGIN = { top: 0, middle: 0.5, bottom: 1 } as const;

/**
 * Plays a strip effect, with the frames' top-left corner at its origin. A counted play ends in `complete`, also when it
 * is hidden or its strip is missing.
 */
export class MeanEffect extends Container {
  playing = false;
  /** Whether the effect measures as large as its frames; otherwise it takes no room in a layout. */
  calculateRect = true;
  verticalAlign: keyof typeof ABOVE_ORIGIN = "top";

  private readonly bitmap = this.addChild(new Bitmap());
  private _key = "";
  /** Absent until the strip has arrived. */
  private frames: readonly Texture[] | undefined;
  private interval = StaticData.PLAY_UI_INTERVAL;
  private loops = 0;
  private startTime = 0;
  private onInstalled: (() => void) | undefined;

  constructor() {
    super();
    this.touchEnabled = false;
    this.own(() => this.releaseStrip());
  }

  get key(): string {
    return this._key;
  }

  /** @param loops 0 plays without end. */
  start(key: string, interval = StaticData.PLAY_UI_INTERVAL, loops = 0): void {
    if (this.disposed) return;
    this.interval = interval > 0 ? interval : StaticData.PLAY_UI_INTERVAL;
    this.play(loops);
    if (key === this._key) {
      if (this.frames) this.install(this.frames, key);
      return;
    }
    this.releaseStrip();
    this._key = key;
    EffectUICache.instance.getEffectSheet(key, this.install, this);
  }

  /** Plays the strip again from its first frame. */
  play(loops = 0): void {
    this.loops = loops;
    this.playing = true;
    this.startTime = GApp.timer;
    this.bitmap.visible = true;
    this.bitmap.texture = this.frames?.[0] ?? null;
    GApp.enterFrameMgr.registeEnterFrame(this.update, this);
  }

  /** Holds the present frame. */
  stop(): void {
    this.playing = false;
    GApp.enterFrameMgr.unRegisteEnterFrame(this.update, this);
  }

  setBmpWidth(width: number): void {
    this.bitmap.width = width;
    this.invalidateSize();
  }

  setBmpHeight(height: number): void {
    this.bitmap.height = height;
    this.align();
  }

  setScale9Grid(x: number, y: number, width: number, height: number): void {
    this.bitmap.scale9Grid = new Rectangle(x, y, width, height);
  }

  /** Calls back whenever a strip has arrived, which is when the effect knows its size. */
  setCallBack(callback: () => void, receiver?: unknown): void {
    this.onInstalled = () => callback.call(receiver);
  }

  protected override measureWidth(): number {
    return this.calculateRect ? this.bitmap.width : 0;
  }

  protected override measureHeight(): number {
    return this.calculateRect ? this.bitmap.height : 0;
  }

  private install(frames: readonly Texture[], key: string): void {
    if (key !== this._key) return;
    this.frames = frames;
    this.startTime = GApp.timer;
    this.bitmap.texture = frames[0] ?? null;
    this.align();
    this.onInstalled?.();
  }

  private align(): void {
    this.bitmap.y = -this.bitmap.height * ABOVE_ORIGIN[this.verticalAlign];
    this.invalidateSize();
  }

  private update(): void {
    const { frames } = this;
    if (!frames) return;
    const frameNumber = Math.floor((GApp.timer - this.startTime + ROUNDING_MS) / this.interval);
    if (this.loops > 0 && frameNumber >= this.loops * frames.length) {
      this.stop();
      this.bitmap.visible = false;
      this.emit("complete");
    } else if (this.visibleOnStage) {
      this.bitmap.texture = frames[frameNumber % frames.length] ?? null;
    }
  }

  private releaseStrip(): void {
    this.bitmap.texture = null;
    this.frames = undefined;
    if (this._key) EffectUICache.instance.delCache(this._key);
    this._key = "";
  }
}
