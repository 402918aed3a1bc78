/*
 * Lays out the page of the companions' draw: the milestone and the pity line at the top, the cards
 * in the middle, a column of round buttons on each side and the draw buttons at the foot. It
 * builds and places the parts but binds no handlers and fills in no counts. The view gets the
 * parts it works on by name and does the rest.
 */
import { ThemeWeekEntry } from "@/activity/buttons/ThemeWeekEntry";
import { ThemeWeek } from "@/activity/themeWeek/themes";
import { LskgmBarrageLab } from "@/draw/luck/views/LskgmBarrageLab";
import { CARD, drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { column, FILL, group, image, row, skin, spacer, tileList } from "@/engine";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { caption, checkBox, glassPanel, goldPill, ONE_LINE, outlinedText, roundButton, spacing } from "@/widgets/theme";
import { LotteryGoldCardItem } from "./LotteryGoldCardItem";

const COLUMNS = 3;
const CIRCLE = 500;
const GAP = 12;
/** They rise behind the cards. */
const MOTES = { horizontalCenter: 0, top: 500, scaleX: 3, scaleY: 3 };
/**
 * Three cards and the two gaps between them, so 3 * CARD.width + 24. The list is exactly as wide
 * as its tiles, and centring it centres the cards.
 */
const SHOWCASE = { width: COLUMNS * CARD.width + (COLUMNS - 1) * GAP, horizontalCenter: 0, top: 158 };

export const goldViewSkin = skin("LotterySkgmGoldView", () => {
  const targetTxt = caption({ size: 17 });
  const targetIcon = smallIcon();
  // The pill takes the tap as a whole. Its children are out of reach, so a tap on the icon counts
  // for the pill too.
  const targetGroup = goldPill(
    { horizontalCenter: 0, top: 18, height: 40, touchThrough: false, touchChildren: false },
    targetIcon,
    targetTxt,
  );
  // Placed by its own offset, so an empty pity line moves nothing else on the page.
  const pityTxt = outlinedText({ ...ONE_LINE, size: 16, horizontalCenter: 0, top: 72, width: 400 });
  const themeEntry = new ThemeWeekEntry(ThemeWeek.Draws, drawPicture("theme")).set({ right: 0, top: 70 });
  const itemList = tileList({ renderer: LotteryGoldCardItem, columns: COLUMNS, gap: GAP, ...SHOWCASE });
  const circleImg = image({
    source: drawPicture("circle"),
    width: CIRCLE,
    height: CIRCLE,
    horizontalCenter: 0,
    top: 92,
    alpha: 0.55,
  });
  // It has no effect yet; the view names one through fineKey.
  const motesEff = loopingEffect(MOTES);
  const rankEnter = new NewRankEnterView().set({ left: 8, top: 14 });
  const helpBtn = roundButton(drawPicture("odds"), "lottery22");
  const sourceBtn = roundButton(drawPicture("source"), "lottery56");
  const stageBtn = roundButton(drawPicture("stages"), "lottery_stages");
  const luckBtn = roundButton(drawPicture("luck"), "lottery_luck");
  const shopBtn = roundButton(drawPicture("shop"), "lottery_shop");
  const cardBtn = roundButton(drawPicture("privilege"), "privilege100");
  const trialBtn = roundButton(drawPicture("trial"), "god_trial");
  const mysticalBtn = roundButton(drawPicture("mystical"), "lottery_mystical");
  const barrageLab = new LskgmBarrageLab().set({ left: 0, right: 0, bottom: 172 });
  const oneBtn = drawButton("lottery18");
  const tenBtn = drawButton("lottery19", { main: true, saves: true });
  const hundredBtn = drawButton("lottery_hundred", { dot: true, saves: true });
  // The view reads this box whenever the hundred button is priced, and without a tick there is no
  // offer.
  const hundredBox = checkBox("lottery_hundred_box");
  // The order of the children is their depth. The circle and the motes come first to stay behind
  // the cards, and whatever must lie over the buttons comes after them.
  const root = group(
    FILL,
    circleImg,
    motesEff,
    targetGroup,
    pityTxt,
    themeEntry,
    itemList,
    column({ left: 8, top: 176, gap: 16, width: 72 }, stageBtn, sourceBtn, cardBtn, trialBtn),
    column({ right: 8, top: 176, gap: 16, width: 72 }, helpBtn, luckBtn, shopBtn, mysticalBtn),
    rankEnter,
    glassPanel(
      { left: 14, right: 14, bottom: 14, padding: [spacing.md, spacing.sm], gap: spacing.xs },
      row({ justify: "evenly" }, oneBtn, tenBtn, hundredBtn),
      row({ justify: "center" }, spacer(), hundredBox, spacer()),
    ),
    // The coins of its red packets fall over the buttons.
    barrageLab,
  );
  // The circle and the theme entry are missing here because they are finished once built. A part
  // that the view is to reach must be listed.
  return {
    root,
    parts: {
      targetGroup,
      targetTxt,
      targetIcon,
      motesEff,
      pityTxt,
      itemList,
      rankEnter,
      helpBtn,
      sourceBtn,
      stageBtn,
      luckBtn,
      shopBtn,
      cardBtn,
      trialBtn,
      mysticalBtn,
      barrageLab,
      oneBtn,
      tenBtn,
      hundredBtn,
      hundredBox,
    },
  };
});
