/*
 * Presents a boss's skill in two stages: a mark on the ground ahead of the blow, then sound,
 * effect and tremor. Both stages look up the skill's row and its entry in BOSS_SKILL_INFO, and
 * show nothing new for other skills. The mark is one shared view, moved from place to place.
 */
import { App } from "@/core/App";
import type { SkillTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { ClockManager } from "@/core/time/ClockManager";
import { GMath } from "@/core/utils/GMath";
import { shakeScreen } from "../actions/shakeScreen";
import { SkillWarningView } from "../hud/SkillWarningView";
import { SkillType } from "../records/SkillType";
import { skillFamily } from "../records/skillTables";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { playHitEffect, showsEffects } from "../units/unitEffects";
import { SkillAction } from "../visuals/SkillAction";

/**
 * The sounds are numbered from 1, so this is also the highest suffix.
 */
const ROARS = 3;

/**
 * An unknown id and an ordinary skill both give undefined, so callers need one check for the two.
 */
function bossSkill(skillId: number): SkillTemp | undefined {
  const temp = TemplateManager.getRow("skilltemp", skillId);
  return temp?.mtype === SkillType.Boss ? temp : undefined;
}

/** The roar, the effect and the tremor of a boss's skill. Any other skill has none. */
export function playBossSkill(boss: BaseAvatarHandler, target: BaseAvatarHandler, skillId: number): void {
  if (!bossSkill(skillId)) return;
  App.sound.playEff(`${SoundIds.boss_gj01}_${GMath.randomInt(1, ROARS)}`);
  const show = StaticData.BOSS_SKILL_INFO[skillFamily(skillId)];
  // The roar has already been started, so a boss skill without an entry is still heard.
  if (!show) return;
  if (showsEffects()) SkillAction.action(show, boss.avatar, target.avatar);
  // Scheduled whatever showsEffects() answers; without a bruiseDelay the delay is 0.
  ClockManager.setTimeout(playHitEffect, target.avatar, show.bruiseDelay ?? 0, show.bruise, target.avatar);
  shakeScreen(show);
}

/** Marks the ground where the boss's next skill will strike, or clears the mark when no skill is coming. */
export function warnOfBossSkill(boss: BaseAvatarHandler, target: BaseAvatarHandler, skillId: number): void {
  const warning = SkillWarningView.instance;
  const temp = bossSkill(skillId);
  const show = StaticData.BOSS_SKILL_INFO[skillFamily(skillId)];
  if (!temp) warning.hide();
  if (!temp || !show) return;
  const { x, y } = GMath.towardSource(boss.x, boss.y, target.x, target.y, show.atkDis ?? 0);
  warning.scale(show.atkscale ?? 1);
  warning.to(x, y);
  warning.show(temp);
}
