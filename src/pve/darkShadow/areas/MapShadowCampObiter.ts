/*
 * Runs a camp map floor by floor, telling the base class the current floor, whether another is
 * left, and what it gives.
 */
import { App } from "@/core/App";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import type { MapData } from "@/world/map/MapData";
import type { CampTemp } from "../../campaign/camps";
import { MapFloorObiter } from "../../modes/floors/MapFloorObiter";
import { floorGoods, floorsOf } from "./rules";

/** A camp of the dark shadow. */
export class MapShadowCampObiter extends MapFloorObiter {
  private camp: CampTemp | undefined;

  protected get floor(): number {
    // The floor to fight is one past those cleared: with 3 cleared it is 4, and in a camp of 3
    // floors hasNext then turns false.
    return this.camp ? App.dsa.getCampChapter(this.camp.mapid) + 1 : 1;
  }

  protected get hasNext(): boolean {
    return this.camp !== undefined && this.floor <= floorsOf(this.camp);
  }

  protected get rewards(): readonly GoodsAmount[] {
    return this.camp ? previewGoods(floorGoods(this.camp, this.floor)) : [];
  }

  protected override init(map: MapData): void {
    // Set before the base init, since the getters answer from the camp.
    this.camp = App.campaign.getCampById(map.mapId);
    super.init(map);
  }
}
