import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { formatGoodsList, type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { Group, type LinearOptions, type Props, RowLayout, Scroller } from "@/engine";
import { TweenPlugin } from "../effects/TweenPlugin";
import { frameMetrics, spacing } from "../theme";
import { type GoodsItemView, goodsItem } from "./GoodsItemView";

const POP_STEP_MS = 300;

/** Goods as a table or a push gives them: "id,count|id,count", amounts or display records. */
export type Rewards = string | readonly GoodsAmount[] | undefined;

export interface RewardStripOptions {
  /** The side of each icon. */
  size?: number;
  /** Where the icons stand while they leave room; in the middle unless told otherwise. */
  justify?: LinearOptions["justify"];
}

/** A line of item icons that fills the width it is given, and scrolls sideways when they need more. */
export class RewardStrip extends Scroller<Group> {
  readonly #icons: GoodsItemView[] = [];
  readonly #size: number;
  #goods: GoodsInfo[] = [];
  #claimed = false;

  constructor({ size = frameMetrics.slotSize, justify = "center" }: RewardStripOptions = {}) {
    super(new Group());
    this.viewport.layout = new RowLayout({ gap: spacing.sm, justify });
    this.#size = size;
    this.height = size;
  }

  get goods(): readonly GoodsInfo[] {
    return this.#goods;
  }

  set goods(rewards: Rewards) {
    const amounts = typeof rewards === "object" ? rewards : parseGoodsList(rewards);
    // A reused list row must not keep the scroll position of other goods.
    if (formatGoodsList(amounts) !== formatGoodsList(this.#goods)) this.scrollH = 0;
    this.#goods = amounts.map(GoodsInfo.of);
    for (const surplus of this.#icons.splice(amounts.length)) surplus.dispose();
    for (const [index, data] of this.#goods.entries()) {
      this.#icons[index] ??= this.viewport.addChild(goodsItem({ size: this.#size, gray: this.#claimed }));
      this.#icons[index].data = data;
    }
  }

  /** Lets the icons pop into their places, one after another. */
  popIn(): void {
    for (const [index, icon] of this.#icons.entries()) TweenPlugin.showRewardTween(icon, index, POP_STEP_MS);
  }

  /** Whether lights chase round the first icon. Set it after the goods. */
  set shines(shines: boolean) {
    for (const [index, icon] of this.#icons.entries()) icon.shines = shines && index === 0;
  }

  /** Dims the icons. */
  get claimed(): boolean {
    return this.#claimed;
  }

  set claimed(claimed: boolean) {
    this.#claimed = claimed;
    for (const icon of this.#icons) icon.gray = claimed;
  }
}

type RewardStripProps = RewardStripOptions & Omit<Props<RewardStrip>, "goods"> & { goods?: Rewards };

/** In a row, give it `flex: 1`. */
export function rewardStrip({ size, justify, ...props }: RewardStripProps = {}): RewardStrip {
  return Object.assign(new RewardStrip({ size, justify }), props);
}
