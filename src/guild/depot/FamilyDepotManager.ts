import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsRecord } from "@/core/goods/protocol";
import { singleton } from "@/core/utils/singleton";
import { DEPOT_COIN } from "../model/rules";
import type { DepotBoxes } from "./protocol";

/** What the depot's screens choose from and show. Its goods are asked for anew each time. */
class DepotState {
  /** In the order of their arrival. */
  depotInfo: GoodsRecord[] = [];
  sectGoodsIdList: readonly number[] = [];
  /** The pieces of the bag that are chosen for donating. */
  sectDonateArr: number[] = [];
  /** What is chosen for smelting, by id and by goods id. */
  sectSmeltingArr: number[] = [];
  sectSmeltingTidList: number[] = [];
  sectRecordList: readonly string[] = [];
}

/** The guild's depot (`App.fdepot`). */
export class FamilyDepotManager extends DepotState {
  sectBoxData: Partial<DepotBoxes> = {};
  /** The donation that is under way, in case that it fails. */
  sectDonateArrCopy: number[] = [];
  /** Smelted towards the next chest. */
  smelted = 0;

  static get instance(): FamilyDepotManager {
    return singleton(FamilyDepotManager);
  }

  /** The depot points. */
  get dm(): number {
    return App.goods.getCountByTId(DEPOT_COIN);
  }

  getBoxShowCount = (id: number): number => this.sectBoxData.depot_fcbc?.[id] ?? 0;
  getBoxCanBuyCount = (id: number): number => this.sectBoxData.depot_fcpbc?.[id] ?? 0;
  getRefleshTime = (id: number): number => this.sectBoxData.depot_fct?.[id] ?? 0;

  /** The order of the slots: what is no equipment, then what suits the player best. */
  readonly sectEqSort = (a: GoodsInfo | null, b: GoodsInfo | null): number => {
    if (!a || !b) return Number(!a) - Number(!b);
    if (!a.isEquip || !b.isEquip) return Number(a.isEquip) - Number(b.isEquip);
    const [first, second] = [a.templateInfo, b.templateInfo];
    if (!first || !second) return Number(!first) - Number(!second);
    const [step, otherStep] = [first.step ?? 0, second.step ?? 0];
    const { grade } = App.player.revolveLifeInfo;
    return (
      Number(otherStep === grade) - Number(step === grade) ||
      otherStep - step ||
      App.goods.calCap(b) - App.goods.calCap(a)
    );
  };

  chooseForSmelting(records: readonly GoodsRecord[]): void {
    this.sectSmeltingArr = records.map(({ id }) => id);
    this.sectSmeltingTidList = records.map(({ tid }) => tid);
  }

  /** Adds goods, or replaces what is known of them. */
  store(records: readonly GoodsRecord[]): void {
    this.depotInfo = [...new Map([...this.depotInfo, ...records].map((record) => [record.id, record])).values()];
  }

  /** Forgets what has left the depot, also where it was chosen. */
  keepOnly(ids: readonly number[]): void {
    const present = new Set(ids);
    this.sectGoodsIdList = ids;
    this.depotInfo = this.depotInfo.filter(({ id }) => present.has(id));
    const chosen = this.sectSmeltingArr.map((id, index) => ({ id, tid: this.sectSmeltingTidList[index] ?? 0 }));
    const left = chosen.filter(({ id }) => present.has(id));
    this.sectSmeltingArr = left.map(({ id }) => id);
    this.sectSmeltingTidList = left.map(({ tid }) => tid);
  }

  /** The depot's screen has closed. */
  forget(): void {
    Object.assign(this, new DepotState());
  }
}
