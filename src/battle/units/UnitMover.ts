import { GApp } from "@/core/GApp";
import { GMath, type XY } from "@/core/utils/GMath";
import { ROUNDING_MS } from "@/engine";
import type { BonesView } from "@/widgets/bones/BonesView";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { AvatarHelp } from "@/world/avatar/AvatarHelp";
import type { BattleAvatarView } from "@/world/avatar/views/BattleAvatarView";
import type { ActionBase } from "../actions/ActionBase";
import { ActionId } from "../actions/ActionId";
import { BattleAction } from "../actions/BattleAction";
import type { BattleAvo, WayPoint } from "../records/BattleAvo";

export type UnitFigure = BattleAvatarView | BonesView;

const { ACTION_STAND, ACTION_WALK, ACTION_ROTATE, ACTION_ATTACK_I, ACTION_HIT } = AvatarConsts;

const DEFAULT_WAIT = 200;

/** The pose in which each movement action carries a figure. */
const CARRIED_POSES: Readonly<Record<number, string>> = {
  [ActionId.Jump]: ACTION_ROTATE,
  [ActionId.Sprint]: ACTION_ATTACK_I,
  [ActionId.Flash]: ACTION_HIT,
  [ActionId.SlowDown]: ACTION_STAND,
  [ActionId.SpeedUp]: ACTION_STAND,
};

/**
 * The half of a unit's handler that moves it. A unit does one thing at a time: it walks, is carried by a movement
 * action, or is busy until a set time. Each ends in one call of `actionOver`.
 */
export abstract class UnitMover<Data extends BattleAvo, Figure extends UnitFigure> {
  /** Pixels per frame. */
  speed = 0;
  /** Busy: walking waits. */
  protected _onaction = false;
  /** The end of the last action has been announced. */
  protected _actionOver = true;
  /** When the current attack or wait ends on the frame clock, or 0. */
  protected _waitEndTime = 0;

  /** The list as it was given, and those of its points that are still ahead. */
  private _paths: WayPoint[] | undefined;
  private ahead: WayPoint[] = [];
  private isStriding = false;
  private _arcAction: ActionBase | undefined;

  constructor(
    protected readonly _avo: Data,
    readonly avatar: Figure,
  ) {}

  get data(): Data {
    this._avo.x = this.x;
    this._avo.y = this.y;
    return this._avo;
  }

  get x(): number {
    return this.avatar.x;
  }

  get y(): number {
    return this.avatar.y;
  }

  get paths(): WayPoint[] | undefined {
    return this._paths;
  }

  /** The list is not changed by walking it. Giving it again meanwhile does nothing. */
  set paths(paths: WayPoint[] | undefined) {
    if (paths === this._paths) return;
    this._paths = paths;
    this.computePaths(paths ?? []);
  }

  initPos({ x, y }: XY): void {
    this.avatar.x = x;
    this.avatar.y = y;
  }

  toPoint(point: WayPoint): void {
    this.paths = [point];
  }

  /** Where so many ticks of walking take it, or at most the next turn of its way. */
  pointAhead(ticks: number): XY {
    const { x, y } = this;
    const [next] = this.ahead;
    if (!next || next.a || this._onaction) return { x, y };
    const way = Math.min(ticks * this.speed, GMath.distance(x, y, next.x, next.y));
    return GMath.towardSource(x, y, next.x, next.y, way);
  }

  /** Stops and idles, without asking for another action. */
  wait(): void {
    this.paths = undefined;
    this._arcAction?.dispose();
    this.initAction();
  }

  /** Idles for a while, and then asks for the next action. */
  waitNextAction(ms = DEFAULT_WAIT): void {
    this.paths = undefined;
    this._onaction = true;
    this._actionOver = false;
    this._waitEndTime = GApp.timer + Math.max(ms, 1);
  }

  face(point: XY): void {
    if (point.x === this.x && point.y === this.y) return;
    this.avatar.direction8 = AvatarHelp.getDirection8(this.x, this.y, point.x, point.y);
  }

  setAction(action: string): void {
    this.isStriding = action === ACTION_WALK;
    this.avatar.setAction(action);
  }

  /** Lets a movement action carry the unit towards a point. For any other action it only turns, and answers false. */
  acrAction(actionId: number, x: number, y: number): boolean {
    this.face({ x, y });
    const pose = CARRIED_POSES[actionId];
    if (!pose) return false;
    this._arcAction?.dispose();
    this.setAction(pose);
    this._actionOver = false;
    this._onaction = true;
    this.avatar.acrAction();
    this._arcAction = BattleAction.instance.do(actionId, this.avatar, x, y, () => this.acrOver());
    return true;
  }

  acrOver(): void {
    this._arcAction = undefined;
    this._onaction = this._waitEndTime > 0;
    this.avatar.acrOver();
  }

  /** Hook for the kinds that change or report the points. */
  protected computePaths(points: readonly WayPoint[]): void {
    this.ahead = [...points];
    if (points.length > 0) this._actionOver = false;
    else this.halt();
  }

  protected initAction(): void {
    this._onaction = false;
    this._actionOver = true;
    this._waitEndTime = 0;
  }

  /** The unit is free again. Kinds add what it does next. */
  protected actionOver(): void {
    this.initAction();
  }

  /** One frame of whatever the unit is doing. */
  protected act(): void {
    if (this._waitEndTime > 0 && GApp.timer + ROUNDING_MS >= this._waitEndTime) {
      this._waitEndTime = 0;
      this._onaction = false;
    }
    if (this._onaction) return;
    const [next] = this.ahead;
    if (next) {
      this.playWalk(next);
    } else if (!this._actionOver) {
      this._paths = undefined;
      this.actionOver();
      // Only now, so that a walk that follows at once does not break the stride.
      if (this.ahead.length === 0) this.halt();
    }
  }

  protected halt(): void {
    if (this.isStriding) this.setAction(ACTION_STAND);
  }

  private playWalk(point: WayPoint): void {
    if (point.a && this.acrAction(point.a, point.x, point.y)) {
      this.ahead.shift();
      return;
    }
    const dx = point.x - this.x;
    const dy = point.y - this.y;
    const distance = Math.hypot(dx, dy);
    if (distance <= this.speed) {
      this.initPos(point);
      this.ahead.shift();
      return;
    }
    this.face(point);
    if (!this.isStriding) this.setAction(ACTION_WALK);
    this.avatar.x += (dx / distance) * this.speed;
    this.avatar.y += (dy / distance) * this.speed;
  }
}
