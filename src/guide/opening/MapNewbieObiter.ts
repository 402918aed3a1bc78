/*
 * Plays the fight side of the scripted opening on the map. The scene calls it step by step:
 * `toNode` sets the player's path and creates the foes of a step, and other public methods carry
 * out single actions such as a drop, a bubble or a companion's skill. Actions that take time end
 * in `waitNextAction` on the player's unit. The boss, its place and its damage limit are kept
 * between steps, and the limit must be set before the boss is created.
 */
import { NpcHpView } from "@/battle/hud/NpcHpView";
import { MapBattleObiter } from "@/battle/maps/MapBattleObiter";
import { NodeVO } from "@/battle/maps/NodeVO";
import { FIRST_MONSTER_ID } from "@/battle/maps/nodeUnits";
import { BattleData } from "@/battle/records/BattleData";
import { MonsterVO } from "@/battle/records/MonsterVO";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { MonsterHandler } from "@/battle/units/MonsterHandler";
import { MonsterNewbieHandler } from "@/battle/units/MonsterNewbieHandler";
import { FightEffects } from "@/battle/visuals/FightEffects";
import { SkillNameAction } from "@/battle/visuals/SkillNameAction";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import { SoundIds } from "@/core/sound/SoundIds";
import type { XY } from "@/core/utils/GMath";
import { existing } from "@/core/utils/singleton";
import { Ease, Tween } from "@/engine";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { AvatarSheetCache } from "@/world/avatar/sheets/AvatarSheetCache";
import { findSheet } from "@/world/avatar/sheets/findSheet";
import type { DropRecord } from "@/world/drops/protocol";
import type { MapData } from "@/world/map/MapData";
import { ScriptedCompanions } from "./ScriptedCompanions";
import { type ScriptedCompanion, type ScriptedContent, type ScriptedMonster, Speaker } from "./script";

const USUAL_LIFE = 10_000_000;
const HP_BAR_TOP = 20;
const SUMMON_MS = 900;
const SKILL_MS = 1000;
const DROP_REST_MS = 600;
const RETREAT = { x: 260, y: -320, ms: 900 };

/**
 * The fight of the opening scene. The scene's script says what happens; whatever takes time keeps the player's unit
 * busy, and the end of that brings the script's next step.
 */
export class MapNewbieObiter extends MapBattleObiter {
  /** Only the script's companions take part. */
  protected override readonly hasCompanions = false;
  private readonly companions = new ScriptedCompanions(this._playerHandler);
  private boss: MonsterNewbieHandler | undefined;
  private bpoint: XY | undefined;
  private bossmaxdam = Number.POSITIVE_INFINITY;

  protected override init(map: MapData): void {
    super.init(map);
    // After `super.init`, so that the script is the list that stays. The scene walks copies of the
    // same list, so an index means the same step in both.
    this._playerNodes = map.opening?.script ?? [];
  }

  /** Fetches what the first fight shows while the story before it is told. */
  expectFight(): void {
    const { ACTION_STAND, ACTION_WALK, ACTION_ATTACK_II, PART_BODY, R_R, R_B } = AvatarConsts;
    this._playerHandler.avatar.expect([ACTION_WALK, ACTION_STAND, ACTION_ATTACK_II], R_R);
    // Integer keys are listed in ascending order, so this is the entry with the lowest id: of 12
    // and 7 it is 7.
    const [first] = Object.values(this._data?.opening?.nodes ?? {});
    for (const { model = "" } of first?.monsters ?? []) {
      for (const action of [ACTION_STAND, ACTION_WALK]) {
        // The answer is not used; the call is made to have the sheet asked for early.
        AvatarSheetCache.instance.getDisplay(findSheet([GConfig.PATH_AVATAR], `${model}`, PART_BODY, action, R_B));
      }
    }
    GApp.effectCache.getDisplay(FightEffects.SHOW_EFFECT);
    // Each companion casts only once.
    SkillNameAction.prepare(this._data?.opening?.skillShows.flatMap(({ title }) => title ?? []) ?? []);
  }

  override pauseRun(): void {
    super.pauseRun();
    for (const foe of this._foesDic.values()) foe.selectedFoe = undefined;
  }

  override dispose(): void {
    this.companions.dispose();
    super.dispose();
  }

  override toNode(index: number): void {
    if (this._nodeLen === 0 || index === this._curNode) return;
    const node = this.nodeAt(index);
    if (!node) {
      this._playerHandler.wait();
      return;
    }
    if (node.paths) this._playerHandler.paths = [...node.paths];
    this._playerHandler.nodeEnd();
    const content = this._data?.opening?.nodes[node.id];
    // A step without content keeps the foes that are there and leaves `_curNode` alone.
    if (!content) return;
    this._curNode = index % this._nodeLen;
    this.createNpcs(content.npcs);
    this.createScriptedMonsters(content);
    this.checkNextAction();
  }

  protected override strike(foe: BaseAvatarHandler): void {
    NpcHpView.of(foe.data)?.set({ top: HP_BAR_TOP });
    super.strike(foe);
  }

  bossMaxDmage(damage: number): void {
    this.bossmaxdam = damage;
  }

  startAtkBoss(): void {
    if (this.boss) this.boss.selectedFoe = this._playerHandler;
  }

  pluckupShikigami(records: readonly ScriptedCompanion[]): void {
    for (const record of records) this.companions.createShikigami(record);
    this._playerHandler.waitNextAction(SUMMON_MS);
  }

  /** Answers whether the skill was cast. */
  shikigamiskill(companionId: number, skillId: number, showIndex: number): boolean {
    const target = this.getMonster();
    const show = this._data?.opening?.skillShows[showIndex];
    // On false nothing here keeps the player busy, so the scene has to go on by itself, and
    // `perform` passes the answer on for that.
    if (!target || target.unAtk || !this.companions.cast(companionId, skillId, show, target)) return false;
    NpcHpView.of(target.data)?.show(target.data);
    this._playerHandler.waitNextAction(SKILL_MS);
    return true;
  }

  /** With `goesOn`, the script does not wait for the bubble to be read. */
  chatpop(speaker: number, words: string, ms: number, goesOn = false): void {
    // Any speaker but the boss is the player. Without a boss its words are dropped, but the wait
    // still runs.
    (speaker === Speaker.Boss ? this.boss : this._playerHandler)?.chatPop(words);
    if (!goesOn) this._playerHandler.waitNextAction(ms);
  }

  bossDrop(items: readonly DropRecord[]): void {
    this.drops.setWaiting(items);
    // The goods fall where the boss was created, not where it stands now, or at the player if
    // there was none.
    this.drops.dropAll(this.bpoint ?? this._playerHandler);
    App.sound.playEff(SoundIds.drop_1);
    this._playerHandler.waitNextAction(this.drops.dropGoodsing + DROP_REST_MS);
  }

  pickupDrop(ms: number): void {
    this.pickupGoods();
    this._playerHandler.waitNextAction(ms);
  }

  /** The boss escapes into the sky. */
  retreat(): void {
    const { boss } = this;
    existing(NpcHpView)?.hide();
    if (boss && !boss.isDie) {
      boss.die();
      // The target is relative: a boss at 500, 600 flies to 760, 280. The wait below lasts the
      // same 900 ms and runs without a boss too, so that the script still gets its next step.
      Tween.get(boss.avatar).to({ x: boss.x + RETREAT.x, y: boss.y + RETREAT.y, alpha: 0 }, RETREAT.ms, Ease.backIn);
    }
    this._playerHandler.waitNextAction(RETREAT.ms);
  }

  private createScriptedMonsters({ monsters = [], name = "", ntype = 1 }: ScriptedContent): void {
    this.clearMonster();
    let nextId = FIRST_MONSTER_ID;
    for (const monster of monsters) {
      // The counter moves on just for monsters without an id of their own: three monsters with no
      // id, 50 and no id get the first id, 50, and the first id plus one.
      const fields = { ...fieldsOf(monster), id: monster.id ?? nextId++, name, nodeType: ntype };
      const unit = monster.isboss
        ? this.createBoss(Object.assign(new NodeVO(), fields))
        : new MonsterHandler<MonsterVO>(Object.assign(new MonsterVO(), fields));
      this._foesDic.set(fields.id, unit);
    }
  }

  private createBoss(record: NodeVO): MonsterNewbieHandler {
    this.boss = new MonsterNewbieHandler(record);
    // Copied at creation, so a later `bossMaxDmage` does not reach this boss.
    this.boss.maxdamage = this.bossmaxdam;
    this.bpoint = { x: record.x, y: record.y };
    return this.boss;
  }
}

/**
 * Completes a monster's record. The monster starts at the first point of its path, or at 0, 0
 * without one, and the path itself is left out of the result. A missing `attr` becomes 10,000,000
 * hp.
 */
function fieldsOf({ attr = { hp: USUAL_LIFE }, atkdis = StaticData.NPC_ATTACK_DIS, paths, ...rest }: ScriptedMonster) {
  const { x, y } = paths?.[0] ?? { x: 0, y: 0 };
  return { ...rest, x, y, atkdis, attr: BattleData.of(attr) };
}
