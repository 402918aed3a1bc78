import { GApp } from "@/core/GApp";
import type { DamageTypes } from "@/core/utils/damageTypes";
import type { Area } from "@/core/utils/GMath";
import { GlyphRow } from "@/engine";
import type { Motion } from "../visuals/Motion";
import { numberRoom } from "./numberRoom";

/** What a number knows of its hit. */
export interface DamageRecord {
  type?: DamageTypes;
  /** A signed horizontal factor, from the direction of the blow. */
  angleXY?: number;
  /** How many pieces the hit is split into, and which of them this is, counted from 1. */
  totalStep?: number;
  currentStep?: number;
  /** From 0.2 to 0.8, and the same for all pieces of a hit. */
  seed?: number;
}

const NO_RECORD: DamageRecord = {};

/** A number that moves by its class's motion and then disposes itself. Pooled. */
export abstract class DamageView2 extends GlyphRow {
  /** The style's size, by which the motion's scale is multiplied. */
  size = 1;

  protected abstract readonly motion: Motion;
  /** See `registerDamage` of the avatar layer. */
  protected readonly level: number = 0;
  /** What the motion's moves are multiplied by. */
  protected driftX = 1;
  protected driftY = 1;

  private tick = 0;
  private startX = 0;
  private startY = 0;

  start(x: number, y: number, record?: DamageRecord | number): void {
    this.tick = 0;
    this.anchorOffsetX = Math.floor(this.width / 2);
    this.anchorOffsetY = Math.floor(this.height / 2);
    this.initPos(typeof record === "object" ? record : NO_RECORD);
    const { area } = this;
    const start = numberRoom.enter(this, { x, y }, area, this.pathOf(area));
    this.startX = start.x;
    this.startY = start.y;
    GApp.avatarLayer.registerDamage(this, this.level);
    this.takePose();
  }

  update(): void {
    this.tick++;
    this.takePose();
  }

  recycle(): void {
    numberRoom.leave(this);
    GApp.avatarLayer.unregisterDamage(this);
  }

  private get area(): Area {
    const [width, height] = [this.width * this.size, this.height * this.size];
    return { x: -width / 2, y: -height / 2, width, height };
  }

  /** The area, and the way that it drifts to one side. */
  private pathOf(area: Area): Area {
    const reach = this.motion.reachX * this.driftX;
    return { ...area, x: area.x + Math.min(0, reach), width: area.width + Math.abs(reach) };
  }

  /** Hook: sets the drift. */
  protected initPos(_record: DamageRecord): void {}

  private takePose(): void {
    const pose = this.motion.at(this.tick);
    if (!pose) {
      this.dispose();
      return;
    }
    this.x = this.startX + pose.x * this.driftX;
    this.y = this.startY + pose.y * this.driftY;
    this.scaleX = this.scaleY = pose.scale * this.size;
    this.alpha = pose.alpha;
  }
}
