import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { ClockManager } from "@/core/time/ClockManager";
import { GMath, type XY } from "@/core/utils/GMath";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import type { Hit, HitRecord } from "@/world/map/protocol";
import { ActionId } from "../actions/ActionId";
import { BattleAction } from "../actions/BattleAction";
import { BuffAction } from "../buffs/BuffAction";
import { BuffUtils } from "../buffs/BuffUtils";
import { ComputeFormula } from "../formulas/ComputeFormula";
import type { BasePopAction } from "../pops/BasePopAction";
import { AttackVO } from "../records/AttackVO";
import type { BattleAvo } from "../records/BattleAvo";
import { DamageCode } from "../records/DamageCode";
import { DamageVO } from "../records/DamageVO";
import type { SkillShow } from "../records/skillTables";
import { UnitType } from "../records/UnitType";
import type { UnitView } from "../records/UnitView";
import { SkillUtils } from "../skills/SkillUtils";
import { BruiseAction } from "./BruiseAction";
import { isMiss, showBlowNumbers, showMissNumber, showTickNumber } from "./hitNumbers";
import { UnitMarks } from "./UnitMarks";
import { type UnitFigure, UnitMover } from "./UnitMover";
import { playDeathEffect, playHitEffect, playTickEffect } from "./unitEffects";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** Pixels per frame, for a record that names no speed. */
    NPC_SPEED: number;
    /** The reach of a new monster. */
    NPC_ATTACK_DIS: number;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A tick that the player's side has dealt to a unit of the server's, or taken from one, is to be reported. */
    SYN_BUFF_DAMAGE: [hit: DamageVO];
  }
}

export const UnitStatus = { Idle: 0, Attacking: 1 } as const;

/** How far the killing blow throws a figure. */
const DEATH_THROW = 70;

/**
 * Drives one unit on the map: it owns the figure, walks it, takes hits and dies. Its controller decides where it goes
 * and whom it fights. The constructor runs `showEffect`, so an override of that cannot use fields of its own.
 */
export class BaseAvatarHandler<Data extends BattleAvo = BattleAvo, Figure extends UnitFigure = UnitFigure>
  extends UnitMover<Data, Figure>
  implements UnitView
{
  /** Whether its skills are drawn. */
  showSkill = true;
  /** Called once, when the unit is seen to fall: the moment for its drops. */
  onFall: (() => void) | undefined;

  protected _selectedFoe: BaseAvatarHandler | undefined;
  protected _status: number = UnitStatus.Idle;
  protected _die = false;
  protected _unAtk = false;
  /** Its speech bubbles, once it has had something to say. */
  protected _popAction: BasePopAction | undefined;
  protected readonly marks = new UnitMarks(this.avatar);
  protected readonly bruises = new BruiseAction((hit) => this.$bruise(hit));
  private readonly _buffAction = new BuffAction();
  private isFalling = false;

  constructor(record: Data, avatar: Figure) {
    super(record, avatar);
    this.init();
  }

  get type(): number {
    return this._avo.type;
  }

  get status(): number {
    return this._status;
  }

  /** Dead or disposed. */
  get isDie(): boolean {
    return this._die;
  }

  /** It cannot be attacked: it is still appearing, or dead. */
  get unAtk(): boolean {
    return this._unAtk || this._die;
  }

  /** Whether hits on it are reported to the server, which keeps its life. */
  get isSyn(): boolean {
    return false;
  }

  get selectedFoe(): BaseAvatarHandler | undefined {
    return this._selectedFoe;
  }

  set selectedFoe(foe: BaseAvatarHandler | undefined) {
    const previous = this._selectedFoe;
    if (foe === previous) return;
    this._selectedFoe = foe;
    this.foeChanged(previous);
  }

  start(): void {
    GApp.enterFrameMgr.registeEnterFrame(this.update, this);
  }

  stop(): void {
    GApp.enterFrameMgr.unRegisteEnterFrame(this.update, this);
  }

  update(): void {
    this.bruises.update();
    if (!this._die) this._buffAction.update(this);
    this.marks.update();
    this._popAction?.update(this._die);
    if (!this._die && !this._avo.is_dizzy) this.act();
  }

  showAvatar(): void {
    this.avatar.show();
  }

  hideAvatar(): void {
    this.avatar.hide();
  }

  /** The controller has moved on to another node. */
  nodeEnd(): void {
    this.selectedFoe = undefined;
    this._status = UnitStatus.Idle;
  }

  // Attacking

  /** Starts an attack, and gives its record if the caller is to apply it. */
  attack(_foe: BaseAvatarHandler): AttackVO | undefined {
    return undefined;
  }

  /** Plays an attack that the server has worked out, and gives the look that it chose. */
  skillShow(_record: HitRecord, _target?: BaseAvatarHandler): SkillShow | undefined {
    return undefined;
  }

  /** The milliseconds between two attacks of this look. */
  getAtkfre(show?: SkillShow): number {
    return show?.atkfre ?? AvatarConsts.TIME_ATTACK;
  }

  // Being hit

  /** Takes a hit that the client works out. The life goes at once; the hit shows when the blow is seen to land. */
  bruise(attack: AttackVO, isSyn = this.isSyn): DamageVO | undefined {
    const attacker = attack.atkAttr;
    if (this._die || !attacker) return undefined;
    const hit = this.createHit(attack, isSyn);
    if (this.type !== UnitType.Prop) ComputeFormula.damageCreate(isSyn, hit, attacker, this.data, attack.skill);
    if (isSyn) hit.buffs = BuffUtils.justCast(attacker, this._avo);
    if (isMiss(hit)) {
      showMissNumber(hit, this, originOf(attack));
      return hit;
    }
    this.conutDamage(Math.max(1, hit.v) + hit.wg + hit.cg);
    if (!isSyn) repay(attacker, hit);
    this.bruiseDelay(hit, SkillUtils.checkShowDamage(attacker, attack.skill));
    return hit;
  }

  /** Takes a hit that the server has worked out. The echo of one of the player's own has shown its number already. */
  bruiseSyn({ v, c = 0, wg = 0, cg = 0, l }: Hit, showNumber = true): void {
    if (this._die) return;
    const attack = new AttackVO();
    attack.atkx = this._selectedFoe?.x ?? this.x;
    attack.atky = this._selectedFoe?.y ?? this.y;
    const hit = Object.assign(this.createHit(attack, true), { v, c, wg, cg, l, show_eff: true });
    this.updateHp(l ?? this._avo.attr.lefthp - v);
    if (showNumber) this.showDamage(hit);
    if (this._avo.attr.t_lefthp > 0) return;
    this.die();
    this.fallIfDead(attack);
  }

  /** Where the server keeps the life, the one client that a tick concerns reports it; the others see the echo. */
  buffDamage(hit: DamageVO): void {
    if (this._die) return;
    hit.isSyn = this.isSyn || hit.atkvo?.atkAttr?.type === UnitType.Node;
    if (!hit.isSyn) this.conutDamage(hit.v);
    else if (hit.atkvo?.isplayer || this._avo.isplayer) DispatcherManager.dispatch(GEvent.SYN_BUFF_DAMAGE, hit);
    else return;
    this.updateHp();
    showTickNumber(hit, this);
    playTickEffect(hit, this.avatar);
    this.fallIfDead(hit.atkvo);
  }

  conutDamage(value: number): void {
    if (this.isSyn) return;
    this._avo.attr.deducthp(value);
    if (this._avo.attr.t_lefthp <= 0) this.die();
  }

  showDamage(hit: DamageVO): void {
    if (isMiss(hit)) showMissNumber(hit, this);
    else showBlowNumbers(hit, this);
  }

  /** Redraws the health bar, after setting the life that is left if that is given. */
  updateHp(left?: number): void {
    if (left !== undefined) this._avo.attr.setLefthp(left);
    this.avatar.updateHp();
  }

  updateBuffFilter(filter: number, time: number): void {
    this.marks.showFilter(filter, time);
  }

  updateBuffAura(effect: string | undefined): void {
    this.marks.showAura(effect);
  }

  showBuffWord(word: string): void {
    this.marks.showWord(word);
  }

  showDizzyEffect(): void {
    this.halt();
    this.marks.showDizzy();
  }

  hideDizzyEffect(): void {
    this.marks.hideDizzy();
  }

  // Dying

  /** Marks the unit dead. It stays standing until `dieEffect`. */
  die(): void {
    this._die = true;
    this.wait();
    this._avo.attr.clearActiveBuff();
  }

  /** Kills the unit at once, by a blow from this point. */
  toDie(x?: number, y?: number): void {
    this.die();
    this.dieEffect(x, y);
  }

  dieEffect(x = this.x, y = this.y): void {
    if (this.isFalling || this.avatar.disposed) return;
    this.isFalling = true;
    this.marks.clear();
    this.setAction(AvatarConsts.ACTION_DIE);
    playDeathEffect(this);
    const landing = GMath.towards(x, y, this.x, this.y, DEATH_THROW, true);
    const actionId = this._avo.isboss ? ActionId.NodeDie : ActionId.Die;
    BattleAction.instance.do(actionId, this.avatar, landing.x, landing.y, () => this.dieComplete());
    this.onFall?.();
  }

  dieComplete(): void {
    this.stop();
    this.avatar.dispose();
  }

  /** A figure that is falling finishes its fall first. */
  dispose(): void {
    this.stop();
    this._die = true;
    this._selectedFoe = this.onFall = undefined;
    this._status = UnitStatus.Idle;
    this.wait();
    this.bruises.recycle();
    this._popAction?.dispose();
    this.marks.clear();
    if (this._avo.view === this) this._avo.view = undefined;
    if (!this.isFalling) this.avatar.dispose();
  }

  protected init(): void {
    const record = this._avo;
    record.view = this;
    this._buffAction.data = record;
    this.speed = record.speed || StaticData.NPC_SPEED;
    this.initPos(record);
    this.avatar.direction8 = record.dir8 ?? AvatarConsts.R_B;
    this.showAvatar();
    this.start();
    this.showEffect();
  }

  /** The appearance, for the kinds that have one. It ends with `showComplete`. */
  protected showEffect(): void {}

  protected showComplete(): void {
    this._unAtk = false;
    this.actionOver();
  }

  protected foeChanged(_previous: BaseAvatarHandler | undefined): void {}

  /** Calls back later, unless the unit has died by then. */
  protected after(ms: number, callback: () => void): void {
    ClockManager.setTimeout(() => this._die || callback(), this.avatar, ms);
  }

  /** Stops, turns on the foe and swings; the unit is busy until its next attack is due. */
  protected swingAt(foe: XY, action: string | undefined, ms: number): void {
    this.waitNextAction(ms);
    this.face(foe);
    if (action) this.setAction(action);
    this._status = UnitStatus.Attacking;
  }

  /** Readies an attack for its hits: fires the buffs that come before it, and says who dealt it from where. */
  protected launch(attack: AttackVO, foe: BaseAvatarHandler): AttackVO {
    const record = this.data;
    BuffUtils.attackPreTrigger(foe.isSyn, record, attack);
    attack.uid = record.id;
    attack.atkAttr = record;
    attack.atkx = this.x;
    attack.atky = this.y;
    attack.direction8 = this.avatar.direction8;
    return attack;
  }

  protected createHit(attack: AttackVO, isSyn: boolean): DamageVO {
    const { type, id, key } = this._avo;
    return Object.assign(new DamageVO(), { at: type, id, k: key, atkvo: attack, isSyn });
  }

  protected bruiseDelay(hit: DamageVO, showNumbers: boolean): void {
    hit.show_eff = showNumbers;
    this.bruises.addDamageVo(hit);
  }

  /** Shows a hit whose blow has landed. */
  protected $bruise(hit: DamageVO): void {
    const attack = hit.atkvo;
    if (!attack) return;
    playHitEffect(attack.bruiseEff, this.avatar);
    this.marks.flash();
    this.updateHp();
    this.showDamage(hit);
    this.fallIfDead(attack);
    if (attack.repel && !this._die && this.type === UnitType.Monster && !this._avo.isboss) this.recoil(attack);
  }

  /** Once its last hit has shown. A boss of the server's waits for `toDie`, since a story may come first. */
  private fallIfDead(blow: AttackVO | undefined): void {
    if (!this._die || this.bruises.length > 0 || (this.isSyn && this._avo.isboss)) return;
    this.dieEffect(blow?.atkx, blow?.atky);
  }

  private recoil({ atkx, atky, repel }: AttackVO): void {
    const { x, y } = GMath.towards(atkx, atky, this.x, this.y, repel, true);
    BattleAction.instance.do(ActionId.Repel, this.avatar, x, y);
  }
}

/** What a hit does to its attacker: stolen life, and thorns. */
function repay(attacker: BattleAvo, { sb, an }: DamageVO): void {
  if (sb > 0) attacker.attr.heal(sb);
  if (an > 0) attacker.view?.buffDamage(Object.assign(new DamageVO(), { v: an, c: DamageCode.Hurt }), false);
}

function originOf({ atkx, atky }: AttackVO): XY {
  return { x: atkx, y: atky };
}
