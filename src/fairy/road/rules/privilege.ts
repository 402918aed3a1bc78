import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { PER_MILLE } from "@/core/utils/shares";
import { ROAD_PRIVILEGE, RoadGoods } from "../protocol";

export const roadPrivilege = (): PrivilegeTemp | undefined =>
  PrivilegeTempCate.instance.getMasTypeTempByMas(ROAD_PRIVILEGE)?.[0];

/**
 * What the road's modes pay to whoever has bought the privilege: more coins, by the per mille of its row.
 * @param before The coins of the same income that have been paid already, without what the privilege adds.
 */
export function raisedCoins(goods: readonly GoodsAmount[], before = 0): GoodsAmount[] {
  const gain = roadPrivilege()?.reward ?? 0;
  const raised = (count: number) => Math.round((count * (PER_MILLE + gain)) / PER_MILLE);
  return goods.map(({ tid, count }) => ({
    tid,
    count: tid === RoadGoods.coin ? raised(before + count) - raised(before) : count,
  }));
}
