/*
 * Arranges the field boss page from top to bottom: turns, bosses beside the chosen one's scene,
 * rewards, challenges and the main button. The lists name their row renderers here, while the view
 * that takes the parts supplies data and visibility. Parts that come and go sit in groups of fixed
 * height, so hiding one does not move the rest.
 */
import { column, FILL, group, list, row, scroller, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { headView } from "@/widgets/names/BaseHeadView";
import {
  bodyText,
  caption,
  colors,
  glassPanel,
  glow,
  hint,
  linkButton,
  panel,
  pedestal,
  plusButton,
  primaryButton,
  sectionHeading,
  spacing,
  title,
} from "@/widgets/theme";
import { ManyBossItem } from "./ManyBossItem";
import { ManyTurnBossItem } from "./ManyTurnBossItem";

export const manyBossSkin = skin("ManyBossView", () => {
  const turnList = list({ renderer: ManyTurnBossItem, horizontal: true, gap: spacing.sm });
  // Vertical scrolling is off, so the strip of turns moves only sideways.
  const turnScroller = scroller({ height: 104, scrollPolicyV: "off" }, turnList);
  const bossList = list({ renderer: ManyBossItem, gap: spacing.sm });

  const nameTxt = title({ horizontalCenter: 0, top: 0, wordWrap: false });
  // A point without size, 56 above the bottom: a model added here is placed by its own origin and
  // does not affect the layout.
  const modelGroup = group({ horizontalCenter: 0, bottom: 56, width: 0, height: 0 });
  // The underscore avoids a clash with the imported `headView` function; the part is handed out
  // under the plain name.
  const headView_ = headView({ size: 44 });
  const killerTxt = caption({ wordWrap: false });
  const killerGroup = glassPanel(
    { right: 0, top: 44, padding: spacing.xs },
    row({ gap: spacing.xs }, headView_, killerTxt),
  );
  // Children are drawn in order, so glow and pedestal lie beneath the model, and the name and the
  // killer's plate above it.
  const scene = group(
    { flex: 1, height: 360 },
    glow({ horizontalCenter: 0, verticalCenter: 20, width: 300, height: 300 }),
    pedestal({ horizontalCenter: 0, bottom: 18 }),
    modelGroup,
    nameTxt,
    killerGroup,
  );

  const rewardList = rewardStrip({ size: 62 });
  const preBtn = linkButton("boss_rewards");
  const countTxt = bodyText({ wordWrap: false });
  const addBtn = plusButton();
  const luckTxt = caption({ wordWrap: false, textColor: colors.textGold });
  const recoverTxt = hint({ textAlign: "center" });
  // Shares one centred group with `challengeBtn`, so the two overlap if both are visible. Whoever
  // shows one must hide the other.
  const timeTxt = countdown("boss_revival_in", { textAlign: "center" });
  const challengeBtn = primaryButton("37");
  // The calls of `set` inside this tree add the position at the point of use and return the part
  // itself, so it can be passed on as a child.
  const root = column(
    { ...FILL, padding: [spacing.sm, spacing.lg], gap: spacing.sm },
    turnScroller,
    row({ flex: 1, gap: spacing.sm, align: "start" }, scroller({ width: 184, height: 360 }, bossList), scene),
    panel(sectionHeading("campaign7"), rewardList, row({ justify: "center" }, preBtn)),
    row({ justify: "center", gap: spacing.sm, height: 36 }, countTxt, addBtn, luckTxt),
    group({ height: 20 }, recoverTxt.set({ horizontalCenter: 0 })),
    group(
      { height: 64 },
      challengeBtn.set({ horizontalCenter: 0 }),
      timeTxt.set({ horizontalCenter: 0, verticalCenter: 0 }),
    ),
  );
  // These keys form the type the view sees through its parts, so renaming one here changes what
  // the view must ask for.
  return {
    root,
    parts: {
      turnList,
      turnScroller,
      bossList,
      nameTxt,
      modelGroup,
      headView: headView_,
      killerTxt,
      killerGroup,
      rewardList,
      preBtn,
      countTxt,
      addBtn,
      luckTxt,
      recoverTxt,
      timeTxt,
      challengeBtn,
    },
  };
});
