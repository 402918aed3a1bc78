import { CENTER, column, group, list, row, skin, spacer } from "@/engine";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import {
  banner,
  bodyText,
  caption,
  footer,
  goldPanel,
  heading,
  hint,
  insetPanel,
  ONE_LINE,
  page,
  smallButton,
  spacing,
  stamp,
  valueText,
} from "@/widgets/theme";
import { AuraBall } from "./AuraBall";
import { RoleAuraTopItem } from "./RoleAuraTopItem";

const STAGE_HEIGHT = 236;

export const roleAuraViewSkin = skin("RoleAuraView", () => {
  const topList = list({ renderer: RoleAuraTopItem, horizontal: true, requireSelection: true, gap: spacing.md });
  const topGroup = row({ justify: "center" }, topList);
  const ppTxt1 = heading(ONE_LINE);
  const ball = new AuraBall();
  const eggGroup = group({ ...CENTER, width: 0, height: 0, touchEnabled: false });
  const fairyBtn = smallButton("ra_15", { right: 0, top: 0 });
  const drawGroup = group({ height: STAGE_HEIGHT }, ball.set(CENTER), eggGroup, fairyBtn);
  const expLab = valueText(ONE_LINE);
  const gainLab = caption({ textAlign: "center" });
  const tapLab = hint({ textAlign: "center" });
  const privilegeLab = bodyText();
  const rewards = rewardStrip({ size: 56 });
  const ppTxt2 = hint("ra_10", { textAlign: "center" });
  const buyTipLab = caption({ textAlign: "center" });
  const buyBtn = effectButton("public153");
  const getBtn = effectButton("ra_11");
  const getImg = stamp("turnup_taken");
  return {
    root: page(
      { gap: spacing.sm },
      topGroup,
      row({ justify: "center" }, banner(ppTxt1)),
      drawGroup,
      column({ gap: 2, align: "center" }, expLab, gainLab, tapLab),
      spacer(),
      goldPanel(privilegeLab),
      insetPanel(row(heading("ra_daily", { wordWrap: false }), spacer(), rewards)),
      ppTxt2,
      buyTipLab,
      footer(buyBtn, getBtn, getImg),
    ),
    parts: {
      topList,
      topGroup,
      ppTxt1,
      ball,
      eggGroup,
      fairyBtn,
      drawGroup,
      expLab,
      gainLab,
      tapLab,
      privilegeLab,
      rewards,
      ppTxt2,
      buyTipLab,
      buyBtn,
      getBtn,
      getImg,
    },
  };
});
