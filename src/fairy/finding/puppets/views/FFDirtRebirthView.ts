/*
 * Lays out one FFDirtRebirthItem for each puppet slot, two to a row, under the sand counter and
 * the skill button. The items refresh themselves; this view only listens for the event that an
 * emptied slot sends, and lets grains fly from there to the counter.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { BoxCoin } from "@/draw/things/protocol";
import { column, group, type PartsOf, row, skin } from "@/engine";
import { GoodsFlight } from "@/widgets/flying/GoodsFlight";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { hint, page, smallButton, spacing } from "@/widgets/theme";
import { puppetSlots } from "../../rules/puppets";
import { FFDirtRebirthItem } from "./FFDirtRebirthItem";
import { FFDirtRebirthSkillTips } from "./FFDirtRebirthSkillTips";

const SLOTS_IN_ROW = 2;
/** How much of an income is seen to fly. */
const GRAINS = 4;

const viewSkin = skin("FFDirtRebirthView", () => {
  const coinView = moneyView();
  const skillBtn = smallButton("shikigami14");
  const slotGroup = column({ flex: 1, gap: spacing.md, justify: "center" });
  return {
    root: page(
      { gap: spacing.md },
      row({ gap: spacing.xl, justify: "center" }, coinView, skillBtn),
      group({ flex: 1 }, slotGroup.set({ horizontalCenter: 0, top: 0 })),
      hint("ff_puppet_rule", { textAlign: "center" }),
    ),
    parts: { coinView, skillBtn, slotGroup },
  };
});

/** The workshop in which the likenesses of other players are made to work. */
export class FFDirtRebirthView extends BaseUI<PartsOf<typeof viewSkin>> {
  constructor() {
    super("FFDirtRebirthView", viewSkin);
  }

  /**
   * The slots are built once, here. Later changes reach them through the items' own listeners.
   */
  protected override initData(): void {
    const { coinView, skillBtn, slotGroup } = this.parts;
    const items = puppetSlots().map((slot) => new FFDirtRebirthItem(slot));
    // Five slots give rows of 2, 2 and 1: slice stops at the end of the array, so an odd last one
    // needs no special case.
    for (let at = 0; at < items.length; at += SLOTS_IN_ROW) {
      slotGroup.addChild(row({ gap: spacing.md }, ...items.slice(at, at + SLOTS_IN_ROW)));
    }
    coinView.follow(BoxCoin.puppetSand);
    this.onTap(skillBtn, () => App.ui.popup(UIConst.FIND_FAIRY_PRI, FFDirtRebirthSkillTips));
    this.addGevent(GEvent.FIND_FAIRY_DIRT_REBIRTH_GET, this.gather);
  }

  /** What a puppet has dug flies from its slot to the player's store. */
  private gather(x: number, y: number): void {
    const store = this.parts.coinView.localToGlobal();
    // Both ends arrive in global coordinates and must be in this view's space, since the flight is
    // added as its child.
    const [from, to] = [this.globalToLocal(x, y), this.globalToLocal(store.x, store.y)];
    // The number of grains is fixed and says nothing about the amount taken.
    const grains = Array.from({ length: GRAINS }, () => ({ tid: BoxCoin.puppetSand, count: 1 }));
    // The callback uses flight, which is assigned only after the constructor returns, so it must
    // run later, at the end of the flight.
    const flight = this.addChild(new GoodsFlight(grains, from, to, () => flight.dispose()));
  }
}
