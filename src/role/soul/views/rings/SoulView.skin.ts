/*
 * Lays out the ring page: a stage with the soul's figure, ring slots and round buttons, then the
 * controls, then the row of souls. The controls come as two groups, one for an open soul and one
 * for a locked soul, and the view shows one of them at a time.
 */
import { column, image, row, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import {
  bodyText,
  caption,
  footer,
  helpButton,
  insetPanel,
  primaryButton,
  roundButton,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { ringParts } from "../../rules/RingRules";
import { soulArt } from "../../soulArt";
import { soulFigure } from "../SoulFigure";
import { soulRow } from "../SoulListPage";
import { SoulSkillBtn } from "../SoulSkillBtn";
import { soulSlots } from "../SoulSlot";
import { soulPage, soulStage } from "../soulPage.skin";

/**
 * Both groups take these measures, so the page keeps its height when one replaces the other.
 */
const BENCH = { height: 156, gap: spacing.sm, justify: "center" } as const;

export const soulViewSkin = skin("SoulView", () => {
  // One slot for each ring part, in order. The view relies on this when it takes slot 0 for part
  // 1.
  const slots = soulSlots(ringParts().length);
  const resolveBtn = roundButton(soulArt("break"), "soul110");
  const stepBtn = roundButton(soulArt("step"), "public088", { right: 0, bottom: 0 });
  const helpBtn = helpButton();
  const bSkillBtn = new SoulSkillBtn();
  const stageParts = soulStage(soulFigure(), { slots, left: [resolveBtn], right: [bSkillBtn, helpBtn] });
  // Added to the stage itself and not to a side column, so its own right and bottom settle its
  // place.
  stageParts.stage.addChild(stepBtn);

  const descImg = image();
  const yearTxt = caption();
  const cost = costLine();
  const onekeyBtn = secondaryButton("soul01");
  const fuseBtn = primaryButton("soul02");
  const facts = insetPanel({ padding: [6, 16], gap: 2 }, descImg, row({ justify: "between" }, yearTxt, cost));
  const openGroup = column(BENCH, facts, footer(onekeyBtn, fuseBtn));

  const notOpenTxt = bodyText({ textAlign: "center" });
  const unlockBtn = primaryButton("rune010");
  const lockedGroup = column(BENCH, notOpenTxt, footer(unlockBtn));

  const soulList = soulRow();
  const bench = { openGroup, descImg, yearTxt, cost, onekeyBtn, fuseBtn, lockedGroup, notOpenTxt, unlockBtn };
  const { root } = soulPage(stageParts.stage, openGroup, lockedGroup, soulList);
  // The view reaches the widgets only through these parts, so a widget left out here cannot be
  // updated or tapped.
  return { root, parts: { ...stageParts, ...bench, slots, resolveBtn, stepBtn, helpBtn, bSkillBtn, soulList } };
});
