import { App } from "@/core/App";
import { CENTER, column, group, image, row, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import {
  arrowRight,
  caption,
  colors,
  glassPanel,
  hint,
  ONE_LINE,
  outlinedText,
  progressBar,
  smallDangerButton,
  spacing,
} from "@/widgets/theme";
import { WorldEffect } from "../../world/worldEffects";

/** Of what says who leads or owns a boss: beneath the list of damage, and above the player. */
export const PANELS_TOP = 300;
const BAR = { height: 16, maximum: 100, width: 130, labelled: false } as const;
const MARK = { scaleX: 0.5, scaleY: 0.5, right: -10, bottom: -8, visible: false } as const;

/** A fighter's head, name and life, with a button on the right. */
function fighter(titleKey: string) {
  const ground = image({ ...CENTER, width: 68, height: 68 });
  const head = headView({ size: 52 });
  const mark = App.uiEffFactory.getUIEffect(WorldEffect.GJ_EFFECT).set(MARK);
  const nameTxt = outlinedText({ ...ONE_LINE, size: 16, textAlign: "left", maxWidth: 130 });
  const arrow = group(
    { width: 28, height: 40, touchThrough: false },
    arrowRight({ horizontalCenter: 0, verticalCenter: 0 }),
  );
  const titleTxt = hint(titleKey, { textColor: colors.textGold });
  return { ground, head, mark, nameTxt, arrow, titleTxt, portrait: group(ground, head, mark) };
}

export const ultimateBlongSkin = skin("UltimateBlongView", () => {
  const owner = fighter("ruinsboss27");
  const mhpPro1 = progressBar({ ...BAR, tone: "jade" });
  const hpPro1 = progressBar({ ...BAR, tone: "red" });
  const atkBtn = smallDangerButton("ruinsboss18", { visible: false });
  const capTxt = caption();
  const guildTxt = caption();
  const tipGroup = glassPanel({ padding: spacing.xs, visible: false }, capTxt, guildTxt);
  const group1 = glassPanel(
    { padding: spacing.xs },
    row(
      { gap: spacing.xs },
      owner.portrait,
      column({ gap: 2 }, owner.titleTxt, owner.nameTxt, mhpPro1, hpPro1),
      atkBtn,
      owner.arrow,
    ),
  );

  const rival = fighter("map25");
  const hpPro2 = progressBar({ ...BAR, tone: "red" });
  const backBtn = smallDangerButton("belong_strike_back", { visible: false });
  const group2 = glassPanel(
    { padding: spacing.xs, visible: false },
    row(
      { gap: spacing.xs },
      rival.portrait,
      column({ gap: 2 }, rival.titleTxt, rival.nameTxt, hpPro2),
      backBtn,
      rival.arrow,
    ),
  );
  return {
    root: column({ left: 10, top: PANELS_TOP, gap: spacing.xs, align: "start" }, group2, tipGroup, group1),
    parts: {
      colorBg1: owner.ground,
      headView1: owner.head,
      _atkMC: owner.mark,
      nameTxt: owner.nameTxt,
      mhpPro1,
      hpPro1,
      atkBtn,
      arrowGroup1: owner.arrow,
      tipGroup,
      capTxt,
      guildTxt,
      group2,
      colorBg2: rival.ground,
      headView2: rival.head,
      _backMC: rival.mark,
      nameTxt2: rival.nameTxt,
      hpPro2,
      backBtn,
      arrowGroup2: rival.arrow,
    },
  };
});
