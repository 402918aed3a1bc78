/*
 * Builds the display tree of one card and hands its nodes to the view as parts. The back, the
 * moon, the face and the luck mark sit in one group, so that a single tween can shake or turn them
 * together. The light and the looping effect lie behind that group and keep still while it moves.
 * The face starts hidden, which leaves a new card with its back up until the view turns it.
 */
import { FILL, group, image, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { plainItem } from "@/widgets/items/BaseItemView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import { CARD, drawPicture } from "../drawArt";

const MOON = 60;
const CENTRE = { x: CARD.width / 2, y: CARD.height / 2 };

export const drawCardSkin = skin("LotterySkgmDrawCard", () => {
  const lightImg = image({
    source: drawPicture("light"),
    width: 240,
    height: 240,
    anchorOffsetX: 120,
    anchorOffsetY: 120,
    ...CENTRE,
    visible: false,
  });
  const glowEff = loopingEffect(CENTRE);
  const backImg = image(FILL);
  // The anchor is half the side, 30 of 60, so the moon spins about its own middle.
  const moonImg = image({ width: MOON, height: MOON, anchorOffsetX: MOON / 2, anchorOffsetY: MOON / 2, ...CENTRE });
  const faceImg = image(FILL);
  const goodsView = plainItem({ size: 72, horizontalCenter: 0, top: 26, showNumTxt: false });
  const cardImg = image({ width: 84, height: 84, horizontalCenter: 0, top: 22 });
  const nameTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 26, width: CARD.width - 14, size: 15 });
  const numTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 8, width: CARD.width - 14, size: 14 });
  const newImg = image({ source: drawPicture("new"), left: 6, top: 6 });
  const quaImg = qualityBadge({ right: -10, top: -10 });
  const faceGroup = group({ ...FILL, visible: false }, faceImg, cardImg, goodsView, nameTxt, numTxt, newImg, quaImg);
  const luckImg = image({ horizontalCenter: 0, top: -10, visible: false });
  // Position and anchor are both the centre and cancel out at scale 1. When `scaleX` shrinks, the
  // card narrows towards its middle instead of its left edge.
  const cardGroup = group(
    { ...CARD, ...CENTRE, anchorOffsetX: CENTRE.x, anchorOffsetY: CENTRE.y, includeInLayout: false },
    backImg,
    moonImg,
    faceGroup,
    luckImg,
  );
  return {
    root: group({ ...CARD }, lightImg, glowEff, cardGroup),
    parts: {
      cardGroup,
      lightImg,
      glowEff,
      backImg,
      moonImg,
      faceGroup,
      faceImg,
      goodsView,
      cardImg,
      nameTxt,
      numTxt,
      newImg,
      quaImg,
      luckImg,
    },
  };
});
