/*
 * Lays out the pool page and hands its changeable parts to the view. From top to bottom come the
 * stage bar, the pool, the news, the two rows of actions and counts, the countdown and the main
 * button. Nothing here reads the player's state: the view fills in texts, prices and visibility,
 * and puts the moving boxes into the two empty groups of the pool.
 */
import { IconManager } from "@/core/resources/IconManager";
import { FILL, group, image, list, type PartsOf, Rectangle, row, scroller, skin, spacer } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { fadeCutRows } from "@/widgets/lists/fadeCutRows";
import {
  bodyText,
  glassPanel,
  helpButton,
  ONE_LINE,
  page,
  plusButton,
  primaryButton,
  progressBar,
  smallButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { escortArt } from "../escortArt";
import { YaoChiRecordItem } from "./YaoChiRecordItem";

/**
 * The width must agree with POOL_WIDTH in the view, by which the boxes turn round.
 */
const POOL = { width: 500, height: 390 } as const;

export const yaochiSkin = skin("YaoChiView", () => {
  // Filled in percent, whatever score the next stage needs.
  const stageBar = progressBar({ tone: "jade", maximum: 100, flex: 1 });
  const stageBtn = smallButton("cptrial4");
  const historyBtn = smallButton("crossarena15");
  const revengeBtn = smallButton("revenge");
  const helpBtn = helpButton();

  const poolImg = image(escortArt.pool, FILL);
  const ripples = new BonesDisplay(IconManager.getBonesByName(BonesData.yaochi));
  // Centred by hand at 250, 195 and kept out of the layout, so the animation's own extent does not
  // move anything.
  ripples.set({ x: POOL.width / 2, y: POOL.height / 2, includeInLayout: false });
  // The boxes reach down to 350 and the convoy's group starts at 390 - 130 = 260, so they overlap
  // by 90. The convoy passes in front because its group is added later.
  const boxGroup = group({ left: 0, right: 0, top: 0, height: 350 });
  const eventGroup = group({ left: 0, right: 0, bottom: 0, height: 130 });
  // The scrollRect cuts off what lies outside the pool. Boxes enter from beyond the left edge and
  // leave past the right one, and would otherwise be drawn over the page beside it.
  const pool = group(
    { ...POOL, scrollRect: new Rectangle(0, 0, POOL.width, POOL.height) },
    poolImg,
    ripples,
    boxGroup,
    eventGroup,
  );

  const timeTxt = countdown("escort_arrives", ONE_LINE);
  const quickBtn = smallButton("escort_hurry");
  const progressGroup = glassPanel(row({ gap: spacing.sm }, timeTxt, spacer(), quickBtn));
  const recordList = list({ renderer: YaoChiRecordItem, gap: 2 });

  const countTxt = bodyText(ONE_LINE);
  const addBtn = plusButton();
  const robTxt = bodyText(ONE_LINE);
  // Empty until the view gives it its currency.
  const priceIcon = smallIcon();
  const priceTxt = valueText(ONE_LINE);
  const refreshBtn = smallButton("shop4");
  const callBtn = smallButton("escort_call");
  const escortBtn = primaryButton("yaochi04", { width: 240 });
  // Shares its row and width with escortBtn; the view shows at most one of the two, so the place
  // stays the same.
  const claimBtn = primaryButton("escort_claim", { width: 240 });
  return {
    root: page(
      { gap: spacing.sm },
      row({ gap: spacing.sm }, stageBar, stageBtn, historyBtn, helpBtn),
      pool,
      glassPanel({ flex: 1 }, fadeCutRows(scroller({ flex: 1 }, recordList))),
      row({ gap: spacing.sm }, refreshBtn, priceIcon, priceTxt, spacer(), callBtn, revengeBtn),
      row({ gap: spacing.sm }, countTxt, addBtn, spacer(), robTxt),
      progressGroup,
      row({ justify: "center" }, escortBtn, claimBtn),
    ),
    parts: {
      stageBar,
      stageBtn,
      historyBtn,
      revengeBtn,
      helpBtn,
      pool,
      boxGroup,
      eventGroup,
      timeTxt,
      quickBtn,
      progressGroup,
      recordList,
      countTxt,
      addBtn,
      robTxt,
      priceIcon,
      priceTxt,
      refreshBtn,
      callBtn,
      escortBtn,
      claimBtn,
    },
  };
});

/**
 * Derived from the skin, so a part that is renamed or removed there shows up as a type error in
 * the view.
 */
export type YaoChiParts = PartsOf<typeof yaochiSkin>;
