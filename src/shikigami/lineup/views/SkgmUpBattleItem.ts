import type { EventName } from "@/core/events/DispatcherManager";
import { BaseSkgmFightItem } from "../../frame/views/BaseSkgmFightItem";
import { slotChecks } from "../../slots/redPoints";

/** A slot of the line-up with the card that fights in it. */
export class SkgmUpBattleItem extends BaseSkgmFightItem {
  protected override readonly dotEvents: readonly EventName[] = ["SHIKIGAMI_USE_UPDATE", "SHIKIGAMI_STAR_UPDATE"];

  protected override checkRedPoint(slot: number): boolean {
    return slotChecks.checkSkgmFightRPByStype(slot);
  }
}
