import { GConfig } from "@/core/GConfig";
import { usable } from "@/core/utils/basics";
import { STAND_ACTION } from "@/engine";
import { avatarLayerSlot } from "./avatarLayerSlot";
import { BonesDisplay } from "./BonesDisplay";

/** Skeletal models are drawn facing down and right, and never turn. */
const DIRECTION_R_B = 2;

/** A skeletal model that stands on the map in place of a frame-sheet avatar. After an action it stands again. */
export class BonesView extends BonesDisplay {
  private isShown = false;

  constructor(source = "") {
    super(source);
    this.on("complete", this.onActionEnd, this);
    this.own(() => this.hide());
  }

  get destory(): boolean {
    return this.disposed;
  }

  get direction8(): number {
    return DIRECTION_R_B;
  }

  set direction8(_direction: number) {}

  get bx(): number {
    return this.x;
  }

  get by(): number {
    return this.y;
  }

  get footy(): number {
    return this.y;
  }

  get heady(): number {
    return this.y;
  }

  /** A model is all one part. */
  updatePart(model: string | number | undefined): void {
    if (usable(model)) this.source = GConfig.PATH_BONES_MAP + model;
  }

  setAction(action: string): void {
    this.play(action, 1);
  }

  show(): void {
    if (this.disposed || this.isShown) return;
    this.isShown = true;
    avatarLayerSlot.get()?.register(this);
  }

  hide(): void {
    if (!this.isShown) return;
    this.isShown = false;
    avatarLayerSlot.get()?.unregister(this);
  }

  // The avatar layer and the unit handlers call these on every figure; a skeleton moves by itself and has no plate.
  update(): void {}
  updateData(_record?: unknown): void {}
  updateHp(): void {}
  acrAction(): void {}
  acrOver(): void {}

  private onActionEnd(result?: { error?: string }): void {
    if (!result?.error) this.play(STAND_ACTION, 0);
  }
}
