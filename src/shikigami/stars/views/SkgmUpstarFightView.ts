import type { EventName } from "@/core/events/DispatcherManager";
import { BaseSkgmFightItem } from "../../frame/views/BaseSkgmFightItem";
import { BaseSkgmFightView } from "../../frame/views/BaseSkgmFightView";
import { STAR_EVENTS, starChecks } from "../redPoints";

class SkgmUpstarFightItem extends BaseSkgmFightItem {
  protected override readonly dotEvents: readonly EventName[] = [...STAR_EVENTS, "SKGM_INHERITED_INFO"];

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
