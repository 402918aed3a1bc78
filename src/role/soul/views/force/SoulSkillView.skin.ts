/*
 * Lays out the force page: a stage with the pill button and the packs at its right, a bench with
 * the skills above the gauge, a bar of controls and the row of souls. The controls for a locked, a
 * growing and a finished soul are built together, and the view shows those that fit the state.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { CENTER, group, list, row, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import {
  bodyText,
  heading,
  insetPanel,
  outlinedText,
  primaryButton,
  roundButton,
  secondaryButton,
  spacing,
  textSizes,
} from "@/widgets/theme";
import { soulFigure } from "../SoulFigure";
import { soulRow } from "../SoulListPage";
import { actionBar, soulPage, soulStage } from "../soulPage.skin";
import { SoulPackItem } from "./SoulPackItem";
import { SoulSkillItem } from "./SoulSkillItem";

export const soulSkillViewSkin = skin("SoulSkillView", () => {
  const lhBtn = roundButton(advanceArt("pill"), "advance_pills");
  const packList = list({ renderer: SoulPackItem, gap: spacing.sm });
  const stageParts = soulStage(soulFigure(), { right: [lhBtn, packList] });
  const skillList = list({ renderer: SoulSkillItem, horizontal: true, gap: spacing.lg });

  const levelTxt = heading();
  const progressBar = percentBar({ left: 0, right: 0, height: 24 });
  const progressTxt = outlinedText({ ...CENTER, size: textSizes.caption });
  const cost = costLine();
  // The middle group takes the width that the level and the cost leave. The bar stretches over
  // that group, and the text is centred on top of it.
  const gauge = row({ gap: spacing.md }, levelTxt, group({ flex: 1, height: 24 }, progressBar, progressTxt), cost);

  const upgradeBtn = secondaryButton("public088");
  const onekeyBtn = primaryButton("soul18");
  const unlockBtn = primaryButton("rune010");
  const conditionTxt = bodyText();
  const maxTxt = heading("public014");
  // Kept in one object because it serves twice: its values fill the action bar, in the order
  // written here, and its keys become parts. Moving an entry moves the control on the screen.
  const controls = { upgradeBtn, onekeyBtn, conditionTxt, unlockBtn, maxTxt };

  const soulList = soulRow();
  const bench = insetPanel({ padding: [10, 16] }, row({ justify: "center" }, skillList), gauge);
  const { root, contentGroup } = soulPage(stageParts.stage, bench, actionBar(...Object.values(controls)), soulList);
  const gaugeParts = { levelTxt, progressBar, progressTxt, cost };
  // contentGroup is handed out as well, since the view slides it in when the page opens.
  return {
    root,
    parts: { ...stageParts, ...controls, ...gaugeParts, contentGroup, lhBtn, packList, skillList, soulList },
  };
});
