import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { BaseSkgmFightView } from "../../frame/views/BaseSkgmFightView";
import { ElementFightItem } from "../../frame/views/ElementFightItem";
import { TREASURE_EVENTS, treasureChecks } from "../redPoints";

export class SkgTSelectTogBtn extends ElementFightItem {
  protected override readonly dotEvents: readonly EventName[] = TREASURE_EVENTS;

  protected override checkRedPoint(slot: number): boolean {
    return treasureChecks.checkSkgTSelectTogRed(slot);
  }
}

/** The slots of the treasures, which go with active ones. */
export class SkgTSelectTogGroup extends BaseSkgmFightView {
  constructor() {
    super("SkgTSelectTogGroup", SkgTSelectTogBtn);
  }

  protected override checkChange({ sonType }: UpgradeTemp): boolean {
    return App.shikigami.getGradeByType(sonType) > 0;
  }
}
