import { GApp } from "@/core/GApp";
import { Container, drawQueue } from "@/engine";
import { clamp } from "@/engine/math";
import { AvatarConsts, type Direction, type PartKey } from "../AvatarConsts";
import { AvatarHelp } from "../AvatarHelp";
import type { Model } from "../sheets/format";
import { type AvatarPart, isLooping } from "./AvatarPart";

/** A figure off the ground floats up and down by this many pixels, once in so many milliseconds. */
const HOVER = { height: 3, period: 1800 };
/** How high one hovers that has no mount. It rises and sinks by a pixel a tick. */
const HOVER_LIFT = 16;

/** What figures on screens and avatars on the map share: parts that act and turn as one. The origin is at the feet. */
export abstract class LayeredView extends Container {
  /** Milliseconds per frame. */
  abstract playInterval: number;

  protected readonly _partDict = new Map<PartKey, AvatarPart>();
  /** Holds the parts, so that mirroring turns the model and nothing else. */
  protected readonly _modelSpr = this.addChild(new Container());
  protected _action: string = AvatarConsts.ACTION_STAND;
  protected _actionStart = GApp.timer;
  protected _direction5: Direction = AvatarConsts.R_B;
  private _direction8: Direction = AvatarConsts.R_B;
  private _scale = 1;
  /** Off the ground, unless it lies dead. */
  hovers = false;
  private aloft = 0;
  /** How high the figure is, by its mount or by itself. */
  private seat = 0;

  constructor() {
    super();
    this.own(() => drawQueue.remove(this.animate));
  }

  get scale(): number {
    return this._scale;
  }

  set scale(scale: number) {
    this._scale = this.scaleX = this.scaleY = scale;
  }

  get direction8(): Direction {
    return this._direction8;
  }

  set direction8(direction: Direction) {
    if (direction === this._direction8) return;
    this._direction8 = direction;
    this._direction5 = AvatarHelp.direction2res(direction);
    this._modelSpr.scaleX = AvatarHelp.direction2mirror(direction);
    for (const part of this._partDict.values()) part.direction = this._direction5;
    this.restack();
  }

  /** Puts a model on a part; an empty one takes the part off. */
  updatePart(model: Model, key: PartKey | "" = AvatarConsts.PART_BODY): void {
    if (!key || this.disposed) return;
    const part = this._partDict.get(key);
    if (model) {
      (part ?? this.addPart(key)).model = String(model);
    } else if (part) {
      this._partDict.delete(key);
      part.dispose();
    }
    this.pose();
  }

  setAction(action: string): void {
    if (action !== this._action || !this.holdsPose) this._actionStart = GApp.timer;
    this._action = action;
    this.pose();
  }

  /** Has the art of coming actions fetched ahead, as seen from one of the five sides that have any. */
  expect(actions: readonly string[], direction: Direction): void {
    for (const part of this._partDict.values()) for (const action of actions) part.expect(action, direction);
  }

  update(): void {
    const mount = this._partDict.get(AvatarConsts.PART_MOUNT);
    const isRising = this.hovers && this._action !== AvatarConsts.ACTION_DIE;
    this.aloft = clamp(this.aloft + (isRising ? 1 : -1), 0, HOVER_LIFT);
    this.seat = mount?.visible ? mount.seat : this.aloft;
    for (const part of this._partDict.values()) if (part !== mount) part.lift = this.seat;
    drawQueue.add(this.animate);
  }

  protected get frameInterval(): number {
    return this.playInterval;
  }

  protected get _bodyPart(): AvatarPart | undefined {
    return this._partDict.get(AvatarConsts.PART_BODY);
  }

  /** Standing, walking and lying dead last until the next action; all else plays once. */
  protected get holdsPose(): boolean {
    return isLooping(this._action) || this._action === AvatarConsts.ACTION_DIE;
  }

  protected abstract createPart(key: PartKey): AvatarPart;

  /** Bottom to top. Parts that it does not name go on top. */
  protected abstract get stacking(): readonly PartKey[];

  /** The action of one part while the figure does its own. */
  protected actionOf(_key: PartKey): string {
    return this._action;
  }

  protected pose(): void {
    for (const [key, part] of this._partDict) part.play(this.actionOf(key), this._actionStart);
  }

  protected override disposeContent(): void {
    // Pooled parts go on to serve other figures.
    this._partDict.clear();
    super.disposeContent();
  }

  /** Which frame shows matters to the picture alone, so ticks that nobody draws are spared it. */
  private readonly animate = (): void => {
    const { frameInterval } = this;
    this._modelSpr.y = this.seat && HOVER.height * Math.sin((2 * Math.PI * GApp.timer) / HOVER.period);
    for (const part of this._partDict.values()) part.advance(frameInterval);
  };

  private addPart(key: PartKey): AvatarPart {
    const part = this._modelSpr.addChild(this.createPart(key));
    part.partKey = key;
    part.startTime = this._actionStart;
    part.setState(this.actionOf(key), this._direction5);
    this._partDict.set(key, part);
    this.restack();
    return part;
  }

  private restack(): void {
    const { stacking } = this;
    for (const [key, part] of this._partDict) {
      part.zIndex = stacking.includes(key) ? stacking.indexOf(key) : stacking.length;
    }
    this._modelSpr.sortChildren();
  }
}
