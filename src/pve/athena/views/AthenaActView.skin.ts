/*
 * Lays out the page on which Athena is won. The stage with her figure, name and reward stays,
 * while below it taskGroup and callGroup take turns: AthenaActView shows one and hides the other.
 * Texts, goods and trial buttons are left empty here for the view to fill.
 */
import { CENTER, column, group, type PartsOf, row, skin } from "@/engine";
import { figureStand } from "@/items/tips/blocks/figureStand";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { writtenNameGroup } from "@/widgets/names/nameGroups";
import {
  bodyText,
  caption,
  footer,
  glassPanel,
  heading,
  insetPanel,
  outlinedText,
  page,
  progressBar,
  smallButton,
  smallPrimaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";

export const athenaActSkin = skin("AthenaActView", () => {
  const { root: stand, figure } = figureStand();
  const nameGrp = writtenNameGroup({ left: 8, top: 20 });
  const rewardItem = goodsItem();
  const summaryTxt = outlinedText({ textAlign: "center" });
  const stage = group(
    { flex: 1 },
    stand.set({ left: 0, right: 0, verticalCenter: 30 }),
    nameGrp,
    column({ right: 0, top: 20, gap: spacing.xs, align: "center" }, caption("athena_act_reward"), rewardItem),
  );

  // Starts empty; the view adds a button for each trial.
  const taskBtns = row({ gap: spacing.lg, justify: "center" });
  const titleTxt = heading({ flex: 1 });
  const taskReward = goodsItem();
  const proBar = progressBar({ width: 280 });
  const goBtn = smallButton("103");
  const getBtn = smallPrimaryButton("104");
  // The three share one footer, and the view decides by the state of the trial which is visible.
  const gotImg = stamp("claim_taken", "jade");
  const taskGroup = column(
    { gap: spacing.sm },
    taskBtns,
    summaryTxt,
    insetPanel(
      row({ gap: spacing.md }, column({ flex: 1, gap: spacing.sm }, titleTxt, proBar), taskReward),
      footer(goBtn, getBtn, gotImg),
    ),
  );

  // Has no key yet. The view sets one when the call is ready and clears it otherwise.
  const callEffect = loopingEffect({ ...CENTER });
  // The view listens for a tap on this whole group, so it must not let touches through.
  const callGroup = group(
    { height: 240, touchThrough: false },
    callEffect,
    glassPanel({ horizontalCenter: 0, bottom: 0 }, bodyText("athena_call", { textAlign: "center" })),
  );
  return {
    root: page({ gap: spacing.sm }, stage, taskGroup, callGroup),
    parts: {
      figure,
      nameGrp,
      rewardItem,
      summaryTxt,
      taskGroup,
      taskBtns,
      titleTxt,
      taskReward,
      proBar,
      goBtn,
      getBtn,
      gotImg,
      callGroup,
      callEffect,
    },
  };
});

export type AthenaActParts = PartsOf<typeof athenaActSkin>;
