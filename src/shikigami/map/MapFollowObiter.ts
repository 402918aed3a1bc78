import type { Battlefield, FixedPlaces, FollowController } from "@/battle/maps/fightSlots";
import { MapUtils } from "@/battle/maps/MapUtils";
import type { AttackVO } from "@/battle/records/AttackVO";
import type { DamageVO } from "@/battle/records/DamageVO";
import { UnitType } from "@/battle/records/UnitType";
import { AttackDataUtils } from "@/battle/reports/AttackDataUtils";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { GMath, type XY } from "@/core/utils/GMath";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import { isSummonType } from "../model/rules";
import { ShikigamiHandler } from "./ShikigamiHandler";
import { ShikigamiVo } from "./ShikigamiVo";

/**
 * By slot, the direction of its place from an owner who walks to the right. None is further to the left or lower than
 * the buttons at the screen's side and the chat below leave room for.
 */
const FOLLOW_DIRS: Readonly<Record<number, XY>> = {
  1: { x: -0.5, y: 1.5 },
  2: { x: -1.25, y: -2 },
  3: { x: -1.3, y: -0.1 },
  4: { x: 0.65, y: 1.55 },
  5: { x: 0.4, y: -2.6 },
  6: { x: 1.6, y: 1.5 },
};
const BEHIND: XY = { x: -1, y: 0 };
const FIRST_PROMPT_CARD = 5;
/** The cards before that one begin at any time within this, so that they do not all strike at once. */
const FIRST_ATTACK_SPREAD = 5000;
const SHOW_TIME = { plain: 200, withEntrance: 1500 };
/** Looking for a foe ten times a second is often enough. */
const TICKS_PER_TURN = 6;

/** Owns the companions of one role: makes them from its line-up, lets them attack in turn and applies their hits. */
export class MapFollowObiter implements FollowController {
  /** Those on the map, by slot. */
  readonly shikigamis = new Map<number, ShikigamiHandler>();
  /** How long the companions take to appear. */
  showTime = SHOW_TIME.plain;
  /** Every attack strikes the foe near the owner, and no other. */
  single = false;

  protected _role: RoleHandler | undefined;
  private _warSkgms: readonly CompanionEntry[] = [];
  /** Those that have been summoned, kept for the next time. */
  private readonly _summonSkgm = new Map<number, ShikigamiHandler>();
  private _fixPos: FixedPlaces = {};
  private ticks = 0;

  constructor(private readonly field: Battlefield) {}

  start(
    owner: RoleHandler = App.player.playerHandler,
    entries: readonly CompanionEntry[] = App.companions.warShikigamis,
  ): void {
    this.showTime = SHOW_TIME.plain;
    if (!this._role) {
      this._role = owner;
      this.join(owner);
      this.updateShikigami(entries);
    }
    // Whoever comes back to life may stand far from where he fell.
    for (const unit of this.shikigamis.values()) unit.selectedFoe = undefined;
    this.resume();
  }

  /** The companions go on following, but attack no more. */
  stop(): void {
    GApp.enterFrameMgr.unRegisteEnterFrame(this.__frameHandler, this);
  }

  dispose(): void {
    this.stop();
    for (const unit of new Set([...this.shikigamis.values(), ...this._summonSkgm.values()])) unit.dispose();
    for (const slot of this.shikigamis.keys()) this.leave(slot);
    this._summonSkgm.clear();
    if (this._role?.skgmFollows === this) this._role.skgmFollows = undefined;
    this._role = undefined;
  }

  /** Called once, with the owner, before the companions are made. */
  protected join(owner: RoleHandler): void {
    owner.skgmFollows ??= this;
  }

  protected resume(): void {
    this.stop();
    GApp.enterFrameMgr.registeEnterFrame(this.__frameHandler, this);
  }

  // The line-up

  updateShikigami(entries: readonly CompanionEntry[]): void {
    if (!this._role) return;
    this._warSkgms = entries;
    const standing = entries.filter(({ i: slot }) => isAlwaysThere(slot));
    for (const entry of standing) {
      const unit = this.refresh(this.shikigamis, entry);
      if (unit) this.enter(unit);
    }
    for (const [slot, unit] of this.shikigamis) {
      if (!isAlwaysThere(slot) || standing.some(({ i }) => i === slot)) continue;
      unit.dispose();
      this.leave(slot);
    }
    this.fixPos(this._fixPos);
  }

  /** Gives the companions, by slot, other places than their usual ones. */
  fixPos(places: FixedPlaces): void {
    this._fixPos = places;
    for (const [slot, unit] of this.shikigamis) unit.fixedPlace = places[slot];
  }

  createShikigami(entry: CompanionEntry): ShikigamiHandler | undefined {
    const owner = this._role;
    if (!owner) return undefined;
    const { i: slot, s: card = 0, isplayer = false } = entry;
    const direction = this.setFollowDir(slot);
    const offset = MapUtils.getPoxByDir(direction.x, direction.y);
    const record = Object.assign(new ShikigamiVo(), {
      id: slot,
      key: slot,
      oid: owner.data.oid,
      master: owner.data,
      isplayer,
      x: owner.x + offset.x,
      y: owner.y + offset.y,
      showeff: this.getShoweff(entry),
      hide: this.hideFollow(slot),
      nextAtkTime: GApp.timer + (card >= FIRST_PROMPT_CARD ? 0 : GMath.randomInt(0, FIRST_ATTACK_SPREAD)),
    });
    record.attr.master = owner.data.attr;
    record.updateByEntry(entry);
    if (record.showeff && !record.hide) this.showTime = SHOW_TIME.withEntrance;
    return Object.assign(new ShikigamiHandler(record), { owner, ownerDirX: direction.x, ownerDirY: direction.y });
  }

  protected setFollowDir(slot: number): XY {
    return FOLLOW_DIRS[slot] ?? BEHIND;
  }

  /** Hook: the effect with which a new companion enters. */
  protected getShoweff(_entry: CompanionEntry): string | undefined {
    return undefined;
  }

  /** Hook: whether a new companion fights unseen. */
  protected hideFollow(_slot: number): boolean {
    return false;
  }

  /** Brings the entry's unit among these up to date, or makes it. */
  private refresh(units: Map<number, ShikigamiHandler>, entry: CompanionEntry): ShikigamiHandler | undefined {
    const known = units.get(entry.i);
    known?.data.updateByEntry(entry);
    known?.updateModel();
    const unit = known ?? this.createShikigami(entry);
    if (unit) units.set(entry.i, unit);
    return unit;
  }

  private enter(unit: ShikigamiHandler): void {
    this.shikigamis.set(unit.data.id, unit);
    this._role?.shikigamis.set(unit.data.id, unit);
  }

  private leave(slot: number): void {
    this.shikigamis.delete(slot);
    this._role?.shikigamis.delete(slot);
  }

  // Summons

  summonShikigami(entry: CompanionEntry): ShikigamiHandler | undefined {
    return isSummonType(entry.i) ? this.refresh(this._summonSkgm, entry) : undefined;
  }

  summonSkgmStart(slot: number): void {
    const entry = this._warSkgms.find(({ i }) => i === slot);
    const unit = entry && this.summonShikigami(entry);
    if (!unit) return;
    unit.showAvatarAndEff();
    this.enter(unit);
    this.morphOthers();
  }

  summonSkgmOver(slot: number): void {
    this._summonSkgm.get(slot)?.withdraw();
    this.leave(slot);
    this.morphOthers();
  }

  private morphOthers(): void {
    const isSummoning = [...this.shikigamis.keys()].some(isSummonType);
    for (const [slot, unit] of this.shikigamis) if (!isSummonType(slot)) unit.morph(isSummoning);
  }

  // Attacks

  private __frameHandler(): void {
    if (++this.ticks % TICKS_PER_TURN === 0) this.shikigamiAction();
  }

  /** The foe near the owner, if it may be attacked. */
  protected getFoe(): BaseAvatarHandler | undefined {
    const foe = this._role && this.field.foeNear(this._role);
    return foe?.unAtk ? undefined : foe;
  }

  shikigamiAction(): void {
    for (const unit of this.shikigamis.values()) {
      const record = unit.data;
      // Another player comes to life again, and far away.
      if (unit.selectedFoe?.isDie) unit.selectedFoe = undefined;
      const common = GApp.timer >= record.nextAtkTime && this.getFoe();
      if (!common) continue;
      const own = this.single ? undefined : unit.selectedFoe;
      const target = own && !own.unAtk && unit.reaches(own) ? own : common;
      record.nextAtkTime = GApp.timer + record.updateAtkSpeed();
      const attack = unit.attack(target);
      if (attack) this.skillAttack(attack, target);
    }
  }

  /** Strikes the target and as many more as the attack reaches, and reports the hits. */
  skillAttack(attack: AttackVO, target: BaseAvatarHandler): void {
    const { isSyn } = target;
    const first = target.bruise(attack, isSyn);
    const others = this.furtherTargets(attack, target).flatMap((foe) => foe.bruise(attack, isSyn) ?? []);
    if (!first) return;
    const hits = [first, ...others];
    keepUnseenDamage(attack, hits);
    if (isSyn || target.type === UnitType.Robot) AttackDataUtils.addAttackData(attack, hits, target.type);
  }

  private furtherTargets({ count, atkx, atky, skillaction }: AttackVO, first: BaseAvatarHandler): BaseAvatarHandler[] {
    if (this.single || count <= 1) return [];
    const range = skillaction?.atkDis ?? (skillaction?.atkrange || StaticData.ROLE_ATTACK_DIS);
    const inRange = (foe: BaseAvatarHandler) => GMath.distance(atkx, atky, foe.x, foe.y) <= range;
    return [...this.field.foes()].filter((foe) => foe !== first && !foe.unAtk && inRange(foe)).slice(0, count - 1);
  }
}

/** On the test bench the summoned kinds need no summons. */
function isAlwaysThere(slot: number): boolean {
  return !isSummonType(slot) || Boolean(StaticData.BATTLE_DEBUG);
}

/** Damage that shows no number of its own joins the next number of the attacker's master. */
function keepUnseenDamage({ atkAttr: attacker, skill }: AttackVO, hits: readonly DamageVO[]): void {
  if (!attacker || SkillUtils.checkShowDamage(attacker, skill)) return;
  for (const { v } of hits) (attacker.master ?? attacker).henshin_dmg += v;
}
