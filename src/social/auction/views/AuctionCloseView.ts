/*
 * Fills the wait between auctions with the daily hours and a countdown to the next one. Both come
 * from the fixed hours in the rules, not from a push, so the view needs no answer from the server.
 * When the countdown completes, `initData` runs again and aims it at the hour after. The button
 * opens the popup of past results.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, group, image, type PartsOf, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, footer, heading, page, panel, secondaryButton, spacing } from "@/widgets/theme";
import { AUCTION_HOURS, nextKill } from "../rules";

const auctionCloseSkin = skin("AuctionCloseView", () => {
  const timeTxt = countdown("auction_next", { textAlign: "center" });
  const hoursTxt = bodyText({ textAlign: "center" });
  const lastBtn = secondaryButton("auction32");
  const notice = panel(
    { ...CENTER, width: 420, gap: spacing.md },
    column({ justify: "center" }, image("auction_json.auction_gavel_png", { width: 140, height: 140 })),
    heading("auction_closed", { textAlign: "center" }),
    hoursTxt,
    timeTxt,
  );
  return { root: page(group({ flex: 1 }, notice), footer(lastBtn)), parts: { timeTxt, hoursTxt, lastBtn } };
});

/** Between two auctions: when the next one opens, and how the last one ended. */
export class AuctionCloseView extends BaseUI<PartsOf<typeof auctionCloseSkin>> {
  constructor() {
    super("AuctionCloseView", auctionCloseSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.lastBtn, () => void App.ui.showPopup("AuctionLastPop"));
    // Without this the countdown would stay at zero if no auction opened and the view remained in
    // sight.
    this.addEnginEvent(this.parts.timeTxt, "complete", this.initData);
  }

  protected override initData(): void {
    const { timeTxt, hoursTxt } = this.parts;
    hoursTxt.text = Language.getString("auction_hours", AUCTION_HOURS.map((hour) => `${hour}:00`).join("、"));
    // `nextKill` looks for a strictly later hour: at 15:00 sharp it gives 18:00, and after 21:00
    // it gives 12:00 of the next day.
    timeTxt.endSecond = nextKill(App.clock.serverSecond);
  }
}
