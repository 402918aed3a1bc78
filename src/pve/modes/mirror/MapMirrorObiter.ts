/*
 * Runs a duel between the player and a robot made from another player's record. `init` sets up the
 * robot, and `actionNext` takes the steps of the fight: it picks a foe, closes in and strikes, or
 * passes a death on to `decide`. The entry in `mirrorOutcomes` for the robot's type settles
 * whether `decide` makes the result itself or `__mapResultHandler` waits for the server's.
 * `playBonesEffect` then puts a victory banner before the result or opens it directly.
 */
import { NpcHpView } from "@/battle/hud/NpcHpView";
import { companionsSlot, type FollowController } from "@/battle/maps/fightSlots";
import { MapBattleObiter } from "@/battle/maps/MapBattleObiter";
import { MapUtils } from "@/battle/maps/MapUtils";
import type { RobotVO } from "@/battle/records/RobotVO";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { BattleRobotHandler } from "@/battle/units/BattleRobotHandler";
import { App } from "@/core/App";
import type { XY } from "@/core/utils/GMath";
import { existing } from "@/core/utils/singleton";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import type { MapData } from "@/world/map/MapData";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { sceneTypes } from "@/world/scene/sceneTypes";
import { FairyPvpHpView } from "../hud/FairyPvpHpView";
import { VictoryBanner } from "../hud/VictoryBanner";
import { type MirrorOutcome, mirrorOutcomes } from "./mirrorOutcomes";

/**
 * Merged into the map's own interface, so that the field is declared beside the one mode that
 * reads it here.
 */
declare module "@/world/map/MapData" {
  interface MapData {
    /** Where the copy of another player stands. */
    readonly mirror?: XY;
  }
}

/** A fight against the copy of another player, which the client decides. */
export class MapMirrorObiter extends MapBattleObiter {
  protected override readonly exitQuestion = "duel_leave";
  protected foeRobot: BattleRobotHandler | undefined;
  private hpView: FairyPvpHpView | undefined;
  private robotFollow: FollowController | undefined;
  private banner: VictoryBanner | undefined;

  override actionNext(): boolean {
    // Also stops a late fall from deciding the fight a second time, since `decide` has ended the
    // run by then.
    if (this._mapStatus !== MapStatus.Running) return false;
    const player = this._playerHandler;
    const robot = this.foeRobot;
    if (robot && (player.isDie || robot.isDie)) {
      // If both have fallen, the player has lost.
      this.decide(robot.data, !player.isDie);
      return false;
    }
    const foe = this.liveTarget ?? this.getMonster(player.x, player.y);
    player.selectedFoe = foe;
    // With nobody to fight, the loop goes on without an action.
    if (!foe) return true;
    this.markAttackPoint(foe);
    foe.selectedFoe = player;
    // `approach` answers true while the distance is still being closed, and the blow falls only
    // when it answers false.
    if (foe.unAtk) player.waitNextAction();
    else if (!this.approach(foe)) this.strike(foe);
    return true;
  }

  override dispose(): void {
    this.hpView?.dispose();
    this.banner?.dispose();
    this.robotFollow?.dispose();
    super.dispose();
    this._playerHandler.showAvatar();
    this.foeRobot = undefined;
  }

  protected override init(map: MapData): void {
    super.init(map);
    // A map that names no place for the copy puts it at 0, 0.
    this.createMirrorRobot(map.mirror ?? { x: 0, y: 0 });
  }

  /** The copy comes to the player. If both walked, they would end up in one spot. */
  protected override approach(foe: BaseAvatarHandler): boolean {
    const player = this._playerHandler;
    // Other foes, and the copy once the distance is right, are left to the base class. Otherwise
    // the player stands and waits.
    if (foe !== this.foeRobot || MapUtils.calcAttackDis(foe, player)) return super.approach(foe);
    player.waitNextAction();
    return true;
  }

  protected override strike(foe: BaseAvatarHandler): void {
    super.strike(foe);
    if (this.foeRobot) this.hpView?.show(this.foeRobot);
  }

  private get outcome(): MirrorOutcome {
    // Without a robot, or for a type with no entry, the empty object turns every option off: no
    // bars, no report, no awards, and the client makes the result.
    return mirrorOutcomes.find(this.foeRobot?.data.robotType ?? 0) ?? {};
  }

  /** Takes the opponents that a screen has left in the campaign's model. */
  private createMirrorRobot({ x, y }: XY): void {
    // `splice(0)` empties the model while reading it, so that the next fight does not meet the
    // same opponents again.
    for (const record of App.campaign.robotList.splice(0)) {
      const robot = new BattleRobotHandler(Object.assign(record, { x, y }));
      robot.avatar.direction8 = AvatarConsts.L_L;
      this._foesDic.set(record.id, robot);
      // With several records, each gets a robot at the same spot, but the last one is the copy
      // whose fall decides the fight.
      this.foeRobot = robot;
    }
    const robot = this.foeRobot;
    if (!robot) return;
    const player = this._playerHandler;
    // Whoever has fallen asks for no next action.
    player.onFall = robot.onFall = () => void this.actionNext();
    if (robot.data.mustwin) player.data.attr.leastLife = 1;
    // If the slot is empty, the copy fights without companions. Otherwise the player is the only
    // foe they are given.
    this.robotFollow = companionsSlot.get()?.createRobotFollow({ foeNear: () => player, foes: () => [player] });
    this.robotFollow?.start(robot, robot.data.skgms ?? []);
    if (this.outcome.showsBars) this.hpView = new FairyPvpHpView();
    this.hpView?.show(robot);
  }

  /** Runs once: the status ends the loop. */
  private decide({ name }: RobotVO, won: boolean): void {
    this.endRun();
    this.robotFollow?.stop();
    const { outcome } = this;
    // The two names differ by one letter: the first is for a win, the second for a loss.
    if (won) this.hpView?.showeProBarZero();
    else this.hpView?.showsProBarZero();
    // Called before the return below, so it also runs when the server gives the result.
    outcome.report?.(won);
    if (outcome.serverResult) return;
    const awards = outcome.rewards?.(won) ?? [];
    this._mapResult = { stype: this._type, r: won ? MapOutcome.Win : MapOutcome.Loss, awards, oppo_name: name };
    this.__showResultHandler();
  }

  /** The fight is decided by the time that the server says what it has brought. */
  protected override __mapResultHandler(result: MapResult): void {
    // Where the client has made the result, a message from the server is ignored, or the result
    // would be shown twice.
    if (!this.outcome.serverResult) return;
    // The opponent's name is added here because the banner needs it.
    this._mapResult = { ...result, oppo_name: this.foeRobot?.data.name };
    this.__showResultHandler();
  }

  protected override playBonesEffect(): void {
    existing(NpcHpView)?.hide();
    const { r, oppo_name = "" } = this._mapResult ?? {};
    // A loss, a missing result and scenes with a plain victory go straight to the result frame.
    if (r !== MapOutcome.Win || sceneTypes.find(this._type)?.plainVictory) {
      this.__openResultFrame();
      return;
    }
    // Held in a field so that `dispose` can remove it if the map is left while it plays.
    this.banner = new VictoryBanner(this.whileOnMap(() => this.__openResultFrame()));
    this.banner.show(oppo_name);
  }
}
