/*
 * Lays out the page that PortraitView drives: a panel with the preview, name, power and
 * attributes, then the groups, the scrolling entries, the cost and the buttons. The skin holds
 * only structure and fixed sizes; PortraitView fills in the texts and decides which of the
 * footer's parts are visible.
 */
import { CENTER, column, group, list, row, scroller, skin, tileList } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  bodyText,
  caption,
  footer,
  glow,
  goldPanel,
  heading,
  insetPanel,
  page,
  primaryButton,
  secondaryButton,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { HeadBtnItem } from "./HeadBtnItem";
import { HeadImageItem } from "./HeadImageItem";
import { wornView } from "./WornView";

const PREVIEW = 150;
/**
 * The entry panel keeps this height and its entries scroll inside it, while the gold panel above
 * has the flex and takes the height that is left.
 */
const TWO_ROWS = 276;

export const portraitViewSkin = skin("PortraitView", () => {
  // A square of 150 in a stand 190 wide and equally high. The glow of 230 is larger than both, so
  // it reaches 20 past the stand on either side.
  const preview = wornView(PREVIEW, CENTER);
  const nameTxt = heading({ size: 28 });
  const powerTxt = bodyText({ flex: 1 });
  const sourceTxt = caption();
  const showBtn = smallButton("personalize_show");
  const attrs = attrComparison();
  const groupList = list({ renderer: HeadBtnItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const entryList = tileList({ renderer: HeadImageItem, columns: 4, gap: 10, lineGap: 4, requireSelection: true });
  const cost = costLine();
  const useBtn = secondaryButton("418");
  // Has no label here, because the wording and the price in it depend on the entry and its grade.
  const raiseBtn = primaryButton();
  const maxImg = stamp("personalize_max");
  // No higher than the preview, so that three attributes fit below.
  const stand = group({ width: 190, height: PREVIEW }, glow({ ...CENTER, width: 230, height: 230 }), preview);
  // Beside the power, so that the name and the source have the whole line.
  const words = column({ flex: 1, gap: 6 }, nameTxt, row(powerTxt, showBtn), sourceTxt);
  const details = row({ gap: spacing.lg }, stand, words);
  return {
    root: page(
      { gap: spacing.sm },
      goldPanel({ flex: 1, justify: "center" }, details, attrs),
      groupList,
      insetPanel({ height: TWO_ROWS }, scroller({ flex: 1 }, entryList)),
      cost,
      footer({ height: 68 }, useBtn, raiseBtn, maxImg),
    ),
    parts: {
      preview,
      nameTxt,
      powerTxt,
      sourceTxt,
      showBtn,
      attrs,
      groupList,
      entryList,
      cost,
      useBtn,
      raiseBtn,
      maxImg,
    },
  };
});
