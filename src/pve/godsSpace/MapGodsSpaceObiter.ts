import { App } from "@/core/App";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import type { MapData } from "@/world/map/MapData";
import type { CampTemp } from "../campaign/camps";
import { MapFloorObiter } from "../modes/floors/MapFloorObiter";
import { floorKey, floorsOf } from "./rules";

/** A camp of the gods' space. */
export class MapGodsSpaceObiter extends MapFloorObiter {
  private camp: CampTemp | undefined;

  protected get floor(): number {
    return this.camp ? App.gsm.getCampFloor(this.camp) + 1 : 1;
  }

  protected get hasNext(): boolean {
    const { camp } = this;
    return camp !== undefined && this.floor <= floorsOf(camp) && App.gsm.getChallengeCount(camp) > 0;
  }

  protected get rewards(): readonly GoodsAmount[] {
    return this.camp ? previewGoods(floorKey(this.camp, this.floor)) : [];
  }

  protected override init(map: MapData): void {
    this.camp = App.campaign.getCampById(map.mapId);
    super.init(map);
  }
}
