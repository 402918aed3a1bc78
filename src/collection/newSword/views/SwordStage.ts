/*
 * Builds the shared middle part of the sword pages and returns it in two forms: the finished stage
 * to place in a layout, and the parts by name for the caller's skin to expose. Nothing is filled
 * with data here; the caller does that through the parts. The caller's props size and place the
 * stage.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { advanceArt } from "@/advance/shared/advanceArt";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { qualitySeal } from "@/advance/shared/views/parts/skeletons";
import { column, type GroupProps, group, row } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { centredPower } from "@/widgets/numbers/FightView";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { roundButton, spacing } from "@/widgets/theme";

const STARS = 5;

/** What both pages of a sword show: the sword itself on its seal, with its name, stars and power. */
export function swordStage(props: GroupProps) {
  // The seal and the figure share one offset from the centre, 4, so a change to one must be made
  // to the other to keep them aligned.
  const seal = qualitySeal({ horizontalCenter: 0, verticalCenter: 4 });
  const nameImg = iconView();
  const quaImg = qualityBadge();
  const starView = generalStarView({ maxStar: STARS, scaleX: 0.8, scaleY: 0.8 });
  const figure = cardFigure({ horizontalCenter: 0, verticalCenter: 4 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const godForce = godForceAttrView({ right: 0, bottom: 0 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 0, top: 0 });
  // Empty and pinned to all four edges, so a page can add its own things at the sides without
  // altering the stage.
  const sideGroup = group({ left: 0, right: 0, top: 0, bottom: 0 });
  const stage = group(
    props,
    seal,
    figure,
    column(
      { horizontalCenter: 0, top: 0, gap: spacing.xs, align: "center" },
      row({ gap: spacing.sm }, quaImg, nameImg),
      starView,
    ),
    sideGroup,
    attrBtn,
    power,
    godForce,
  );
  return { stage, parts: { seal, quaImg, nameImg, starView, figure, power, godForce, attrBtn, sideGroup } };
}
