import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import { Bitmap, type Texture } from "@/engine";
import { AvatarConsts, type Direction, type PartKey } from "../AvatarConsts";
import { AvatarSheetCache } from "../sheets/AvatarSheetCache";
import type { AvatarSheetVO } from "../sheets/AvatarSheetVO";
import { findSheet } from "../sheets/findSheet";
import type { PartEffect, SheetTraits } from "../sheets/format";

const DEFAULT_HEAD_HEIGHT = 100;

/** Standing and walking repeat; every other action holds its last frame. */
export function isLooping(action: string): boolean {
  return action === AvatarConsts.ACTION_STAND || action === AvatarConsts.ACTION_WALK;
}

/**
 * One layer of a figure, drawn with its feet at its parent's origin. While the next sheet loads it keeps its last
 * picture, so a figure never blinks out in mid-fight.
 */
export class AvatarPart extends Bitmap {
  partKey: PartKey = AvatarConsts.PART_BODY;
  /** When the action began, by the frame clock. */
  startTime = 0;

  private _model = "";
  private _action: string = AvatarConsts.ACTION_STAND;
  private _direction: Direction = AvatarConsts.R_B;
  private _frame = 0;
  private _lift = 0;
  private key = "";
  private frames: readonly Texture[] = [];
  private traits: SheetTraits = {};

  constructor() {
    super();
    this.exactHit = true;
  }

  get model(): string {
    return this._model;
  }

  set model(model: string) {
    if (!model || model === this._model) return;
    this._model = model;
    this.redraw();
  }

  get action(): string {
    return this._action;
  }

  set action(action: string) {
    this.setState(action, this._direction);
  }

  /** The art direction, 1 to 5. */
  get direction(): Direction {
    return this._direction;
  }

  set direction(direction: Direction) {
    this.setState(this._action, direction);
  }

  /** Frames since the action began, as a fraction. */
  get frame(): number {
    return this._frame;
  }

  set frame(frame: number) {
    this._frame = frame;
    const count = this.frames.length;
    if (count === 0) return;
    const loops = this.traits.loops || isLooping(this._action);
    const index = loops ? Math.floor(frame) % count : Math.min(Math.floor(frame), count - 1);
    this.texture = this.frames[index] ?? null;
  }

  /** 0 until the sheet has loaded. */
  get frameSize(): number {
    return this.frames.length;
  }

  /** How far the part is raised off the ground, as on a mount. */
  set lift(height: number) {
    if (height === this._lift) return;
    this.y += this._lift - height;
    this._lift = height;
  }

  get heady(): number {
    return (this.traits.heady ?? DEFAULT_HEAD_HEIGHT) + this._lift;
  }

  get seat(): number {
    return this.traits.seat ?? 0;
  }

  get otherAction(): string | undefined {
    return this.traits.otherAction;
  }

  get effect(): PartEffect | undefined {
    return this.traits.effect;
  }

  setState(action: string, direction: Direction): void {
    const shown = this.shownAction(action);
    if (shown === this._action && direction === this._direction) return;
    this._action = shown;
    this._direction = direction;
    this.redraw();
  }

  /** Begins an action. A repeating one that is under way just goes on. */
  play(action: string, startTime: number): void {
    if (this.shownAction(action) !== this._action || !isLooping(this._action)) {
      this.startTime = startTime;
      this._frame = 0;
    }
    this.action = action;
  }

  /** Shows the frame that is due by the frame clock. */
  advance(interval: number): void {
    this.frame = (GApp.timer - this.startTime) / interval;
  }

  /** Has the art of a coming action fetched ahead. */
  expect(action: string, direction: Direction): void {
    if (this._model) AvatarSheetCache.instance.getDisplay(this.sheetOf(this.shownAction(action), direction));
  }

  recycle(): void {
    this.releaseSheet();
    this.texture = null;
    this.traits = {};
    this._model = "";
    this._action = AvatarConsts.ACTION_STAND;
    this._frame = this._lift = 0;
  }

  /** What the part does when its figure does `action`. */
  protected shownAction(action: string): string {
    return action;
  }

  /** Where to look for the model, in order. */
  protected get folders(): [string, ...string[]] {
    return [GConfig.PATH_AVATAR];
  }

  protected override disposeContent(): void {
    this.releaseSheet();
    super.disposeContent();
  }

  private redraw(): void {
    if (!this._model) return;
    const key = this.sheetOf(this._action, this._direction);
    if (key === this.key) return;
    this.releaseSheet();
    this.key = key;
    AvatarSheetCache.instance.addCache(key);
    AvatarSheetCache.instance.getDisplay(key, this.onSheet, this);
  }

  private sheetOf(action: string, direction: Direction): string {
    return findSheet(this.folders, this._model, this.partKey, action, direction);
  }

  private onSheet({ ttfs, jsonObj }: AvatarSheetVO): void {
    const [first] = ttfs;
    this.frames = ttfs;
    this.traits = jsonObj;
    if (!first) {
      this.texture = null;
      return;
    }
    this.x = -first.width / 2;
    this.y = -(jsonObj.footy ?? first.height) - this._lift;
    this.frame = this._frame;
  }

  private releaseSheet(): void {
    if (!this.key) return;
    AvatarSheetCache.instance.clearDisplay(this.key, this.onSheet, this);
    AvatarSheetCache.instance.delCache(this.key);
    this.key = "";
    this.frames = [];
  }
}
