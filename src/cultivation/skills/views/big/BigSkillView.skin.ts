/*
 * Lays out the big skill screen as three blocks: a stage for the figure, a panel for grade and
 * description, and a block for the upgrade. The view never sees the tree itself, only the `parts`
 * returned beside it, which it fills and binds to taps.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { column, group, type PartsOf, row, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { sealedName } from "@/widgets/names/SealedName";
import { centredPower } from "@/widgets/numbers/FightView";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import {
  caption,
  footer,
  heading,
  insetPanel,
  page,
  primaryButton,
  progressBar,
  roundButton,
  secondaryButton,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";

export const bigSkillSkin = skin("BigSkillView", () => {
  const namePlate = sealedName({ horizontalCenter: 0, top: 0 });
  const starView = generalStarView({ horizontalCenter: 0, top: 38, maxStar: 5 });
  const figure = cardFigure({ horizontalCenter: 0, verticalCenter: 10 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const pillBtn = roundButton(advanceArt("pill"), "skill_pills");
  const starBtn = roundButton(advanceArt("star"), "public086");
  const fightBtn = roundButton(advanceArt("fight"), "skill_fight_slots");
  const playBtn = smallButton("skill_preview", { right: 0, bottom: 0 });
  // Takes the height that the other blocks leave, so its size is not fixed. `playSkill` therefore
  // works out the middle from the stage's measures when it plays.
  const stage = group(
    { flex: 1 },
    figure,
    namePlate,
    starView,
    column({ left: 0, top: 0, gap: spacing.sm }, attrBtn, pillBtn),
    column({ right: 0, top: 0, gap: spacing.sm }, starBtn, fightBtn),
    power,
    playBtn,
  );
  const gradeLab = heading();
  const descLab = caption({ textAlign: "center" });
  const proBar = progressBar({ width: 420, labelled: true });
  const cost = costLine();
  const upgradeBtn = secondaryButton("public088");
  const onekeyBtn = primaryButton("public089");
  // One group for bar, cost and buttons, so that the view can hide them with a single flag once
  // there is no further grade.
  const upgradeGroup = column({ gap: spacing.xs }, proBar, cost, footer(upgradeBtn, onekeyBtn));
  // Stands in for `upgradeGroup` at the last grade. Both sit in a column of fixed height, so the
  // swap does not move the blocks above.
  const maxLab = stamp("public014", "jade", { alignSelf: "center" });
  return {
    root: page(
      { gap: spacing.sm },
      stage,
      insetPanel(row({ justify: "center" }, gradeLab), descLab),
      column({ height: 148, justify: "center" }, upgradeGroup, maxLab),
    ),
    parts: {
      stage,
      namePlate,
      starView,
      figure,
      power,
      attrBtn,
      pillBtn,
      starBtn,
      fightBtn,
      playBtn,
      gradeLab,
      descLab,
      proBar,
      cost,
      upgradeBtn,
      onekeyBtn,
      upgradeGroup,
      maxLab,
    },
  };
});

/**
 * Derived from the skin, so a part that is renamed or removed shows up as a type error in the
 * view.
 */
export type BigSkillParts = PartsOf<typeof bigSkillSkin>;
