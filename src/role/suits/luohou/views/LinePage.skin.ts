/*
 * Lays out the two pages of a line with one builder. `linePage` places the figure, the bonus, the
 * progress text and the buttons, and returns the root with its named parts. Each skin makes its
 * own tools and buttons, passes them in for placing, and then adds them to the parts so that its
 * view can reach them by name.
 */
import { CENTER, type DisplayObject, FILL, group, image, row, skin } from "@/engine";
import { beckoningSeal } from "@/widgets/buttons/BeckoningSeal";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { bodyText, caption, footer, heading, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { BETWEEN_TOOLS, suitFigureStand, suitPanel, suitStage, toolButton } from "../../views/suitStage";

const ICON_SIZE = 48;
/**
 * The effect is scaled while the image is given a width and height, so a change of `ICON_SIZE`
 * does not carry over to it and this factor has to be adjusted as well.
 */
const EFFECT_SCALE = 0.68;

function linePage(
  leftTools: DisplayObject[],
  rightTools: DisplayObject[],
  buttons: DisplayObject[],
  ...betweenTools: DisplayObject[]
) {
  const { stand, figure } = suitFigureStand(310);
  const bonusImg = image({ ...CENTER, width: ICON_SIZE, height: ICON_SIZE });
  const bonusEffect = loopingEffect({ ...CENTER, scaleX: EFFECT_SCALE, scaleY: EFFECT_SCALE });
  const gradeTxt = heading();
  const icon = group({ width: ICON_SIZE, height: ICON_SIZE }, bonusEffect, bonusImg);
  const bonusGroup = row({ gap: spacing.md, alignSelf: "center", touchThrough: false }, icon, gradeTxt);
  const bonusTxt = caption({ textAlign: "center" });
  const proTxt = bodyText({ textAlign: "center" });
  const attrBtn = toolButton("attrs", "godsuit_attrs");
  // The attribute button always closes the right-hand tools: it follows the harmony button on one
  // page and stands alone on the other.
  const stage = suitStage(leftTools, [...rightTools, attrBtn]);
  const root = group(
    FILL,
    suitPanel([stand, bonusGroup, bonusTxt], [proTxt, footer(...buttons)]),
    stage.root,
    ...betweenTools,
  );
  const bonusParts = { bonusGroup, bonusImg, bonusEffect, gradeTxt, bonusTxt };
  return { root, parts: { ...stage.parts, ...bonusParts, figure, proTxt, attrBtn } };
}

/**
 * Taken from the builder, so it holds just the parts that both skins share, and `LinePage` can
 * rely on no others.
 */
export type LinePageParts = ReturnType<typeof linePage>["parts"];

export const upstepSkin = skin("LuohouUpstepView", () => {
  const composeBtn = toolButton("compose", "store012");
  const giftBtn = toolButton("gift", "godsuit_target");
  const harmonyBtn = toolButton("harmony", "godsuit73_3");
  const oneKeyBtn = secondaryButton("godsuit70");
  const skillBtn = beckoningSeal(BETWEEN_TOOLS);
  const { root, parts } = linePage([composeBtn, giftBtn], [harmonyBtn], [oneKeyBtn], skillBtn);
  return { root, parts: { ...parts, composeBtn, giftBtn, harmonyBtn, oneKeyBtn, skillBtn } };
});

export const upgradeSkin = skin("LuohouUpGradeView", () => {
  const upStepBtn = secondaryButton("godsuit_fetter");
  const oneKeyBtn = primaryButton("store002");
  const { root, parts } = linePage([], [], [upStepBtn, oneKeyBtn]);
  return { root, parts: { ...parts, upStepBtn, oneKeyBtn } };
});
