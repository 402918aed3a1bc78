/*
 * Lays out the pop-up that shows one skill, for both the book and the shentong variant: a stage
 * with the caster and the icon, the name and stars, a panel of texts and the controls for growth.
 * All of it is built once, whatever the state of the skill. SkillBookPop.updateView then fills the
 * texts and picks what is seen by setting visibility. The returned parts are the link between the
 * two, and SkillBookParts takes its type from them, so a part must keep its name on both sides.
 */
import { CENTER, column, group, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import {
  bodyText,
  caption,
  footer,
  glow,
  insetPanel,
  primaryButton,
  smallButton,
  spacing,
  stamp,
  textSizes,
} from "@/widgets/theme";
import { SkillCaster } from "./SkillCaster";

const ICON = 116;
/** Where the feet are. */
const CASTER = { width: 0, height: 0, horizontalCenter: -74, bottom: 40 };

export const skillBookSkin = skin("SkillBookPop", () => {
  const icon = iconView({ ...CENTER, horizontalCenter: 74, width: ICON, height: ICON });
  const caster = new SkillCaster().set({ scale: 1.25 });
  const playBtn = smallButton("skill_preview", { right: 0, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  // The glow comes first so that it lies behind the rest. Caster and icon stand 74 to the left and
  // to the right of the middle, and the negative bottom lets the power hang 8 below the edge of
  // the stage.
  const stage = group(
    { height: 220 },
    glow({ ...CENTER, width: 260, height: 260 }),
    icon,
    group(CASTER, caster),
    playBtn,
    power,
  );
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false });
  const starView = generalStarView({ maxStar: 5 });
  const gradeLab = caption();
  const descLab = caption();
  const attrLab = bodyText();

  const levelCost = costLine();
  const onekeyBtn = primaryButton("public051");
  const levelGroup = column({ gap: spacing.xs }, levelCost, footer(onekeyBtn));
  const starCost = costLine();
  const starBtn = primaryButton();
  const askLab = caption({ textAlign: "center" });
  const starGroup = column({ gap: spacing.xs }, askLab, starCost, footer(starBtn));
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  const wearBtn = smallButton("skill032");
  const takeOffBtn = smallButton("skill095");
  const studyBtn = smallButton("skill_study");
  // levelGroup and starGroup are both in the column from the start. updateView shows at most one
  // of them, by whether the next step is a grade or a star.
  const growthGroup = column(
    { gap: 16 },
    row({ gap: spacing.md, justify: "center" }, wearBtn, takeOffBtn, studyBtn),
    levelGroup,
    starGroup,
    maxImg,
  );
  const frameGroup = popGroup(
    "skill_tab_books",
    stage,
    row({ gap: spacing.md, justify: "center" }, nameLab, starView),
    insetPanel(gradeLab, descLab, attrLab),
    growthGroup,
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      stage,
      icon,
      caster,
      playBtn,
      power,
      nameLab,
      starView,
      gradeLab,
      descLab,
      attrLab,
      growthGroup,
      levelGroup,
      levelCost,
      onekeyBtn,
      starGroup,
      starCost,
      starBtn,
      askLab,
      maxImg,
      wearBtn,
      takeOffBtn,
      studyBtn,
    },
  };
});

export type SkillBookParts = PartsOf<typeof skillBookSkin>;
