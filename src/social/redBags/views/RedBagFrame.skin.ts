/*
 * Lays out the red bag screen from top to bottom: a strip of bags that scrolls sideways, a panel
 * for the thanks, the list of shares, the daily count and the two buttons. It holds no logic; the
 * frame fills and hides the returned parts.
 */
import { FILL, group, list, scroller, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { bodyText, footer, insetPanel, page, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { OpenRedBagListItem } from "./OpenRedBagListItem";
import { BAG_SIZE, RedBagItemView } from "./RedBagItemView";
import { RedBagRecordView } from "./RedBagRecordView";

export const redBagFrameSkin = skin("RedBagFrame", () => {
  const bags = list({ renderer: RedBagItemView, horizontal: true, gap: spacing.sm });
  const recordView = new RedBagRecordView();
  // Both the panel and the view inside it are parts, so the frame can feed the view and hide the
  // whole panel when there are no thanks.
  const recordGroup = insetPanel(recordView);
  const grabs = list({ renderer: OpenRedBagListItem, gap: spacing.sm });
  const emptyTip = emptyListTip("redbag_none");
  const countTxt = bodyText({ textAlign: "center" });
  const grabBtn = primaryButton("redbag_grab");
  const thankBtn = secondaryButton("redbag_thank");
  // The strip is 150 + 16 = 166 high, which leaves room for items of 162.
  const frameGroup = fullFrame(
    "redbag_title",
    { background: sceneryName("red_bag") },
    page(
      scroller({ height: BAG_SIZE.height + 16, scrollPolicyV: "off" }, bags),
      recordGroup,
      group({ flex: 1 }, scroller(FILL, grabs), emptyTip),
      countTxt,
      footer(thankBtn, grabBtn),
    ),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, bags, recordView, recordGroup, grabs, emptyTip, countTxt, grabBtn, thankBtn },
  };
});
