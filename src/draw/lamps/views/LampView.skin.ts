/*
 * Builds the screen that both lamp draws share: a board with nine lamps round the prize, and below
 * it a panel with cost, button and hints. The kind selects pictures and the button's text, while
 * the content is filled in later by LampView through the returned parts. Parts that just one of
 * the draws needs start hidden.
 */
import { LotteryGoldCardItem } from "@/draw/gold/views/LotteryGoldCardItem";
import { CARD } from "@/draw/shared/drawArt";
import { CENTER, column, FILL, group, image, row, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  caption,
  figure,
  frameMetrics,
  glassPanel,
  goldPill,
  hint,
  linkButton,
  ONE_LINE,
  outlinedText,
  primaryButton,
  roundButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { lampLooks, lampPicture } from "../lampKinds";
import type { LampKind } from "../protocol";
import { FireLampItem } from "./FireLampItem";

/** Where the lamps stand, round the great prize. */
const PLACES = [
  [11, 280],
  [105, 348],
  [202, 395],
  [301, 348],
  [391, 280],
  [11, 409],
  [105, 471],
  [301, 471],
  [391, 409],
] as const;
const BOARD = { width: 494, height: 590 };
const AWARD_SCALE = 1.45;
/**
 * The card is scaled by itself, so the group has to be given the scaled size. LampView measures
 * this group to place the chasing lights and the burst.
 */
const AWARD = { width: CARD.width * AWARD_SCALE, height: CARD.height * AWARD_SCALE, horizontalCenter: 0, top: 46 };
/** So large that it can be seen round the card, but no higher: above it stands the number of the stage. */
const FLAME = { x: BOARD.width / 2, y: 168, scaleX: 1.4, scaleY: 1.1 };
/**
 * With its top at 66 the chest has its middle at 66 + 95 = 161, close to the flame's 168.
 */
const BOX = 190;
/**
 * The middle lies at 300 + 130 = 430, where the seal is placed. Its half height scale matches the
 * 520 by 260 shape of the ring.
 */
const RING = { width: 520, height: 260, top: 300 };

export const lampSkin = (id: string, kind: LampKind) =>
  skin(id, () => {
    const { art, lightKey } = lampLooks[kind];
    // The position in PLACES is the key under which LampView looks up a lamp's entry, so
    // reordering the places changes which lamp lights. Their number has to agree with LAMPS, by
    // which a stage counts as fully lit.
    const lamps = PLACES.map(([x, y]) => new FireLampItem(art).set({ x, y }));
    const awardCard = new LotteryGoldCardItem().set({ scaleX: AWARD_SCALE, scaleY: AWARD_SCALE });
    const countTxt = outlinedText({ ...ONE_LINE, left: 14, top: 12, size: 24 });
    // Does not take touches itself, since it lies over the chest, which answers to taps.
    const gotImg = stamp("claim_taken", "jade", { ...CENTER, visible: false, touchEnabled: false });
    const awardGroup = group(AWARD, awardCard, countTxt);
    const boxImg = image({ width: BOX, height: BOX, horizontalCenter: 0, top: 66 });
    const stageTxt = figure({ wordWrap: false });
    const stageGroup = goldPill({ horizontalCenter: 0, top: 2, height: 38 }, stageTxt);
    // Stays hidden in the weapon soul draw, which does not override showClaim.
    const claimBtn = primaryButton("104", { horizontalCenter: 0, top: 274, width: 130, visible: false });
    const flameEff = loopingEffect(FLAME);
    const previewBtn = roundButton(lampPicture("preview"), "public107");
    const helpBtn = roundButton(lampPicture("help"), "fll_help");
    const drawBtn = primaryButton(lightKey, { width: 170 });
    const costIcon = smallIcon({ isJump: true });
    const costTxt = outlinedText({ ...ONE_LINE, size: 18 });
    const hintTxt = caption({ textAlign: "center" });
    const jumpLab = linkButton("legendweapon28", { alignSelf: "center", visible: false });
    const noteTxt = hint("fll_2", { textAlign: "center" });
    const ringImg = image({ ...RING, source: lampPicture(`ring${art}`), horizontalCenter: 0 });
    // It lies on the ground within the ring.
    const seal = group({ x: BOARD.width / 2, y: RING.top + RING.height / 2, scaleY: 0.5, width: 0, height: 0 });
    // Later children lie over earlier ones: the ring and seal at the bottom, the flame behind
    // chest and card, the claim button on top. The stamp has its own group of the same size,
    // because awardGroup is hidden when the prize is a chest and would hide the stamp too.
    const board = group(
      { ...BOARD, left: (frameMetrics.width - BOARD.width) / 2, top: 0 },
      ringImg,
      seal,
      flameEff,
      boxImg,
      awardGroup,
      group(AWARD, gotImg),
      stageGroup,
      ...lamps,
      claimBtn,
    );
    const root = group(
      FILL,
      board,
      column({ left: 10, top: 70, width: 72 }, helpBtn),
      column({ right: 10, top: 70, width: 72 }, previewBtn),
      glassPanel(
        { left: 14, right: 14, bottom: 12, padding: [spacing.sm, spacing.md], gap: spacing.xs },
        row({ gap: spacing.md, justify: "center" }, row({ gap: 6 }, costIcon, costTxt), drawBtn),
        hintTxt,
        noteTxt,
        jumpLab,
      ),
    );
    return {
      root,
      parts: {
        lamps,
        awardCard,
        countTxt,
        gotImg,
        awardGroup,
        boxImg,
        stageTxt,
        stageGroup,
        claimBtn,
        flameEff,
        seal,
        previewBtn,
        helpBtn,
        drawBtn,
        costIcon,
        costTxt,
        hintTxt,
        noteTxt,
        jumpLab,
      },
    };
  });
