import { CENTER, column, group, list, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { costLine } from "@/widgets/kit/CostLine";
import {
  bodyText,
  caption,
  goldPanel,
  heading,
  insetPanel,
  ONE_LINE,
  primaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { LAST_STEP } from "../../rules/roots";
import { LinggenBreakCondItem } from "./LinggenBreakCondItem";
import { LinggenNodeItem } from "./LinggenNodeItem";
import { LinggenStepAttrItem } from "./LinggenStepAttrItem";

const MAP = { width: 420, height: 190 };

/** The steps climb to and fro, and end in the large one at the top. */
const NODE_PLACES = [
  [20, 138],
  [90, 118],
  [160, 138],
  [230, 118],
  [300, 138],
  [356, 84],
  [290, 56],
  [220, 72],
  [150, 52],
  [84, 14],
] as const;

export const linggenPopSkin = skin("LinggenUpgradePop", () => {
  const nodes = NODE_PLACES.slice(0, LAST_STEP).map(([x, y], index) => new LinggenNodeItem(index + 1).set({ x, y }));
  const nameLab = heading(ONE_LINE);
  const attrLab = caption({ textAlign: "center" });
  const nextLab = bodyText({ textAlign: "center" });
  const starList = list({ renderer: LinggenStepAttrItem, gap: spacing.xs });
  const xiulianCost = costLine();
  const xiulianBtn = primaryButton("linggen_grow");
  const xiulianGroup = column({ gap: spacing.sm, align: "center" }, xiulianCost, xiulianBtn);
  const condList = list({ renderer: LinggenBreakCondItem, gap: 2 });
  const breakCost = costLine();
  const breakBtn = primaryButton("linggen_break");
  const breakGroup = column({ gap: spacing.sm, align: "center" }, condList, breakCost, breakBtn);
  const maxImg = stamp("turnup_top", "jade", CENTER);
  const frameGroup = popGroup(
    "linggen_title",
    goldPanel(nameLab, group({ ...MAP, alignSelf: "center", touchChildren: false }, ...nodes), attrLab),
    insetPanel(nextLab, scroller({ height: 110 }, starList)),
    group(
      { height: 130 },
      xiulianGroup.set({ horizontalCenter: 0, bottom: 0 }),
      breakGroup.set({ horizontalCenter: 0, bottom: 0 }),
      maxImg,
    ),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      nodes,
      nameLab,
      attrLab,
      nextLab,
      starList,
      xiulianCost,
      xiulianBtn,
      xiulianGroup,
      condList,
      breakCost,
      breakBtn,
      breakGroup,
      maxImg,
    },
  };
});
