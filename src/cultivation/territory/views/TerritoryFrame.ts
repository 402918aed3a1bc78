/*
 * Declares a frame with a single tab, whose page is a fresh TerritoryView and whose red dot is
 * judged by checkTerriToryMainRP and tied to TERRITORY_EVENTS.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { TERRITORY_EVENTS, territoryChecks } from "../redPoints";
import { TerritoryView } from "./TerritoryView";

/** The screen of the territory. */
export class TerritoryFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        name: "btn1",
        label: "territory_tab",
        background: sceneryName("territory"),
        page: () => new TerritoryView(),
        redDot: { check: territoryChecks.checkTerriToryMainRP, events: TERRITORY_EVENTS },
      },
    ]);
  }
}
