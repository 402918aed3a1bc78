/*
 * Lays out the speed-up pop-up: the goods cell beside two times, then the time held, the source
 * hint and the two buttons. It only builds the parts; the pop-up fills in the times, the icon and
 * the goods.
 */
import { column, type Label, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { bodyText, clock, footer, hint, insetPanel, primaryButton, secondaryButton, spacing } from "@/widgets/theme";

export const refiningSpeedPopSkin = skin("RefiningSpeedPop", () => {
  const goodsCell = goodsItem({ showNumTxt: false });
  const currentTxt = bodyText({ flex: 1 });
  const allTxt = bodyText({ flex: 1 });
  const poolTxt = bodyText({ wordWrap: false });
  // Makes a new clock on each call, so both times get their own.
  const timed = (label: Label) => row({ gap: spacing.xs }, clock(), label);
  const poolIcon = smallIcon();
  const pool = row({ gap: spacing.xs, justify: "center" }, poolIcon, clock(), poolTxt);
  const sourceTxt = hint({ textAlign: "center" });
  const oneBtn = secondaryButton("refining_speed_one");
  const allBtn = primaryButton("refining_speed_all");
  const frameGroup = popGroup(
    "refining_speed",
    insetPanel(
      row({ gap: spacing.lg }, goodsCell, column({ flex: 1, gap: spacing.sm }, timed(currentTxt), timed(allTxt))),
    ),
    pool,
    sourceTxt,
    footer(oneBtn, allBtn),
  );
  // pool is handed out along with its icon and label because the pop-up moves the whole row.
  return {
    root: frameGroup,
    parts: { frameGroup, goodsCell, currentTxt, allTxt, pool, poolIcon, poolTxt, sourceTxt, oneBtn, allBtn },
  };
});
