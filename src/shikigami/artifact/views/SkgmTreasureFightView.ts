/*
 * Provides the slot row of the artifact page: the view names its item class to the base, and each
 * item takes its red dot from the slot's cards and refreshes it on the artifact events.
 */
import type { EventName } from "@/core/events/DispatcherManager";
import { BaseSkgmFightItem } from "../../frame/views/BaseSkgmFightItem";
import { BaseSkgmFightView } from "../../frame/views/BaseSkgmFightView";
import { ARTIFACT_EVENTS, artifactChecks } from "../redPoints";

export class SkgmTreasureFightItem extends BaseSkgmFightItem {
  protected override readonly dotEvents: readonly EventName[] = ARTIFACT_EVENTS;

  protected override checkRedPoint(slot: number): boolean {
    return artifactChecks.checkSKMTopItemRed3(slot);
  }
}

/** The slots of the artifacts, which grow without their cards too. */
export class SkgmTreasureFightView extends BaseSkgmFightView {
  constructor() {
    super("SkgmTreasureFightView", SkgmTreasureFightItem);
  }

  /**
   * Answers yes without looking at the slot or its card, since artifacts can be raised for a
   * companion not yet owned.
   */
  protected override checkChange(): boolean {
    return true;
  }
}
