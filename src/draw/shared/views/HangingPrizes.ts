import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { Component, Group, group, image, type PartsOf, rect, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { ItemShowTween } from "@/widgets/lists/ItemShowTween";

/** Where a prize hangs: the length is that of its thread, from the top of the page to the foot of the prize. */
export interface HangingPlace {
  x: number;
  length: number;
  isGreat?: boolean;
}

/** The pictures that hold the prizes. */
export interface HangingLook {
  plain: string;
  great: string;
  /** How much lower than in a round holder the prize lies. */
  sink?: number;
  /** They hang from a rod, where something else lies above the page. */
  hasRod?: boolean;
}

const WIDTH = 76;
const ICON = { great: 64, plain: 52 };
/** From the foot of the holder to that of the icon. */
const ICON_FOOT = { great: 22, plain: 24 };
const HOLDER = { great: 104, plain: 92 };
const START_Y = -10;
/** How far a thread goes on out of sight, for when its prize swings in. */
const SPARE_THREAD = 40;
const ROD = { x: 14, y: 4, width: 512, height: 8 };
const STAGGER_MS = 50;

const rod = () => group({}, rect({ ...ROD, fillColor: 0x7a3c26 }), rect({ ...ROD, height: 3, fillColor: 0xc8864c }));

const prizeSkin = ({ length, isGreat }: HangingPlace, look: HangingLook) =>
  skin("HangingPrize", () => {
    const size = isGreat ? "great" : "plain";
    const spare = look.hasRod ? 0 : SPARE_THREAD;
    const thread = rect({
      horizontalCenter: 0,
      top: -spare,
      width: 2,
      height: length - HOLDER[size] + 8 + spare,
      fillColor: 0xe8c77a,
    });
    const holder = image({ source: look[size], horizontalCenter: 0, bottom: 0 });
    const item = goodsItem({ size: ICON[size], horizontalCenter: 0, bottom: ICON_FOOT[size] - (look.sink ?? 0) });
    return { root: group({ width: WIDTH, height: length }, thread, holder, item), parts: { item } };
  });

class HangingPrize extends Component<PartsOf<ReturnType<typeof prizeSkin>>> {
  constructor(place: HangingPlace, look: HangingLook) {
    super(prizeSkin(place, look));
  }

  set goods(goods: GoodsAmount | undefined) {
    this.parts.item.data = goods ? GoodsInfo.of(goods) : null;
    this.visible = goods !== undefined;
  }
}

/** The finest prizes of a draw on threads from the top of its page. They drop in when they are first filled. */
export class HangingPrizes extends Group {
  private readonly prizes: HangingPrize[];
  private readonly startY: number;
  private hasEntered = false;

  constructor(
    private readonly places: readonly HangingPlace[],
    look: HangingLook,
  ) {
    super();
    this.startY = look.hasRod ? ROD.y : START_Y;
    this.prizes = places.map((place) => new HangingPrize(place, look).set({ x: place.x, y: this.startY }));
    // The first hangs in front.
    for (const prize of [...this.prizes].reverse()) this.addChild(prize);
    if (look.hasRod) this.addChild(rod());
  }

  set goods(goods: readonly GoodsAmount[]) {
    for (const [index, prize] of this.prizes.entries()) prize.goods = goods[index];
    if (!this.hasEntered && App.gamesetting.tweenPlay) this.enter();
    this.hasEntered = true;
  }

  private enter(): void {
    for (const [index, { x, length }] of this.places.entries()) {
      const prize = this.prizes[index];
      if (!prize) continue;
      const tween = new ItemShowTween();
      tween.registerTween(prize, { bPos: { x, y: -length }, ePos: { x, y: this.startY }, layout: STAGGER_MS * index });
      tween.show();
    }
  }
}
