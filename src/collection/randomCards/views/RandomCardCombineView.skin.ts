/*
 * Lays out the combination page. The input, preview and result groups share one area, and the view
 * shows the one that fits the current step by switching their visibility. The hint, the preview
 * box and the buttons lie below that area and serve the steps in common.
 */
import { column, FILL, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import {
  bodyText,
  checkBox,
  footer,
  goldPanel,
  heading,
  hint,
  insetPanel,
  page,
  primaryButton,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { cardSummary } from "./CardSummary";
import { RandomCardPreAttrItem } from "./RandomCardAttrItem";
import { randomCardItem } from "./RandomCardItem";

/**
 * Builds the column of one input card. Called once for each side, it returns the item and summary
 * as well, so that both can be handed out as parts.
 */
const side = () => {
  const item = randomCardItem({ alignSelf: "center" });
  const summary = cardSummary({ flex: 1 });
  return { item, summary, root: column({ flex: 1, gap: spacing.sm }, item, summary) };
};

export const combineSkin = skin("RandomCardCombineView", () => {
  const [left, right] = [side(), side()];
  const inputGroup = row({ ...FILL, gap: spacing.md, align: "stretch" }, left.root, right.root);
  const hintLab = hint({ textAlign: "center" });

  const preDescLab = bodyText({ textAlign: "center" });
  const skillList = list({ renderer: RandomCardPreAttrItem, gap: spacing.xs });
  const attrList = list({ renderer: RandomCardPreAttrItem, gap: spacing.xs });
  // Each heading is grouped with its list, so the view can hide both together when there is
  // nothing to list.
  const skillGroup = column({ gap: spacing.xs }, heading("rc_14"), skillList);
  const attrGroup = column({ gap: spacing.xs }, heading("rc_36"), attrList);
  const previewGroup = column(
    { ...FILL, gap: spacing.sm },
    goldPanel(preDescLab),
    insetPanel({ flex: 1 }, scroller({ flex: 1 }, column({ gap: spacing.md }, skillGroup, attrGroup))),
  );

  // Separate from the two input items, so the result can be folded and turned without changing
  // them.
  const resultItem = randomCardItem({ alignSelf: "center" });
  const resultView = cardSummary({ flex: 1 });
  const resultGroup = column(
    { ...FILL, gap: spacing.sm },
    heading("rc_15", { textAlign: "center" }),
    resultItem,
    resultView,
  );

  const previewBox = checkBox("rc_preview");
  const autoBtn = secondaryButton("rc_auto");
  const combineBtn = primaryButton("store012");
  // The three groups are children of the same box, so two of them visible at once would overlap.
  const root = page(
    { padding: [12, 20] },
    group({ flex: 1 }, inputGroup, previewGroup, resultGroup),
    hintLab,
    previewBox,
    footer({ height: 56 }, autoBtn, combineBtn),
  );
  // Both sides have the same inner names, so they are renamed here to left and right parts.
  return {
    root,
    parts: {
      inputGroup,
      hintLab,
      previewGroup,
      preDescLab,
      skillGroup,
      skillList,
      attrGroup,
      attrList,
      resultGroup,
      resultItem,
      resultView,
      previewBox,
      autoBtn,
      combineBtn,
      leftItem: left.item,
      leftView: left.summary,
      rightItem: right.item,
      rightView: right.summary,
    },
  };
});

/**
 * Taken from the skin itself, so a part that is renamed or removed there shows up as a type error
 * in the view.
 */
export type CombineParts = PartsOf<typeof combineSkin>;
