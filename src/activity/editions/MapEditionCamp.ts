/*
 * Supplies a floor-by-floor battle map with the floor, the rewards and whether another floor
 * follows, all read afresh from the event's present edition. A subclass gives the event and the
 * place of its rewards.
 */
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { CampTemp } from "@/pve/campaign/camps";
import { MapFloorObiter } from "@/pve/modes/floors/MapFloorObiter";
import type { EditionEvent } from "./EditionEvent";
import { type CampRewards, floorGoods, floorShown, floorsOf } from "./rules";

/** The camp of an event that comes back in editions, floor by floor. */
export abstract class MapEditionCamp extends MapFloorObiter {
  protected abstract readonly event: EditionEvent;
  protected abstract readonly campRewards: CampRewards;

  private get camp(): CampTemp | undefined {
    return this.event.getCurrCampTemp(this.event.currCount);
  }

  private get cleared(): number {
    return this.event.getCurrChapter(this.event.currCount);
  }

  protected get floor(): number {
    return this.camp ? floorShown(this.camp, this.cleared) : 1;
  }

  /**
   * With 3 floors and 2 cleared there is a next one; with 3 cleared there is none, though floor
   * still says 3.
   */
  protected get hasNext(): boolean {
    return !this.event.isEnd() && this.camp !== undefined && this.cleared < floorsOf(this.camp);
  }

  protected get rewards(): readonly GoodsAmount[] {
    return this.camp ? floorGoods(this.campRewards, this.camp, this.floor) : [];
  }
}
