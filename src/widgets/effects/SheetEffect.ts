import { GApp } from "@/core/GApp";
import { Container, ROUNDING_MS } from "@/engine";
import { EffectCache } from "./EffectCache";
import type { EffectItemVO } from "./EffectItemVO";
import { EffectLayer } from "./EffectLayer";
import type { EffectSheetData } from "./EffectSheetData";
import { FACING_DOWN } from "./effectFormat";

const DEFAULT_INTERVAL = 100;

/**
 * Plays the layers of an effect sheet round its origin. After the last pass it emits `complete`, also when it is hidden
 * or its art is missing.
 *
 * A subclass may override `completeHandler` (the sheet is there), `complete` (a pass has ended), `finish` (the last one
 * has) and, to be stepped by something other than the frame list, `joinTicks` and `leaveTicks`.
 */
export class SheetEffect extends Container {
  playing = false;
  /** Milliseconds a frame; 0 takes the sheet's own. */
  playInterval = 0;
  /** Keeps the layers marked `below` inside the effect. Clear it to have them in `belowLayer` instead. */
  belowDisable = true;
  /** Also shows, where it stands, what would run along the ground of a map. */
  inPlace = false;

  protected direction = FACING_DOWN;
  /** 0 or less plays without end. */
  protected loops = 0;
  protected passesLeft = 0;
  protected startTime = 0;
  protected sheet: EffectSheetData | undefined;

  private _key = "";
  private _belowLayer: Container | undefined;
  private interval = DEFAULT_INTERVAL;
  private passDuration = 0;
  private scaleBeforeMirror: number | undefined;
  private readonly layers: EffectLayer[] = [];

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    this.own(() => {
      this.stop();
      this._belowLayer?.dispose();
    });
  }

  /** The effect that is loading or playing; empty when idle. */
  get key(): string {
    return this._key;
  }

  /** For the owner to place beneath a figure. */
  get belowLayer(): Container {
    this._belowLayer ??= new Container();
    return this._belowLayer;
  }

  /** Loads the sheet if need be, and plays it from its first frame. */
  start(key: string, direction = FACING_DOWN, loops = 1): void {
    this.stop();
    if (this.disposed) return;
    this._key = key;
    this.direction = direction;
    this.loops = loops;
    this.passesLeft = loops;
    EffectCache.instance.addCache(key);
    EffectCache.instance.getDisplay(key, this.completeHandler, this);
  }

  /** Ends the effect, or its wait for the sheet, without `complete`. */
  stop(): void {
    this.unregister();
    if (!this._key) return;
    EffectCache.instance.clearDisplay(this._key, this.completeHandler, this);
    EffectCache.instance.delCache(this._key);
    this._key = "";
    this.sheet = undefined;
  }

  /** One tick. */
  update(): void {
    if (!this.playing) return;
    if (GApp.timer - this.startTime >= this.passDuration - ROUNDING_MS) this.complete();
    if (this.playing && this.visibleOnStage) this.drawFrames();
  }

  recycle(): void {
    this.stop();
    this.playInterval = 0;
    this.belowDisable = true;
    this.inPlace = false;
    this.scaleBeforeMirror = undefined;
    this._belowLayer?.removeFromParent();
  }

  protected completeHandler(sheet: EffectSheetData): void {
    const record = sheet.getBySkillByDir(this.direction);
    this.sheet = sheet;
    this.mirror(record?.scaleX === -1);
    this.showItems(record?.items.filter((item) => this.plays(item)) ?? []);
    this.register();
  }

  /** Hook: whether this player shows a layer of the sheet. */
  protected plays(item: EffectItemVO): boolean {
    return this.inPlace || item.impaleSpeed <= 0;
  }

  /** Lays out these layers and begins a pass. */
  protected showItems(items: readonly EffectItemVO[]): void {
    this.clearLayers();
    this.interval = this.playInterval || this.sheet?.ftime || DEFAULT_INTERVAL;
    this.passDuration = Math.max(this.interval, ...items.map((item) => item.delay + item.duration(this.interval)));
    for (const item of items.toSorted((a, b) => Number(b.below) - Number(a.below))) {
      const layer = EffectLayer.take();
      this.layers.push(layer);
      layer.show(item);
      (item.below && !this.belowDisable ? this.belowLayer : this).addChild(layer);
    }
    this.startTime = GApp.timer;
    this.drawFrames();
  }

  protected register(): void {
    this.playing = true;
    this.joinTicks();
  }

  protected unregister(): void {
    if (this.playing) this.leaveTicks();
    this.playing = false;
    this.clearLayers();
  }

  protected joinTicks(): void {
    GApp.enterFrameMgr.registeEnterFrame(this.update, this);
  }

  protected leaveTicks(): void {
    GApp.enterFrameMgr.unRegisteEnterFrame(this.update, this);
  }

  protected complete(): void {
    if (this.loops > 0 && --this.passesLeft <= 0) this.finish();
    else this.startTime = GApp.timer;
  }

  protected finish(): void {
    this.stop();
    this.emit("complete");
  }

  private drawFrames(): void {
    const passTime = GApp.timer - this.startTime;
    for (const layer of this.layers) layer.seek(passTime, this.interval);
  }

  private clearLayers(): void {
    while (this.layers.length > 0) this.layers.pop()?.giveBack();
  }

  /** The caller's own scale gives way to a mirrored record, and comes back with the next one that is not. */
  private mirror(mirrored: boolean): void {
    const ownScale = this.scaleBeforeMirror ?? this.scaleX;
    this.scaleBeforeMirror = mirrored ? ownScale : undefined;
    this.scaleX = mirrored ? -1 : ownScale;
  }
}
