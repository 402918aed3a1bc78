/*
 * Lays out the screen of the challenge camps: a strip of chapters on top, the guard's scene in the
 * middle, then the preview of rewards and the buttons. It only builds the widgets and returns them
 * as parts; progress, texts and visibility are left to the view that uses the skin. Containers
 * that never change stay local and are not handed out.
 */
import { CENTER, column, FILL, group, list, row, scroller, skin } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { recommendCapView } from "@/widgets/numbers/RecommendCapView";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import {
  bodyText,
  caption,
  glassPanel,
  heading,
  linkButton,
  ONE_LINE,
  panel,
  primaryButton,
  secondaryButton,
  sectionHeading,
  spacing,
  stamp,
  title,
} from "@/widgets/theme";
import { foeStage } from "../../modes/floors/FoeStage";
import { ShikgamiChapterItem } from "./ShikgamiChapterItem";

/**
 * Shared by the prize and the group around it, so that the effect centred in that group lies
 * exactly over the item.
 */
const PRIZE = 46;

export const challengeCampSkin = skin("ChallengeCampView", () => {
  // A single horizontal row. The scroller around it turns vertical scrolling off, so a drag can
  // only move along the chapters.
  const chapterList = list({ renderer: ShikgamiChapterItem, horizontal: true, gap: spacing.sm });

  // Clear of the rings and crowns of the greatest guards.
  const floorTxt = title({ left: spacing.sm, top: 0, wordWrap: false });
  const stage = foeStage(FILL);
  const rewardItem = awardBox();
  const prizeItem = goodsItem({ size: PRIZE });
  // Comes after prizeItem in their group and is therefore drawn over it, at 0.6 of its size.
  const claimEff = loopingEffect({ ...CENTER, scaleX: 0.6, scaleY: 0.6 });
  const progressBar = percentBar({ width: 96, height: 14 });
  const progressTxt = caption({ ...ONE_LINE, maxWidth: 110 });
  const timeTxt = countdown("challenge_reward_time", {
    endedKey: "challenge_reward_late",
    textAlign: "center",
    size: 14,
  });
  // The width is fixed at 130, so the panel keeps its place in the corner whatever the texts say.
  // The progress text is held to one line of at most 110 to stay within it.
  const rewardGroup = glassPanel(
    { right: 0, top: 0, width: 130, padding: spacing.sm, align: "center" },
    caption("challenge_chapter_reward", ONE_LINE),
    row({ gap: spacing.xs }, rewardItem, group({ width: PRIZE, height: PRIZE }, prizeItem, claimEff)),
    progressBar,
    progressTxt,
    timeTxt,
  );
  // An empty box that marks the place of a bubble. It is measured from the bottom of the scene, so
  // it keeps its distance to the ground when the scene grows, and its top lies at 221 + 66 = 287.
  const bubbleGroup = group({ left: 60, bottom: 221, width: 165, height: 66 });
  // The order is the order of drawing: the stage comes first, so that title, reward and bubble
  // stay in front of the guard.
  const scene = group({ flex: 1, alignSelf: "stretch" }, stage, floorTxt, rewardGroup, bubbleGroup);

  // Made on its own and then wrapped by sectionHeading, so that the view can replace the text: the
  // heading changes once a chapter is done.
  const previewTxt = heading("challenge55", ONE_LINE);
  const goodsList = rewardStrip({ size: 66 });
  const capView = recommendCapView();
  const growBtn = linkButton("challenge_grow");
  const openTxt = bodyText({ wordWrap: false });
  const wipeBtn = secondaryButton("challenge_wipe");
  const challengeBtn = primaryButton("37");
  const doneImg = stamp("tower_done");
  // The scene takes the height that is left. The chapter strip (100), the row with the power (30)
  // and the buttons (64) have fixed heights, so hiding one of their parts does not shift the page.
  const root = column(
    { ...FILL, padding: [spacing.sm, spacing.lg], gap: spacing.sm },
    scroller({ height: 100, scrollPolicyV: "off" }, chapterList),
    scene,
    panel(
      sectionHeading(previewTxt),
      goodsList,
      row({ justify: "center", gap: spacing.sm, height: 30 }, capView, openTxt, growBtn),
    ),
    row({ justify: "center", gap: spacing.lg, height: 64 }, wipeBtn, challengeBtn, doneImg),
  );
  // A new widget that the view has to change must be listed here, since PartsOf derives the view's
  // types from this object.
  return {
    root,
    parts: {
      chapterList,
      floorTxt,
      stage,
      rewardGroup,
      rewardItem,
      prizeItem,
      claimEff,
      progressBar,
      progressTxt,
      timeTxt,
      bubbleGroup,
      previewTxt,
      goodsList,
      capView,
      growBtn,
      openTxt,
      wipeBtn,
      challengeBtn,
      doneImg,
    },
  };
});
