/*
 * Builds the body page from the shared soul parts: a stage with the figure and its slots, a skill
 * panel, and a foot with the body list and bag buttons. The seal and the skill light are put into
 * groups that already exist, so their order of adding settles what covers what. The parts are
 * merged into one flat object for the view.
 */
import { CENTER, list, row, skin } from "@/engine";
import { beckoningSeal } from "@/widgets/buttons/BeckoningSeal";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { helpButton, primaryButton, roundButton, spacing } from "@/widgets/theme";
import { soulArt } from "../../soulArt";
import { soulFigure } from "../SoulFigure";
import { soulSlots } from "../SoulSlot";
import { skillPanel, soulPage, soulStage } from "../soulPage.skin";
import { SoulBodyItem } from "./SoulBodyItem";

/**
 * The view matches slots to a body's parts by index, so a part beyond the eighth would have no
 * slot to show it.
 */
const SLOTS = 8;
/** Between the lowest pieces and the power. */
const BELOW_THE_RING = { horizontalCenter: 0, verticalCenter: 175, scaleX: 0.54, scaleY: 0.54 } as const;
/** Round the icon, and clear of the text beside it. */
const ROUND_THE_ICON = { ...CENTER, scaleX: 0.86, scaleY: 0.86 } as const;

export const soulBodyViewSkin = skin("SoulBodyView", () => {
  const slots = soulSlots(SLOTS);
  const helpBtn = helpButton();
  const achieveBtn = roundButton(soulArt("achieve"), "soul_achieve");
  const stageParts = soulStage(soulFigure(), { slots, right: [helpBtn, achieveBtn] });
  // Added after the stage is complete, so it is drawn above what the stage already holds.
  const upgradeSeal = stageParts.stage.addChild(beckoningSeal(BELOW_THE_RING));
  const onekeyBtn = primaryButton("soul127", { width: 132 });
  const skillParts = skillPanel(onekeyBtn);
  // Index 0 puts the light behind the icon, the lock and the dot.
  const skillLight = skillParts.skillIcon.addChildAt(loopingEffect(ROUND_THE_ICON), 0);

  const bodyList = list({ renderer: SoulBodyItem, horizontal: true, requireSelection: true, gap: 5 });
  const bagBtn = roundButton(soulArt("bag"), "soul112");
  const composeBtn = roundButton(soulArt("compose"), "soul111");
  const analyBtn = roundButton(soulArt("break"), "soul110");
  const foot = row({ justify: "between" }, bodyList, row({ gap: spacing.md }, bagBtn, composeBtn, analyBtn));

  const { root, contentGroup } = soulPage(stageParts.stage, skillParts.skillGroup, foot);
  const buttons = { helpBtn, achieveBtn, onekeyBtn, bagBtn, composeBtn, analyBtn };
  // Later entries win in these spreads, so a new name must not match one that the stage or the
  // skill panel already uses.
  return {
    root,
    parts: { ...stageParts, ...skillParts, ...buttons, skillLight, contentGroup, slots, upgradeSeal, bodyList },
  };
});
