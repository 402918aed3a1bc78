/*
 * Builds the row of one boss: its head, then name, time, life and rewards, then a column of
 * buttons. It holds both the parts of a standing boss and those of one that is over, and sets no
 * visibility itself. `SouthRelicBossItem` fills the returned parts and picks which of them show.
 */
import { column, group, image, list, row, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import {
  heading,
  linkButton,
  ONE_LINE,
  outlinedText,
  rowPlate,
  smallButton,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";
import { SouthRelicGoodItemRenderer } from "./SouthRelicGoodItemRenderer";

const HEAD = 72;

export const relicBossItemSkin = skin("SouthRelicBossItem", () => {
  const headImg = image("", { width: HEAD, height: HEAD });
  // With `touchChildren` off, a tap on the picture counts for `preBtn`, which carries the handler.
  const preBtn = group({ width: HEAD, height: HEAD, touchChildren: false }, headImg);
  const nameTxt = heading({ ...ONE_LINE, textAlign: "left" });
  const timeTxt = countdown("southrelic11", { endedKey: "southrelic13", ...ONE_LINE, textAlign: "left" });
  const bar = percentBar({ tone: "red", left: 0, right: 0, height: 20 });
  const hpTxt = outlinedText({ ...ONE_LINE, size: 14, horizontalCenter: 0, verticalCenter: 0 });
  // Bar and text share one group, so the row hides them together; the text comes second to lie
  // over the bar.
  const bossGroup = group({ height: 20 }, bar, hpTxt);
  const rewards = list({ renderer: SouthRelicGoodItemRenderer, horizontal: true, gap: spacing.xs });
  const rankBtn = linkButton("southrelic47");
  const info = column(
    { flex: 1, gap: spacing.xs },
    nameTxt,
    row({ gap: spacing.sm }, timeTxt, rankBtn),
    bossGroup,
    rewards,
  );
  const challengeBtn = smallPrimaryButton("37");
  const mopupBtn = smallButton("raid7");
  const getBtn = smallPrimaryButton("104");
  const mainGroup = rowPlate(
    { gap: spacing.md, padding: [8, spacing.sm] },
    preBtn,
    info,
    column({ gap: spacing.xs, align: "center" }, challengeBtn, mopupBtn, getBtn),
  );
  return {
    root: mainGroup,
    parts: {
      mainGroup,
      headImg,
      preBtn,
      nameTxt,
      timeTxt,
      bossGroup,
      bar,
      hpTxt,
      rewards,
      rankBtn,
      challengeBtn,
      mopupBtn,
      getBtn,
    },
  };
});
