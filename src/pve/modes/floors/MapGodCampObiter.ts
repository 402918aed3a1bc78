/*
 * Supplies the floor-climbing base class with the camp, the progress in it, the next floor and its
 * rewards. The getters read the campaign's model on each access, and the suit variant replaces
 * only the sources of camp and progress.
 */
import { App } from "@/core/App";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampType } from "@/pve/campaign/camps";
import { familyOf } from "@/pve/challenges/families";
import type { MapData } from "@/world/map/MapData";
import { offerOnEntry } from "../firstChargeOffers";
import { MapFloorObiter } from "./MapFloorObiter";

const FIRST_OFFER_MS = 1000;

/** A chapter of the companion camps: its screen has left the chapter's index in the campaign's model. */
export class MapGodCampObiter extends MapFloorObiter {
  protected get camp(): CampTemp | undefined {
    return App.campaign.getCampsByType(CampType.God)[App.campaign.godCampIndex];
  }

  /**
   * No entry for the camp counts as no floor cleared, so `floor` begins at 1.
   */
  protected get cleared(): number {
    return App.campaign.godInfo.progressDict[this.camp?.tid ?? 0] ?? 0;
  }

  protected get floor(): number {
    return this.cleared + 1;
  }

  /**
   * With `sp2` at 50, 49 cleared floors leave one more and 50 leave none.
   */
  protected get hasNext(): boolean {
    return this.cleared < Number(this.camp?.sp2 ?? 0);
  }

  protected get rewards(): readonly GoodsAmount[] {
    const { camp } = this;
    return camp ? previewGoods(familyOf(camp)?.floorKey(camp.chapter ?? 1, this.floor)) : [];
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.later(FIRST_OFFER_MS, () => offerOnEntry(map.type));
  }

  protected override showLayer(): void {
    if (this.camp) super.showLayer();
  }
}

/** A chapter of the suit camps. */
export class MapSuitCampObiter extends MapGodCampObiter {
  protected override get camp(): CampTemp | undefined {
    const { suitCampType, suitCampIndex } = App.campaign;
    return App.campaign.getSkgCampList(suitCampType)[suitCampIndex];
  }

  /**
   * `floor`, `hasNext` and `rewards` build on this getter and on `camp`, so they follow the suit
   * camp without overrides of their own.
   */
  protected override get cleared(): number {
    return App.campaign.suitInfo.pd[this.camp?.tid ?? 0] ?? 0;
  }
}
