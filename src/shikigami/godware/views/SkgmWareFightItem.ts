import type { EventName } from "@/core/events/DispatcherManager";
import { BaseSkgmFightItem } from "../../frame/views/BaseSkgmFightItem";
import { godWareChecks } from "../redPoints";

/** A slot, with a dot while a god ware of its element can grow. */
export class SkgmWareFightItem extends BaseSkgmFightItem {
  protected override readonly dotEvents: readonly EventName[] = ["GODWARE_INFOUPDATE", "GOODS_UPDATE"];

  protected override checkRedPoint(slot: number): boolean {
    return godWareChecks.checkGodWareUSByType(slot);
  }
}
