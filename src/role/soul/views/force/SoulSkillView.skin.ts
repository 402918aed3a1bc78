import { advanceArt } from "@/advance/shared/advanceArt";
import { CENTER, column, group, list, row, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import {
  bodyText,
  footer,
  heading,
  insetPanel,
  outlinedText,
  page,
  primaryButton,
  roundButton,
  secondaryButton,
  spacing,
  textSizes,
} from "@/widgets/theme";
import { soulRow } from "../SoulListPage";
import { soulStage } from "../soulStage";
import { SoulSkillItem } from "./SoulSkillItem";

export const soulSkillViewSkin = skin("SoulSkillView", () => {
  const lhBtn = roundButton(advanceArt("pill"), "advance_pills");
  const stageParts = soulStage({ right: [lhBtn] });
  const skillList = list({ renderer: SoulSkillItem, horizontal: true, gap: spacing.lg });

  const levelTxt = heading();
  const progressBar = percentBar({ left: 0, right: 0, height: 24 });
  const progressTxt = outlinedText({ ...CENTER, size: textSizes.caption });
  const cost = costLine();
  const gauge = row({ gap: spacing.md }, levelTxt, group({ flex: 1, height: 24 }, progressBar, progressTxt), cost);

  const upgradeBtn = secondaryButton("public088");
  const onekeyBtn = primaryButton("soul18");
  const unlockBtn = primaryButton("rune010");
  const conditionTxt = bodyText();
  const maxTxt = heading("public014");
  const controls = { upgradeBtn, onekeyBtn, conditionTxt, unlockBtn, maxTxt };
  const actions = column({ height: 68, justify: "center" }, footer(...Object.values(controls)));

  const soulList = soulRow();
  const bench = insetPanel({ padding: [10, 16] }, row({ justify: "center" }, skillList), gauge);
  return {
    root: page({ gap: spacing.sm, padding: [12, 20] }, stageParts.stage, bench, actions, soulList),
    parts: { ...stageParts, ...controls, lhBtn, skillList, levelTxt, progressBar, progressTxt, cost, soulList },
  };
});
