import { litText } from "@/advance/shared/suitText";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";

/** How a suit words its steps. */
interface StepWording {
  /** Heads the step that the player has. */
  reached(step: number): string;
  /** Heads the next one: what it asks for, and how near that is. */
  goal(step: number): string;
}

/** The skill of a suit at the player's step, and in grey that of the next step. */
export function suitSteps(
  { skillid = 0, maxgrade }: UpgradeTemp,
  step: number,
  { reached, goal }: StepWording,
): string {
  const words = (at: number) => TemplateManager.getSkillTempById(skillid + at)?.desc ?? "";
  const current = step > 0 ? [StringUtil.addColor(reached(step), Color.C), words(step)] : [];
  const next = step < maxgrade ? [goal(step + 1), litText(words(step + 1), false)] : [];
  return [...current, ...next].join("\n");
}
