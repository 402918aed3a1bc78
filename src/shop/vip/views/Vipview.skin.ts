/*
 * Lays out the gift page and hands its parts to the view by name. From top to bottom come the
 * experience bar, the stage with the gift, the rewards, the former price, the button area and a
 * link. It holds no behaviour: texts, pictures and most visibility are set by the view that uses
 * it.
 */
import { CENTER, column, group, image, rect, row, skin, spacer } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  colors,
  goldPanel,
  insetPanel,
  linkButton,
  nextButton,
  ONE_LINE,
  page,
  previousButton,
  primaryButton,
  smallPrimaryButton,
  spacing,
  title,
} from "@/widgets/theme";
import { vipExpView } from "./VipExpView";
import { vipTip } from "./VipTipView";

const GIFT_SIZE = 220;

export const vipviewSkin = skin("Vipview", () => {
  const expView = vipExpView({ flex: 1 });
  const rechargeBtn = smallPrimaryButton("sevencharge1");
  const leftBtn = previousButton({ left: 0, verticalCenter: 0 });
  const rightBtn = nextButton({ right: 0, verticalCenter: 0 });
  const giftImg = image({ horizontalCenter: 0, bottom: 44, width: GIFT_SIZE, height: GIFT_SIZE });
  const tipView = vipTip({ right: 34, top: 4 });
  // The view listens for swipes on this group, so `touchThrough` is off to let its empty areas
  // take touches too. Later children lie on top, which keeps the arrows and the tip above the
  // gift.
  const stage = group({ flex: 1, touchThrough: false }, giftImg, leftBtn, rightBtn, tipView);
  const titleTxt = title({ ...ONE_LINE, size: 28 });
  const rewardGroup = rewardStrip();
  const awardView = column({ gap: spacing.sm }, titleTxt, insetPanel(rewardGroup));

  const formerIcon = smallIcon();
  const formerTxt = caption({ wordWrap: false });
  // Bound to both sides of its group, the line grows with the price that it crosses out.
  const strike = rect({ left: 0, right: 0, verticalCenter: 0, height: 2, fillColor: colors.redLight });
  const formerGroup = group({ alignSelf: "center" }, row({ gap: 4 }, formerIcon, formerTxt), strike);
  // This button, `goBtn` and `timeTxt` are centred in the same spot, so the view has to keep them
  // from showing together.
  const buyBtn = priceButton(CENTER);
  const goBtn = primaryButton("firstcharge005", CENTER);
  const timeTxt = countdown("vip_gift_returns", { ...CENTER, wordWrap: false });
  const linkBtn = linkButton();
  // The rows for the former price, the buttons and the link have fixed heights, so the page
  // doesn't shift when their contents are hidden.
  const root = page(
    goldPanel(row({ gap: spacing.sm }, expView, rechargeBtn)),
    stage,
    awardView,
    row({ height: 26, justify: "center", gap: spacing.sm }, formerGroup),
    group({ height: 56 }, buyBtn, goBtn, timeTxt),
    row({ height: 30 }, spacer(), linkBtn, spacer()),
  );
  return {
    root,
    parts: {
      expView,
      rechargeBtn,
      stage,
      leftBtn,
      rightBtn,
      giftImg,
      tipView,
      awardView,
      titleTxt,
      rewardGroup,
      formerGroup,
      formerIcon,
      formerTxt,
      buyBtn,
      goBtn,
      timeTxt,
      linkBtn,
    },
  };
});
