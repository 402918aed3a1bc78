/*
 * Builds the scrolling map and puts an isle on it for each key of AREA_SWITCHES. The isles look
 * after themselves from then on; this view just places them and sets where the scroll begins.
 */
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, image, type PartsOf, scroller, skin } from "@/engine";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { AREA_SWITCHES } from "../protocol";
import { GodsPlaneAreaItem } from "./GodsPlaneAreaItem";
import { AREA_PLACES, FIRST_SCROLL, ISLE_SIZE, MAP_SIZE } from "./planeLayout";

const mapSkin = skin("GodsPlaneView", () => {
  const map = group(MAP_SIZE, image({ ...MAP_SIZE, source: sceneryName("gods_plane") }));
  const mapScroller = scroller({ ...FILL, alpha: 0 }, map);
  return { root: group(FILL, mapScroller), parts: { map, mapScroller } };
});

/** The plane's map: its areas climb towards the sky. */
export class GodsPlaneView extends BaseUI<PartsOf<typeof mapSkin>> {
  constructor() {
    super("GodsPlaneView", mapSkin);
  }

  protected override initData(): void {
    const { map, mapScroller } = this.parts;
    for (const area of Object.keys(AREA_SWITCHES).map(Number)) {
      const { x, y } = AREA_PLACES[area] ?? { x: 0, y: 0 };
      // The places give the middle of an isle, while x and y set its corner. Area 1 at 340, 1120
      // with a size of 240 lands at 220, 1000.
      map.addChild(new GodsPlaneAreaItem(area)).set({ x: x - ISLE_SIZE / 2, y: y - ISLE_SIZE / 2 });
    }
    mapScroller.scrollV = FIRST_SCROLL;
    // So that the first picture shows the map already scrolled.
    ClockManager.setTimeout(() => mapScroller.set({ alpha: 1 }), this, 0);
  }
}
