/*
 * Shows a hint above a scrolling list and fills that list with the result of monkeyRows when the
 * view's data is initialised.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { hint, page, spacing } from "@/widgets/theme";
import { monkeyRows } from "../rules";
import { DemonDispalyMonkeyItem } from "./DemonDispalyMonkeyItem";

const monkeySkin = skin("DemonDispalyMonkeyView", () => {
  const monkeyList = list({ renderer: DemonDispalyMonkeyItem, gap: spacing.sm });
  return {
    root: page(hint("dd_monkeys_hint", { textAlign: "center" }), scroller({ flex: 1 }, monkeyList)),
    parts: { monkeyList },
  };
});

/** The monkeys of the mountain. */
export class DemonDispalyMonkeyView extends BaseUI<PartsOf<typeof monkeySkin>> {
  constructor() {
    super("DemonDispalyMonkeyView", monkeySkin);
  }

  protected override initData(): void {
    // This view subscribes to no event of its own, so these rows stay until initData runs again.
    this.parts.monkeyList.items = monkeyRows();
  }
}
