import type { Disposable } from "@/battle/maps/fightSlots";
import { MapBattleObiter } from "@/battle/maps/MapBattleObiter";
import { MapUtils } from "@/battle/maps/MapUtils";
import { ExpGainAction } from "@/battle/pops/ExpGainAction";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PER_MILLE } from "@/core/utils/shares";
import type { InfiniteCampInfo } from "@/pve/campaign/protocol";
import { MapLayersEffect } from "@/world/effects/MapLayersEffect";
import type { MapData } from "@/world/map/MapData";
import type { MapResult } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { offerOnEntry, offerOnLeaving } from "../firstChargeOffers";
import { auraBesideMap } from "../hud/auraBesideMap";
import { auraNote } from "../hud/auraNote";
import { ExpCampView } from "../hud/ExpCampView";
import { CAMP_PACKS, type ResourceCamp } from "./protocol";
import { yieldRate } from "./yields";

const POINTS_PER_FLOOR = 5000;
/** The player stands, and strikes whatever has come so near. */
const SIGHT = 500;

/** A resource camp: floor follows floor until time or life runs out, and the floors of the visit are its score. */
export class MapInfiniteExpObiter extends MapBattleObiter {
  /** Each floor has paid as it was cleared. */
  protected override readonly exitQuestion = "visit_leave";
  /** The floors that were behind the player on entering. */
  protected enterFloor = 0;
  protected floor = 0;
  /** In per mille. */
  protected rateNum = 0;
  /** The part of the score that is on the board, or on its way there. */
  private sentScore = 0;
  private mapView: ExpCampView | undefined;
  private roleBtn: Disposable | undefined;
  private hasBanner = false;

  private get campType(): ResourceCamp {
    return this._type as ResourceCamp;
  }

  protected get info(): InfiniteCampInfo {
    return App.infCamp.getInfCampInfo(this._type) ?? {};
  }

  override actionNext(): boolean {
    if (this._mapStatus !== MapStatus.Running) return false;
    const player = this._playerHandler;
    const foe = this.getMonster(player.x, player.y);
    player.selectedFoe = foe;
    if (!foe) return true;
    this.markAttackPoint(foe);
    if (foe.unAtk) player.waitNextAction();
    else if (!this.approach(foe)) this.strike(foe);
    return true;
  }

  override dispose(): void {
    super.dispose();
    this.mapView?.dispose();
    this.roleBtn?.dispose();
    ExpGainAction.clearPool();
    offerOnLeaving();
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.enterFloor = this.floor = this.info.l_ ?? 0;
    this.rateNum = yieldRate(this.campType);
    this.roleBtn = auraBesideMap(auraNote(this.campType));
    this.mapView = new ExpCampView();
    this.mapView.show();
    this.later(1000, () => offerOnEntry(map.type));
  }

  /** The player keeps its place until the foe has come near. */
  protected override approach(foe: BaseAvatarHandler): boolean {
    const isNear = MapUtils.calcAttackDis(this._playerHandler, foe, SIGHT);
    if (!isNear) this._playerHandler.waitNextAction();
    return !isNear;
  }

  protected override onNodesAdded(): void {
    if (!this.hasBanner || this.floor !== (this.info.l_ ?? 0)) this.showLayer();
    this.hasBanner = true;
    super.onNodesAdded();
  }

  /** The last foe of a floor sends the score to the board, with that of floors that were skipped. */
  protected override killNode(id: number, foe: BaseAvatarHandler): void {
    const { x, y } = foe;
    super.killNode(id, foe);
    if (this._foesDic.size > 0 || !this.mapView) return;
    const score = this.getScoreByFloor(this.floor + 1 - this.enterFloor);
    ExpGainAction.do(CAMP_PACKS[this.campType], score - this.sentScore, { x, y }, this.mapView.scorePlace);
    this.sentScore = score;
  }

  protected showLayer(): void {
    const { l_: floor = 0, prel = 0, skip } = this.info;
    this.floor = floor;
    const banner = new MapLayersEffect();
    if (skip) {
      banner.showJump(prel + 1, floor + 1);
      showTip("camp_floors_skipped", prel + 1, floor + 1);
    } else banner.show(floor + 1);
    this.info.skip = 0;
    this.mapView?.updateFloor(floor + 1, Math.max(0, floor - this.enterFloor));
  }

  protected override __mapResultHandler(result: MapResult): void {
    if (this._mapStatus === MapStatus.Over) return;
    this.endRun();
    this.floor = this.info.l_ ?? 0;
    this.mapView?.updateFloor(this.floor, this.floor - this.enterFloor);
    const score = this.getScoreByFloor(this.floor - this.enterFloor);
    const add_score = Math.floor((score * this.rateNum) / PER_MILLE);
    App.result.resultCamp({ ...result, level: this.floor, ct: this.info.hl_ ?? 0, score, add_score });
  }

  protected getScoreByFloor(floors: number): number {
    return Math.max(0, floors) * POINTS_PER_FLOOR;
  }
}

export class MapInfiniteGoldObiter extends MapInfiniteExpObiter {}

/** Here the player goes for the foes. */
export class MapInfiniteBatchObiter extends MapInfiniteExpObiter {
  protected override approach(foe: BaseAvatarHandler): boolean {
    return MapUtils.gotoAtkTar(this._playerHandler, foe);
  }
}
