/*
 * Builds the hunt page and hands its changing parts to the view: the boss with name and life bar,
 * the side buttons, the hunt counter and the row of box cards. Texts, sources and items are filled
 * in later by the view. The figure, its tap area and the pedestal are placed from the same ground
 * height, so they move together if it changes.
 */
import { column, group, image, list, row, skin, spacer } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  glow,
  helpButton,
  outlinedText,
  page,
  pedestal,
  pill,
  progressBar,
  roundButton,
  spacing,
} from "@/widgets/theme";
import { TipsShowView5 } from "@/widgets/tips/TipsShowView";
import { FigureActionView } from "@/world/avatar/figures/FigureActionView";
import { hunterArt } from "../hunterArt";
import { FamilyHunterItem } from "./FamilyHunterItem";

const GROUND = 60;
/**
 * Side of the square that takes the taps on the boss; CHEST falls at 130, 140 within it.
 */
const BOSS_AREA = 260;
/** Where a blow lands. */
export const CHEST = { x: BOSS_AREA / 2, y: BOSS_AREA - 120 };
/**
 * With a maximum of 100 the bar expects a percentage, not the boss's raw life.
 */
const LIFE_BAR = {
  tone: "red",
  trail: "gold",
  labelled: false,
  maximum: 100,
  slideDuration: 250,
  width: 240,
  height: 16,
} as const;

export const hunterSkin = skin("FamilyHunterView", () => {
  const helpBtn = helpButton();
  const rankTimeTxt = countdown("rank_ends_in", { endedKey: "familyboss38" });
  const speedBtn = roundButton(hunterArt("help"), "familyhunter_help");
  const targetBtn = roundButton(hunterArt("target"), "familyhunter_target");
  const boxBtn = roundButton(hunterArt("boxes"), "familyhunter_boxes");
  const rankBtn = roundButton(hunterArt("rank"), "rank_enter");
  const figure = new FigureActionView();
  // The group has no size and marks the point where the figure stands. Fading or shrinking the
  // group therefore acts on the figure around that point.
  const figureGroup = group({ horizontalCenter: 0, bottom: GROUND, width: 0, height: 0 }, figure);
  const qualityImg = image("", { width: 44, height: 44 });
  const nameTxt = outlinedText({ wordWrap: false, size: 20 });
  const hpBar = progressBar({ ...LIFE_BAR, horizontalCenter: 0, bottom: 4 });
  const bubble = new TipsShowView5().set({ includeInLayout: false });
  const hintArrow = new BonesDisplay().set({ x: BOSS_AREA / 2, y: BOSS_AREA / 2, includeInLayout: false });
  // It comes after figureGroup in the page and so lies above it, taking the taps itself whatever
  // shape the figure has.
  const bossArea = group(
    { width: BOSS_AREA, height: BOSS_AREA, horizontalCenter: 0, bottom: GROUND, touchThrough: false },
    hintArrow,
  );
  const leftGroup = column({ left: 0, top: 44, gap: spacing.sm }, speedBtn, targetBtn);
  const rightGroup = column({ right: 0, top: 44, gap: spacing.sm }, rankBtn, boxBtn);
  const countTxt = outlinedText({ wordWrap: false });
  const recoverTxt = caption({ wordWrap: false });
  const coins = moneyView();
  // Its items are slot numbers from 1, with a card for each.
  const itemGroup = list({ renderer: FamilyHunterItem, horizontal: true, gap: 6, alignSelf: "center" });
  const root = page(
    { gap: spacing.sm },
    group(
      { flex: 1 },
      glow({ horizontalCenter: 0, bottom: 20, width: 320, height: 320 }),
      pedestal({ horizontalCenter: 0, bottom: GROUND - 36 }),
      figureGroup,
      bossArea,
      row({ horizontalCenter: 0, bottom: 18, height: 32, gap: 2 }, qualityImg, nameTxt),
      hpBar,
      row({ left: 0, right: 0, top: 0 }, helpBtn, spacer(), pill(rankTimeTxt)),
      leftGroup,
      rightGroup,
      group({ left: 290, bottom: 428, width: 0, height: 0 }, bubble),
    ),
    row({ gap: spacing.md }, countTxt, recoverTxt, spacer(), coins),
    itemGroup,
  );
  return {
    root,
    parts: {
      helpBtn,
      rankTimeTxt,
      speedBtn,
      targetBtn,
      boxBtn,
      rankBtn,
      figure,
      figureGroup,
      qualityImg,
      nameTxt,
      hpBar,
      hintArrow,
      leftGroup,
      rightGroup,
      bubble,
      bossArea,
      countTxt,
      recoverTxt,
      coins,
      itemGroup,
    },
  };
});
