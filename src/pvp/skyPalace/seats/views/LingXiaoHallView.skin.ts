/*
 * Lays out the emperor's hall: two large stands for emperor and spouse, two rows of two kings
 * each, and the buttons below. `place` builds one stand and hands back the pieces that change, and
 * the skin exposes them under numbered names, 1 for the emperor and 2 for the spouse.
 * LingXiaoHallView fills these parts and runs the animations; nothing here reads game state.
 */
import { CENTER, column, FILL, group, type PartsOf, row, skin, spacer } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  glow,
  heading,
  helpButton,
  ONE_LINE,
  outlinedText,
  page,
  pedestal,
  primaryButton,
  RED_DOT,
  smallButton,
  spacing,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { LingXiaoKingItem } from "./LingXiaoKingItem";
import { seatAward } from "./SeatAward";

const STAGE = 400;
/**
 * Height of the figure's origin above the bottom of its stand. The pedestal is set 26 lower, at
 * 84, and is 62 high, so it reaches up to 146 and the origin lies within it.
 */
const FEET = 110;
const SIDE = 250;
/** The copy of the challenge button grows into it. */
const PULSE_ROOM = 56;

function place(scale: number) {
  const figure = new FigureView().set({ scaleX: scale, scaleY: scale, touchEnabled: true });
  const nameTxt = heading({ ...ONE_LINE, maxWidth: SIDE });
  const capTxt = outlinedText(ONE_LINE);
  // Children are drawn in order, so the glow and the pedestal come before the figure. The figure
  // sits in a group without size, which pins its origin to one point whatever its scale.
  const stand = group(
    { width: SIDE, height: STAGE },
    glow({ horizontalCenter: 0, bottom: 60, width: 300, height: 320 }),
    pedestal({ horizontalCenter: 0, bottom: FEET - 26, width: 190, height: 62 }),
    group({ horizontalCenter: 0, bottom: FEET, width: 0, height: 0 }, figure),
    column({ left: 0, right: 0, bottom: 14, gap: 0, align: "center" }, nameTxt, capTxt),
  );
  return { stand, figure, nameTxt, capTxt };
}

export const hallSkin = skin("LingXiaoHallView", () => {
  // The emperor is drawn slightly larger than the spouse.
  const emperor = place(0.7);
  const spouse = place(0.64);
  const helpBtn = helpButton({ left: 0, top: 0 });
  const giftBtn = smallButton("lx_throne_pack", { right: 0, top: 0 });
  const swordGroup = seatAward({ horizontalCenter: 0, top: 0 });
  const timeTxt = countdown("lx40");
  // The order matters: the view gives the king at index 0 the first entry of the record's `fg`,
  // and so on, while the number picks the title text.
  const kings = [1, 2, 3, 4].map((king) => new LingXiaoKingItem(king));
  const [first, second, third, fourth] = kings;
  const challengeBtn = primaryButton("lxsq25");
  // The pulsing copy ignores touches, so that it can't take taps meant for the real button when it
  // grows beyond it.
  const challengeBtn2 = primaryButton("lxsq25", { ...CENTER, touchEnabled: false, touchChildren: false });
  // The copy comes first and is therefore drawn behind the button. Both share this group, so
  // hiding it hides them together.
  const challengeGroup = group(challengeBtn2, challengeBtn);
  const worshipBtn = smallButton("lx_worship", { icon: RED_DOT });
  const mainGroup = page(
    { ...FILL, gap: spacing.sm },
    group(
      { height: STAGE },
      row({ left: 0, right: 0, bottom: 0, justify: "evenly", gap: 0 }, emperor.stand, spouse.stand),
      helpBtn,
      giftBtn,
      swordGroup,
    ),
    row({ justify: "center", gap: spacing.sm }, ...(first && second ? [first, second] : [])),
    row({ justify: "center", gap: spacing.sm }, ...(third && fourth ? [third, fourth] : [])),
    spacer(),
    row({ justify: "center" }, timeTxt),
    row({ justify: "center", gap: PULSE_ROOM, height: 70 }, worshipBtn, challengeGroup),
  );
  return {
    root: group(FILL, mainGroup),
    parts: {
      mainGroup,
      helpBtn,
      giftBtn,
      swordGroup,
      timeTxt,
      kings,
      challengeBtn,
      challengeBtn2,
      challengeGroup,
      worshipBtn,
      figure1: emperor.figure,
      nameLab1: emperor.nameTxt,
      capLab1: emperor.capTxt,
      figure2: spouse.figure,
      nameLab2: spouse.nameTxt,
      capLab2: spouse.capTxt,
    },
  };
});

export type HallParts = PartsOf<typeof hallSkin>;
