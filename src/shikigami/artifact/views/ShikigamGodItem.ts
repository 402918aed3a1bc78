/*
 * Adds to the common companion card a red dot for artifact pieces that can be raised, and
 * refreshes it on the artifact events as well.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { ShikigamiItem } from "../../frame/views/ShikigamiItem";
import { ARTIFACT_EVENTS, artifactChecks } from "../redPoints";

/** A companion's card among those that have an artifact. */
export class ShikigamGodItem extends ShikigamiItem {
  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn(ARTIFACT_EVENTS);
  }

  protected override checkRedPoint(card: UpgradeTemp): boolean {
    return artifactChecks.checkSKMCardRed2(card.sonType);
  }
}
