import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { openByName } from "@/core/switches/SwitchHelps";
import { isUsingScreen } from "@/core/ui/isVisitingScreen";
import type { XY } from "@/core/utils/GMath";
import { existing } from "@/core/utils/singleton";
import { RefineingDropEff } from "@/widgets/flying/RefineingDropEff";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { MapBefallEnterEffect } from "@/world/effects/MapBefallEnterEffect";
import type { NodeContent } from "@/world/map/MapData";
import { type HitRecord, MapOutcome, type MapResult } from "@/world/map/protocol";
import { HangupScene } from "@/world/scene/HangupScene";
import { MapStatus } from "@/world/scene/MapController";
import { NpcHpView } from "../hud/NpcHpView";
import { SkillWarningView } from "../hud/SkillWarningView";
import type { AttackVO } from "../records/AttackVO";
import type { RobotVO } from "../records/RobotVO";
import { AttackDataUtils } from "../reports/AttackDataUtils";
import { NOVICE_PLOT_STORY } from "../room/rules";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { ChapterBoss } from "./ChapterBoss";
import { ChapterDuel } from "./ChapterDuel";
import { companionsSlot } from "./fightSlots";
import { MapMsgProxy } from "./MapMsgProxy";
import { MapRoadObiter } from "./MapRoadObiter";
import { APPROACH_SHARE, MapUtils } from "./MapUtils";
import type { NodeVO } from "./NodeVO";
import { greetDisguised, shedDisguise, showTrueLand } from "./novicePlot";

/** How far ahead of the player a boss appears: in view, with room to run at it. */
const BOSS_AHEAD = 280;
const FIRST_CHAPTER_WITH_EXIT = 5;
/** The show of victory waits for a player who uses a screen, and looks so often whether he still does. */
const SCREEN_CHECK_MS = 500;

/** The chapter map: the endless road, which breaks off for the chapter's boss and for duels. */
export class MapHangupObiter extends MapRoadObiter {
  /** One of these two is there during a special fight. */
  private boss: ChapterBoss | undefined;
  private duel: ChapterDuel | undefined;
  private dropView: RefineingDropEff | undefined;
  /** The boss has called up a land of its own. */
  private isLandChanged = false;
  /** Leads back to the screen that the show of victory has closed. */
  private returnToScreen: (() => void) | undefined;
  /** The `MapOutcome` of the result on show. */
  private currResult: number | undefined;

  override get isDuelling(): boolean {
    return this.duel !== undefined;
  }

  override dispose(): void {
    super.dispose();
    this.dropView?.dispose();
    if (this.boss || this.duel) this.endSpecialFight();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.CALL_MAIN_BOSS, this.__callMainBossHandler, this);
    this.events.addGevent(GEvent.RESULT_CLOSE, this.__resultCloseHandler, this);
    this.events.addGevent(GEvent.PVP_ROBOT_INFO, this.__robotInfoHandler, this);
    this.events.addGevent(GEvent.NOVICE_PLOT, this.__novicePlotHandler, this);
  }

  // The chapter's boss

  protected __callMainBossHandler(mapId: number, isAwaited = () => true): void {
    if (this._mapStatus !== MapStatus.Running || this.duel) return;
    companionsSlot.get()?.resetCD();
    this._mapStatus = MapStatus.Sequence;
    this.boss = new ChapterBoss((key, done) => this.playStory(key, done));
    this.beginSpecialFight();
    this._playerHandler.wait();
    this._playerHandler.avatar.direction8 = AvatarConsts.R_B;
    this.boss.enter(mapId, isAwaited, () => this.backToRoad());
    if (App.playerVo.chapter < FIRST_CHAPTER_WITH_EXIT) return;
    this.wayOut.open(() => this.confirmExit(() => this.__leaveMainBoss()));
  }

  /** There is no giving up while the boss is on its way from the server, nor once the fight is decided. */
  private __leaveMainBoss(): void {
    const isOnItsWay = this._mapStatus === MapStatus.Sequence && this.boss?.isAskedFor;
    if (this.boss && !isOnItsWay && this._mapStatus !== MapStatus.Waiting) this.backToRoad();
  }

  /** Only the chapter's boss comes here. The next foes of a mode that was left may still have been on their way. */
  protected override __bossNodesHandler(nodes: readonly NodeVO[]): void {
    if (!this.boss) return;
    super.__bossNodesHandler(nodes);
    greetDisguised(nodes[0]);
  }

  /** Only the chapter's boss strikes here. The last blows of a mode that was left may still have been on their way. */
  protected override __mapAttackHandler(batches: readonly HitRecord[]): void {
    if (this.boss) super.__mapAttackHandler(batches);
  }

  protected override addNode(node: NodeVO): void {
    super.addNode(node);
    this.boss?.arrive(node.id);
  }

  /** The server cannot know how far along the endless road the player is. */
  protected override resetBossPos(node: NodeVO): void {
    super.resetBossPos(node);
    if (!this._loop && node.x) return;
    const player = this._playerHandler;
    // Whoever stands fast needs the boss within reach.
    const reach = APPROACH_SHARE * MapUtils.reachAgainst(player, { x: player.x, y: player.y, data: node });
    node.x = Math.round(player.x + (this._data?.isstand ? reach : BOSS_AHEAD));
    node.y = this._birthNodes[0]?.y ?? player.y;
  }

  protected override onNodesAdded(): void {
    this._mapStatus = MapStatus.BossNodes;
    this.checkNextAction();
  }

  protected override killNode(id: number, foe: BaseAvatarHandler): void {
    if (App.story.playing) super.killNode(id, foe);
    else this.boss?.sayLastWords(id, () => this.__dieStoryOverHandler(id, foe));
  }

  private __dieStoryOverHandler(id: number, foe: BaseAvatarHandler): void {
    super.killNode(id, foe);
    if (this._mapResult) this.dropResultGoods(this._mapResult.awards);
  }

  protected override strike(foe: BaseAvatarHandler): void {
    if (this.boss?.hasFirstWords) this.hearOut(this.boss);
    else super.strike(foe);
  }

  private hearOut(boss: ChapterBoss): void {
    this._mapStatus = MapStatus.Paused;
    boss.sayFirstWords(() => this.__storyOverHandler());
  }

  private __storyOverHandler(): void {
    if (this._mapStatus !== MapStatus.Paused) return;
    this.resumeBossFight();
    this.actionNext();
  }

  private __novicePlotHandler(): void {
    existing(SkillWarningView)?.hide();
    this.pauseRun();
    this.playStory(NOVICE_PLOT_STORY, () => this.__plotOverHandler());
  }

  private __plotOverHandler(): void {
    showTrueLand();
    this.isLandChanged = true;
    this.resumeBossFight();
    const disguised = this.getMonster();
    if (!disguised) return;
    const boss = shedDisguise(disguised);
    this._foesDic.set(boss.data.id, boss);
    this.checkNextAction();
  }

  private playStory(key: string, done: () => void): void {
    this._follow?.stop();
    App.story.play(key, this.whileOnMap(done));
  }

  private resumeBossFight(): void {
    this._mapStatus = MapStatus.BossNodes;
    this._follow?.start(this._playerHandler);
  }

  // Duels

  override actionNext(): boolean {
    return this.settleDuel() || super.actionNext();
  }

  override playerAttack(attack: AttackVO | undefined): void {
    super.playerAttack(attack);
    this.duel?.showHp();
  }

  override exit(): void {
    if (!this.duel) super.exit();
    else if (this._mapStatus !== MapStatus.Waiting) this.endDuel(false);
  }

  private __robotInfoHandler(robot: RobotVO | undefined): void {
    if (!robot || this._mapStatus !== MapStatus.Running || this.duel) return;
    this.duel = new ChapterDuel(robot);
    this.beginSpecialFight();
    this.wayOut.open(() => this.__exitClickHandler("duel_leave"));
  }

  protected override createMonster(node: NodeContent): void {
    if (this.duel) this.announceDuel(node);
    else super.createMonster(node);
  }

  private announceDuel({ monsters, pos }: NodeContent): void {
    const { x, y } = this._playerHandler;
    const spot = monsters?.[0]?.paths?.[0] ?? pos;
    const place = spot ? { x: spot.x + this._addx, y: spot.y } : { x, y };
    this._mapStatus = MapStatus.Sequence;
    new MapBefallEnterEffect().show(this.whileOnMap(() => this.__enterEffectEnd(place)));
  }

  private __enterEffectEnd(place: XY): void {
    if (!this.duel || this._mapStatus !== MapStatus.Sequence) return;
    const robot = this.duel.begin(place);
    // A dead player asks for no next action, but the robot finds that it has nothing left to fight.
    robot.setActionCall(() => this.settleDuel());
    this._foesDic.set(robot.data.id, robot);
    if (this._data?.isstand) robot.selectedFoe = this._playerHandler;
    this.startRun();
    this.checkNextAction();
  }

  /** Ends the duel if one side has fallen, and answers whether one has. */
  private settleDuel(): boolean {
    const robot = this.duel?._robot;
    if (!robot || this._mapStatus !== MapStatus.Running) return false;
    this.duel?.showHp();
    if (!robot.isDie && !this._playerHandler.isDie) return false;
    this.endDuel(robot.isDie);
    return true;
  }

  private endDuel(won: boolean): void {
    this.pauseRun();
    this._mapStatus = MapStatus.Waiting;
    this.wayOut.close();
    this.duel?.finish(won);
  }

  // What the special fights share

  private beginSpecialFight(): void {
    this.breakOffNode();
    this.drops.setWaiting([]);
    this.clearMonster();
    this.pickupGoods();
    this.showBattleUI(true);
    // The map stays the same, and the last fight may have had no frame that showed what the companions did.
    App.result.skgm_damageDir = {};
    this._scene?.clearRobot();
    this._scene?.resetPlayerBuff();
  }

  private endSpecialFight(): void {
    this.boss?.dispose();
    this.duel?.dispose();
    this.boss = this.duel = undefined;
    this.showBattleUI(false);
  }

  private showBattleUI(on: boolean): void {
    this._playerHandler.selectedFoe = undefined;
    this._playerHandler.nodeEnd();
    App.campaign.isMainBoss = this.boss !== undefined;
    App.campaign.isArena = this.duel !== undefined;
    DispatcherManager.dispatch(GEvent.BATTLE_UI_CHANGE, on);
  }

  /** The result of a mode that was left as it ended gets no frame, so that nothing would take the fight up again. */
  protected override __mapResultHandler(result: MapResult): void {
    if (result.stype !== this._type) return;
    this.currResult = result.r;
    this.wayOut.close();
    super.__mapResultHandler(result);
  }

  /** A boss that is still saying its last words drops nothing yet. */
  protected override dropResultGoods(goods: MapResult["awards"]): void {
    if (!this.boss?.isDying) super.dropResultGoods(goods);
  }

  protected override playBonesEffect(): void {
    if (isUsingScreen()) {
      this.later(SCREEN_CHECK_MS, () => this.playBonesEffect());
      return;
    }
    if (this._mapResult?.r !== MapOutcome.Win || this.dropView) {
      this.__openResultFrame();
      return;
    }
    this.returnToScreen = App.ui.setAside();
    this.dropView = new RefineingDropEff();
    this.dropView.show(this.__bonesCompleteHandler, this);
  }

  private __bonesCompleteHandler(): void {
    this.dropView?.dispose();
    this.dropView = undefined;
    this.__openResultFrame();
  }

  /** The frame of a sweep or of a mode that was left earlier says nothing about this map, where a fight may be on. */
  private __resultCloseHandler(): void {
    App.result.clearGoodsList();
    if (this._mapStatus === MapStatus.Waiting && !this._mapResult) this.backToRoad();
  }

  /** Ends a special fight, whether it has had a result or was given up. */
  protected backToRoad(): void {
    const { boss, duel, currResult, returnToScreen } = this;
    this._mapResult = this.currResult = this.returnToScreen = undefined;
    this.clearBattlefield();
    this.endSpecialFight();
    if (currResult === MapOutcome.Loss) DispatcherManager.dispatch(GEvent.CHAPTER_FIGHT_LOST);
    if (duel) App.ui.openAfresh(() => openByName("openFairyPvp"));
    else if (!App.guide.hasGuide) returnToScreen?.();
    if (boss) MapMsgProxy.mapExit();
    if (this._data?.mapId === App.scene.getMapIdByChapter()) this.resumeRun();
    else App.scene.enterChapter();
  }

  private clearBattlefield(): void {
    this.clearMonster();
    this.mirrorRobots.clearAllHuituRobot();
    this.wayOut.close();
    existing(NpcHpView)?.hide();
    existing(SkillWarningView)?.hide();
    AttackDataUtils.clear();
  }

  private resumeRun(): void {
    if (this.isLandChanged && this._data) DispatcherManager.dispatch(GEvent.CHANGE_BGLAYER, this._data.mapId);
    this.isLandChanged = false;
    this._scene?.resetPlayerBuff();
    companionsSlot.get()?.resetCD();
    this.retakeUnreachedNode();
    this.startRun();
    this.checkNextAction();
    if (this._scene instanceof HangupScene) this._scene.initHangupRobot();
  }
}
