/*
 * Drives one saint during a defence. On each act an awake saint asks for a monster in reach and
 * shoots at it, either with its skill or with a plain shot. The shot settles the look, the power
 * and the targets, then works out the damage for each target separately and hands it to that
 * monster's own hurt method. The passive of the sign feeds into the pause, the critical chance and
 * the damage on bosses, and the time at which the skill is ready again is carried from shot to
 * shot.
 */
import { BasePopAction } from "@/battle/pops/BasePopAction";
import { AttackVO } from "@/battle/records/AttackVO";
import { DamageCode } from "@/battle/records/DamageCode";
import { type SkillShow, skillFamily } from "@/battle/records/skillTables";
import { BattleAvatarHandler } from "@/battle/units/BattleAvatarHandler";
import { playSkill } from "@/battle/units/unitEffects";
import { App } from "@/core/App";
import type { SkillTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GApp } from "@/core/GApp";
import { MS_PER_SECOND } from "@/core/time/units";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { GMath } from "@/core/utils/GMath";
import { PER_MILLE } from "@/core/utils/shares";
import { random } from "@/engine";
import { SaintPassive } from "@/pve/zodiac/protocol";
import { isSingleTarget, signPassive } from "@/pve/zodiac/rules";
import { isBossRow } from "../rules";
import type { SaintMonsterHandler } from "./SaintMonsterHandler";
import { SaintView } from "./SaintView";
import type { SaintVo } from "./SaintVo";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** How the saints' plain shots look, by sign. */
    SAINT_SHOTS: Readonly<Record<number, SkillShow>>;
  }
}

const REACH = 230;
const PAUSE = 1300;
/** A blow that strikes many reaches so far round its target. */
const SPREAD = { radius: 110, count: 4 };
const CRITICAL = 2;

/** A saint of the zodiac. It stands its ground and shoots at whatever comes closest to Athena. */
export class SaintRoleHandler extends BattleAvatarHandler<SaintVo, SaintView> {
  private readonly skill: SkillTemp | undefined;
  private readonly passive: ReturnType<typeof signPassive> | undefined;
  private skillReadyAt = 0;

  constructor(record: SaintVo) {
    super(record, new SaintView());
    this.skill = TemplateManager.getRow("skilltemp", record.skillId);
    // Without a row for the sign there is no passive, and each bonus is then 0.
    this.passive = record.utemp && signPassive(record.utemp);
    if (!this.isAwake) GlobalUtils.setDarkMask(this.avatar);
  }

  /** The saint of a sign that still sleeps is a statue. */
  private get isAwake(): boolean {
    return this._avo.level > 0;
  }

  protected override act(): void {
    super.act();
    const { towerDefend } = App;
    if (this._onaction || !towerDefend.canAtk || !this.isAwake) return;
    const target = towerDefend.targetNear(this, REACH);
    if (target) this.shoot(target);
  }

  private shoot(target: SaintMonsterHandler): void {
    const { stype, utemp, skillId } = this._avo;
    const { skill } = this;
    // A saint without a skill row fires plain shots only.
    const casts = skill !== undefined && GApp.timer >= this.skillReadyAt;
    // A cast whose skill family has no look of its own falls back to the plain shot of the sign,
    // and then to an empty look.
    const show = (casts && StaticData.SKILL_INFO[skillFamily(skillId)]) || StaticData.SAINT_SHOTS[stype] || {};
    // The cooldown is in seconds and the timer in milliseconds, so a cd of 8 blocks the skill for
    // 8000. With no cd every shot is a cast.
    if (casts) this.skillReadyAt = GApp.timer + (skill.cd ?? 0) * MS_PER_SECOND;
    // Haste divides the pause: at 30 per cent, 1300 / 1.3 gives 1000.
    this.swingAt(target, show.action, PAUSE / (1 + this.bonus(SaintPassive.Haste)));
    playSkill(show, this.avatar, target.avatar);

    const attack = Object.assign(new AttackVO(), {
      atkx: this.x,
      atky: this.y,
      bruiseDelay: show.bruiseDelay,
      bruiseEff: show.bruise,
    });
    // The skill's damage is per mille: 1500 makes a cast 1.5 times as strong as a plain shot.
    const share = casts ? (skill.damagep1 ?? PER_MILLE) / PER_MILLE : 1;
    const power = App.towerDefend.getSaintAtk(stype, true) * share;
    // A sign without a row, or one that strikes singly, hits just the monster that was found.
    // Otherwise a cast takes its count from the skill, or 1 if it names none.
    const targets =
      !utemp || isSingleTarget(utemp)
        ? [target]
        : App.towerDefend.targetsRound(target, SPREAD.radius, casts ? (skill.atkcount ?? 1) : SPREAD.count);
    for (const monster of targets) this.strike(monster, attack, power, casts);
    if (casts) this.speak();
  }

  private strike(monster: SaintMonsterHandler, attack: AttackVO, power: number, isCast: boolean): void {
    // Rolled for each monster, so one shot can be critical on some targets and plain on others.
    const isCritical = GMath.rate(100 * this.bonus(SaintPassive.Critical));
    const onBoss = isBossRow(monster.data) ? 1 + this.bonus(SaintPassive.BossDamage) : 1;
    // The factors multiply: power 1000 with 20 per cent on bosses and a critical hit gives 1000 *
    // 1.2 * 2 = 2400.
    const value = power * onBoss * (isCritical ? CRITICAL : 1);
    monster.hurt(attack, value, isCritical ? DamageCode.Crit : DamageCode.Hit, isCast);
  }

  /** Now and then one of the saints says something as it casts. */
  private speak(): void {
    const line = random.pick(this._avo.chatPops);
    if (!line || !App.towerDefend.mayOneSpeak()) return;
    this._popAction ??= new BasePopAction().setData(this.avatar, this._avo);
    this._popAction.popChatMsg(line);
  }

  /** What its passive skill adds to something, as a share. */
  private bonus(kind: number): number {
    // A saint has one passive at most, so the other kinds give 0 and leave their formulas
    // unchanged.
    return this.passive?.kind === kind ? this.passive.percent / 100 : 0;
  }
}
