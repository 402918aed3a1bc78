/*
 * Lays out the page of renewed packs: a banner, a head row with a caption on the left and the
 * countdown pushed to the right by the spacer, and below them the scrolling list, which takes the
 * height that remains.
 */
import { list, row, scroller, skin, spacer } from "@/engine";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { caption, page, spacing } from "@/widgets/theme";

export const roundShopSkin = skin("RoundShopView", () => {
  const bannerImg = bannerView({ alignSelf: "center" });
  const timeTxt = countdown("shop_renews", { wordWrap: false });
  const packList = list({ renderer: GiftPackItem, gap: spacing.sm });
  const head = row({ minHeight: 32 }, caption("shop36", { wordWrap: false }), spacer(), timeTxt);
  return { root: page(bannerImg, head, scroller({ flex: 1 }, packList)), parts: { bannerImg, timeTxt, packList } };
});
