import type { NodeVO } from "@/battle/maps/NodeVO";
import { App } from "@/core/App";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { CameraLiftTarget } from "@/world/camera/CameraLiftTarget";
import type { MapData } from "@/world/map/MapData";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { ChallengeMsgProxy } from "../campaign/ChallengeMsgProxy";
import { CampType } from "../campaign/camps";
import { MapFloorObiter } from "../modes/floors/MapFloorObiter";
import { TOWER_FLOORS } from "./protocol";
import { towerRewards } from "./rules";

/**
 * A growth tower: its screen has left the tower's type in the campaign's model. In the ride tower each floor lies one
 * map height above the last, and the player walks up to it.
 */
export class MapTowerObiter extends MapFloorObiter {
  private firstFloor = 1;
  /** Climbs the stair ahead of the player while the result of a floor is on show. */
  private readonly lookout = new CameraLiftTarget();

  protected get floor(): number {
    return App.challenge.getCurRound(App.challenge.curMapType) ?? 1;
  }

  protected get hasNext(): boolean {
    return this.floor <= TOWER_FLOORS;
  }

  protected get rewards(): readonly GoodsAmount[] {
    const [camp] = App.campaign.getCampsByType(App.challenge.curMapType);
    return camp ? towerRewards(camp, this.floor) : [];
  }

  /** How far above the map's own points the present floor lies. */
  private get height(): number {
    if (App.challenge.curMapType !== CampType.RideTower) return 0;
    return Math.max(0, this.floor - this.firstFloor) * this._mapH;
  }

  override dispose(): void {
    App.challenge.inTower = false;
    this.lookout.dispose();
    super.dispose();
  }

  protected override init(map: MapData): void {
    super.init(map);
    App.challenge.inTower = true;
    this.firstFloor = this.floor;
  }

  protected override resetBossPos(node: NodeVO): void {
    super.resetBossPos(node);
    node.y -= this.height;
  }

  protected override meetFloor(): void {
    const { height } = this;
    this.lookout.stop();
    this._playerHandler.cameraThis();
    const { x, y } = this._birthNodes[0] ?? { x: 0, y: 0 };
    if (height > 0) this._playerHandler.toPoint({ x, y: y - height });
    else super.meetFloor();
  }

  protected override __mapResultHandler(result: MapResult): void {
    super.__mapResultHandler(result);
    const isStair = App.challenge.curMapType === CampType.RideTower;
    if (!isStair || result.r !== MapOutcome.Win || !this.hasNext) return;
    this.lookout.start(this._playerHandler);
    App.camera.glideTo(this.lookout);
  }

  protected override askForNext(): void {
    ChallengeMsgProxy.next();
  }
}
