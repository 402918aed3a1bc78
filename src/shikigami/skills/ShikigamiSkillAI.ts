/*
 * Keeps the skill records of the player's companions in step with the model and offers them to the
 * base class in order of preference. A change of use, step or attributes runs all the rebuilds, a
 * talent change only its own. Records stay in their maps and are refilled, not replaced, so that
 * running cooldowns survive. Which of them may strike is held apart, in `_svoDict` and `queued`,
 * which are emptied and filled again from the slots that fight.
 */
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import type { SkillSet } from "@/battle/skills/BaseSkillAI";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import { App } from "@/core/App";
import type { SkillTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import type { ShikigamiVo } from "../map/ShikigamiVo";
import { SkgmType } from "../model/protocol";
import { cardRow, isSummonType } from "../model/rules";
import { CompanionSkillAI, skillTempOf } from "./CompanionSkillAI";

/**
 * Added to `GApp.timer`, and so counted in that clock's unit.
 */
const RESTART_DELAY = 5000;

/** `App.skgmSkillai`: the skills of the player's companions, which follow the model. */
export class ShikigamiSkillAI extends CompanionSkillAI {
  /** The summon skills by slot. The player casts them. */
  readonly callSvoDict: SkillSet = new Map();

  /** By slot. */
  private readonly _skillDict: SkillSet = new Map();
  /**
   * By slot, including slots that do not fight; `queued` tells which of these may strike.
   */
  private readonly _taleSkill: SkillSet = new Map();
  /** By card. */
  private readonly _magiSkill: SkillSet = new Map();
  /** The own skills of the slots that fight, and their talent skills. */
  private readonly _svoDict: SkillSet = new Map();
  /**
   * The talent skills of the slots that fight, without those of the summoned kinds.
   */
  private readonly queued = new Set<SkillAttackVO>();

  constructor() {
    super();
    for (const event of [GEvent.SHIKIGAMI_STEP_UPDATE, GEvent.SHIKIGAMI_USE_UPDATE, GEvent.SHIKIGAMI_ATTR]) {
      DispatcherManager.addListener(event, this.__useUpdateHandler, this);
    }
    DispatcherManager.addListener(GEvent.UPDATE_SHIKIG_TALENT, this.__taleUpdateHandler, this);
  }

  /**
   * Undefined for a summoned kind and for a slot that does not fight, as neither gets an entry.
   */
  getQueueSkillByIndex({ id: slot }: ShikigamiVo): SkillAttackVO | undefined {
    return this._svoDict.get(slot);
  }

  /**
   * At a timer of 20000 the default sets each time to 25000. `_svoDict` needs no pass of its own,
   * because the step handler fills it with the very records of `_skillDict`.
   */
  resetCD(delay = RESTART_DELAY): void {
    for (const skills of [this._skillDict, this._taleSkill, this.callSvoDict]) {
      for (const skill of skills.values()) {
        skill.atkTime = GApp.timer + delay;
        skill.calling = skill.wait = false;
      }
    }
  }

  addBigSkill(slot: number, skill: SkillAttackVO): void {
    this._svoDict.set(slot, skill);
  }

  addSkillToQueue(skill: SkillAttackVO): void {
    this.queued.add(skill);
  }

  protected skillsOf({ id: slot, subType: card }: ShikigamiVo): (SkillAttackVO | undefined)[] {
    const talent = this._taleSkill.get(slot);
    // A summoned kind is never queued, but strikes only while it is there.
    const isDue = talent !== undefined && (isSummonType(slot) || this.queued.has(talent));
    // The base class takes the first that is ready, so the slot's own skill goes before the
    // card's, and the talent comes last. Gaps are allowed.
    return [this._svoDict.get(slot), this._magiSkill.get(card), isDue ? talent : undefined];
  }

  private __useUpdateHandler(): void {
    for (const { sonType: slot } of rowsOf(SkgmType.Slot)) {
      const card = App.companions.getUseSubType(slot);
      // Kept by card, so that a card which is swapped out and back finds its record and its time
      // again.
      const magic = buildForStep(this._magiSkill, card, skillTempOf(cardRow(card)?.p5), slot);
      // Only a time that is still 0 is started; otherwise each event in a fight would push the
      // cooldown back.
      if (magic?.atkTime === 0) SkillUtils.startCooldown(magic);
    }
    this.__stepUpdateHandler();
    this.__taleUpdateHandler();
    this.__skgmWarUpdateHandler();
  }

  private __stepUpdateHandler(): void {
    // Emptied so that a slot which has left the fight drops out, while `_skillDict` keeps its
    // record for a return.
    this._svoDict.clear();
    for (const { sonType: slot, skillid } of rowsOf(SkgmType.Slot)) {
      if (isSummonType(slot)) continue;
      const skill = buildForStep(this._skillDict, slot, skillTempOf(skillid), slot);
      if (skill && App.companions.getFightingByType(slot)) this.addBigSkill(slot, skill);
    }
  }

  private __taleUpdateHandler(): void {
    this.queued.clear();
    for (const { sonType: slot } of rowsOf(SkgmType.Slot)) {
      const grade = App.companions.getTalentGrade(slot);
      const base = rowOf(SkgmType.TalentSkill, slot)?.skillid;
      // The grade is added to the base id: a base of 300 at grade 2 reads row 302. Grade 0 has no
      // skill.
      const temp = base && grade > 0 ? skillTempOf(base + grade) : undefined;
      const skill = temp && build(this._taleSkill, slot, grade, (record) => SkillUtils.temp2svo(temp, record));
      // Checked after the build, because `skillsOf` also reads the talent of a summoned kind,
      // which never enters the queue.
      if (!skill || isSummonType(slot) || !App.companions.getFightingByType(slot)) continue;
      if (skill.atkTime === 0) SkillUtils.startCooldown(skill);
      this.addSkillToQueue(skill);
    }
  }

  private __skgmWarUpdateHandler(): void {
    for (const { sonType: slot, p4 } of rowsOf(SkgmType.Slot)) {
      const temp = isSummonType(slot) && App.companions.getFightingByType(slot) && skillTempOf(p4);
      if (!temp) continue;
      // The grade is a constant 1, so a summon skill that has been filled is left alone by later
      // events, and its time does not move.
      build(this.callSvoDict, slot, 1, (skill) => {
        // Before the row's own cooldown is known, so that the first summon comes soon.
        skill.atkTime = GApp.timer + skill.atkcd;
        SkillUtils.computeSkgmSkill(skill, temp, 0);
      });
    }
  }
}

/** Fills the record under a key unless it was built for this grade. A record that is rebuilt keeps its time. */
function build(skills: SkillSet, key: number, grade: number, fill: (skill: SkillAttackVO) => void): SkillAttackVO {
  const skill = skills.get(key) ?? new SkillAttackVO();
  skills.set(key, skill);
  // A new record has no row yet and is filled at any grade. After that, going from grade 3 to 4
  // refills it, and an event at an unchanged 3 does nothing.
  if (skill.temp && skill.grade === grade) return skill;
  fill(skill);
  SkillUtils.skillCooldown(skill);
  // Written after the fill, so that the next call compares with the grade given here.
  skill.grade = grade;
  return skill;
}

/**
 * The step alone can serve as the grade, since each key, a slot or a card, has one fixed row.
 * Without a row nothing is built.
 */
function buildForStep(skills: SkillSet, key: number, temp: SkillTemp | undefined, slot: number) {
  const step = App.companions.getShikigmiStep(slot);
  return temp && build(skills, key, step, (skill) => SkillUtils.computeSkgmSkill(skill, temp, step));
}
