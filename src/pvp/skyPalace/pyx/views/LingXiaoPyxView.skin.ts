/*
 * Lays out the pyx page from top to bottom: the row of suits, the chosen pyx amid its parts, the
 * skills, a line on what is needed, and a footer. It holds structure only; the view fills the
 * lists, texts and pictures through the returned parts and decides what is visible.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { CENTER, column, FILL, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { beckoningSeal } from "@/widgets/buttons/BeckoningSeal";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { sealedName } from "@/widgets/names/SealedName";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  bodyText,
  caption,
  footer,
  insetPanel,
  ONE_LINE,
  page,
  primaryButton,
  roundButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { LingXiaoPyxSkillItem } from "./LingXiaoPyxSkillItem";
import { LingXiaoPyxTopItem } from "./LingXiaoPyxTopItem";

const PICTURE = 190;
const TOP_HEIGHT = 118;

export const pyxSkin = skin("LingXiaoPyxView", () => {
  // The view takes its current suit from this list's selection, so one item has to stay selected.
  const suitList = list({ renderer: LingXiaoPyxTopItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const suits = scroller({ height: TOP_HEIGHT, scrollPolicyV: "off" }, suitList);
  const suitImg = image("", { ...CENTER, width: PICTURE, height: PICTURE, touchEnabled: true });
  const light = loopingEffect(CENTER);
  // The light and the picture share a group, so that the view can slide them in together without
  // moving the parts.
  const suitGroup = group(FILL, light, suitImg);
  // Empty until a suit is shown; the view then puts one item per part in it.
  const partGroup = group(FILL);
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 0, top: 0 });
  const namePlate = sealedName({ horizontalCenter: 0, top: -4 });
  const gradeLab = caption({ ...ONE_LINE, horizontalCenter: 0, top: 32 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const skillList = list({ renderer: LingXiaoPyxSkillItem, horizontal: true, gap: spacing.lg });
  const needLab = bodyText({ textAlign: "center" });
  const upBtn = beckoningSeal({ horizontalCenter: 0, bottom: 64, scaleX: 0.6, scaleY: 0.6 });
  const autoBtn = primaryButton("soul18");
  // Shares the footer with autoBtn; the view shows at most one of the two.
  const maxImg = stamp("public014");
  return {
    root: page(
      { gap: spacing.sm },
      suits,
      group({ flex: 1 }, suitGroup, partGroup, attrBtn, namePlate, gradeLab, power, upBtn),
      insetPanel(row({ justify: "center" }, skillList)),
      column(needLab),
      footer(autoBtn, maxImg),
    ),
    parts: {
      suitList,
      suitImg,
      light,
      suitGroup,
      partGroup,
      attrBtn,
      namePlate,
      gradeLab,
      power,
      skillList,
      needLab,
      upBtn,
      autoBtn,
      maxImg,
    },
  };
});

/**
 * Derived from the skin, so adding or renaming a part above changes what the view can use.
 */
export type PyxParts = PartsOf<typeof pyxSkin>;
