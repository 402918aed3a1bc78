/*
 * Leads the player along a road whose nodes repeat, lap after lap. checkNextAction and actionNext
 * choose the next step: walk up to a boss, engage the nearest foe or, with none left, settle the
 * node and move to the next. _monsterNode ties these together: createMonster sets it, finishNode
 * and breakOffNode clear it, and drops are accepted and collected only while it is set.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GConfig } from "@/core/GConfig";
import { SoundIds } from "@/core/sound/SoundIds";
import { existing } from "@/core/utils/singleton";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { announceFinds } from "@/world/drops/announceFinds";
import { HangupMsgProxy } from "@/world/drops/HangupMsgProxy";
import type { DropRecord } from "@/world/drops/protocol";
import type { NodeContent } from "@/world/map/MapData";
import { MapStatus } from "@/world/scene/MapController";
import { NpcHpView } from "../hud/NpcHpView";
import { SKELETAL_MODEL } from "../room/rules";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { showsEffects } from "../units/unitEffects";
import { FightEffects } from "../visuals/FightEffects";
import { SkillAction } from "../visuals/SkillAction";
import { MapBattleObiter } from "./MapBattleObiter";
import { MapUtils } from "./MapUtils";
import { shifted } from "./nodeUnits";

/**
 * The endless road, where the player fights for as long as the game runs. It makes the ordinary monsters itself, lap after
 * lap, and gathers what they leave.
 */
export class MapRoadObiter extends MapBattleObiter {
  /** The node whose monsters are about; none during a special fight. */
  private _monsterNode: NodeContent | undefined;
  /** What its monsters leave behind. */
  private loot: readonly DropRecord[] = [];

  override dispose(): void {
    // Comes before the base class's teardown because it still has to ask the drops whether
    // anything has fallen.
    this.breakOffNode();
    super.dispose();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.HANGUP_DROP_GOODS, this.__mapDropHandler, this);
    this.events.addGevent(GEvent.SECTIONS_CHANGE, this.__chapterChangeHandler, this);
    this.events.addGevent(QVEvent.SCENE_SWITCH, this.__playEnterExpEff, this);
  }

  override checkNextAction(): void {
    this.pickupGoods();
    // A living target means that a fight is going on, which a new choice of foe would disturb.
    if (this.liveTarget) return;
    const player = this._playerHandler;
    const foe = this.getMonster(player.x, player.y);
    if (foe && this.walksUpTo(foe)) MapUtils.gotoBoss(player, foe);
    else this.actionNext();
  }

  override actionNext(): boolean {
    // In any other status nothing is done, and false tells the caller so.
    if (this._mapStatus !== MapStatus.Running && this._mapStatus !== MapStatus.BossNodes) return false;
    const player = this._playerHandler;
    // The chosen foe is kept while it can be attacked, so the player does not change targets
    // whenever another one comes closer.
    if (!player.selectedFoe || player.selectedFoe.unAtk) player.selectedFoe = this.getMonster(player.x, player.y);
    if (player.selectedFoe) this.engage(player.selectedFoe);
    else this.finishNode();
    return true;
  }

  protected override reportsHitOn(foe: BaseAvatarHandler, isSelected: boolean): boolean {
    return isSelected && foe.isSyn;
  }

  protected override toNode(index: number): void {
    const player = this._playerHandler;
    const node = this.nodeAt(index);
    if (!node) {
      player.wait();
      return;
    }
    // The index keeps growing over the laps. With 5 nodes, index 12 is lap 2 and place 2, and
    // everything on that lap is shifted by twice hor times the map's width. Without hor there is
    // no shift.
    const lap = Math.floor(index / this._nodeLen);
    this._addx = lap * (this._data?.hor ?? 0) * this._mapW;
    if (node.paths) player.paths = shifted(node.paths, this._addx);
    if (!node.ctn) player.nodeEnd();
    existing(NpcHpView)?.hide();
    // Compares places within the lap, so a node that is already the current one is not filled with
    // monsters again.
    const isNew = index % this._nodeLen !== this._curNode;
    if (isNew && this.populate(index) && !node.paths) this.checkNextAction();
  }

  protected override createMonster(node: NodeContent): void {
    // Noted before the request below, because __mapDropHandler discards drops that arrive while no
    // node is set.
    this._monsterNode = node;
    super.createMonster(node);
    HangupMsgProxy.requestDrop(this._foesDic.size);
    App.sound.playEff(SoundIds.guaiwushuax);
  }

  private walksUpTo({ data }: BaseAvatarHandler): boolean {
    if (!data.isboss || data.restype === SKELETAL_MODEL) return false;
    return !MapUtils.filterNodeType(data.nodeType) && !this._data?.isstand;
  }

  private engage(foe: BaseAvatarHandler): void {
    const player = this._playerHandler;
    const standsStill = this._data?.isstand;
    // On a map where the player stands still he cannot close the distance, so he waits until the
    // foe can be reached.
    if (foe.unAtk || (standsStill && !MapUtils.calcAttackDis(player, foe))) {
      player.waitNextAction();
      return;
    }
    this.markAttackPoint(foe);
    // If he has to walk first, the strike is left to a later action.
    if (!standsStill && MapUtils.gotoAtkTar(player, foe)) return;
    this.strike(foe);
  }

  /** With no foe left: the remaining drops fall, the player gathers them and walks on. */
  private finishNode(): void {
    const player = this._playerHandler;
    this.dropOnceGoods(this._attackX, this._attackY, 0);
    // Drops that are still falling hold everything up: the player waits for as long as they need,
    // and the node is settled on a later call.
    if (this.drops.dropGoodsing > 0) {
      player.waitNextAction(this.drops.dropGoodsing);
      return;
    }
    // Clearing the node below makes this happen once per node, however often finishNode is called
    // afterwards.
    if (this._monsterNode) {
      HangupMsgProxy.collect();
      announceFinds(this.loot);
    }
    this._monsterNode = undefined;
    this.loot = [];
    // Gathering comes before walking, so the next node has to wait for a call that finds nothing
    // to pick up. The index is raised before toNode runs: from 4, node 4 is entered while
    // _nodeIndex already reads 5.
    if (this.pickupGoods()) player.pickup();
    else if (this._mapStatus === MapStatus.Running && GConfig.HANGUP_RUN) this.toNode(this._nodeIndex++);
  }

  /** What lies on the ground already is the player's, though he leaves before the last monster has fallen. */
  protected breakOffNode(): void {
    // If nothing has fallen yet, the node is given up without collecting.
    if (this._monsterNode && this.drops.hasFallen) HangupMsgProxy.collect();
    this._monsterNode = undefined;
  }

  private __mapDropHandler(drops: readonly DropRecord[]): void {
    // An answer that comes after the node was settled or broken off belongs to no monsters and is
    // ignored.
    if (!this._monsterNode) return;
    this.loot = drops;
    this.drops.setWaiting(drops);
  }

  /** Skipping it would make the walk one node longer with each boss that is called on the way. */
  protected retakeUnreachedNode(): void {
    // _nodeIndex points one past the node being walked to, hence the step back by one.
    const stop = this.nodeAt(this._nodeIndex - 1)?.paths?.at(-1);
    // Paths are stored without the lap's shift. A stop at 300 on a lap shifted by 2000 lies at
    // 2300, and a player at 2300 or beyond has reached it. Nodes without paths are never retaken.
    if (!stop || stop.x + this._addx <= this._playerHandler.x) return;
    this._nodeIndex--;
    this.leaveNode();
  }

  private __chapterChangeHandler(): void {
    // A chapter change that keeps the same map needs no switch, and one that comes when switching
    // is not allowed is passed over here.
    const isElsewhere = this._data?.mapId !== App.scene.getMapIdByChapter();
    if (isElsewhere && App.scene.isCanSwitc(false)) App.scene.enterChapter();
  }

  /** The hero comes down in light, wherever he comes from. */
  private __playEnterExpEff(): void {
    const { x, y } = this._playerHandler;
    if (showsEffects()) SkillAction.do(FightEffects.SHOW_EFFECT, AvatarConsts.B_B, x, y);
  }
}
