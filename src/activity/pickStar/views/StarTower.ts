import { ClockManager } from "@/core/time/ClockManager";
import { Group, Tween } from "@/engine";
import { frameMetrics } from "@/widgets/theme";
import { TOWER_FLOOR } from "../pictures";
import type { TowerFloor } from "../protocol";
import { DROP_MS, PickStarTowerItem } from "./PickStarTowerItem";

const MOST_ITEMS = 8;
const TOP = 66;
/** From one floor to the next, whose eaves cover its railing. */
const PITCH = TOWER_FLOOR.height - 12;
/** The two first floors stand on the ground. */
const GROUNDED = 2;
const LOWEST = 210;
const NEXT_FLOOR_MS = 200;
const SINK_MS = 300;
/** So many glide down. The last of them still shows while floors follow quickly; those below it never do. */
const GLIDING = 5;

/** Where a floor stands, counted from the top, in a tower of so many. */
export function floorY(place: number, floors: number): number {
  if (floors > GROUNDED) return TOP + PITCH * place;
  return LOWEST - PITCH * (floors - 1 - place);
}

/** The top of the tower. New floors drop onto it, and it sinks below them. */
export class StarTower extends Group {
  /** The topmost first. */
  private readonly items: PickStarTowerItem[] = [];
  private highest = 0;

  constructor() {
    super();
    this.set({ name: "StarTower", width: frameMetrics.width });
  }

  get isGrounded(): boolean {
    return this.highest <= GROUNDED;
  }

  /** Shows the floors as they stand, lowest first. */
  show(floors: readonly TowerFloor[]): void {
    for (const floor of floors.slice(-MOST_ITEMS)) this.raise(floor);
    for (const [place, item] of this.items.entries()) item.y = floorY(place, this.highest);
    this.fit();
  }

  /** Drops in those that are new, one after another. `raised` runs for each, and `landed` once the last one stands. */
  build(floors: readonly TowerFloor[], raised: () => void, landed: () => void): void {
    const [next, ...others] = floors.filter(({ floor }) => floor > this.highest);
    if (!next) {
      landed();
      return;
    }
    this.raise(next).playEnterTween();
    for (const [place, item] of this.items.entries()) {
      const y = floorY(place, this.highest);
      Tween.removeTweens(item);
      if (place > 0 && place < GLIDING) Tween.get(item).to({ y }, SINK_MS);
      else item.y = y;
    }
    this.fit();
    raised();
    if (others.length > 0) ClockManager.setTimeout(() => this.build(others, raised, landed), this, NEXT_FLOOR_MS);
    else ClockManager.setTimeout(landed, this, DROP_MS);
  }

  /** Puts a floor on top; a tall tower gives its lowest one for it. */
  private raise(floor: TowerFloor): PickStarTowerItem {
    const spare = this.items.length >= MOST_ITEMS ? this.items.pop() : undefined;
    const item = spare ?? new PickStarTowerItem();
    this.addChildAt(item.set({ x: (this.width - TOWER_FLOOR.width) / 2, floorData: floor }), 0);
    this.items.unshift(item);
    this.highest = floor.floor;
    return item;
  }

  private fit(): void {
    this.height = floorY(this.items.length, this.highest) + TOP;
  }
}
