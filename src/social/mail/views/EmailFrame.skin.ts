/*
 * Lays out the mail list screen, with scrolling rows or a tip for an empty list above a footer of
 * buttons for all mails at once, and returns the parts that EmailFrame fills and switches.
 */
import { FILL, group, list, scroller, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { footer, page, primaryButton, quietButton, spacing } from "@/widgets/theme";
import { EmailGoodsItemRenderer } from "./EmailGoodsItemRenderer";

export const emailFrameSkin = skin("EmailFrame", () => {
  const mails = list({ renderer: EmailGoodsItemRenderer, gap: spacing.sm });
  const emptyTip = emptyListTip("mail_none");
  const removeBtn = quietButton("mail_remove_done");
  const takeAllBtn = primaryButton("mail_take_all");
  // The tip shares the group with the scroller, so it can show where the rows would be.
  const body = group({ flex: 1 }, scroller(FILL, mails), emptyTip);
  const frameGroup = fullFrame(
    "mail_title",
    { background: sceneryName("mail") },
    page(body, footer(removeBtn, takeAllBtn)),
  );
  return { root: frameGroup, parts: { frameGroup, mails, emptyTip, removeBtn, takeAllBtn } };
});
