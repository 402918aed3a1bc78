/*
 * Lays out the tip that skills, talents and parts of sets share: a head with icon and name, two
 * blocks of text, the lists of levels and passives, and the next step with its cost. It holds the
 * parts for every kind of tip at once. The pop-up's `updateView` fills them from a `SkillTip` and
 * hides those that the tip has no data for, so a new optional part needs a line there as well.
 */
import { CENTER, column, FILL, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { readOn } from "@/widgets/lists/readOn";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { NumberView } from "@/widgets/numbers/NumberView";
import { BaseSixTeenPxLab } from "@/widgets/rows/textRows";
import {
  bodyText,
  caption,
  footer,
  heading,
  insetPanel,
  primaryButton,
  progressBar,
  qualityFrame,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { BaseSkillDescItem, BaseSkillDeTailItem } from "../parts/growthRows";

/** The ground reaches beyond what stands on it. */
const GROUND = { left: -12, right: -12, top: -8, bottom: -8 } as const;

export const skillTipSkin = skin("BaseSkillTipPopUI", () => {
  const groundImg = image(GROUND);
  const quaBg = qualityFrame(undefined, FILL);
  // Centred in the box of 88 below, the icon leaves 6 on each side for the quality frame.
  const skillIcon = iconView({ ...CENTER, width: 76, height: 76 });
  const iconEffect = loopingEffect(CENTER);
  const kindImg = image({ horizontalCenter: 0, bottom: -6 });
  const nameLab = heading();
  const skillType = caption();
  // `showWorth` compares with this `maxStar`: 5 stars are drawn as stars, 6 are written as "6x" in
  // `starNum`. A change here moves that limit too.
  const starView = generalStarView({ maxStar: 5, scaleX: 0.6, scaleY: 0.6 });
  const [starNum, capView] = [new NumberView(), new NumberView()];
  const starRow = row(starView, starNum);
  const powerRow = row({ gap: spacing.md }, caption("tip_power"), capView);
  const worthGroup = column({ gap: 2, visible: false }, starRow, powerRow);
  const hasImg = stamp("advance_learnt", "jade", { visible: false });
  const activeImg = stamp("public014", "jade", { visible: false });
  const inactiveImg = stamp("public010", "grey", { visible: false });
  const [titleLab1, titleLab2] = [heading(), heading()];
  const [attrLab1, attrLab2] = [bodyText(), bodyText()];
  const playBtn = smallButton("skill_preview", { visible: false });
  const skillData = list({ renderer: BaseSkillDeTailItem, gap: spacing.xs });
  // The figures share the panel of the first block, so they stay with its text.
  const attrGroup1 = insetPanel(titleLab1, attrLab1, skillData);
  const attrGroup2 = insetPanel(titleLab2, attrLab2);
  const levelList = list({ renderer: BaseSkillDescItem, gap: 6 });
  // A long list scrolls within this height instead of stretching the pop-up.
  const levelGroup = insetPanel(heading("advance_levels"), readOn(scroller({ maxHeight: 104 }, levelList)));
  const passiveList = list({ renderer: BaseSixTeenPxLab, gap: 6 });
  // Kept as a part, unlike the heading of the levels, because a tip may name another title by
  // `passivesKey`.
  const passiveTitle = heading();
  const passiveGroup = insetPanel(passiveTitle, readOn(scroller({ maxHeight: 120 }, passiveList)));
  const proBar = progressBar({ visible: false, slideDuration: 250 });
  const costItem = costLine();
  const upStepBtn = primaryButton();
  // The bar stands in the same group as the cost and the button, and that group is hidden when a
  // tip has no `upStep`. Progress given without a next step is therefore not seen.
  const bottomGroup = column({ gap: spacing.sm }, proBar, costItem, footer(upStepBtn));
  const nameBlock = row(
    { ...FILL, gap: 16 },
    group({ width: 88, height: 88 }, quaBg, skillIcon, iconEffect, kindImg),
    column({ flex: 1, gap: spacing.sm }, nameLab, skillType, worthGroup),
    hasImg,
    activeImg,
    inactiveImg,
    playBtn,
  );
  // The ground comes first so that it is drawn behind the name and icon.
  const head = group(groundImg, nameBlock);
  const frameGroup = popGroup(undefined, head, attrGroup1, attrGroup2, levelGroup, passiveGroup, bottomGroup);
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      groundImg,
      quaBg,
      skillIcon,
      iconEffect,
      kindImg,
      nameLab,
      skillType,
      worthGroup,
      starView,
      starNum,
      capView,
      hasImg,
      activeImg,
      inactiveImg,
      playBtn,
      attrGroup1,
      titleLab1,
      attrLab1,
      attrGroup2,
      titleLab2,
      attrLab2,
      skillData,
      levelGroup,
      levelList,
      passiveGroup,
      passiveTitle,
      passiveList,
      bottomGroup,
      proBar,
      costItem,
      upStepBtn,
    },
  };
});

export type SkillTipParts = PartsOf<typeof skillTipSkin>;
