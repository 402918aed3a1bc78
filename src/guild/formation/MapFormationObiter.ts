import { MapBattleObiter } from "@/battle/maps/MapBattleObiter";
import { BattleData } from "@/battle/records/BattleData";
import { DamageVO } from "@/battle/records/DamageVO";
import { RoleVO } from "@/battle/records/RoleVO";
import { type SkillShow, skillFamily } from "@/battle/records/skillTables";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { GridHandler } from "@/battle/units/GridHandler";
import { playSkill } from "@/battle/units/unitEffects";
import { showWarSkillTitle } from "@/battle/visuals/warSkillTitles";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import type { MapData } from "@/world/map/MapData";
import type { FormationAttack, Hit, MapResult } from "@/world/map/protocol";
import { sayOverHead } from "./chat/sayOverHead";
import type { Formation, FormationBoss, FormationFighter } from "./protocol";
import { bossStand, FIELD_MIDDLE, Side, type Stand, standOf } from "./stands";

/** Between two attacks that arrive together. */
const BEAT_MS = 70;
/** Whoever relieves another waits for him to leave. */
const RELIEF_MS = 700;
const FACING = { [Side.Own]: AvatarConsts.T_T, [Side.Foe]: AvatarConsts.B_B } as const;

/**
 * Two sides stand face to face and fight as the server says. The player watches, and his own fighter is one of them: his
 * usual figure stays away.
 */
export abstract class MapFormationObiter extends MapBattleObiter {
  protected override readonly exitQuestion = "war_leave";
  protected override readonly hasCompanions = false;
  /** Whether name and life stand above the bosses, as they do not where a bar on the screen shows them. */
  protected readonly labelsBosses: boolean = true;
  /** Fighters and bosses, by id. */
  protected readonly units = new Map<number, GridHandler>();
  private isFirstPlacement = true;
  /** Until when the attacks that have arrived take to show, on the frame clock. */
  private busyUntil = 0;

  /** Hook: the state of the fight, as the server has sent it last. */
  protected abstract formation(): Formation;

  override actionNext(): boolean {
    return false;
  }

  override getSelected(id: number): BaseAvatarHandler | undefined {
    return this.units.get(id);
  }

  override dispose(): void {
    for (const unit of this.units.values()) unit.dispose();
    this.units.clear();
    super.dispose();
    this._playerHandler.showAvatar();
  }

  protected override init(map: MapData): void {
    super.init(map);
    this._playerHandler.initPos(FIELD_MIDDLE);
    this._playerHandler.hideAvatar();
    this.markAttackPoint(FIELD_MIDDLE);
    this.placeAll();
    this.isFirstPlacement = this.units.size === 0;
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.SECTWAR_CHAT, (line) => sayOverHead(this.units.get(line.uid), line));
  }

  protected override __mapResultHandler(result: MapResult): void {
    this.inTurn(() => super.__mapResultHandler(result));
  }

  /** The formation has changed. What the server has said before shows first. */
  protected formationChanged(): void {
    this.inTurn(() => {
      this.placeAll();
      if (this.units.size > 0) this.isFirstPlacement = false;
    });
  }

  protected attacked(news: FormationAttack): void {
    this.inTurn(() => this.showAttack(news));
  }

  /** Hook: a boss has come or changed. */
  protected bossChanged(_boss: FormationBoss, _side: number): void {}

  /** Hook: a hit has landed. */
  protected hitLanded(_hit: Hit, _target: GridHandler): void {}

  private inTurn(step: () => void): void {
    this.busyUntil = Math.max(GApp.timer, this.busyUntil) + BEAT_MS;
    this.onceShown(step);
  }

  /** For news of the attacks, which must not run ahead of them. */
  protected onceShown(step: () => void): void {
    this.later(Math.max(0, this.busyUntil - GApp.timer), step);
  }

  // The formation

  private placeAll(): void {
    const { boss = [], tp = [] } = this.formation();
    const present = new Set<number>();
    for (const side of [Side.Own, Side.Foe]) {
      const champion = boss[side];
      if (champion && champion.lefthp > 0) {
        present.add(champion.id);
        this.updateBoss(champion, side);
      }
      for (const [squad, fighters] of Object.entries(tp[side] ?? {})) {
        for (const [place, fighter] of fighters.entries()) {
          if (fighter.lefthp <= 0) continue;
          present.add(fighter.uid);
          this.updateFighter(fighter, side, Number(squad), place);
        }
      }
    }
    for (const [id, unit] of this.units) {
      if (present.has(id)) continue;
      this.units.delete(id);
      unit.quit();
    }
  }

  private updateBoss(boss: FormationBoss, side: number): void {
    const unit = this.units.get(boss.id) ?? this.createBoss(boss, side);
    unit.updateHp(boss.lefthp);
    this.bossChanged(boss, side);
  }

  protected createBoss({ id, name, hp, lefthp, avater, familyid }: FormationBoss, side: number): GridHandler {
    const record = Object.assign(new RoleVO(), { id, uid: id, name, familyid, attr: BattleData.of({ hp, lefthp }) });
    record.showName = this.labelsBosses;
    const unit = this.place(record, bossStand(side), side);
    unit.isBoss = true;
    unit.buffTransform(avater);
    return unit;
  }

  private updateFighter(fighter: FormationFighter, side: number, squad: number, place: number): void {
    const stand = standOf(side, squad, place);
    const known = this.units.get(fighter.uid);
    if (!known) {
      if (stand) this.createRole(fighter, stand, side, place);
      return;
    }
    // Whoever has been revived where he fell stands up there.
    known.setLife(fighter.lefthp);
    if (fighter.morph && stand && known.data.morph !== fighter.morph) this.transform(known, fighter.morph, stand);
  }

  private transform(unit: GridHandler, morph: string, { tscale }: Stand): void {
    unit.data.morph = morph;
    unit.avatar.scale = StaticData.AVATAR_SCALE * tscale;
    unit.transform();
  }

  protected createRole(fighter: FormationFighter, stand: Stand, side: number, place: number): GridHandler {
    const { hp, lefthp, uid, m: _mount, relife: _rebirth, ...card } = fighter;
    const record = Object.assign(new RoleVO(), card, { id: uid, uid, attr: BattleData.of({ hp, lefthp }) });
    const unit = this.place(record, stand, side);
    if (fighter.morph) this.transform(unit, fighter.morph, stand);
    if (place === 0) unit.addFootCircle();
    if (this.isFirstPlacement) unit.enterScene2(side === Side.Foe);
    else unit.enterScene(RELIEF_MS);
    return unit;
  }

  private place(record: RoleVO, { x, y, scale }: Stand, side: number): GridHandler {
    const unit = new GridHandler(Object.assign(record, { x, y }));
    unit.avatar.scale = StaticData.AVATAR_SCALE * scale;
    unit.initDirection(side === Side.Own ? FACING[Side.Own] : FACING[Side.Foe]);
    this.units.set(record.id, unit);
    return unit;
  }

  // The fight

  /** Every hit counts, and the attack shows once. */
  private showAttack(news: FormationAttack): void {
    const attacker = this.units.get(news.u);
    if (!attacker) return;
    let show: SkillShow | undefined;
    for (const hit of news.l) {
      const target = this.units.get(hit.id);
      if (!target) continue;
      show ??= this.playAttack(news, attacker, target);
      target.bruiseSyn(hit, false);
      target.playBruise(show ?? {}, Object.assign(new DamageVO(), { id: hit.id, v: hit.v, l: hit.l }));
      this.hitLanded(hit, target);
    }
  }

  /** Hook: a mode has visuals of its own for the skills that it sells. */
  protected playAttack(news: FormationAttack, attacker: GridHandler, target: GridHandler): SkillShow | undefined {
    const { csid = 0 } = news;
    const skill = StaticData.SKILL_INFO[skillFamily(csid)];
    const plain = attacker.skillShow(news, target);
    if (!csid || !skill) return plain;
    showWarSkillTitle(csid, attacker);
    playSkill(skill, attacker.avatar, target.avatar);
    return skill;
  }
}
