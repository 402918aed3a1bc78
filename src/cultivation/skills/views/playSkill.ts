/*
 * Plays a single trial of a skill over a stage, hiding the given parts until the burst completes
 * and then bringing them back.
 */
import { skillFamily } from "@/battle/records/skillTables";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { DisplayObject, Group } from "@/engine";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import type { SkillCaster } from "./SkillCaster";

const INTERVAL_MS = 100;

/** Plays a skill once in the middle of a stage, with its sound and its caster's gesture. What rests there hides meanwhile. */
export function playSkill(
  skillId: number,
  stage: Group,
  resting: readonly DisplayObject[],
  caster?: SkillCaster,
): void {
  const skill = TemplateManager.getSkillTempById(skillId);
  // A skill without a record, or a record without an `attack`, ends up with an empty `attack` and
  // leaves before anything is hidden.
  const { action = "", attack = "" } = (skill && StaticData.SKILL_INFO[skillFamily(skill.id)]) ?? {};
  if (!skill || !attack) return;
  const show = (visible: boolean) => {
    for (const part of resting) part.visible = visible;
  };
  const burst = App.uiEffFactory.getSkillTrial(attack, stage.width / 2, stage.height / 2, INTERVAL_MS);
  show(false);
  caster?.setAction(action);
  burst.on("complete", () => {
    // The screen may close while the burst still plays; its parts and caster must then be left
    // alone.
    if (stage.disposed) return;
    show(true);
    caster?.setAction(AvatarConsts.ACTION_STAND);
  });
  stage.addChild(burst);
  // The sound is optional: a skill without `modul` plays silently.
  if (skill.modul) App.sound.playEff(skill.modul);
}
