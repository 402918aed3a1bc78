/*
 * Builds the layout of the guild war page and hands its changeable parts to the view. The page
 * holds a sign-up panel and a battle panel in the same column, and the view shows one of them at a
 * time. Each guild gets its own set of summary parts, which are then paired into arrays so that
 * the view can address them by side. The rewards, the state line, the clock and the main button
 * sit below the panels.
 */
import { CENTER, column, group, image, list, row, scroller, skin, spacer, timeline, track } from "@/engine";
import { FamilyWarItem } from "@/guild/formation/views/FamilyWarItem";
import { squadHint } from "@/guild/formation/views/squadHint";
import { versusSign } from "@/pve/modes/hud/versusSign";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { howTo } from "@/widgets/kit/howTo";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import {
  caption,
  colors,
  figure,
  glassPanel,
  hint,
  ONE_LINE,
  page,
  progressBar,
  sectionHeading,
  smallButton,
  spacing,
  subTabButton,
  textSizes,
} from "@/widgets/theme";

/**
 * The life bars run up to this value and percentLeft scales to it. The view also prints the share
 * with a percent sign, so the three belong together.
 */
export const FULL = 100;
export const SHOW_MS = 200;
const VERSUS_SCALE = 0.8;

/** A guild with its badge, size, level and what it has left. */
function summary(tone: "jade" | "red") {
  // The source is empty here; the view sets the badge on its first update.
  const badgeImg = image("", { width: 62, height: 62 });
  const nameTxt = caption({ ...ONE_LINE, textColor: colors.textGold, textAlign: "center", maxWidth: 180 });
  const countTxt = hint("", ONE_LINE);
  const levelNum = pictureNumber({ font: NumberFont.Level });
  const lifeBar = progressBar({ tone, labelled: false, maximum: FULL, value: FULL, width: 170, height: 16 });
  const lifeTxt = hint("", { ...ONE_LINE, size: textSizes.tiny });
  const view = column(
    { flex: 1, gap: 2, align: "center" },
    badgeImg,
    nameTxt,
    row({ gap: spacing.sm }, countTxt, levelNum),
    lifeBar,
    lifeTxt,
  );
  // Every call makes new parts, so the two guilds never share a label or a bar.
  return { view, badgeImg, nameTxt, countTxt, levelNum, lifeBar, lifeTxt };
}

export const familyWarSkin = skin("FamilyWarView", () => {
  const button = (key: string) => smallButton(key, { width: 94 });
  const rewardBtn = button("public107");
  const recordBtn = button("crossarena15");
  const rankBtn = button("lxw_ranks");
  const duelBtn = button("guild_duel");
  const helpBtn = button("lxw_help");

  // Own comes first and foe second here, in the toggles and in the paired arrays below. The view
  // indexes those arrays with Side.Own and Side.Foe, so the order must stay in step with those
  // values.
  const [own, foe] = [summary("jade"), summary("red")];
  const versusImg = figure("lxw_versus", { ...CENTER, size: 40 });
  const versusEff = versusSign({ ...CENTER, scaleX: VERSUS_SCALE, scaleY: VERSUS_SCALE });
  // The still picture and the animated sign lie on the same spot. The view makes at most one of
  // them visible.
  const versus = group({ width: 60, height: 60, alignSelf: "center" }, versusEff, versusImg);
  const ownTog = subTabButton("guild_war_own");
  const foeTog = subTabButton("guild_war_foe");
  const squadBtn = smallButton("guild_squad_own");
  const squads = list({ renderer: FamilyWarItem, horizontal: true, gap: spacing.sm });
  // Shares a group with the squad list, so it lies over the list instead of pushing it down.
  const hintGroup = squadHint("fd_32");
  // Starts hidden because the view plays the fade only when this panel turns from hidden to
  // visible.
  const battleGroup = column(
    { gap: spacing.sm, visible: false },
    glassPanel({ padding: spacing.sm }, row({ gap: spacing.xs }, own.view, versus, foe.view)),
    row({ gap: spacing.sm }, ownTog, foeTog, spacer(), squadBtn),
    group({ height: 300 }, squads, hintGroup),
  );
  // This clock belongs to the sign-up panel, while timeTxt stands at the foot of the page for the
  // battle panel. Both receive the same text and end time.
  const signTimeTxt = countdown(undefined, { ...ONE_LINE, textAlign: "center", size: textSizes.body });
  const signGroup = column({ gap: spacing.md }, glassPanel(signTimeTxt), scroller({ height: 330 }, howTo("guild_war")));
  const timeTxt = countdown(undefined, { ...ONE_LINE, textAlign: "center", size: textSizes.body });
  const stateTxt = caption("", { ...ONE_LINE, textAlign: "center", textColor: colors.textGold, visible: false });
  const itemGroup = rewardStrip();
  const rewardGroup = column({ gap: spacing.sm }, sectionHeading("public107"), itemGroup);
  const mainBtn = effectButton("familybattle06", { alignSelf: "center" });
  return {
    root: page(
      { gap: spacing.sm },
      row({ gap: spacing.xs, justify: "center" }, rewardBtn, recordBtn, rankBtn, duelBtn, helpBtn),
      signGroup,
      battleGroup,
      spacer(),
      rewardGroup,
      stateTxt,
      timeTxt,
      mainBtn,
    ),
    parts: {
      rewardBtn,
      recordBtn,
      rankBtn,
      duelBtn,
      helpBtn,
      mainBtn,
      ownTog,
      foeTog,
      squadBtn,
      versusImg,
      versusEff,
      squads,
      hintGroup,
      battleGroup,
      signGroup,
      signTimeTxt,
      timeTxt,
      stateTxt,
      itemGroup,
      rewardGroup,
      badgeImg: [own.badgeImg, foe.badgeImg],
      nameTxt: [own.nameTxt, foe.nameTxt],
      countTxt: [own.countTxt, foe.countTxt],
      levelNum: [own.levelNum, foe.levelNum],
      lifeBar: [own.lifeBar, foe.lifeBar],
      lifeTxt: [own.lifeTxt, foe.lifeTxt],
      show_mc: timeline(track(battleGroup, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, SHOW_MS))),
    },
  };
});
