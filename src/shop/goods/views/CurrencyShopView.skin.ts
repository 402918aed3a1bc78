/*
 * Lays out a currency shop's page: banner, a line with countdown and balance, a note and the
 * scrolling goods.
 */
import { list, row, scroller, skin, spacer } from "@/engine";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { BaseShopLineItem } from "@/widgets/rows/BaseShopLineItem";
import { caption, hint, page, spacing } from "@/widgets/theme";

export const currencyShopSkin = skin("CurrencyShopView", () => {
  const bannerImg = bannerView({ alignSelf: "center" });
  const timeTxt = countdown("shop_renews", { wordWrap: false });
  const balance = moneyView();
  // Hidden at first; the view shows it only when it is given a text key, so other shops lose no
  // room to it.
  const noteTxt = hint({ textAlign: "center", visible: false });
  // An item of this list is a whole line of offers, not a single one.
  const goodsList = list({ renderer: BaseShopLineItem, gap: spacing.sm });
  const head = row(
    { gap: spacing.sm, minHeight: 32 },
    caption("shop36", { wordWrap: false }),
    spacer(),
    timeTxt,
    balance,
  );
  return {
    root: page(bannerImg, head, noteTxt, scroller({ flex: 1 }, goodsList)),
    parts: { bannerImg, timeTxt, balance, noteTxt, goodsList },
  };
});
