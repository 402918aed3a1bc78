/*
 * Lays out the depot page: the points held and a filter box on top, the log of gifts and takings,
 * the grid of slots and the two buttons. The view gets the parts that it drives; the display of
 * points is not among them.
 */
import { CENTER, FILL, group, list, row, scroller, skin, spacer, tileList } from "@/engine";
import { heldCount } from "@/widgets/items/BaseGoodsCountItem";
import { fadeCutRows } from "@/widgets/lists/fadeCutRows";
import { onceAnswered } from "@/widgets/rows/onceAnswered";
import {
  caption,
  checkBox,
  footer,
  hint,
  insetPanel,
  page,
  panel,
  primaryButton,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { DEPOT_COIN } from "../../model/rules";
import { FDepotBagItem } from "./FDepotBagItem";
import { FDepotRecordItem } from "./FDepotRecordItem";

/**
 * Three records of RECORD_HEIGHT, 3 × 28.
 */
const LOG_HEIGHT = 84;

export const familyDepotSkin = skin("FamilyDepotView", () => {
  const selectChoseBtn = checkBox("family218");
  const money = heldCount({ goodsId: DEPOT_COIN });
  const recordList = list({ renderer: FDepotRecordItem, useVirtualLayout: false });
  // The scroller itself takes no touches, as the view moves it by itself, but its children do, so
  // that the goods in a record can be tapped.
  const recordScroller = fadeCutRows(scroller({ ...FILL, touchEnabled: false, touchChildren: true }, recordList));
  const noRecordsTxt = onceAnswered(hint("depot_no_records", { ...CENTER, wordWrap: false }));
  const itemList = tileList({ renderer: FDepotBagItem, columns: 5, gap: 12, lineGap: 10 });
  const donateBtn = primaryButton("family210");
  const smeltBtn = secondaryButton("family209");
  const root = page(
    row({ gap: spacing.sm }, caption("family217", { wordWrap: false }), money, spacer(), selectChoseBtn),
    panel(group({ height: LOG_HEIGHT }, recordScroller, noRecordsTxt)),
    insetPanel({ flex: 1 }, scroller({ flex: 1 }, itemList)),
    footer(smeltBtn, donateBtn),
  );
  return { root, parts: { selectChoseBtn, recordList, recordScroller, noRecordsTxt, itemList, donateBtn, smeltBtn } };
});
