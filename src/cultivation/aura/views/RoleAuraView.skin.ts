/*
 * Builds the tree of the aura view and hands out its pieces by name. A background lies under a
 * page that stacks promotion, choice of types, headline, stage, count, privilege, daily goods and
 * buttons from top to bottom. Texts and pictures that depend on the chosen type or on the player
 * are left empty here; RoleAuraView fills them through the parts and shows or hides the pieces.
 */
import { CENTER, COVER, column, FILL, group, image, list, row, skin, spacer } from "@/engine";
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
import { AURA_PROMOTION } from "../auraArt";
import { AuraBall } from "./AuraBall";
import { RoleAuraTopItem } from "./RoleAuraTopItem";

const STAGE_HEIGHT = 214;

const GOODS = { width: 30, height: 30 };
const PRIVILEGE = { width: 64, height: 64 };
const PROMOTION = { width: 480, height: 110 };

export const roleAuraViewSkin = skin("RoleAuraView", () => {
  const bgImg = image(COVER);
  const ppImg = image({ ...PROMOTION, source: AURA_PROMOTION, alignSelf: "center" });
  // A selection is required because the view reads the type it shows from this list and keeps no
  // copy.
  const topList = list({ renderer: RoleAuraTopItem, horizontal: true, requireSelection: true, gap: spacing.md });
  const topGroup = row({ justify: "center" }, topList);
  const ppTxt1 = heading(ONE_LINE);
  const headGroup = row({ justify: "center" }, banner(ppTxt1));
  const ball = new AuraBall();
  // Without a size its origin is the middle of the stage, from which the view shifts the egg's
  // effect. The effect takes no touches itself; the view listens on drawGroup around it.
  const eggGroup = group({ ...CENTER, width: 0, height: 0, touchChildren: false });
  const fairyBtn = smallButton("ra_15", { right: 0, top: 0 });
  const tagGroup = column({ left: 0, verticalCenter: 0, gap: spacing.sm });
  // The fairy button lies inside the stage, which reacts to taps as well, so the view has to stop
  // its touches from travelling on.
  const drawGroup = group({ height: STAGE_HEIGHT }, ball.set(CENTER), eggGroup, tagGroup, fairyBtn);
  const countImg = image();
  const goodsImg = image(GOODS);
  const expLab = valueText(ONE_LINE);
  const gainLab = caption({ textAlign: "center" });
  const tapLab = hint({ textAlign: "center" });
  const privilegeImg = image(PRIVILEGE);
  const privilegeLab = bodyText({ flex: 1 });
  const rewards = rewardStrip({ size: 56 });
  const ppTxt2 = hint("ra_10", { textAlign: "center" });
  const buyTipLab = caption({ textAlign: "center" });
  const buyBtn = effectButton("public153");
  const getBtn = effectButton("ra_11");
  // Shares the footer with the two buttons. The view shows at most one of the three at a time.
  const getImg = stamp("turnup_taken");
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { gap: spacing.sm },
        ppImg,
        topGroup,
        headGroup,
        drawGroup,
        column({ gap: 2, align: "center" }, row({ gap: spacing.xs }, countImg, goodsImg, expLab), gainLab, tapLab),
        spacer(),
        goldPanel(row({ gap: spacing.md }, privilegeImg, privilegeLab)),
        insetPanel(row(heading("ra_daily", { wordWrap: false }), spacer(), rewards)),
        ppTxt2,
        buyTipLab,
        footer(buyBtn, getBtn, getImg),
      ),
    ),
    parts: {
      bgImg,
      ppImg,
      tagGroup,
      countImg,
      goodsImg,
      privilegeImg,
      topList,
      topGroup,
      headGroup,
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
