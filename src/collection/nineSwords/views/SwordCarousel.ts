import { App } from "@/core/App";
import { Group, Tween } from "@/engine";
import { builder } from "@/widgets/builder";
import { frameMetrics } from "@/widgets/theme";
import { Place } from "../carousel";
import { SWORD_CARD } from "../swordArt";
import { NineFSwordSingleItem } from "./NineFSwordSingleItem";

const SIZE = { width: frameMetrics.width, height: SWORD_CARD.height } as const;

type Spot = (typeof Place)[keyof typeof Place];

/** The swords in a row, of which the middle one and its neighbours are in sight. */
export class SwordCarousel extends Group {
  /** The card on the left, in the middle and on the right, as far as there are any. */
  private cards: (NineFSwordSingleItem | undefined)[] = [];
  private index = 0;
  private isMoving = false;

  constructor() {
    super();
    this.set({ ...SIZE, scrollEnabled: true });
  }

  get moving(): boolean {
    return this.isMoving;
  }

  /** Shows a sword at once, by its place among all of them. */
  reSetItem(index: number): void {
    this.index = index;
    this.disposeChildren();
    const middle = this.getOneItem(index, Place.middle);
    this.cards = [this.getOneItem(index - 1, Place.left), middle, this.getOneItem(index + 1, Place.right)];
  }

  /** Turns to the next sword, or to the one before. */
  turn(direction: 1 | -1, ms: number, done: () => void): void {
    const [left, middle, right] = this.cards;
    const index = this.index + direction;
    const comes = direction === 1 ? right : left;
    if (this.isMoving || !comes) return;
    this.isMoving = true;
    this.index = index;
    this.setChildIndex(comes, this.numChildren - 1);
    if (direction === 1) {
      const next = this.getOneItem(index + 1, Place.beyondRight);
      this.cards = [middle, right, next];
      glide(left, Place.beforeLeft, ms, () => left?.dispose());
      glide(middle, Place.left, ms);
      glide(next, Place.right, ms);
    } else {
      const next = this.getOneItem(index - 1, Place.beforeLeft);
      this.cards = [next, left, middle];
      glide(right, Place.beyondRight, ms, () => right?.dispose());
      glide(middle, Place.right, ms);
      glide(next, Place.left, ms);
    }
    glide(comes, Place.middle, ms, () => {
      this.isMoving = false;
      done();
    });
  }

  private getOneItem(index: number, { x, scale }: Spot): NineFSwordSingleItem | undefined {
    const sword = App.nfs.getSwordList()[index];
    if (!sword) return undefined;
    const card = this.addChildAt(new NineFSwordSingleItem(), 0);
    card.set({ x, y: SIZE.height / 2, scaleX: scale, scaleY: scale });
    card.setData({ stype: sword.sonType, grade: App.nfs.getGrade(sword.sonType) });
    return card;
  }
}

function glide(card: NineFSwordSingleItem | undefined, { x, scale }: Spot, ms: number, done?: () => void): void {
  if (!card) return;
  const tween = Tween.get<NineFSwordSingleItem>(card).to({ x, scaleX: scale, scaleY: scale }, ms);
  if (done) tween.call(done);
}

export const swordCarousel = builder(SwordCarousel);
