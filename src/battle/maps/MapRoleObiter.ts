import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import type { PayloadOf } from "@/core/net/messages";
import { GMath, type XY } from "@/core/utils/GMath";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import type { HitRecord, MapPush, MapResult, Revival, RoleChange, RoleRecord } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { BattleData } from "../records/BattleData";
import { RoleVO } from "../records/RoleVO";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { RoleHandler } from "../units/RoleHandler";
import type { FoeChoice } from "./fightEvents";
import {
  companionsSlot,
  type Disposable,
  type FixedPlaces,
  type RoleFollowController,
  revivalViewSlot,
} from "./fightSlots";
import { MapBattleObiter } from "./MapBattleObiter";
import { MapUtils } from "./MapUtils";

type Pushed<Name extends keyof typeof MapPush> = PayloadOf<(typeof MapPush)[Name]>;

/** In degrees, clockwise from the right. All are on the near side, so that nobody walks through the boss. */
const PLACES_ROUND_BOSS = [175, 140, 205, 110, 158, 190, 125];
/** As a share of the reach. */
const PLACE_DISTANCE = 0.85;
/** Two who stand closer together can't be told apart. */
const ELBOW_ROOM = 40;

/** The fight on a map that the player shares with others. The server owns its bosses and relays what everyone does. */
export class MapRoleObiter extends MapBattleObiter {
  /** The other players, by id. */
  readonly _roleDict = new Map<number, RoleHandler>();
  /** The follow controllers of those that have companions. */
  private readonly roleFollows = new Map<number, RoleFollowController>();
  protected _is_revival = false;
  protected _revivalView: Disposable | undefined;
  /** Whom the player was fighting when it fell. */
  private unfinishedBoss: BaseAvatarHandler | undefined;
  /** Where the companions of others stand, if not at their usual places. */
  protected readonly companionPlaces: FixedPlaces = {};
  /** Who owns the drop of each boss, by node id. */
  protected readonly _belongInfo = new Map<number, Pushed<"bossBelong">>();

  override actionNext(advance = true): boolean {
    return this._is_revival || super.actionNext(advance);
  }

  override getAvatarById(id: number): BaseAvatarHandler | undefined {
    return super.getAvatarById(id) ?? this._roleDict.get(id);
  }

  override dispose(): void {
    super.dispose();
    this.__removeRoleHandler([...this._roleDict.keys()]);
    this.endRevivalWait();
    App.campaign.mapJoinData = undefined;
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.MAP_ADD_ROLE, this.__addRoleHandler, this);
    this.events.addGevent(GEvent.MAP_UPDATE_ROLE, this.__updateRoleHandler, this);
    this.events.addGevent(GEvent.MAP_ROLE_MOVE, this.__roleMoveHandler, this);
    this.events.addGevent(GEvent.MAP_ROLE_UPDATE, this.__roleUpdateHandler, this);
    this.events.addGevent(GEvent.MAP_REMOVE_ROLE, this.__removeRoleHandler, this);
    this.events.addGevent(GEvent.MAP_SELECTED_FOE, this.__selectedFoeHandler, this);
    this.events.addGevent(GEvent.MAP_ROLE_HP, this.__roleHpHandler, this);
    this.events.addGevent(GEvent.MAP_REVIVAL, this.__revivalHandler, this);
    this.events.addGevent(GEvent.MAP_CLOSED, this.__closedHandler, this);
    this.events.addGevent(GEvent.MAP_CHAT_EMOTICON, this.__chatEmoticonHandler, this);
    this.events.addGevent(GEvent.MAP_BOSS_BELONG, this.__bossBelongHandler, this);
    this.events.addGevent(GEvent.MAP_FIGHT_SYNC_SELF, this.__ownFightHandler, this);
  }

  /** Everybody comes from the same birth point, so each takes a place of their own round a boss. */
  protected override approach(foe: BaseAvatarHandler): boolean {
    const player = this._playerHandler;
    const isNear = MapUtils.calcAttackDis(player, foe);
    if (!foe.data.isboss || (isNear && !this.isCrowded())) return super.approach(foe);
    const degrees = PLACES_ROUND_BOSS[this._roleDict.size > 0 ? player.data.id % PLACES_ROUND_BOSS.length : 0] ?? 0;
    const radius = MapUtils.reachAgainst(player, foe) * PLACE_DISTANCE;
    const place = {
      x: Math.round(foe.x + radius * GMath.cos(degrees)),
      y: Math.round(foe.y + radius * GMath.sin(degrees)),
    };
    if (isNear && GMath.distance(player.x, player.y, place.x, place.y) < ELBOW_ROOM) return super.approach(foe);
    player.toPoint(place);
    return true;
  }

  /** Whether the player stands on top of another. */
  private isCrowded(): boolean {
    const { x, y } = this._playerHandler;
    return [...this._roleDict.values()].some((role) => GMath.distance(x, y, role.x, role.y) < ELBOW_ROOM);
  }

  protected override showAttacker(batch: HitRecord, target: BaseAvatarHandler | undefined): void {
    if (typeof batch.k === "number") this.roleFollows.get(batch.u)?.showSkill(batch.k, batch, target);
    else this._roleDict.get(batch.u)?.skillShow(batch, target);
  }

  // The other players

  private getRole(id: number): RoleHandler | undefined {
    return id === App.playerVo.uid ? this._playerHandler : this._roleDict.get(id);
  }

  protected __addRoleHandler(records: readonly RoleRecord[]): void {
    for (const record of records.filter(({ id }) => id !== App.playerVo.uid)) {
      if (this._roleDict.has(record.id)) this.__updateRoleHandler(record);
      else this.addRole(record);
    }
  }

  protected addRole(record: RoleRecord): void {
    const role = this.createRole(record);
    this._roleDict.set(record.id, role);
    // Whoever comes later finds the fallen lying there.
    if (record.attr?.lefthp === 0) role.setLife(0);
    if (record.skgms?.length) this.startFollow(role, record.skgms);
  }

  /** The companions of another player only show what the server tells of them. */
  protected startFollow(role: RoleHandler, companions: readonly CompanionEntry[]): void {
    const follow = companionsSlot.get()?.createRoleFollow();
    if (!follow) return;
    follow.start(role, companions);
    follow.fixPos(this.companionPlaces);
    this.roleFollows.set(role.data.id, follow);
  }

  protected createRole({ attr = {}, ...record }: RoleRecord): RoleHandler {
    const place = record.x ? record : this._birthNodes[GMath.randomInt(0, this._birthNodes.length - 1)];
    const role = Object.assign(new RoleVO(), record, { x: place?.x ?? 0, y: place?.y ?? 0 });
    role.attr = BattleData.of(attr);
    return new RoleHandler(role);
  }

  /** A change of looks. */
  protected __updateRoleHandler(change: RoleChange): void {
    this._roleDict.get(change.id)?.updateModelByVo(change);
  }

  /** A change of attributes or of place. */
  protected __roleUpdateHandler({ id, attr, x, y }: RoleChange): void {
    const role = this._roleDict.get(id);
    if (!role) return;
    if (attr) role.data.attr.toBaseAttr(attr);
    if (x !== undefined && y !== undefined) role.initPos({ x, y });
    role.updateHp();
  }

  protected __roleMoveHandler(moves: Pushed<"rolesMoved">): void {
    for (const { id, paths } of moves) {
      const role = this._roleDict.get(id);
      if (role) role.paths = paths;
    }
  }

  protected __removeRoleHandler(ids: readonly number[]): void {
    for (const id of ids) {
      this.roleFollows.get(id)?.dispose();
      this.roleFollows.delete(id);
      this._roleDict.get(id)?.dispose();
      this._roleDict.delete(id);
    }
  }

  protected __roleHpHandler(lives: Pushed<"roleHp">): void {
    for (const { id, lefthp } of lives) this.getRole(id)?.setLife(lefthp);
  }

  protected __chatEmoticonHandler({ id, emoticon }: Pushed<"emoticon">): void {
    this.getRole(id)?.popEmoticon(emoticon);
  }

  protected __selectedFoeHandler({ id, familyid }: FoeChoice): void {
    const unit = this.getAvatarById(id);
    if (id === App.playerVo.uid) showTip("s25");
    else if (familyid && familyid === App.playerVo.familyid) showTip("fs_18");
    else if (this._is_revival) showTip("214");
    else if (unit && !unit.isDie) {
      const wasIdle = !this.liveTarget;
      this._playerHandler.selectedFoe = unit;
      if (wasIdle) this.actionNext();
    }
  }

  protected __bossBelongHandler(belong: Pushed<"bossBelong">): void {
    this._belongInfo.set(belong.id, belong);
    this.updateBelongView();
  }

  /** Hook of the modes that show who owns a boss. */
  protected updateBelongView(): void {}

  /** How the player stands in a fight that was under way already. */
  protected __ownFightHandler({ attr, bfl }: Pushed<"ownFight">): void {
    const player = this._playerHandler;
    player.data.attr.addBuffList(bfl);
    if (attr?.lefthp !== undefined) player.setLife(attr.lefthp);
  }

  // The player's death

  /** After the end of the fight there is no revival to wait for, or to pay for. */
  protected override __mapResultHandler(result: MapResult): void {
    super.__mapResultHandler(result);
    this.hideRevival();
  }

  /** Behind the notice nobody fights on, or waits to stand up. */
  private __closedHandler(): void {
    this.endRun();
    this.hideRevival();
  }

  protected __revivalHandler({ relivetime, move }: Revival): void {
    const seconds = (relivetime ?? 0) - App.clock.serverSecond;
    if (seconds > 0) {
      this.awaitRevival(seconds);
    } else if (move === App.playerVo.uid) {
      this.gotoBirth();
      if (this._is_revival) this.revive();
      else this.checkNextAction();
    }
  }

  /** Hook: where the player comes to life. */
  protected birthPoint(): XY | undefined {
    return this._birthNodes[0];
  }

  /** Hook: what counts the seconds until then. */
  protected showRevival(seconds: number): Disposable | undefined {
    return revivalViewSlot.get()?.(seconds);
  }

  protected gotoBirth(): void {
    const player = this._playerHandler;
    const birth: XY = this.birthPoint() ?? player;
    player.selectedFoe = undefined;
    player.wait();
    player.initPos(birth);
  }

  protected awaitRevival(seconds: number): void {
    this.endRevivalWait();
    this._is_revival = true;
    const foe = this._playerHandler.selectedFoe;
    this.unfinishedBoss = foe?.data.isboss ? foe : undefined;
    this.gotoBirth();
    this._playerHandler.setLife(0);
    this._follow?.stop();
    this._revivalView = this.showRevival(seconds);
  }

  private revive(): void {
    const player = this._playerHandler;
    this.endRevivalWait();
    player.revive();
    // The fight may have been lost meanwhile, with its boss still there.
    if (this._mapStatus !== MapStatus.Running) return;
    this._follow?.start(player);
    this.resumeBoss();
    this.checkNextAction();
  }

  /** The player goes back to its boss, though another may be nearer. */
  private resumeBoss(): void {
    const boss = this.unfinishedBoss;
    this.unfinishedBoss = undefined;
    if (!boss || boss.isDie || this._foesDic.get(boss.data.id) !== boss) return;
    this._playerHandler.selectedFoe = boss;
    this.actionNext();
  }

  private endRevivalWait(): void {
    this._is_revival = false;
    this.hideRevival();
  }

  private hideRevival(): void {
    this._revivalView?.dispose();
    this._revivalView = undefined;
  }
}
