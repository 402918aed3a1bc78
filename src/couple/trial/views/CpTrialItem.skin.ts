/*
 * Lays out a row of the trial's list: the boss's plate at the left, its name, floor and life in
 * the middle, and three buttons at the right. It holds no data; pictures start without a source
 * and texts mostly empty, and CpTrialItem fills the parts it gets back.
 */
import { column, group, image, row, skin } from "@/engine";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import {
  caption,
  heading,
  ONE_LINE,
  outlinedText,
  rowPlate,
  smallButton,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";

const PLATE = { width: 90, height: 90 };
const HEAD = 62;

export const cpTrialItemSkin = skin("CpTrialItem", () => {
  const backImg = image("", PLATE);
  // Centred in the plate with 14 pixels on each side, and ending 66 pixels down, which leaves 24
  // for the title.
  const headImg = image("", { width: HEAD, height: HEAD, horizontalCenter: 0, top: 4 });
  const titleImg = image("", { horizontalCenter: 0, bottom: 2 });
  // Its pictures take no touches themselves, so a tap on any of them counts for the whole group.
  const previewBtn = group({ ...PLATE, touchChildren: false }, backImg, headImg, titleImg);

  const nameTxt = heading({ ...ONE_LINE, textAlign: "left", maxWidth: 150 });
  const labImg = image();
  const floorTxt = caption({ ...ONE_LINE, textAlign: "left" });
  const bar = percentBar({ tone: "red", left: 0, right: 0, height: 20 });
  // Added after the bar, so the figures lie on top of it.
  const hpTxt = outlinedText({ ...ONE_LINE, size: 14, horizontalCenter: 0, verticalCenter: 0 });
  const info = column(
    { flex: 1, gap: spacing.xs },
    row({ gap: 5 }, nameTxt, labImg),
    floorTxt,
    group({ height: 20 }, bar, hpTxt),
  );

  const challengeBtn = smallPrimaryButton("37");
  const mopupBtn = smallButton("campaign15");
  const sweepBtn = smallButton("campaign56");
  const buttons = column({ gap: spacing.sm, justify: "center" }, challengeBtn, mopupBtn, sweepBtn);
  const mainGroup = rowPlate({ gap: spacing.md, padding: [6, spacing.sm] }, previewBtn, info, buttons);
  return {
    root: mainGroup,
    parts: {
      mainGroup,
      backImg,
      headImg,
      titleImg,
      previewBtn,
      nameTxt,
      labImg,
      floorTxt,
      bar,
      hpTxt,
      challengeBtn,
      mopupBtn,
      sweepBtn,
    },
  };
});
