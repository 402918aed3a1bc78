/*
 * Builds the popup for one mail, with the letter and its date, a panel of goods, and a footer
 * whose parts EmailSmallFrame shows or hides by the state of the mail.
 */
import { column, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, caption, footer, insetPanel, primaryButton, quietButton, stamp } from "@/widgets/theme";

export const emailSmallFrameSkin = skin("EmailSmallFrame", () => {
  const contentTxt = bodyText({ lineSpacing: 10 });
  const timeTxt = caption({ textAlign: "right" });
  const goodsList = rewardStrip();
  // The goods have a panel of their own, which can vanish whole when the mail brings none.
  const goodsGroup = insetPanel(goodsList);
  // Never visible together with removeBtn: hasannex shows this one, its absence the other.
  const takeBtn = primaryButton("mail_take");
  const receivedImg = stamp("mail_received", "grey");
  const removeBtn = quietButton("mail_remove");
  const frameGroup = popGroup(
    undefined,
    insetPanel({ height: 220 }, scroller({ flex: 1 }, column(contentTxt)), timeTxt),
    goodsGroup,
    footer(receivedImg, removeBtn, takeBtn),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, contentTxt, timeTxt, goodsList, goodsGroup, takeBtn, receivedImg, removeBtn },
  };
});
