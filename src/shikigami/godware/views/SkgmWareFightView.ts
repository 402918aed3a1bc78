import type { EventName } from "@/core/events/DispatcherManager";
import { BaseSkgmFightItem } from "../../frame/views/BaseSkgmFightItem";
import { BaseSkgmFightView } from "../../frame/views/BaseSkgmFightView";
import { godWareChecks } from "../redPoints";

/** A slot, with a dot while a god ware of its element can grow. */
class SkgmWareFightItem extends BaseSkgmFightItem {
  protected override readonly dotEvents: readonly EventName[] = ["GODWARE_INFOUPDATE", "GOODS_UPDATE"];

  protected override checkRedPoint(slot: number): boolean {
    return godWareChecks.checkGodWareUSByType(slot);
  }
}

/** The slots of the god wares, which wake without any companion. */
export class SkgmWareFightView extends BaseSkgmFightView {
  constructor() {
    super("SkgmWareFightView", SkgmWareFightItem);
  }

  protected override checkChange(): boolean {
    return true;
  }
}
