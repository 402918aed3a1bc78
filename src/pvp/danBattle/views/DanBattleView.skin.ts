import { column, group, image, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { placeMark } from "@/social/ranks/kit/PlaceMark";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { vipBadge } from "@/widgets/names/BaseVipView";
import {
  bodyText,
  caption,
  colors,
  glassPanel,
  glow,
  heading,
  hint,
  ONE_LINE,
  outlinedText,
  page,
  pedestal,
  plusButton,
  primaryButton,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { DanBattleItem } from "./DanBattleItem";

const STAGE = 300;
const FEET = 96;

export const danBattleSkin = skin("DanBattleView", () => {
  const danImg = image("", { width: 96, height: 96 });
  const danTxt = heading(ONE_LINE);
  const rankTxt = caption(ONE_LINE);
  const capTxt = caption({ ...ONE_LINE, textColor: colors.textGold });
  const timeTxt = countdown("family296");
  const firstFigure = new FigureView().set({ scaleX: 0.68, scaleY: 0.68, touchEnabled: true });
  const firstMark = placeMark({ place: 1 });
  const firstVip = vipBadge();
  const firstTxt = outlinedText({ ...ONE_LINE, maxWidth: 130 });
  const firstCapTxt = outlinedText({ ...ONE_LINE, textAlign: "center" });
  const firstBtn = primaryButton("danbattle_first", { horizontalCenter: 0, bottom: 0 });
  const leadImg = stamp("danbattle14", "jade", { horizontalCenter: 0, bottom: 0 });
  const rankBtn = smallButton("rank_enter");
  const rewardBtn = smallButton("danbattle20");
  const recordBtn = smallButton("crossarena15");
  const upBtn = smallButton("danbattle12");
  const stage = group(
    { height: STAGE },
    glow({ horizontalCenter: 0, bottom: 40, width: 360, height: 320 }),
    pedestal({ horizontalCenter: 0, bottom: FEET - 28, width: 190, height: 62 }),
    group({ horizontalCenter: 0, bottom: FEET, width: 0, height: 0 }, firstFigure),
    column({ left: 0, top: 0, gap: 2, align: "center", width: 130 }, danImg, danTxt, rankTxt, capTxt),
    column({ right: 0, top: 0, gap: spacing.xs }, rankBtn, rewardBtn, recordBtn, upBtn),
    column(
      { horizontalCenter: 0, bottom: 52, gap: 0, align: "center" },
      row({ gap: spacing.xs }, firstVip, firstTxt),
      firstCapTxt,
    ),
    group({ horizontalCenter: -92, bottom: 150 }, firstMark),
    firstBtn,
    leadImg,
  );
  const rewards = rewardStrip({ size: 48 });
  const ruleTxt = hint({ textAlign: "center" });
  const rivalList = list({ renderer: DanBattleItem, gap: spacing.xs });
  const countTxt = bodyText({ wordWrap: false });
  const addBtn = plusButton();
  return {
    root: page(
      { gap: spacing.sm },
      stage,
      glassPanel({ gap: spacing.xs }, row({ gap: spacing.sm }, hint("danbattle_rewards", { flex: 1 }), rewards)),
      ruleTxt,
      scroller(rivalList).set({ flex: 1 }),
      row({ gap: spacing.sm }, countTxt, addBtn, spacer(), timeTxt),
    ),
    parts: {
      danImg,
      danTxt,
      rankTxt,
      capTxt,
      timeTxt,
      firstFigure,
      firstMark,
      firstVip,
      firstTxt,
      firstCapTxt,
      firstBtn,
      leadImg,
      rankBtn,
      rewardBtn,
      recordBtn,
      upBtn,
      rewards,
      ruleTxt,
      rivalList,
      countTxt,
      addBtn,
    },
  };
});

export type DanBattleParts = PartsOf<typeof danBattleSkin>;
