import { GApp } from "@/core/GApp";
import { areaAt, clearSpot } from "@/core/utils/clearSpot";
import { type Area, GMath, type XY } from "@/core/utils/GMath";

import { DropAction } from "./DropAction";
import { DROP_FALL_MS, type DropView, dropArea } from "./DropView";
import { DropLight, type DropRecord } from "./protocol";

/** Stacks are split into single drops only until this many are about. */
const MOST_DROPS = 15;
const FALL_HEIGHT = 80;
const SCATTER = { x: 120, y: 100, towardsPlayer: 50, staggerMs: 98 };
const BURST_MS = 1000;
const PICKUP_STAGGER_MS = 25;
const HERO_AREA: Area = { x: -48, y: -130, width: 96, height: 136 };
/** The bars hide the ground from this far below the hero's feet on. */
const HIDDEN_AREA: Area = { x: -1000, y: 110, width: 2000, height: 1000 };

/** The drops of one map: those that wait to fall, and those on the ground. */
export class DropField {
  private _dropList: DropRecord[] = [];
  private readonly _dropViewList: DropView[] = [];
  /** Where the drops on the ground lie, names and all. */
  private taken: Area[] = [];
  private restTime = 0;

  constructor(private readonly collector: Readonly<XY>) {}

  /** The milliseconds until everything that has fallen can be picked up. */
  get dropGoodsing(): number {
    return this._dropViewList.length > 0 ? Math.max(0, this.restTime - GApp.timer) : 0;
  }

  /** Whether something lies on the ground. */
  get hasFallen(): boolean {
    return this._dropViewList.length > 0;
  }

  /** Replaces what waits to fall. The last record falls first. */
  setWaiting(drops: readonly DropRecord[]): void {
    this._dropList = drops.map((drop) => ({ ...drop }));
  }

  /** Lets everything fall, and gives the milliseconds that its show takes. */
  dropAll(at: XY): number {
    this.splitStacks();
    return this.drop(at, this._dropList.length);
  }

  /** The first drop falls straight down, the others scatter round it. None covers another, or the collector. */
  drop(at: XY, count: number): number {
    const [first, ...scattered] = this._dropList.splice(Math.max(0, this._dropList.length - count)).reverse();
    if (!first) return 0;
    this.fall(first, at, at, 0);
    if (scattered.length === 0) return 0;

    const bias = this.collector.x >= at.x ? SCATTER.towardsPlayer : -SCATTER.towardsPlayer;
    let showMs = BURST_MS;
    scattered.forEach((drop, index) => {
      const place = index + 1;
      const x = at.x + bias + GMath.randomInt(-SCATTER.x, SCATTER.x);
      const y = at.y + GMath.randomInt(-SCATTER.y, SCATTER.y);
      const sg = drop.sg === DropLight.Always ? drop.sg : 0;
      this.fall({ ...drop, sg }, at, { x, y }, SCATTER.staggerMs * place);
      showMs += 100 - 2 * place;
    });
    return showMs;
  }

  /** Sends what lies about flying to the collector, and answers whether there was anything. */
  pickUp(): boolean {
    this.taken = [];
    const views = this._dropViewList.splice(0);
    for (const [index, view] of views.entries()) view.flyTo(this.collector, index * PICKUP_STAGGER_MS);
    return views.length > 0;
  }

  clear(): void {
    this.taken = [];
    this._dropList = [];
    for (const view of this._dropViewList.splice(0)) view.dispose();
  }

  private closedAreas(): Area[] {
    return [HERO_AREA, HIDDEN_AREA].map((area) => areaAt(this.collector, area));
  }

  private splitStacks(): void {
    let places = MOST_DROPS - this._dropList.length - this._dropViewList.length;
    for (const stack of [...this._dropList]) {
      for (; places > 0 && stack.count > 1; places--) {
        stack.count--;
        this._dropList.push({ ...stack, count: 1 });
      }
    }
  }

  private fall(drop: DropRecord, source: XY, wanted: XY, delay: number): void {
    const area = dropArea(drop);
    const to = clearSpot(wanted, area, [...this.closedAreas(), ...this.taken]);
    this.taken.push(areaAt(to, area));
    this._dropViewList.push(DropAction.delayDo(drop, { x: source.x, y: source.y - FALL_HEIGHT }, to, delay));
    this.restTime = Math.max(this.restTime, GApp.timer + delay + DROP_FALL_MS);
  }
}
