import { App } from "@/core/App";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampType } from "@/pve/campaign/camps";
import type { MapData } from "@/world/map/MapData";
import { offerOnEntry } from "../firstChargeOffers";
import { MapFloorObiter } from "./MapFloorObiter";

const FIRST_OFFER_MS = 1000;

/** A chapter of the companion camps: its screen has left the chapter's index in the campaign's model. */
export class MapGodCampObiter extends MapFloorObiter {
  private get camp(): CampTemp | undefined {
    return App.campaign.getCampsByType(CampType.God)[App.campaign.godCampIndex];
  }

  private get cleared(): number {
    return App.campaign.godInfo.progressDict[this.camp?.tid ?? 0] ?? 0;
  }

  protected get floor(): number {
    return this.cleared + 1;
  }

  protected get hasNext(): boolean {
    return this.cleared < Number(this.camp?.sp2 ?? 0);
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.later(FIRST_OFFER_MS, () => offerOnEntry(map.type));
  }

  protected override showLayer(): void {
    if (this.camp) super.showLayer();
  }
}
