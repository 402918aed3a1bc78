import type { FixedPlaces } from "@/battle/maps/fightSlots";
import { MapRoleObiter } from "@/battle/maps/MapRoleObiter";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GMath, type XY } from "@/core/utils/GMath";
import type { MapData } from "@/world/map/MapData";
import type { Hit, HitRecord, RoleRecord } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { BattleTeamPvpHpView } from "./views/BattleTeamPvpHpView";
import { BattleTeamPvpPlayerView } from "./views/BattleTeamPvpPlayerView";

/** From the middle to where each side's fighter stands, and to where he comes from. */
const SPOT = 105;
const ENTRANCE = 300;
const ENTRY_MS = 1500;

/** Two before their fighter and two behind him: at his sides are the other fighter and the line-ups. */
const COMPANION_PLACES: FixedPlaces = {
  1: { x: -32, y: 70, relative: true },
  2: { x: -42, y: -200, relative: true },
  3: { x: 42, y: -200, relative: true },
  4: { x: 42, y: 62, relative: true },
};

type Side = "own" | "other";

/**
 * Two bands fight one duel at a time: whoever falls is followed by the next of his side. The server says who enters and
 * every blow; the player watches, even his own fighter.
 */
export class MapBattleTeamObiter extends MapRoleObiter {
  protected override readonly exitQuestion = "duel_leave";
  protected override readonly hasCompanions = false;
  protected override readonly companionPlaces = COMPANION_PLACES;
  private readonly current: Partial<Record<Side, RoleHandler>> = {};
  private readonly lineUps: BattleTeamPvpPlayerView[] = [];
  private hpView: BattleTeamPvpHpView | undefined;
  private middle: XY = { x: 0, y: 0 };
  private hasStarted = false;

  /** The player's own unit takes no part. */
  override actionNext(): boolean {
    return false;
  }

  override getSelected(id: number): BaseAvatarHandler | undefined {
    return this._roleDict.get(id);
  }

  override dispose(): void {
    App.bt.pvpDiePlayerUid = [];
    this.hpView?.dispose();
    for (const view of this.lineUps.splice(0)) view.dispose();
    super.dispose();
    this._playerHandler.showAvatar();
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.middle = map.mirror ?? this._birthNodes[0] ?? this.middle;
    this._playerHandler.initPos(this.middle);
    this._playerHandler.hideAvatar();
    this.markAttackPoint(this.middle);
  }

  protected override __addRoleHandler(records: readonly RoleRecord[]): void {
    const entered = records.filter(({ id }) => !this._roleDict.has(id));
    for (const record of records) this._roleDict.get(record.id)?.updateModelByVo(record);
    if (entered.length === 0) return;
    if (this.hasStarted) this.later(ENTRY_MS, () => this.relieve(entered));
    else this.startRelay(entered);
  }

  protected override createRole(record: RoleRecord): RoleHandler {
    const role = super.createRole(record);
    role.isWatched = true;
    return role;
  }

  protected override applyHit(hit: Hit): void {
    if (hit.l === undefined || this._mapStatus !== MapStatus.Running) return;
    this._roleDict.get(hit.id)?.bruiseSyn(hit);
    this.showLives();
  }

  protected override showAttacker(batch: HitRecord, target: BaseAvatarHandler | undefined): void {
    if (this._mapStatus === MapStatus.Running) super.showAttacker(batch, target);
  }

  private startRelay(fighters: readonly RoleRecord[]): void {
    this.hasStarted = true;
    for (const fighter of fighters) this.enter(fighter);
    this.hpView = new BattleTeamPvpHpView();
    this.hpView.show();
    const { self = [], other = [] } = App.bt.pvpPlayerForm;
    this.lineUps.push(new BattleTeamPvpPlayerView(self, true), new BattleTeamPvpPlayerView(other, false));
    this.nextPlayerEnter();
  }

  /** The fallen lie until the next of their side come. */
  private relieve(fighters: readonly RoleRecord[]): void {
    for (const fighter of fighters) this.enter(fighter);
    this.later(ENTRY_MS, () => this.nextPlayerEnter());
  }

  /** He comes running from his side. */
  private enter(record: RoleRecord): void {
    const side: Side = App.bt.isMineTeamPlayer(record.uid) ? "own" : "other";
    const fallen = this.current[side];
    if (fallen) this.__removeRoleHandler([fallen.data.id]);
    this.addRole(record);
    const role = this._roleDict.get(record.id);
    if (!role) return;
    this.current[side] = role;
    const spot = this.spotOf(side);
    role.initPos({ x: spot.x + (side === "own" ? -1 : 1) * (ENTRANCE - SPOT), y: spot.y });
    role.paths = [spot];
  }

  private spotOf(side: Side): XY {
    return { x: this.middle.x + (side === "own" ? -SPOT : SPOT), y: this.middle.y };
  }

  /** Whoever of the two isn't at his spot by now is put there, however many have entered at once. */
  private nextPlayerEnter(): void {
    const { own, other } = this.current;
    for (const [side, role] of [["own", own] as const, ["other", other] as const]) {
      const spot = this.spotOf(side);
      if (role && this.hasStarted && !role.isDie && GMath.distance(role.x, role.y, spot.x, spot.y) > SPOT)
        role.initPos(spot);
    }
    this.showLives();
    if (own && other) DispatcherManager.dispatch(GEvent.BATTLE_TEAM_PVP_FIGHT, [own.data.uid, other.data.uid]);
  }

  private showLives(): void {
    const { own, other } = this.current;
    if (own) this.hpView?.setLeftData(own);
    if (other) this.hpView?.setRightData(other);
  }
}
