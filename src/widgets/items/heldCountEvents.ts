import type { EventName } from "@/core/events/DispatcherManager";
import { BAG_EVENTS } from "@/core/goods/bagEvents";

/** Every event after which `App.goods.getCountByTId` may answer differently. */
export const HELD_COUNT_EVENTS: readonly EventName[] = [
  ...BAG_EVENTS,
  "POINT_CHANGE",
  "GP_CHANGE",
  "FCUL_CHANGE",
  "FAIRYISM_CHANGE",
  "OPEN_LINGYU",
  "DIAMOND_CHANGE",
  "LINGQI_UPDATE",
  "MINE_STOEN",
  "ZHI_ZUN_SHOP_ITEM_UPDATE",
];
