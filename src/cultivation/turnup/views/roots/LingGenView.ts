/*
 * Lists the spirit roots, with their combined power and the player's lingqi above. initData fills
 * the list once from the RootStar rows; after that, LINGGEN_INFO makes this view update only the
 * power figure, because each LingGenItem asks for its own refresh on the same event.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { fightView } from "@/widgets/numbers/FightView";
import { hint, page, spacing } from "@/widgets/theme";
import { TurnupTrack } from "../../protocol";
import { LingGenItem } from "./LingGenItem";

const lingGenViewSkin = skin("LingGenView", () => {
  const money = moneyView();
  const power = fightView();
  const rootList = list({ renderer: LingGenItem, gap: spacing.md });
  return {
    root: page(
      row(power, spacer(), money),
      scroller({ flex: 1 }, rootList),
      hint("linggen_rule", { textAlign: "center" }),
    ),
    parts: { money, power, rootList },
  };
});

/** The spirit roots of the hero. */
export class LingGenView extends BaseUI<PartsOf<typeof lingGenViewSkin>> {
  constructor() {
    super("LingGenView", lingGenViewSkin);
  }

  protected override initData(): void {
    this.parts.rootList.items = rowsOf(TurnupTrack.RootStar);
    this.parts.money.follow(Currency.lingqi);
    this.addGevent(GEvent.LINGGEN_INFO, this.updateCap);
    // The event only tells of later changes, so the first figure is set by hand.
    this.updateCap();
  }

  private updateCap(): void {
    // The power may not be there yet, in which case 0 is shown.
    this.parts.power.update(App.turnup.linggenInfo.cap ?? 0);
  }
}
