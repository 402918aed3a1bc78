import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { random } from "@/engine";
import { AttackVO } from "../records/AttackVO";
import type { BattleAvo } from "../records/BattleAvo";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { BaseSkillAI, type SkillSet } from "./BaseSkillAI";
import { longestReady, type PlayerSkillQueue } from "./PlayerSkillQueue";
import type { SkillSource } from "./SkillSource";
import { SkillUtils } from "./SkillUtils";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** How many plain blows the player strikes on a map before the first inlaid skill. */
    ATTACK_CONT: number;
  }
}

/** The pause after a special or a new-blade skill, so that they do not all go off together. */
const SIDE_SKILL_PAUSE = 1000;
const GRADED = new Set<number>([SkillType.Inlaid, SkillType.Child]);

/** The player's skill AI (`App.skillai`). Its skills come from the sources that the growth systems register. */
export class PlayerSKillAI extends BaseSkillAI {
  /** Cast beside the player's own blows. */
  readonly specialSkill: SkillSet = new Map();
  readonly newbladeSkill: SkillSet = new Map();
  /** The skills of the phantom cards in use, and those of phantom tales. */
  readonly phantomGodSkill: SkillSet = new Map();
  readonly phantomTaleSkill: SkillSet = new Map();
  // On the frame clock
  specialNextTime = 0;
  newbladeNextTime = 0;

  private readonly _specialAtkvo = new AttackVO();
  private readonly _newbladeAtkvo = new AttackVO();

  constructor(queue?: PlayerSkillQueue) {
    super(queue);
    for (const attack of [this._attackVo, this._specialAtkvo, this._newbladeAtkvo]) attack.isplayer = true;
  }

  /** The source runs when its feature has the initial data, and at each of its own events. */
  addSource(source: SkillSource): void {
    const rebuild = () => source.rebuild(this);
    const dataAreIn = App.common.inWorld ? GEvent.SEND_OVER : GEvent.ENTER_WORLD;
    for (const event of [dataAreIn, ...source.events]) DispatcherManager.addListener(event, rebuild);
  }

  /** What goes off by itself, as the record of a robot lists it. Rows hold the grade, save for those in `GRADED`. */
  gradesByRow(): Record<number, number> {
    const skills = [this.takeSkill, this.specialSkill, this.newbladeSkill].flatMap((set) => [...set.values()]);
    const cast = skills.filter(({ autocast }) => autocast);
    return Object.fromEntries(cast.map((skill) => [skill.tid, GRADED.has(skill.st) ? skill.grade : 1]));
  }

  saveSpecialSkillVo(skill: SkillAttackVO): void {
    this.specialSkill.set(skill.id, skill);
    if (skill.firequeue) this.queue.add(skill);
  }

  getSpecialSkill(): SkillAttackVO | undefined {
    const queued = this.queue.getSkillVo((skill) => skill.is_special);
    return queued ?? readyUnqueued(this.specialSkill).sort((a, b) => a.sort - b.sort)[0];
  }

  /** The caller starts the skill's cooldown when it casts it. */
  getSpecialAttack(unit: BattleAvo): AttackVO | undefined {
    const skill = this.getSpecialSkill();
    if (!skill) return undefined;
    this.specialNextTime = GApp.timer + SIDE_SKILL_PAUSE;
    return SkillUtils.formatAttack(skill, unit, this._specialAtkvo);
  }

  /** The caller starts the skill's cooldown when it casts it. */
  getNewbladeAttack(unit: BattleAvo): AttackVO | undefined {
    const skill = longestReady(this.newbladeSkill.values());
    if (!skill) return undefined;
    this.newbladeNextTime = GApp.timer + SIDE_SKILL_PAUSE;
    return SkillUtils.formatAttack(skill, unit, this._newbladeAtkvo);
  }

  protected chooseSkill(unit: BattleAvo): SkillAttackVO | undefined {
    // A special skill may wait long for a foe that outlives a blow, and must not hold up the big ones.
    const offered = this._nowSkill.shift() ?? this.queue.getSkillVo((skill) => skill.is_bigskill);
    if (offered?.is_bigskill) return offered;
    if (this._ackCount <= StaticData.ATTACK_CONT) return undefined;
    const candidates = readyUnqueued(this.takeSkill);
    if (unit.is_henshin) candidates.push(...this.transformedSkills().filter(SkillUtils.isReady));
    return random.pick(candidates);
  }

  /** What joins the inlaid skills while the player is transformed. */
  private transformedSkills(): SkillAttackVO[] {
    return [...this.phantomTaleSkill.values(), ...this.phantomGodSkill.values()].filter(({ autocast }) => autocast);
  }
}

function readyUnqueued(skills: SkillSet): SkillAttackVO[] {
  return [...skills.values()].filter((skill) => !skill.firequeue && SkillUtils.isReady(skill));
}
