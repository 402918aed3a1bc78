/*
 * Lays out two cards, one above the other, for the owner of a boss and for a rival. Both take
 * their pieces from `fighter`, which returns them unplaced, so that each card can set its own bars
 * and button between the portrait and the arrow. The `parts` give the view flat names for the
 * pieces of both cards. The rival's card, the tip, the strike buttons and the marks start hidden,
 * and the view turns them on from the state of the map.
 */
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

/** At the foot of the stage, between the way out and the bottom bar: nobody stands there. */
const PLACE = { left: 8, bottom: 130 } as const;
const CARD = { height: 42, padding: [2, spacing.xs] } as const;
const HEAD = 34;
const TEXT_WIDTH = 120;
/**
 * With a maximum of 100, the view can hand over a whole per cent of life as the value.
 */
const BAR = { height: 10, maximum: 100, width: TEXT_WIDTH, labelled: false } as const;
const STRIKE = { width: 56, height: 34, visible: false } as const;
/** The owner's power and guild stand beside the way out, which would cover them as soon as a rival has a card too. */
const TIP_INDENT = 112;
/**
 * The negative margins push the mark a little past the lower right corner of the portrait.
 */
const MARK = { scaleX: 0.35, scaleY: 0.35, right: -6, bottom: -4, visible: false } as const;

/** A fighter's head, name and life, with a button on the right. */
function fighter(titleKey: string) {
  // 42 across against the head's 34, so that its colour shows as a rim.
  const ground = image({ ...CENTER, width: HEAD + 8, height: HEAD + 8 });
  const head = headView({ size: HEAD });
  const mark = App.uiEffFactory.getUIEffect(WorldEffect.GJ_EFFECT).set(MARK);
  const nameTxt = outlinedText({ ...ONE_LINE, size: 14, textAlign: "left", maxWidth: 68 });
  const arrow = group(
    { width: 24, height: 38, touchThrough: false },
    arrowRight({ horizontalCenter: 0, verticalCenter: 0 }),
  );
  const titleTxt = hint(titleKey, { size: 12, textColor: colors.textGold });
  // As wide as the bars below it. The name may take 68 of the 120, and the title has the rest,
  // less the gap.
  const titled = row({ gap: spacing.xs, width: TEXT_WIDTH }, titleTxt, nameTxt);
  return { ground, head, mark, nameTxt, arrow, titled, portrait: group(ground, head, mark) };
}

export const ultimateBlongSkin = skin("UltimateBlongView", () => {
  const owner = fighter("ruinsboss27");
  // Two bars for one life: the view shows the jade one for a friend or when there is no owner, the
  // red one for anybody else, and hides the other.
  const mhpPro1 = progressBar({ ...BAR, tone: "jade" });
  const hpPro1 = progressBar({ ...BAR, tone: "red" });
  const atkBtn = smallDangerButton("ruinsboss18", STRIKE);
  const capTxt = caption({ wordWrap: false });
  const guildTxt = caption({ wordWrap: false });
  const tipGroup = glassPanel({ padding: [0, spacing.sm], gap: 0, visible: false }, capTxt, guildTxt);
  const group1 = glassPanel(
    CARD,
    row({ gap: spacing.xs }, owner.portrait, column({ gap: 2 }, owner.titled, mhpPro1, hpPro1), atkBtn, owner.arrow),
  );

  const rival = fighter("map25");
  const hpPro2 = progressBar({ ...BAR, tone: "red" });
  const backBtn = smallDangerButton("belong_strike_back", STRIKE);
  const group2 = glassPanel(
    { ...CARD, visible: false },
    row({ gap: spacing.xs }, rival.portrait, column({ gap: 2 }, rival.titled, hpPro2), backBtn, rival.arrow),
  );
  // The column is held by its lower edge, so the owner's card, last in it, keeps its place while
  // the rival's card comes and goes above.
  return {
    root: column(
      { ...PLACE, gap: spacing.xs, align: "start" },
      row(group({ width: TIP_INDENT }), tipGroup),
      group2,
      group1,
    ),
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
