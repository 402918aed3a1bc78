/*
 * Builds the boss page from top to bottom: the season's theme and stars, the scene with the boss,
 * its status, rewards and cost, the main buttons, the challenge counts and the list of bosses. The
 * scene is layered, while the rest is stacked in rows. The skin holds the parts for every state of
 * the page at once and leaves it to the view that uses it to fill and hide them.
 */
import { column, group, image, list, row, scroller, skin, spacer } from "@/engine";
import { heldCount } from "@/widgets/items/BaseGoodsCountItem";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import { onceAnswered } from "@/widgets/rows/onceAnswered";
import {
  bodyText,
  caption,
  glassPanel,
  helpButton,
  hint,
  ONE_LINE,
  outlinedText,
  page,
  plusButton,
  primaryButton,
  smallButton,
  spacing,
  title,
  valueText,
} from "@/widgets/theme";
import { RelicGoods } from "../protocol";
import { RelicBossStage } from "./RelicBossStage";
import { SouthRelicBossItem } from "./SouthRelicBossItem";
import { SouthRelicGoodItemRenderer } from "./SouthRelicGoodItemRenderer";
import { SouthRelicStarItem } from "./SouthRelicStarItem";

/**
 * The scene needs a fixed height because its children are placed by their edges and centres.
 */
const STAGE_HEIGHT = 270;
const SIDE = 112;

export const relicBossSkin = skin("SouthRelicBossView", () => {
  const themeImg = image("", { width: 30, height: 30 });
  const themeTxt = bodyText(ONE_LINE);
  const themeGroup = row({ gap: spacing.xs, touchThrough: false }, themeImg, themeTxt);
  const starList = list({ renderer: SouthRelicStarItem, horizontal: true, gap: spacing.sm });
  const descBtn = helpButton();
  // The spacer takes the free width, which pushes the stars and the help button to the right.
  const head = glassPanel(row({ gap: spacing.sm }, themeGroup, spacer(), starList, descBtn));

  // The stage fills the whole scene and is its first child, so the name, life bar and side buttons
  // are drawn over it.
  const stage = new RelicBossStage().set({ left: 0, right: 0, top: 0, bottom: 0 });
  const nameTxt = title({ ...ONE_LINE, horizontalCenter: 0, top: 0 });
  const bar = percentBar({ tone: "red", left: 0, right: 0, height: 20 });
  const hpTxt = outlinedText({ ...ONE_LINE, size: 14, horizontalCenter: 0, verticalCenter: 0 });
  // The bar covers the lowest 20 units of the scene and the pedestal starts at 8, so the two
  // overlap by 12 with the bar in front.
  const lifeGroup = group({ width: 240, height: 20, horizontalCenter: 0, bottom: 0 }, bar, hpTxt);
  const rankBtn = smallButton("rank_enter");
  const preBtn = smallButton("public107");
  const damageBtn = smallButton("southrelic47");
  const helpBtn = smallButton("southrelic21");
  const scene = group(
    { height: STAGE_HEIGHT },
    stage,
    nameTxt,
    lifeGroup,
    column({ width: SIDE, left: 0, verticalCenter: 0, gap: spacing.sm }, rankBtn, preBtn),
    column({ width: SIDE, right: 0, verticalCenter: 0, gap: spacing.sm }, damageBtn, helpBtn),
  );

  const statusTxt = countdown("southrelic11", { endedKey: "southrelic27", textAlign: "center" });
  const rewards = list({
    renderer: SouthRelicGoodItemRenderer,
    horizontal: true,
    gap: spacing.xs,
    alignSelf: "center",
  });
  const costIcon = smallIcon();
  const costTxt = valueText(ONE_LINE);
  const costGroup = row({ justify: "center", gap: spacing.xs }, costIcon, costTxt);
  // Calling, challenging and sweeping share one centred row, so the buttons that are shown must be
  // chosen from outside.
  const callBtn = primaryButton("southrelic20");
  const challengeBtn = primaryButton("37");
  const mopupBtn = primaryButton("raid7");
  const countTxt = bodyText(ONE_LINE);
  const ticketGroup = heldCount({ goodsId: RelicGoods.ticket });
  const addBtn = plusButton();
  const dayTxt = caption(ONE_LINE);
  const returnTxt = countdown("southrelic29", ONE_LINE);
  // The rows are `SouthRelicBossItem`s, which bring their own tap handlers for challenge, sweep
  // and claim.
  const bossList = list({ renderer: SouthRelicBossItem, gap: spacing.sm });
  const emptyTxt = onceAnswered(hint("southrelic_none", { textAlign: "center" }));
  // Only the boss list scrolls: its scroller takes the height that the parts above leave, so a
  // taller part above makes the list shorter.
  const root = page(
    { gap: spacing.sm },
    head,
    scene,
    statusTxt,
    rewards,
    costGroup,
    row({ justify: "center", gap: spacing.lg }, callBtn, challengeBtn, mopupBtn),
    row({ justify: "center", gap: spacing.sm }, countTxt, ticketGroup, addBtn, returnTxt, spacer(), dayTxt),
    emptyTxt,
    scroller({ flex: 1 }, bossList),
  );
  // `stage` is handed out as well, so that its `camp` can be set to change the figure.
  return {
    root,
    parts: {
      themeImg,
      themeTxt,
      themeGroup,
      starList,
      descBtn,
      stage,
      nameTxt,
      bar,
      hpTxt,
      lifeGroup,
      rankBtn,
      preBtn,
      damageBtn,
      helpBtn,
      statusTxt,
      rewards,
      costIcon,
      costTxt,
      costGroup,
      callBtn,
      challengeBtn,
      mopupBtn,
      countTxt,
      ticketGroup,
      addBtn,
      dayTxt,
      returnTxt,
      bossList,
      emptyTxt,
    },
  };
});
