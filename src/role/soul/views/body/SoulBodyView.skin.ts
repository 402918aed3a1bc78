import { column, list, row, skin } from "@/engine";
import {
  caption,
  footer,
  helpButton,
  insetPanel,
  page,
  primaryButton,
  roundButton,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { soulArt } from "../../soulArt";
import { SoulSkillBtn } from "../SoulSkillBtn";
import { soulSlots } from "../SoulSlot";
import { soulStage } from "../soulStage";
import { SoulBodyItem } from "./SoulBodyItem";

const SLOTS = 8;

export const soulBodyViewSkin = skin("SoulBodyView", () => {
  const slots = soulSlots(SLOTS);
  const helpBtn = helpButton();
  const achieveBtn = roundButton(soulArt("achieve"), "soul_achieve");
  const stageParts = soulStage({ slots, right: [helpBtn, achieveBtn] });

  const skillIcon = new SoulSkillBtn();
  const skillTxt = caption();
  const conditionTxt = caption();
  const texts = column({ flex: 1, gap: spacing.xs }, skillTxt, conditionTxt);
  const skillGroup = insetPanel({ padding: [8, 12] }, row({ gap: spacing.md }, skillIcon, texts));
  const onekeyBtn = secondaryButton("soul127");
  const upgradeBtn = primaryButton();
  const actions = column({ height: 62, justify: "center" }, footer(onekeyBtn, upgradeBtn));

  const bodyList = list({ renderer: SoulBodyItem, horizontal: true, requireSelection: true, gap: 5 });
  const bagBtn = roundButton(soulArt("bag"), "soul112");
  const composeBtn = roundButton(soulArt("compose"), "soul111");
  const analyBtn = roundButton(soulArt("break"), "soul110");
  const foot = row({ justify: "between" }, bodyList, row({ gap: spacing.md }, bagBtn, composeBtn, analyBtn));

  const buttons = { helpBtn, achieveBtn, onekeyBtn, upgradeBtn, bagBtn, composeBtn, analyBtn };
  return {
    root: page({ gap: spacing.sm, padding: [12, 20] }, stageParts.stage, skillGroup, actions, foot),
    parts: { ...stageParts, ...buttons, slots, skillIcon, skillTxt, conditionTxt, bodyList },
  };
});
