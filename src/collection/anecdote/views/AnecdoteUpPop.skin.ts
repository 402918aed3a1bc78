/*
 * Lays out the card popup: a stage with the picture and all that lies on it, then description,
 * attributes, progress, cost and a footer. It holds no logic; AnecdoteUpPop fills the parts and
 * decides which of them are visible. The relic popup uses the same skin.
 */
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { centredPower } from "@/widgets/numbers/FightView";
import { bodyText, caption, footer, insetPanel, primaryButton, progressBar, spacing, stamp } from "@/widgets/theme";
import { ShortTipsShow } from "@/widgets/tips/ShortTipsShow";
import { BIG_CARD, STAGE } from "../anecdoteArt";
import { AnecdoteTalentSkillView } from "./AnecdoteTalentSkillView";

export const upPopSkin = skin("AnecdoteUpPop", () => {
  const bgImg = image({ ...FILL });
  // It has no size of its own, so a child at its origin sits right on the anchor point, near the
  // middle of the stage.
  const effGroup = group({ horizontalCenter: 0, verticalCenter: -10, width: 0, height: 0, touchChildren: false });
  const cardImg = iconView({ ...BIG_CARD, horizontalCenter: 0, top: 4 });
  const nameImg = iconView({ left: 8, top: 52 });
  const quaImg = qualityBadge({ left: 12, top: 10 });
  const starView = stepView({ left: 54, top: 10 });
  const talentView = new AnecdoteTalentSkillView().set({ right: 0, top: 10 });
  // Starts hidden, as a card may have no talent left to wait for.
  const popView = new ShortTipsShow().set({ left: 170, top: 4, visible: false });
  const power = centredPower({ horizontalCenter: 0, bottom: -4 });
  // The order is the stacking order: the light lies over the backdrop but behind the card, and the
  // name, stars and talents stay on top of the picture.
  const stage = group(
    { ...STAGE, alignSelf: "center" },
    bgImg,
    effGroup,
    cardImg,
    nameImg,
    quaImg,
    starView,
    talentView,
    popView,
    power,
  );
  const cardDesc = caption();
  const attrLab = bodyText();
  const attrGroup = insetPanel(attrLab);
  const upProDesc = caption({ wordWrap: false });
  const proBar = progressBar({ flex: 1, slideDuration: 250 });
  // Words and bar sit in one row so that updatePro can hide both at once.
  const proGroup = row({ gap: spacing.sm }, upProDesc, proBar);
  const costItem = costLine();
  const upgradeBtn = primaryButton("public012");
  // Shares the footer with the button. Only one of the two is visible at a time, and the fixed
  // height of 56 keeps the popup from changing size when they swap.
  const maxImg = stamp("public014", "jade");
  // No title key is given, because the title is the card's name, set in initData.
  const frameGroup = popGroup(
    undefined,
    stage,
    cardDesc,
    attrGroup,
    proGroup,
    costItem,
    footer({ height: 56 }, upgradeBtn, maxImg),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      bgImg,
      effGroup,
      cardImg,
      nameImg,
      quaImg,
      starView,
      talentView,
      popView,
      power,
      cardDesc,
      attrLab,
      attrGroup,
      upProDesc,
      proBar,
      proGroup,
      costItem,
      upgradeBtn,
      maxImg,
    },
  };
});

export type UpPopParts = PartsOf<typeof upPopSkin>;
