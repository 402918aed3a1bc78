/*
 * Maps a body row to a portrait, with its lock and dot read from the current soul state.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { soulIcons } from "../../soulArt";
import { BODY_EVENTS } from "../../soulEvents";
import { type Portrait, SoulPortraitItem } from "../SoulPortraitItem";

/** A body type in the list of the body page. */
export class SoulBodyItem extends SoulPortraitItem<UpgradeTemp> {
  protected override initEvent(): void {
    // The lock and the dot can change while the row stays the same, so the cell has to refresh on
    // the events and not just on new data.
    this.refreshOn(BODY_EVENTS);
  }

  protected override describe(body: UpgradeTemp): Portrait {
    return {
      face: soulIcons.getSoulBodyIcon(body.icon ?? 1),
      name: body.name ?? "",
      quality: body.qua ?? 0,
      locked: !App.soul.bodies.isUnlocked(body),
      dot: RedPointUtils.checkSoulBodySuitRp(body),
    };
  }
}
