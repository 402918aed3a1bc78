/*
 * Tells the floor map which floor comes next, whether it may be fought and what it gives, all from
 * the camp found by the map's id.
 */
import { App } from "@/core/App";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import type { MapData } from "@/world/map/MapData";
import type { CampTemp } from "../campaign/camps";
import { MapFloorObiter } from "../modes/floors/MapFloorObiter";
import { floorKey, floorsOf, type OutputCamps } from "./rules";

/** The map of a camp that puts out goods once it is cleared. */
export abstract class MapOutputCampObiter extends MapFloorObiter {
  protected abstract readonly camps: OutputCamps;
  private camp: CampTemp | undefined;

  protected get floor(): number {
    return this.camp ? this.camps.getCampFloor(this.camp) + 1 : 1;
  }

  /**
   * After the last floor `floor` is one above `floorsOf`, which ends the climb; a spent daily
   * limit ends it too.
   */
  protected get hasNext(): boolean {
    const { camp } = this;
    return camp !== undefined && this.floor <= floorsOf(camp) && this.camps.getChallengeCount(camp) > 0;
  }

  protected get rewards(): readonly GoodsAmount[] {
    return this.camp ? previewGoods(floorKey(this.camp, this.floor)) : [];
  }

  protected override init(map: MapData): void {
    // Looked up before `super.init`, so that the getters already answer for this camp while the
    // base sets up.
    this.camp = App.campaign.getCampById(map.mapId);
    super.init(map);
  }
}
