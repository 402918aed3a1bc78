import { Group, Tween } from "@/engine";
import { POSITIONS } from "../rules";
import { type CollegePosition, FamilyCollegeStarTog, SIDE } from "./FamilyCollegeStarTog";

/** The places of the ring from the front one on, by their middle. Those behind look smaller. */
const PLACES = [
  { x: 0, y: 72, scale: 1 },
  { x: -142, y: 30, scale: 0.85 },
  { x: -132, y: -64, scale: 0.65 },
  { x: 0, y: -120, scale: 0.55 },
  { x: 132, y: -64, scale: 0.65 },
  { x: 142, y: 30, scale: 0.85 },
] as const;
const TURN_MS = 400;

/** The five elements and their balance in a ring, which turns so that the next to rise is in front. */
export class ElementRing extends Group {
  private order = POSITIONS.map((position) => {
    const ball = this.addChild(new FamilyCollegeStarTog()).set({ name: `element_${position}` });
    return { position, ball };
  });

  constructor() {
    super();
    this.set({ width: 0, height: 0, touchChildren: false });
    this.playMove(0);
  }

  show(elements: readonly CollegePosition[], next: number): void {
    for (const { position, ball } of this.order) {
      ball.data = elements[position - 1];
      ball.selected = position === next;
    }
    const turns = this.order.findIndex(({ position }) => position === next);
    for (let turn = 0; turn < turns; turn++) this.playMove(turns === 1 ? TURN_MS : 0);
  }

  /** Moves every ball to the place of the one before it. */
  private playMove(ms: number): void {
    this.order = [...this.order.slice(1), ...this.order.slice(0, 1)];
    for (const [index, { ball }] of this.order.entries()) {
      const { x, y, scale } = PLACES[index] ?? PLACES[0];
      const place = { x: x - (SIDE * scale) / 2, y: y - (SIDE * scale) / 2, scaleX: scale, scaleY: scale };
      Tween.removeTweens(ball);
      if (ms > 0) Tween.get(ball).to(place, ms);
      else ball.set(place);
    }
  }
}
