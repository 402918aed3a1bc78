/*
 * Builds the layout of the pop for one world chapter and hands out the parts that the pop fills in
 * later. Fixed headings and hints get their text here, while names, pictures, lists and the title
 * stay empty until the pop sets them.
 */
import { column, image, list, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import {
  bodyText,
  caption,
  footer,
  heading,
  hint,
  insetPanel,
  linkButton,
  primaryButton,
  sectionHeading,
  spacing,
} from "@/widgets/theme";
import { TRAVELLERS } from "../protocol";
import { TaskWorldchapterRole } from "./TaskWorldchapterRole";
import { TaskWorldFunItem } from "./TaskWorldFunItem";

export const taskWorldChapterPopSkin = skin("TaskWorldChapterPop", () => {
  const buildImg = image({ width: 110, height: 110 });
  const nameTxt = heading();
  const rangeTxt = caption();
  const descTxt = bodyText();
  // One separate view for each place. They are hidden from the start and appear when travellers
  // are assigned to them.
  const roleItems = Array.from({ length: TRAVELLERS }, () => new TaskWorldchapterRole());
  const outputGroup = row();
  const rewardList = rewardStrip({ size: 52, flex: 1, justify: "start" });
  const rewardGroup = row({ gap: spacing.md }, caption("107"), rewardList);
  const funList = list({ renderer: TaskWorldFunItem, horizontal: true });
  // Heading and list share a group, so that both disappear together when no function opens in the
  // chapter.
  const funGroup = column(
    { gap: spacing.sm },
    sectionHeading("world_functions"),
    scroller(funList).set({ height: 84, flex: 0 }),
  );
  // Hidden and without a label until offerReplay finds that the ruler may be fought again.
  const replayBtn = linkButton("", { alignSelf: "center", visible: false });
  const joinBtn = primaryButton("taskworld5");
  // No title is given because updateBaseInfo writes one with the chapter number.
  const frameGroup = popGroup(
    undefined,
    { width: 500 },
    row({ gap: spacing.md }, buildImg, column({ flex: 1, gap: spacing.xs }, nameTxt, rangeTxt, descTxt)),
    row({ justify: "center" }, ...roleItems),
    rewardGroup,
    sectionHeading("taskworld2"),
    insetPanel(outputGroup),
    funGroup,
    hint("taskworld8", { textAlign: "center" }),
    replayBtn,
    footer(joinBtn),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      buildImg,
      nameTxt,
      rangeTxt,
      descTxt,
      roleItems,
      rewardList,
      outputGroup,
      funList,
      funGroup,
      replayBtn,
      joinBtn,
    },
  };
});
