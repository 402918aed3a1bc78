/*
 * Runs a one-against-one fight on a map, from the arrival of the roles to the result. createRole
 * turns a record into a handler; __addRoleHandler then picks the foe, ties both falls to
 * actionNext and starts the loop. actionNext looks for a fallen side before it lets the base class
 * act, and hands over to finishFight, which stops the companions, shows the bars and, for a copy,
 * reports the outcome. A result from the server comes in through __mapResultHandler. These steps
 * share foeRobot, which despite its name may hold another player.
 */
import { companionsSlot, type FollowController } from "@/battle/maps/fightSlots";
import { MapRoleObiter } from "@/battle/maps/MapRoleObiter";
import { MapUtils } from "@/battle/maps/MapUtils";
import { UnitType } from "@/battle/records/UnitType";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { BattleRobotHandler } from "@/battle/units/BattleRobotHandler";
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { createMirrorRobot } from "@/pve/campaign/robots";
import { FairyPvpHpView } from "@/pve/modes/hud/FairyPvpHpView";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import type { MapData } from "@/world/map/MapData";
import { MapOutcome, type MapResult, type RoleRecord } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { CrossArenaMsgProxy } from "./CrossArenaMsgProxy";
import { CrossOp, LADDER_SCENE } from "./protocol";
import { MapCrossArenaStartView } from "./views/MapCrossArenaStartView";

/** Two players start from one spot. So far, in reaches, one of them steps aside, and nearer than this he doesn't fight. */
const STEP_ASIDE = 0.85;
/**
 * Must stay below STEP_ASIDE, and that below 1, or the spot he steps to would itself be too near
 * or out of reach.
 */
const ELBOW_ROOM = 0.5;

/** A match: against another player, whom the server relays, or against a copy, whom this client runs. */
export class MapCrossArenaObiter extends MapRoleObiter {
  protected override readonly exitQuestion = "duel_leave";
  private foeRobot: RoleHandler | undefined;
  private robotFollow: FollowController | undefined;
  private hpView: FairyPvpHpView | undefined;
  private startView: MapCrossArenaStartView | undefined;
  /**
   * Both falls and the loop can lead to finishFight, so this keeps a second report from going out.
   */
  private hasReported = false;

  override actionNext(advance = true): boolean {
    if (this._mapStatus !== MapStatus.Running) return false;
    const foe = this.foeRobot;
    if (!foe) return false;
    if (this._playerHandler.isDie || foe.isDie) {
      // If both are down, the player's own fall decides, and the fight counts as lost.
      this.finishFight(!this._playerHandler.isDie);
      return false;
    }
    this.hpView?.show(foe);
    return super.actionNext(advance);
  }

  override getMonster(): BaseAvatarHandler | undefined {
    return this.foeRobot?.isDie ? undefined : this.foeRobot;
  }

  override dispose(): void {
    this.robotFollow?.dispose();
    this.hpView?.dispose();
    this.startView?.dispose();
    this.hpView = this.startView = undefined;
    super.dispose();
    this.foeRobot = undefined;
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.startView = new MapCrossArenaStartView();
  }

  protected override __addRoleHandler(records: readonly RoleRecord[]): void {
    super.__addRoleHandler(records);
    // The foe is the last role in the dictionary; with no roles this is undefined and no fight
    // starts.
    const [foe] = [...this._roleDict.values()].slice(-1);
    if (!foe) return;
    this.foeRobot = foe;
    this.hpView ??= new FairyPvpHpView();
    this.hpView.show(foe);
    // Whoever has fallen asks for no next action.
    this._playerHandler.onFall = foe.onFall = () => void this.actionNext();
    if (foe instanceof BattleRobotHandler) foe.selectedFoe = this._playerHandler;
    // Has to follow the assignment of foeRobot, since actionNext gives up without a foe.
    this.checkNextAction();
  }

  /** Only one of the two walks, or they would end up in one spot: a copy, or the player who came to the game later. */
  protected override approach(foe: BaseAvatarHandler): boolean {
    const player = this._playerHandler;
    const reach = MapUtils.reachAgainst(player, foe);
    const isNear = MapUtils.calcAttackDis(player, foe, reach);
    // The player with the lower id stands and waits, as does anyone who faces a copy. True means
    // that there is no blow yet.
    if (foe instanceof BattleRobotHandler || player.data.id < foe.data.id) {
      if (!isNear) player.waitNextAction();
      return !isNear;
    }
    // With a reach of 200, he fights from 150 away; from 50 or 300 he walks to 170 beside the foe,
    // on the same height.
    if (isNear && !MapUtils.calcAttackDis(player, foe, reach * ELBOW_ROOM)) return false;
    player.toPoint({ x: Math.round(foe.x + reach * STEP_ASIDE), y: foe.y });
    return true;
  }

  protected override createRole(record: RoleRecord): RoleHandler {
    if (record.type !== UnitType.Robot) return Object.assign(super.createRole(record), { isWatched: true });
    // The position comes from the record, over whatever createMirrorRobot has set.
    return new BattleRobotHandler(Object.assign(createMirrorRobot(record, 0), { x: record.x, y: record.y }));
  }

  /** A copy fights together with its companions. */
  protected override startFollow(role: RoleHandler, companions: readonly CompanionEntry[]): void {
    if (!(role instanceof BattleRobotHandler)) {
      super.startFollow(role, companions);
      return;
    }
    const player = this._playerHandler;
    // The copy's companions know a single foe, the player. If the slot is empty, the copy fights
    // without them.
    this.robotFollow = companionsSlot.get()?.createRobotFollow({ foeNear: () => player, foes: () => [player] });
    this.robotFollow?.start(role, companions);
  }

  protected override __mapResultHandler(result: MapResult): void {
    this.showBars(result.r === MapOutcome.Win);
    super.__mapResultHandler(result);
  }

  /** A fight between players is decided by the server, which has seen every blow. */
  private finishFight(won: boolean): void {
    this._follow?.stop();
    this.robotFollow?.stop();
    this.showBars(won);
    // Against another player it ends here, and the server's result follows through
    // __mapResultHandler.
    if (this.hasReported || !(this.foeRobot instanceof BattleRobotHandler)) return;
    this.hasReported = true;
    this.foeRobot.selectedFoe = undefined;
    const op = this._type === LADDER_SCENE ? CrossOp.ReportLadder : CrossOp.ReportFinals;
    CrossArenaMsgProxy.crossArenaRequest(op, won ? MapOutcome.Win : MapOutcome.Loss);
  }

  private showBars(won: boolean): void {
    // The two method names differ by one letter: the one with "e" belongs to a victory, the one
    // with "s" to a defeat.
    if (won) this.hpView?.showeProBarZero();
    else this.hpView?.showsProBarZero();
  }
}
