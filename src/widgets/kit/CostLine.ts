import { App } from "@/core/App";
import { type GoodsAmount, mergeGoods, parseGoodsList } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { type Button, Group, type Label, RowLayout, row } from "@/engine";
import { heldOfNeeded } from "@/widgets/items/countText";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { SMALL_ICON_SIZE, smallIcon } from "@/widgets/items/SmallIcon";
import { builder } from "../builder";
import { OutputAlert } from "../buy/OutputAlert";
import { spacing, valueText } from "../theme";
import { TapGuard } from "./TapGuard";

/** As a table gives it ("id,count|id,count"), or as rules do. Nothing is for what cannot be done any more. */
export type Cost = string | GoodsAmount | readonly GoodsAmount[] | undefined;

export interface ActionOptions {
  /** Whether the button has a red dot while the cost can be paid; a function adds a condition. On unless told. */
  redDot?: boolean | (() => boolean);
}

/** What something costs, as held/needed in green or red, and the buttons that spend it. It follows the player's goods. */
export class CostLine extends Group {
  private entries: { goods: GoodsAmount; amountTxt: Label }[] = [];
  private isPriced = false;
  private readonly actions = new Map<Button<object>, ActionOptions>();
  private readonly guard = new TapGuard();

  constructor() {
    super();
    this.layout = new RowLayout({ gap: spacing.lg, justify: "center" });
    this.minHeight = SMALL_ICON_SIZE;
    listenWhileAlive(this, HELD_COUNT_EVENTS, this.refresh);
  }

  set cost(cost: Cost) {
    const amounts = typeof cost === "object" ? [cost].flat() : parseGoodsList(cost);
    this.isPriced = cost !== undefined;
    this.disposeChildren();
    this.entries = mergeGoods(amounts)
      .filter(({ count }) => count > 0)
      .map((goods) => this.addEntry(goods));
    this.refresh();
  }

  get affordable(): boolean {
    return this.isPriced && !this.shortfall();
  }

  /** Makes a button `spend` the cost. */
  bind(button: Button<object>, action: () => void, options: ActionOptions = {}): void {
    this.actions.set(button, options);
    button.on("tap", () => this.spend(action));
    this.refresh();
  }

  /** Runs `action` when the player can pay, and says where to get what is missing when not. A double tap pays once. */
  spend(action: () => void): void {
    if (!this.guard.waiting && this.check() && this.guard.accept()) action();
  }

  /** Whether the player can pay. When goods are missing, their sources are shown. */
  check(): boolean {
    const missing = this.shortfall();
    if (missing) OutputAlert.show(missing.tid, missing.count);
    return this.affordable;
  }

  /** To be called when a red dot's own condition may have changed. */
  refresh(): void {
    for (const { goods, amountTxt } of this.entries) {
      const { text, color } = heldOfNeeded(App.goods.getSpendableCount(goods.tid), goods.count);
      amountTxt.set({ richText: text, textColor: color });
    }
    for (const [button, { redDot = true }] of this.actions) {
      button.enabled = this.isPriced;
      showRedPoint(button, this.affordable && (typeof redDot === "function" ? redDot() : redDot));
    }
  }

  private addEntry(goods: GoodsAmount) {
    const amountTxt = valueText({ name: "costTxt" });
    this.addChild(row({ gap: 6 }, smallIcon({ name: "costIcon", goodsTid: goods.tid, isJump: true }), amountTxt));
    return { goods, amountTxt };
  }

  private shortfall(): GoodsAmount | undefined {
    return this.entries
      .map(({ goods: { tid, count } }) => ({ tid, count: count - App.goods.getSpendableCount(tid) }))
      .find(({ count }) => count > 0);
  }
}

export const costLine = builder(CostLine);
