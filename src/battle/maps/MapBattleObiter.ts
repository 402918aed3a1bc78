import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GEventHandler } from "@/core/events/GEventHandler";
import { QVEvent } from "@/core/events/QVEvent";
import { GcManager } from "@/core/resources/GcManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { Layer } from "@/core/ui/layers/Layer";
import { GMath, type XY } from "@/core/utils/GMath";
import { existing } from "@/core/utils/singleton";
import { RewardEffect } from "@/widgets/reward/rewardEffects";
import { DropField } from "@/world/drops/DropField";
import { showsDrops } from "@/world/drops/rules";
import { type MapEffect, MapEffectAction } from "@/world/effects/MapEffectAction";
import type { MapData, MapEffectRecord, MapFigure, NodeContent, PlayerNode } from "@/world/map/MapData";
import type { BuffSync } from "@/world/map/protocol";
import { type BossAttack, type Hit, type HitRecord, type MapResult, NodeState } from "@/world/map/protocol";
import { type MapController, MapStatus } from "@/world/scene/MapController";
import { ActionId } from "../actions/ActionId";
import { BattleAction } from "../actions/BattleAction";
import { BuffUtils } from "../buffs/BuffUtils";
import { NpcHpView } from "../hud/NpcHpView";
import { SkillWarningView } from "../hud/SkillWarningView";
import type { AttackVO } from "../records/AttackVO";
import { AttackDataUtils } from "../reports/AttackDataUtils";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { MonsterHandler } from "../units/MonsterHandler";
import { NpcHandler } from "../units/NpcHandler";
import { PlayerHandler } from "../units/PlayerHandler";
import { showsEffects } from "../units/unitEffects";
import { isFightInSight } from "../visuals/isFightInSight";
import { playBossSkill, warnOfBossSkill } from "./bossAttack";
import { FightExit } from "./FightExit";
import { type Battlefield, companionsSlot, type FollowController, type ResultGoods } from "./fightSlots";
import { MapMsgProxy } from "./MapMsgProxy";
import { MapObiter } from "./MapObiter";
import { MapUtils } from "./MapUtils";
import { MirrorRobots } from "./MirrorRobots";
import type { NodeVO } from "./NodeVO";
import { createNodeUnit, figureRecord, getChatPopData, nodeMonsters, shifted } from "./nodeUnits";

/** The chance, in percent, that a single drop falls when it is asked for. */
const DROP_CHANCE = 50;
const RESULT_WAIT = { leastMs: 1000, extraMs: 500 };
/** The burst of light in which a great boss dies, and the quake that goes through the whole screen. */
const DEATH_SHOW = { ms: 900, quake: { range: 8, ms: 500 } };

/**
 * Runs the fight on a map: whom the player attacks, where it walks, and when it stops. The scene calls `actionNext`
 * whenever the player's unit has finished something.
 */
export class MapBattleObiter extends MapObiter implements MapController {
  mapStarted = false;
  isStartRun = false;
  /** By unit id. A dead monster stays until its node is cleared. */
  readonly _foesDic = new Map<number, BaseAvatarHandler>();
  readonly mirrorRobots = new MirrorRobots((id) => this.getSelected(id));

  protected _mapStatus: MapStatus = MapStatus.Unstarted;
  protected readonly _playerHandler = PlayerHandler.instance;
  protected readonly drops = new DropField(this._playerHandler);
  protected readonly events = new GEventHandler();
  /** Whether the player's companions follow him onto the map. */
  protected readonly hasCompanions: boolean = true;
  /** The companions join in on the player's target. */
  protected readonly battlefield: Battlefield = {
    foeNear: ({ x, y }) => this.liveTarget ?? this.getCurrMonster(x, y),
    foes: () => this.hostiles(),
  };
  protected _mapW = 0;
  protected _mapH = 0;
  protected _mode = 0;
  protected _playerNodes: readonly PlayerNode[] = [];
  protected _birthNodes: readonly XY[] = [];
  /** The next node to walk. It only grows; a looping run wraps it. */
  protected _nodeIndex = 0;
  /** The node whose content was made last. */
  protected _curNode: number | undefined;
  /** How far to the right of the map's own points the present lap lies. */
  protected _addx = 0;
  /** Where the foe last attacked stood. */
  protected _attackX = 0;
  protected _attackY = 0;
  protected readonly wayOut = new FightExit();
  /** Asks before the player leaves, and says what that costs. A mode in which nothing is lost has its own text. */
  protected readonly exitQuestion: string = "31_1";
  protected _follow: FollowController | undefined;
  protected _mapResult: MapResult | undefined;
  /** Where on the stage the last boss died, and whether that is still on show. */
  protected _demonPos: XY | undefined;
  protected _demonPlay = false;

  private _npcList: BaseAvatarHandler[] = [];
  /** Those of the node before, who are still in sight as the player walks on. */
  private passedNpcs: BaseAvatarHandler[] = [];
  private _elmEffs: MapEffect[] = [];

  get isDuelling(): boolean {
    return false;
  }

  get mapStatus(): MapStatus {
    return this._mapStatus;
  }

  set mapStatus(status: MapStatus) {
    this._mapStatus = status;
  }

  protected get _nodeLen(): number {
    return this._playerNodes.length;
  }

  // Life cycle

  protected override init(map: MapData): void {
    this._mapW = map.w ?? 0;
    this._mapH = map.h ?? 0;
    this._mode = map.mode ?? 0;
    this._playerNodes = map.role?.nodes ?? [];
    this._birthNodes = map.role?.birth ?? [];
    if (map.exit) this.wayOut.open(() => this.__exitClickHandler());
    this.addEvent();
    this.createMapEffect(map.elmeff);
    if (this.hasCompanions) this.initFollowObiter();
  }

  /** What is added through `events` needs no removing. */
  protected addEvent(): void {
    this.events.addGevent(GEvent.MAP_RESULT, this.__mapResultHandler, this);
    this.events.addGevent(GEvent.MAP_BOSS_NODES, this.__bossNodesHandler, this);
    this.events.addGevent(GEvent.MAP_DEMON_SHOW, this.__demonShowHandler, this);
    this.events.addGevent(GEvent.MAP_BOSS_ATTACK, this.__bossAttackHandler, this);
    this.events.addGevent(GEvent.MAP_ATTACK, this.__mapAttackHandler, this);
    this.events.addGevent(GEvent.BUFF_SYNC, this.__buffSyncHandler, this);
    this.events.addGevent(GEvent.HUITU_BUFF_ACTIVE, this.mirrorRobots.createHuituRobot, this.mirrorRobots);
    this.events.addGevent(GEvent.HUITU_BUFF_CLEAR, this.mirrorRobots.clearHuituRobot, this.mirrorRobots);
    this.events.addGevent(GEvent.SYN_BUFF_DAMAGE, AttackDataUtils.addTick);
    this.events.addGevent(QVEvent.ACTIVATE, this.__stageActivateHandler, this);
  }

  protected removeEvent(): void {
    this.events.dispose();
  }

  /** Starts no action: `checkNextAction` follows. */
  startRun(): void {
    this._mapStatus = MapStatus.Running;
    this.mapStarted = this.isStartRun = true;
    this._follow?.start(this._playerHandler);
  }

  pauseRun(): void {
    if (this._mapStatus === MapStatus.Paused || this._mapStatus === MapStatus.Over) return;
    this._mapStatus = MapStatus.Paused;
    this._playerHandler.selectedFoe = undefined;
    this._playerHandler.wait();
    this._follow?.stop();
  }

  /** Ends the fight on the spot, on both sides. */
  protected endRun(): void {
    this.wayOut.dropQuestion();
    this.pauseRun();
    this._mapStatus = MapStatus.Over;
    for (const foe of this._foesDic.values()) foe.selectedFoe = undefined;
  }

  dispose(): void {
    this._mapStatus = MapStatus.Over;
    existing(SkillWarningView)?.hide();
    App.campaign.clearMapBuff();
    App.result.clearGoodsList();
    App.skillai.resetCD();
    companionsSlot.get()?.resetCD();
    AttackDataUtils.clear();
    this.removeEvent();
    this.mirrorRobots.clearAllHuituRobot();
    this._follow?.dispose();
    this.wayOut.close();
    this.drops.clear();
    for (const npc of [...this.passedNpcs, ...this._npcList]) npc.dispose();
    for (const foe of this._foesDic.values()) foe.dispose();
    this._foesDic.clear();
    this.clearMapEffect();
    this._follow = this._mapResult = this._demonPos = undefined;
    this.recycle();
    GcManager.instance.execGC();
  }

  protected initFollowObiter(): void {
    this._follow = companionsSlot.get()?.createFollow(this.battlefield);
    this._follow?.start(this._playerHandler);
  }

  createMapEffect(effects: readonly MapEffectRecord[] = []): void {
    this._elmEffs.push(...effects.flatMap((record) => MapEffectAction.do(record) ?? []));
  }

  clearMapEffect(): void {
    for (const effect of this._elmEffs) effect.dispose();
    this._elmEffs = [];
  }

  /** The fight has gone on unseen; only a shake that was cut short can have left something behind. */
  protected __stageActivateHandler(): void {
    App.layer.reset();
  }

  // The run

  /** Decides again after the foes have changed. */
  checkNextAction(): void {
    if (!this.liveTarget) this.actionNext();
  }

  actionNext(advance = true): boolean {
    if (this._mapStatus !== MapStatus.Running) return false;
    const player = this._playerHandler;
    const foe = this.liveTarget ?? this.getCurrMonster(player.x, player.y);
    player.selectedFoe = foe;
    if (foe) {
      this.markAttackPoint(foe);
      if (foe.unAtk) player.waitNextAction();
      else if (!this.approach(foe)) this.strike(foe);
    } else if (this.pickupGoods()) {
      player.pickup();
    } else if (advance && (this._nodeIndex < this._nodeLen || (this._loop && this._nodeLen > 0))) {
      this.toNode(this._nodeIndex++);
    } else {
      return false;
    }
    return true;
  }

  /** Starts the walk to a foe that is out of reach, and answers whether one was needed. */
  protected approach(foe: BaseAvatarHandler): boolean {
    return MapUtils.gotoAtkTar(this._playerHandler, foe);
  }

  protected toNode(index: number): void {
    if (this._nodeLen === 0 || index === this._curNode) return;
    const node = this.nodeAt(index);
    if (!node) {
      this._playerHandler.wait();
      return;
    }
    if (node.paths) this._playerHandler.paths = shifted(node.paths, this._addx);
    this._playerHandler.nodeEnd();
    existing(NpcHpView)?.hide();
    if (this.populate(index)) this.checkNextAction();
  }

  /** Nothing past the end of a run that does not loop. */
  protected nodeAt(index: number): PlayerNode | undefined {
    return this._playerNodes[this._loop ? index % this._nodeLen : index];
  }

  /** Makes what the player meets at a node, and answers whether the map has anything there. */
  protected populate(index: number): boolean {
    const node = this.nodeAt(index);
    const content = node && this._data?.nodes?.[node.id];
    if (!content) return false;
    this._curNode = index % this._nodeLen;
    this.createNpcs(content.npcs);
    this.createMonster(content);
    return true;
  }

  // Units

  protected get liveTarget(): BaseAvatarHandler | undefined {
    const foe = this._playerHandler.selectedFoe;
    return foe?.isDie ? undefined : foe;
  }

  /** The nearest living foe; one that can be attacked comes before one that is still appearing. */
  getMonster(x = 0, y = 0): BaseAvatarHandler | undefined {
    const distance = (foe: XY) => GMath.distance(x, y, foe.x, foe.y);
    const living = this.hostiles().filter((foe) => !foe.isDie);
    return living.sort((a, b) => Number(a.unAtk) - Number(b.unAtk) || distance(a) - distance(b))[0];
  }

  /** Whom the player takes on when it has no target. */
  getCurrMonster(x = 0, y = 0): BaseAvatarHandler | undefined {
    return this.getMonster(x, y);
  }

  /** The player's unit, or any other with this id. */
  getSelected(id: number): BaseAvatarHandler | undefined {
    return id === App.playerVo.uid ? this._playerHandler : this.getAvatarById(id);
  }

  getAvatarById(id: number): BaseAvatarHandler | undefined {
    return this._foesDic.get(id);
  }

  /** Has the player meet all at his present node anew. */
  protected leaveNode(): void {
    for (const npc of this._npcList) npc.dispose();
    this._npcList = [];
    this._curNode = undefined;
  }

  protected createNpcs(npcs: readonly MapFigure[] = []): void {
    for (const npc of this.passedNpcs) npc.dispose();
    this.passedNpcs = this._npcList;
    this._npcList = npcs.map((npc) => new NpcHandler(figureRecord(npc, this._addx)));
  }

  protected createMonster(node: NodeContent): void {
    this.clearMonster();
    this.addMonster(node);
  }

  protected addMonster(node: NodeContent): void {
    for (const record of nodeMonsters(node, this._addx)) {
      const monster = new MonsterHandler(record);
      monster.onFall = () => this.dropOnceGoods(monster.x, monster.y);
      this._foesDic.set(record.id, monster);
      if (this._data?.isstand) monster.selectedFoe = this._playerHandler;
    }
  }

  protected clearMonster(): void {
    for (const foe of this._foesDic.values()) {
      // One that is dead and still standing gets its fall.
      if (foe.isDie) foe.dieEffect();
      foe.dispose();
    }
    this._foesDic.clear();
  }

  // The player's attack

  protected markAttackPoint({ x, y }: XY): void {
    this._attackX = Math.floor(x);
    this._attackY = Math.floor(y);
  }

  protected strike(foe: BaseAvatarHandler): void {
    NpcHpView.of(foe.data)?.show(foe.data);
    // First, or a player who slays with one blow would never see it.
    this.playerAttack(this._playerHandler.attack(foe));
  }

  /** Strikes the selected foe, then others within the attack's range, and turns every foe on the player. */
  playerAttack(attack: AttackVO | undefined): void {
    if (!attack) return;
    DispatcherManager.dispatch(GEvent.PLAYER_STRIKES);
    const player = this._playerHandler;
    const target = this.liveTarget;
    const inRange = this.hostiles().filter(
      (foe) => foe !== target && !foe.unAtk && MapUtils.calcAttackDis(player, foe, attack.atkrange),
    );
    const struck = (target ? [target, ...inRange] : inRange).slice(0, Math.max(1, attack.count));
    const reported = struck.flatMap((foe) => {
      const isSyn = this.reportsHitOn(foe, foe === target);
      const hit = foe.bruise(attack, isSyn);
      return isSyn && hit ? hit : [];
    });
    for (const foe of this._foesDic.values()) if (!foe.isDie) foe.selectedFoe = player;
    AttackDataUtils.addAttackData(attack, reported);
  }

  /** Hook: those of the map's units that the player fights. On a map of sides some are their own. */
  protected hostiles(): BaseAvatarHandler[] {
    return [...this._foesDic.values()];
  }

  protected reportsHitOn(foe: BaseAvatarHandler, _isSelected: boolean): boolean {
    return foe.isSyn;
  }

  // What the server says

  protected __bossNodesHandler(nodes: readonly NodeVO[]): void {
    let added = false;
    for (const node of nodes.filter(({ id }) => id)) {
      const foe = this._foesDic.get(node.id);
      if (node.state === NodeState.Gone) {
        if (foe) this.onNodeGone(node.id, foe);
      } else if (!foe) {
        this.addNode(node);
        added = true;
      }
    }
    if (added) this.onNodesAdded();
  }

  protected addNode(node: NodeVO): void {
    node.chatPops = getChatPopData(node.id);
    this.resetBossPos(node);
    this._foesDic.set(node.id, createNodeUnit(node));
  }

  protected resetBossPos(node: NodeVO): void {
    node.x = MapUtils.getPosX(node);
    node.y = MapUtils.getPosY(node);
  }

  protected onNodesAdded(): void {
    this.checkNextAction();
  }

  protected onNodeGone(id: number, foe: BaseAvatarHandler): void {
    foe.data.attr.setLefthp(0);
    NpcHpView.of(foe.data)?.progress(foe.data);
    this._demonPos = foe.avatar?.localToGlobal(0, 0);
    this.killNode(id, foe);
  }

  protected killNode(id: number, foe: BaseAvatarHandler): void {
    NpcHpView.of(foe.data)?.hideByDie(foe.data);
    this.markAttackPoint(foe);
    foe.toDie();
    foe.dispose();
    this._foesDic.delete(id);
  }

  /** The result waits for the show. */
  protected __demonShowHandler(): void {
    if (!this._demonPos || !showsEffects()) return;
    const { x, y } = App.layer.pointIn(Layer.MapOverlay, this._demonPos);
    App.layer.addToLayer(App.uiEffFactory.getBurst(RewardEffect.js_baodian2, x, y), Layer.MapOverlay);
    const { range, ms } = DEATH_SHOW.quake;
    if (isFightInSight()) BattleAction.instance.do(ActionId.ShakeFull, undefined, range, 0, undefined, ms);
    this._demonPlay = true;
    this.later(DEATH_SHOW.ms, () => {
      this._demonPlay = false;
    });
  }

  protected __mapAttackHandler(batches: readonly HitRecord[]): void {
    for (const batch of batches) {
      const [first] = batch.l;
      for (const hit of batch.l) this.applyHit(hit, batch);
      if (first) this.showAttacker(batch, this.getSelected(first.id));
    }
  }

  protected applyHit(hit: Hit, batch: HitRecord): void {
    const unit = this.getSelected(hit.id);
    if (!unit || (unit !== this._playerHandler && hit.l === undefined)) return;
    const isOwnEcho = batch.u === App.playerVo.uid;
    unit.bruiseSyn(hit, !isOwnEcho);
    if (this._foesDic.has(hit.id)) NpcHpView.of(unit.data)?.progress(unit.data);
  }

  /** Hook: plays the attack behind a batch of hits. */
  protected showAttacker(_batch: HitRecord, _target: BaseAvatarHandler | undefined): void {}

  protected __bossAttackHandler({ id, target, skill, nextSkill }: BossAttack): void {
    this.bossAttack(this._foesDic.get(id), target ? this.getSelected(target) : undefined, skill, nextSkill);
  }

  protected bossAttack(
    boss: BaseAvatarHandler | undefined,
    target: BaseAvatarHandler = this._playerHandler,
    skillId = 0,
    nextSkillId = 0,
  ): void {
    if (!boss) return;
    boss.attack(target);
    playBossSkill(boss, target, skillId);
    if (boss === this._playerHandler.selectedFoe) warnOfBossSkill(boss, target, nextSkillId);
  }

  protected __buffSyncHandler(buffs: readonly BuffSync[]): void {
    BuffUtils.syncBuffs(buffs, (id) => this.getSelected(id)?.data);
  }

  // Drops

  /** Lets `count` drops fall by chance, or all of them for 0. Gives the milliseconds to wait for their show. */
  dropOnceGoods(x: number, y: number, count = 1): number {
    if (this._data?.notdrop || !showsDrops(App.playerVo.chapter)) {
      this.drops.setWaiting([]);
      return 0;
    }
    if (count <= 0) return this.drops.dropAll({ x, y });
    return GMath.rate(DROP_CHANCE) ? this.drops.drop({ x, y }, count) : 0;
  }

  protected pickupGoods(): boolean {
    return this.drops.pickUp();
  }

  // The result

  protected __mapResultHandler(result: MapResult): void {
    if (this._mapStatus === MapStatus.Over) return;
    this.wayOut.dropQuestion();
    this.pauseRun();
    this._mapStatus = MapStatus.Waiting;
    existing(SkillWarningView)?.hide();
    this._mapResult = result;
    this.dropResultGoods(result.awards ?? App.result.goodsList);
  }

  protected dropResultGoods(goods: Readonly<ResultGoods> = []): void {
    if (goods.length === 0) {
      this.__showResultHandler();
      return;
    }
    this.later(this.dropSpoils(goods) + RESULT_WAIT.extraMs, () => this.__showResultHandler());
  }

  /** Won goods fall where the last foe stood. Gives the milliseconds to wait for their show. */
  protected dropSpoils(goods: Readonly<ResultGoods>): number {
    this.drops.setWaiting(goods.map(({ tid, count, p1 }) => ({ id: tid, count, sg: p1 ?? 0 })));
    if (showsDrops(App.playerVo.chapter)) App.sound.playEff(SoundIds.drop_1);
    return Math.max(RESULT_WAIT.leastMs, this.dropOnceGoods(this._attackX, this._attackY, 0));
  }

  protected __showResultHandler(): void {
    if (this._demonPlay) {
      this.later(DEATH_SHOW.ms, () => this.__showResultHandler());
      return;
    }
    existing(NpcHpView)?.hide();
    this.pickupGoods();
    this.playBonesEffect();
  }

  /** Hook: a show of victory before the result's frame. */
  protected playBonesEffect(): void {
    this.__openResultFrame();
  }

  protected __openResultFrame(): void {
    const result = this._mapResult;
    this._mapResult = undefined;
    if (result) App.result.resultCamp(result);
  }

  // Leaving

  protected __exitClickHandler(question = this.exitQuestion): void {
    // Once the fight is decided, its result is about to show.
    if (!this._mapResult) this.confirmExit(() => this.exit(), question);
  }

  protected confirmExit(leave: () => void, question = this.exitQuestion): void {
    this.wayOut.ask(question, this.whileOnMap(leave));
  }

  exit(): void {
    MapMsgProxy.mapExit();
    App.scene.enterChapter();
  }
}
