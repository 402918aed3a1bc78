import { App } from "@/core/App";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { MapData } from "@/world/map/MapData";
import { ChallengeMsgProxy } from "../campaign/ChallengeMsgProxy";
import { MapFloorObiter } from "../modes/floors/MapFloorObiter";
import { TOWER_FLOORS } from "./protocol";
import { towerRewards } from "./rules";

/** A growth tower: its screen has left the tower's type in the campaign's model. */
export class MapTowerObiter extends MapFloorObiter {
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

  override dispose(): void {
    App.challenge.inTower = false;
    super.dispose();
  }

  protected override init(map: MapData): void {
    super.init(map);
    App.challenge.inTower = true;
  }

  protected override askForNext(): void {
    ChallengeMsgProxy.next();
  }
}
