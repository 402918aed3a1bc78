/*
 * Lays the page out from top to bottom: banner, the two pack buttons beside the countdown, one
 * panel each for the fixed goods, the main choice and the extra, then a footer. It holds no data;
 * TailorMadeView fills the parts and decides which of them show.
 */
import { list, row, skin, spacer } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import {
  caption,
  footer,
  insetPanel,
  page,
  quietButton,
  sectionHeading,
  spacing,
  stamp,
  subTabButton,
} from "@/widgets/theme";
import { TailorMadeItem } from "./TailorMadeItem";

/**
 * Shared by both lists, so a change here alters the main and the extra choices alike.
 */
const CHOICES = { renderer: TailorMadeItem, horizontal: true, gap: spacing.sm, alignSelf: "center" } as const;

export const tailorMadeSkin = skin("TailorMadeView", () => {
  const bgImg = bannerView({ alignSelf: "center" });
  const leftBtn = subTabButton("tailor_left");
  const rightBtn = subTabButton("tailor_right");
  const timeTxt = countdown("shop_renews", { wordWrap: false });
  const fixItem = goodsItem();
  const limitTxt = caption({ wordWrap: false });
  const parentList = list(CHOICES);
  const sonList = list(CHOICES);
  const reSelectBtn = quietButton("tailor_again");
  const buyBtn = priceButton({ effVisible: false });
  // Shares the footer with the two buttons. The view shows either this mark or the buttons,
  // depending on whether the pack can still be bought.
  const soldMark = stamp("shop_sold_out", "red");
  return {
    root: page(
      bgImg,
      row({ gap: spacing.sm }, leftBtn, rightBtn, spacer(), timeTxt),
      insetPanel(sectionHeading("tailor_fixed"), row({ justify: "center", gap: spacing.lg }, fixItem, limitTxt)),
      insetPanel(sectionHeading("tailor_main"), parentList),
      insetPanel(sectionHeading("tailor_extra"), sonList),
      footer(reSelectBtn, buyBtn, soldMark),
    ),
    parts: { bgImg, leftBtn, rightBtn, timeTxt, fixItem, limitTxt, parentList, sonList, reSelectBtn, buyBtn, soldMark },
  };
});
