import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { Layer } from "@/core/ui/layers/Layer";
import { GMath, type XY } from "@/core/utils/GMath";
import { Container, image } from "@/engine";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A score icon has reached the score display. */
    GAIN_ACTION_OVER: [type: number, score: number];
  }
}

const ICON_CENTRE = 26;
/** It grows until the first of these ticks, hovers until the second, and then flies. */
const GROWN_TICK = 50;
const TAKE_OFF_TICK = 100;
const RISE_PER_TICK = 0.04;
const BOB = { height: 5, radiansPerTick: 0.1 };

/** The icon that flies from a fallen monster to the score display of a camp. */
export class ExpGainAction extends Container {
  private static pool: ExpGainAction[] = [];
  private static readonly flying = new Set<ExpGainAction>();

  private readonly icon = this.addChild(image({ anchorOffsetX: ICON_CENTRE, anchorOffsetY: ICON_CENTRE }));
  private type = 1;
  private score = 0;
  private target: XY = { x: 0, y: 0 };
  /** Pixels a tick. */
  private speed = 0;
  private enterFrame = 0;

  /** Starts at a point of the map, and ends at a point of the stage. */
  static do(type: number, score: number, from: XY, to: XY, layer?: Layer, speed?: number): ExpGainAction {
    const action = ExpGainAction.pool.pop() ?? new ExpGainAction();
    action.start(type, score, GApp.avatarLayer.localToGlobal(from.x, from.y), to, layer, speed);
    return action;
  }

  /** Also takes those off the stage that are on their way. */
  static clearPool(): void {
    for (const action of [...ExpGainAction.pool.splice(0), ...ExpGainAction.flying]) action.dispose();
  }

  start(type: number, score: number, from: XY, to: XY, layer: Layer = Layer.MapOverlay, speed = 4): void {
    const { x, y } = App.layer.pointIn(layer, from);
    this.type = type || 1;
    this.score = score;
    this.target = App.layer.pointIn(layer, to);
    this.speed = speed;
    this.enterFrame = 0;
    this.set({ x, y, scaleX: 0, scaleY: 0 });
    this.icon.set({ source: `expmap_json.em_score_${this.type}_png`, y: 0 });
    App.layer.addToLayer(this, layer);
    ExpGainAction.flying.add(this);
    App.enterFrame.registeEnterFrame(this.step, this);
  }

  stop(): void {
    App.enterFrame.unRegisteEnterFrame(this.step, this);
    ExpGainAction.flying.delete(this);
    this.removeFromParent();
  }

  override dispose(): void {
    this.stop();
    super.dispose();
  }

  private step(): void {
    const tick = ++this.enterFrame;
    if (tick <= GROWN_TICK) {
      this.scaleX = this.scaleY = tick / GROWN_TICK;
      this.y -= RISE_PER_TICK;
      return;
    }
    this.icon.y = -BOB.height * (1 + Math.cos((tick - GROWN_TICK - 1) * BOB.radiansPerTick));
    if (tick > TAKE_OFF_TICK) this.fly();
  }

  private fly(): void {
    const { x, y } = this.target;
    const share = this.speed / GMath.distance(this.x, this.y, x, y);
    if (share < 1) {
      this.x += (x - this.x) * share;
      this.y += (y - this.y) * share;
      return;
    }
    this.set({ x, y }).stop();
    ExpGainAction.pool.push(this);
    DispatcherManager.dispatch(GEvent.GAIN_ACTION_OVER, this.type, this.score);
  }
}
