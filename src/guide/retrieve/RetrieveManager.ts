import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { RetrieveInfo } from "./protocol";

const NOTICE_GOODS = 4;

/** The missed rewards that can still be had (`App.retrieve`). */
export class RetrieveManager {
  retrieveInfo: RetrieveInfo = {};

  /** The types that have goods, ascending. */
  get types(): number[] {
    return Object.keys(this.retrieveInfo)
      .map(Number)
      .filter((type) => this.getGoodsInfo(type).length > 0);
  }

  /** Without a type, whether any has goods. */
  checkCanRetrieve(type?: number): boolean {
    return type ? this.types.includes(type) : this.types.length > 0;
  }

  /** The best first. */
  getGoodsInfo(type: number): GoodsInfo[] {
    return Object.entries(this.retrieveInfo[type] ?? {})
      .filter(([, count]) => count > 0)
      .map(([tid, count]) => new GoodsInfo(Number(tid), count))
      .sort((a, b) => b.quality - a.quality);
  }

  getTipsPopGoodsInfo(): GoodsInfo[] {
    return this.types.flatMap((type) => this.getGoodsInfo(type)).slice(0, NOTICE_GOODS);
  }
}
