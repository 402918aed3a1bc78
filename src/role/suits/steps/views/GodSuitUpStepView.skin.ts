/*
 * Builds the layout of the step-up pop-up: piece head, attribute comparison, two text columns,
 * cost line and footer. It sets hardly any text and no game data; GodSuitUpStepView fills the
 * returned parts and switches the cost and footer elements on and off.
 */
import { column, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { costLine } from "@/widgets/kit/CostLine";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { bodyText, caption, footer, heading, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { pieceHead } from "../../views/pieceHead";

export const upStepSkin = skin("GodSuitUpStepView", () => {
  const head = pieceHead();
  const attrs = attrComparison();
  const [suitTitle, lineTitle] = [heading({ size: 18 }), heading({ size: 18 })];
  const [suitTxt, lineTxt] = [caption({ lineSpacing: 6 }), caption({ lineSpacing: 6 })];
  // Both columns share this object, so flex 1 gives them equal widths.
  const half = { flex: 1, gap: spacing.sm };
  const line = row(
    { gap: spacing.md, align: "start" },
    column(half, suitTitle, suitTxt),
    column(half, lineTitle, lineTxt),
  );
  const cost = costLine();
  const bigItem = goodsItem({ showNumTxt: false });
  const upBtn = primaryButton();
  const maxTxt = bodyText("godsuit46");
  // These three share one centred footer: the view shows maxTxt at the top step, and otherwise the
  // button, with bigItem beside it when there is a piece to put on.
  const actions = footer({ justify: "center" }, bigItem, upBtn, maxTxt);
  const frameGroup = popGroup("public088", head.root, insetPanel(attrs), insetPanel(line), cost, actions);
  return {
    root: frameGroup,
    parts: { ...head.parts, frameGroup, attrs, suitTitle, suitTxt, lineTitle, lineTxt, cost, bigItem, upBtn, maxTxt },
  };
});
