/*
 * Lays out the sign-in calendar: a summary with the great prize above the staged rewards, then the
 * grid of days, then the sign-in button.
 */
import { column, row, skin, tileList } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { caption, footer, goldPanel, heading, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { SignItem } from "./SignItem";

export const signCalendarSkin = skin("SignCalendar", () => {
  const awardItem = goodsItem({ size: 64 });
  const totalLab = heading();
  // Starts empty; SignCalendar adds a box for each configured stage.
  const stageGroup = row({ justify: "evenly" });
  // Five columns put the cycle's 20 days in four full rows.
  const dayList = tileList({ renderer: SignItem, columns: 5, gap: 6, justify: "center" });
  const signInBtn = primaryButton("sign_now");
  const summary = row(
    { gap: spacing.sm },
    column({ flex: 1, gap: spacing.xs }, totalLab, caption("sign2")),
    caption("lottery06"),
    awardItem,
  );
  const root = column(
    { gap: spacing.sm },
    goldPanel(summary, stageGroup),
    insetPanel({ padding: spacing.sm }, dayList),
    footer(signInBtn),
  );
  return { root, parts: { awardItem, totalLab, stageGroup, dayList, signInBtn } };
});
