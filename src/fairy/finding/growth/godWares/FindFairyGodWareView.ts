/*
 * Shows all god wares as cards in a grid, with their summed power and a button for their
 * attributes above and a hint below. initData fills the list once in sorted order and works out
 * the sum; afterwards the ware event renews only the sum, because the cards keep themselves up to
 * date.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sumOf } from "@/core/utils/lists";
import { column, type PartsOf, row, skin, spacer, tileList } from "@/engine";
import { fightView } from "@/widgets/numbers/FightView";
import { hint, page, smallButton, spacing } from "@/widgets/theme";
import { FairyTrack } from "../../protocol";
import { FindFairyGodWareAttrPop } from "./FindFairyGodWareAttrPop";
import { FindFairyGodWareItem } from "./FindFairyGodWareItem";

const pageSkin = skin("FindFairyGodWareView", () => {
  const power = fightView();
  const attrBtn = smallButton("advance_attrs");
  // Three cards of 160 take 480 plus two gaps, so a change to the column count or the card's width
  // has to be weighed against the page's width.
  const wareList = tileList({ renderer: FindFairyGodWareItem, columns: 3, gap: spacing.xs, lineGap: spacing.lg });
  return {
    root: page(
      { gap: spacing.md },
      row({ height: 44 }, power, spacer(), attrBtn),
      column({ flex: 1, align: "center", justify: "center" }, wareList),
      hint("ff_ware_hint", { textAlign: "center" }),
    ),
    parts: { power, attrBtn, wareList },
  };
});

/** The hall of the god wares. */
export class FindFairyGodWareView extends BaseUI<PartsOf<typeof pageSkin>> {
  constructor() {
    super("FindFairyGodWareView", pageSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.attrBtn, () => App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyGodWareAttrPop, null));
    // Each card listens for this event by itself, so the list need not be filled again here.
    this.addGevent(GEvent.FIND_FAIRY_GOD_WARE, this.updateCap);
  }

  protected override initData(): void {
    // Wares without a sort value count as 0, and so stand before those with a positive one.
    this.parts.wareList.items = rowsOf(FairyTrack.GodWares).sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
    this.updateCap();
  }

  private updateCap(): void {
    // Goes over every ware in the config and not just those already awake; App.ff supplies the
    // power for each by its sonType.
    this.parts.power.update(sumOf(rowsOf(FairyTrack.GodWares), ({ sonType }) => App.ff.getGodWareCap(sonType)));
  }
}
