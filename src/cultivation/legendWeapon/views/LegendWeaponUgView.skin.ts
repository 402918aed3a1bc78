/*
 * Lays out the weapon page and names the parts that its view drives. At the top is the stage with
 * the figure and its buttons, below it the stars and the progress bar, and at the bottom an area
 * for feeding, breaking through or the mark of the top grade. All three of those are built at
 * once, and the view switches them by visibility.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { advanceArt } from "@/advance/shared/advanceArt";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { column, group, list, type PartsOf, row, skin } from "@/engine";
import { figureStand } from "@/items/tips/blocks/figureStand";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { costLine } from "@/widgets/kit/CostLine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  caption,
  footer,
  insetPanel,
  page,
  primaryButton,
  progressBar,
  roundButton,
  smallButton,
  spacing,
  stamp,
  starRow,
  textSizes,
} from "@/widgets/theme";
import { LegendWeaponCostItem } from "./LegendWeaponCostItem";

/**
 * The view fills the row with `GRADES_PER_STEP` when a step is complete, so this number must keep
 * up with that constant.
 */
const STARS = 10;
/**
 * The length of the bar's slide, in milliseconds.
 */
const ROLL_MS = 250;

export const weaponUgSkin = skin("LegendWeaponUgView", () => {
  const stepBadge = stepView();
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false });
  const renameBtn = smallButton("legendweapon_rename");
  // The root goes into the layout, while the figure is passed out as a part for the view to dress.
  const { root: stand, figure } = figureStand();
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const godForce = godForceAttrView({ right: 0, bottom: 0 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const gradeAttrBtn = roundButton(advanceArt("pill"), "legendweapon_attrs");
  const showBtn = roundButton(advanceArt("show"), "advance_show");
  const lookBtn = roundButton(advanceArt("wear"), "legendweapon_look");
  // Children overlap in a group and are placed by their edges and centres. The stand comes first
  // so that the name row, the buttons and the power are drawn over it.
  const stage = group(
    { flex: 1 },
    stand.set({ left: 0, right: 0, verticalCenter: 10 }),
    row({ horizontalCenter: 0, top: 0, gap: spacing.md }, stepBadge, nameLab, renameBtn),
    column({ left: 0, top: 54, gap: spacing.sm }, attrBtn, gradeAttrBtn),
    column({ right: 0, top: 54, gap: spacing.sm }, showBtn, lookBtn),
    power,
    godForce,
  );
  const starView = starRow({ maximum: STARS });
  // Created before the bar, which takes it as its head. It is also listed among the parts, as the
  // view sets its key to start or stop it.
  const barGlint = loopingEffect({ right: 0, verticalCenter: 0 });
  const proBar = progressBar({ width: 420, labelled: true, slideDuration: ROLL_MS, head: barGlint });

  // Its rows are bare template ids, which the renderer turns into icons with counts.
  const costList = list({ renderer: LegendWeaponCostItem, horizontal: true, gap: spacing.md });
  const sourceTxt = caption({ textAlign: "center" });
  const sourceBtn = smallButton("mount14");
  // Kept as a group of its own, so that the hint and its button can be hidden together once there
  // is something to feed.
  const sourceGroup = column({ gap: spacing.xs }, sourceTxt, footer(sourceBtn));
  const upgradeBtn = primaryButton("legendweapon12");
  const gradeGroup = column({ gap: spacing.sm }, row({ justify: "center" }, costList), sourceGroup, footer(upgradeBtn));

  // Two separate captions, one for the present step and one for the next.
  const [nowStepLab, nextStepLab] = [caption({ textAlign: "center" }), caption({ textAlign: "center" })];
  const stepCost = costLine();
  const stepBtn = primaryButton("public088");
  const stepGroup = column({ gap: spacing.sm }, insetPanel(nowStepLab, nextStepLab), stepCost, footer(stepBtn));
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  return {
    root: page(
      { gap: spacing.sm },
      stage,
      starView,
      proBar,
      column({ height: 190, justify: "center" }, gradeGroup, stepGroup, maxImg),
    ),
    parts: {
      stepBadge,
      nameLab,
      renameBtn,
      figure,
      power,
      godForce,
      attrBtn,
      gradeAttrBtn,
      showBtn,
      lookBtn,
      starView,
      proBar,
      barGlint,
      gradeGroup,
      costList,
      sourceGroup,
      sourceTxt,
      sourceBtn,
      upgradeBtn,
      stepGroup,
      nowStepLab,
      nextStepLab,
      stepCost,
      stepBtn,
      maxImg,
    },
  };
});

/**
 * Taken from the skin, so a part that is renamed or removed shows up as a type error in the view.
 */
export type WeaponUgParts = PartsOf<typeof weaponUgSkin>;
