import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { formatGoodsList, type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { Group, type LinearOptions, type Props, RowLayout, Scroller } from "@/engine";
import { TweenPlugin } from "../effects/TweenPlugin";
import { frameMetrics, spacing } from "../theme";
import { GoodsItemView } from "./GoodsItemView";
import { NAME_ROOM, NamedGoodsItem } from "./NamedGoodsItem";

const POP_STEP_MS = 300;
const PLAIN_LINE = { gap: spacing.sm } as const;
const NAMED_LINE = { gap: spacing.lg, align: "start" } as const;

/** Goods as a table or a push gives them: "id,count|id,count", amounts or display records. */
export type Rewards = string | readonly GoodsAmount[] | undefined;

export interface RewardStripOptions {
  /** The side of each icon. */
  size?: number;
  /** Where the icons stand while they leave room; in the middle unless told otherwise. */
  justify?: LinearOptions["justify"];
  /** Whether each icon has the name of its goods below it. */
  named?: boolean;
}

/** A line of item icons that fills the width it is given, and scrolls sideways when they need more. */
export class RewardStrip extends Scroller<Group> {
  readonly #icons: GoodsItemView[] = [];
  readonly #size: number;
  readonly #named: boolean;
  #goods: GoodsInfo[] = [];
  #claimed = false;

  constructor({ size = frameMetrics.slotSize, justify = "center", named = false }: RewardStripOptions = {}) {
    super(new Group());
    this.viewport.layout = new RowLayout({ justify, ...(named ? NAMED_LINE : PLAIN_LINE) });
    this.#size = size;
    this.#named = named;
    this.height = size + (named ? NAME_ROOM : 0);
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
      this.#icons[index] ??= this.viewport.addChild(this.#createIcon());
      this.#icons[index].data = data;
    }
  }

  #createIcon(): GoodsItemView {
    const icon = this.#named ? new NamedGoodsItem() : new GoodsItemView();
    return icon.set({ size: this.#size, gray: this.#claimed });
  }

  /** Lets the icons pop into their places, one after another. */
  popIn(): void {
    for (const [index, icon] of this.#icons.entries()) TweenPlugin.showRewardTween(icon, index, POP_STEP_MS);
  }

  /** Whether lights chase round the first icon. Set it after the goods. */
  set shines(shines: boolean) {
    for (const [index, icon] of this.#icons.entries()) icon.shines = shines && index === 0;
  }

  /** Whether each icon has a tick. Set it after the goods. */
  set ticked(ticked: boolean) {
    for (const icon of this.#icons) icon.ticked = ticked;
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
export function rewardStrip({ size, justify, named, ...props }: RewardStripProps = {}): RewardStrip {
  return Object.assign(new RewardStrip({ size, justify, named }), props);
}
