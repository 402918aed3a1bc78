/*
 * Lays out the window that sells a pass: a heading over everything the pass brings, a second
 * heading over what it brings at once, and a footer with the notes and the purchase. It builds the
 * parts and sets their starting state; texts, goods and most visibility are filled in by the
 * window's class through `parts`.
 */
import { column, row, scroller, skin, tileList } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { popGroup } from "@/widgets/frame/PopGroup";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { caption, footer, hint, ONE_LINE, sectionHeading, spacing, stamp, warningText } from "@/widgets/theme";

const COLUMNS = 4;
/** Of each list; what is longer scrolls. */
const MOST_HEIGHT = 172;

export const flgBuyPopSkin = skin("FLGBuyPopUI", () => {
  // A function, because the two lists need a tile list each: one instance cannot stand in two
  // scrollers.
  const goodsList = () =>
    tileList({ renderer: GoodsItemRenderer, columns: COLUMNS, gap: spacing.md, justify: "center" });
  const titleLab2 = caption(ONE_LINE);
  const titleLab3 = caption("flg_21", ONE_LINE);
  const dataGroup = goodsList();
  const dataGroup2 = goodsList();
  // Heading and list share this column so that both vanish together when nothing is gained at
  // once.
  const gainsAtOnce = column(
    { gap: spacing.sm },
    sectionHeading(titleLab3),
    scroller({ maxHeight: MOST_HEIGHT }, dataGroup2),
  );
  const buyBtn = priceButton({ width: 200, height: 56 });
  // Shares a row with the buy button and starts hidden, as the window shows one or the other.
  const haveBuyImg = stamp("flg_active", "jade", { visible: false });
  const preMoney = hint({ wordWrap: false });
  const buyLimitLab = warningText({ ...ONE_LINE });
  const frameGroup = popGroup(
    undefined,
    sectionHeading(titleLab2),
    scroller({ maxHeight: MOST_HEIGHT }, dataGroup),
    gainsAtOnce,
    footer(
      column(
        { align: "center", gap: spacing.xs },
        buyLimitLab,
        preMoney,
        row({ justify: "center" }, buyBtn, haveBuyImg),
      ),
    ),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, titleLab2, dataGroup, dataGroup2, gainsAtOnce, buyBtn, haveBuyImg, preMoney, buyLimitLab },
  };
});
