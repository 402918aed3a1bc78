/*
 * Lays out the pop-up in which one root grows: its name, step map and attributes on top, the
 * milestones of its stars below, and the action area at the bottom. It only builds the parts;
 * LinggenUpgradePop fills them and decides which part of the action area is seen.
 */
import { CENTER, column, group, image, list, scroller, skin } from "@/engine";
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
import { NODE_PLACES, ROOT_MAP } from "../../rootMap";
import { rootPicture } from "../../turnupArt";
import { LinggenBreakCondItem } from "./LinggenBreakCondItem";
import { LinggenNodeItem } from "./LinggenNodeItem";
import { LinggenStepAttrItem } from "./LinggenStepAttrItem";

export const linggenPopSkin = skin("LinggenUpgradePop", () => {
  // Steps count from 1, so the first place in NODE_PLACES becomes step 1 and the order of that
  // table is the order of growth. The nodes are kept in an array, which the pop-up walks through
  // to hand each one its root.
  const nodes = NODE_PLACES.map(([x, y], index) => new LinggenNodeItem(index + 1).set({ x, y }));
  // The path comes first among the children so that the nodes are drawn over it.
  const map = group({ ...ROOT_MAP, alignSelf: "center", touchChildren: false }, image(rootPicture("path")), ...nodes);
  const nameLab = heading(ONE_LINE);
  const attrLab = caption({ textAlign: "center" });
  const nextLab = bodyText({ textAlign: "center" });
  const starList = list({ renderer: LinggenStepAttrItem, gap: spacing.sm });
  const starPane = scroller({ height: 110 }, starList);
  const xiulianCost = costLine();
  const xiulianBtn = primaryButton("linggen_grow");
  const xiulianGroup = column({ gap: spacing.sm, align: "center" }, xiulianCost, xiulianBtn);
  const condList = list({ renderer: LinggenBreakCondItem, gap: 2 });
  const breakCost = costLine();
  const breakBtn = primaryButton("linggen_break");
  const breakGroup = column({ gap: spacing.sm, align: "center" }, condList, breakCost, breakBtn);
  const maxImg = stamp("turnup_top", "jade", CENTER);
  // The growing group, the break-through group and the stamp share one box of fixed height, so
  // switching between them does not resize the frame.
  const frameGroup = popGroup(
    "linggen_title",
    goldPanel(nameLab, map, attrLab),
    insetPanel(nextLab, starPane),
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
      starPane,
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
