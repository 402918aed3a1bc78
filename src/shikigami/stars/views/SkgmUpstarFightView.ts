import { GEvent } from "@/core/events/GEvent";
import { BaseSkgmFightItem } from "../../frame/views/BaseSkgmFightItem";
import { BaseSkgmFightView } from "../../frame/views/BaseSkgmFightView";
import { starChecks } from "../redPoints";

class SkgmUpstarFightItem extends BaseSkgmFightItem {
  protected override readonly dotEvents = [
    GEvent.SHIKIGAMI_STAR_UPDATE,
    GEvent.HONG_MENG_BODY,
    GEvent.TASK_LIFE_UPDATE,
    GEvent.GOODS_UPDATE,
    GEvent.SKGM_INHERITED_INFO,
  ] as const;

  protected override checkRedPoint(slot: number): boolean {
    return starChecks.checkSKMTopItemRed2(slot);
  }
}

/** Also shows the slots that have no card yet, as it is here that they get their first. */
export class SkgmUpstarFightView extends BaseSkgmFightView {
  constructor() {
    super("SkgmUpstarFightView", SkgmUpstarFightItem);
  }

  protected override checkChange(): boolean {
    return true;
  }
}
