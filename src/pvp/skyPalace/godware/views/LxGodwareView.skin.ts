/*
 * Builds the layout of a godware page and hands its parts to the view, which fills them for one
 * seat. From top to bottom it has the figure with its buttons and owner, the skill and its levels,
 * the panel of grade and experience, the costs, and the footer. The layout is the same for every
 * seat: parts that suit only some seats or states are built all the same, and the view hides them.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { column, group, image, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { costLine } from "@/widgets/kit/CostLine";
import { nameGroup } from "@/widgets/names/nameGroups";
import { centredPower } from "@/widgets/numbers/FightView";
import { LiquidOrb } from "@/widgets/progress/LiquidOrb";
import {
  caption,
  footer,
  glassPanel,
  goldPanel,
  heading,
  hint,
  linkButton,
  ONE_LINE,
  page,
  primaryButton,
  progressBar,
  roundButton,
  secondaryButton,
  smallPrimaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { AvatarChatView2 } from "@/world/avatar/plates/AvatarChatView2";
import { LxGodwareSkillDescItem } from "./LxGodwareSkillDescItem";

const SKILL = 52;
/** Its wings and halo stay clear of the buttons. */
const FIGURE = { horizontalCenter: -12, top: 26, scaleX: 0.82, scaleY: 0.82 } as const;

export const godwareSkin = skin("LxGodwareView", () => {
  const figure = cardFigure(FIGURE);
  const name = nameGroup({ left: 4, top: 84 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 0, top: 0 });
  const preBtn = roundButton(advanceArt("pack"), "lxsq02", { left: 76, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const useBtn = smallPrimaryButton("lxsq_use", { right: 0, bottom: 8 });
  const ownerHead = personHead({ size: 60 });
  const ownerLab = caption({ ...ONE_LINE, textAlign: "center", width: 110 });
  const owner = glassPanel({ padding: [2, 0], gap: 0, align: "center" }, caption("lxsq_owner"), ownerLab);
  // Returned as one part, because the view slides head and name plate in together.
  const ownGroup = column({ right: 0, top: 0, align: "center", gap: 2 }, ownerHead, owner);
  // Between the owner, who speaks, and the button that uses the look.
  const bubble = new AvatarChatView2(160).set({ x: 340, y: 166, includeInLayout: false });
  // Its scroller takes the height that the fixed parts of the page leave, so more skill levels
  // scroll and don't push the footer down.
  const skillList = list({ renderer: LxGodwareSkillDescItem, gap: spacing.xs });
  // Has no picture of its own yet; the view sets the one that belongs to the seat.
  const skillImg = image("", { width: SKILL, height: SKILL });
  const skillLab = heading(ONE_LINE);
  const skillBtn = smallPrimaryButton("lxsq_awaken");
  // Sits beside the awaken button in the same row, and the view shows one or the other, the mark
  // once the last level is awake.
  const skillTopMark = stamp("public014");
  const gradeLab = heading(ONE_LINE);
  // Gets no maximum here, since the experience needed differs from grade to grade and the view
  // sets it with each value.
  const expBar = progressBar({ labelled: true, alignSelf: "stretch" });
  // Shows the same progress as the bar, but in percent, and the view keeps it for the emperor's
  // seat alone.
  const orb = new LiquidOrb();
  const goLab = linkButton("lx51");
  const priGroup = goldPanel(
    row({ gap: spacing.md }, orb, column({ flex: 1, gap: spacing.xs }, row(gradeLab, spacer(), goLab), expBar)),
  );
  // Two separate costs share a row: the token belongs to the challenge and comes and goes with its
  // button, the other to feeding and disappears at the top grade.
  const tokenCost = costLine();
  const cost = costLine();
  const donateBtn = primaryButton("lxsq22");
  const challengeBtn = secondaryButton("lxsq25");
  const challengeTxt = hint("lxsq24", { textAlign: "center" });
  return {
    root: page(
      { gap: spacing.sm },
      group({ height: 300 }, figure, name, attrBtn, preBtn, power, useBtn, ownGroup, bubble),
      row({ gap: spacing.sm }, skillImg, skillLab, spacer(), skillBtn, skillTopMark),
      scroller({ flex: 1 }, skillList),
      priGroup,
      row({ gap: spacing.xl, justify: "center" }, tokenCost, cost),
      challengeTxt,
      footer(challengeBtn, donateBtn),
    ),
    parts: {
      figure,
      name,
      attrBtn,
      preBtn,
      power,
      useBtn,
      ownGroup,
      ownerHead,
      ownerLab,
      bubble,
      skillList,
      skillImg,
      skillLab,
      skillBtn,
      skillTopMark,
      priGroup,
      gradeLab,
      expBar,
      orb,
      goLab,
      tokenCost,
      cost,
      donateBtn,
      challengeBtn,
      challengeTxt,
    },
  };
});

/**
 * The view takes its parts from this type, so a part renamed or removed above shows up there as a
 * type error.
 */
export type GodwareParts = PartsOf<typeof godwareSkin>;
