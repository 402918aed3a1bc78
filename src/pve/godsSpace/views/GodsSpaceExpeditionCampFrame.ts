/*
 * Builds one tab for each value of SpaceArea, with a camp page and a red dot of its own, over the
 * gods' space scenery. The tab's key is its position in the value list, while label, page and dot
 * go by the area value.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { SpaceArea } from "../protocol";
import { EXPEDITION_EVENTS, spaceChecks } from "../redPoints";
import { GodsSpaceExpeditionCampView } from "./GodsSpaceExpeditionCampView";

/** The expedition into the gods' space, with a tab for each area. */
export class GodsSpaceExpeditionCampFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      Object.values(SpaceArea).map((area, key) => ({
        key,
        label: `gods_space_area_${area}`,
        title: "gods_space_camps",
        name: "campBtn",
        page: () => new GodsSpaceExpeditionCampView(area),
        redDot: { check: () => spaceChecks.checkGodsSpaceExpeditionEntryRed(area), events: EXPEDITION_EVENTS },
      })),
      { background: sceneryName("gods_space") },
    );
  }
}
