/*
 * Lays out the achievements page: the track on top, then the panel with a box's rewards and claim
 * button, then the tasks with a hint for when there are none. It builds the parts and hands them
 * out by name, and filling them is left to the component that uses the skin.
 */
import { column, group, Rectangle, row, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimList } from "@/widgets/kit/ClaimList";
import { bodyText, goldPanel, heading, hint, page, smallPrimaryButton, spacing } from "@/widgets/theme";
import { FigureBattleView } from "@/world/avatar/figures/FigureBattleView";
import { PlanesAchvItem } from "./PlanesAchvItem";

export const TRACK = { width: 480, height: 348 };

export const achievementSkin = skin("PlanesAchvView", () => {
  const lineGroup = group();
  const boxGroup = group();
  const figure = new FigureBattleView().set({ scaleX: 0.8, scaleY: 0.8, touchEnabled: false });
  const effGroup = group({ touchEnabled: false });
  // Later children lie over earlier ones: boxes over the path, the figure over the boxes, effects
  // on top. The figure and effGroup take no touches, so taps reach the boxes beneath. The
  // scrollRect cuts off what lies outside 480 by 348.
  const trackGroup = group(
    { ...TRACK, alignSelf: "center", scrollRect: new Rectangle(0, 0, TRACK.width, TRACK.height) },
    lineGroup,
    boxGroup,
    figure,
    effGroup,
  );
  // A further item beside the rewards, outside the track, which needs its own index and refresh.
  const copy = new PlanesAchvItem();
  const titleTxt = heading("phantom024");
  const rewardList = rewardStrip({ size: 56, justify: "start" });
  const missingTxt = bodyText();
  const claimBtn = smallPrimaryButton("104");
  const rewardGroup = goldPanel(
    row({ gap: spacing.md }, copy, column({ flex: 1, gap: spacing.xs }, titleTxt, rewardList, missingTxt), claimBtn),
  );
  const taskList = claimList();
  const emptyTxt = hint("godsplane_4", { textAlign: "center" });
  return {
    root: page({ gap: spacing.sm }, trackGroup, rewardGroup, emptyTxt, taskList),
    parts: {
      lineGroup,
      boxGroup,
      figure,
      effGroup,
      copy,
      titleTxt,
      rewardList,
      missingTxt,
      claimBtn,
      rewardGroup,
      taskList,
      emptyTxt,
    },
  };
});
