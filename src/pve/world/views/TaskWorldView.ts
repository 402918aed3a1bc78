import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { checkByName } from "@/core/redpoint/RedPointUtils";
import { openByName } from "@/core/switches/SwitchHelps";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type PartsOf, scroller, skin } from "@/engine";
import { roundButton, spacing } from "@/widgets/theme";
import { worldPicture } from "../roadLayout";
import { TaskWorldChapterPop } from "./TaskWorldChapterPop";
import { TaskWorldMapView } from "./TaskWorldMapView";

/** Scrolled further than this, the door itself is leaving the view, and a button stands in for it. */
const DOOR_IN_SIGHT = 100;

const taskWorldViewSkin = skin("TaskWorldView", () => {
  const mapView = new TaskWorldMapView();
  const mapScroller = scroller(mapView).set(FILL);
  const doorBtn = roundButton(worldPicture("door"), "world_door", { right: spacing.lg, top: spacing.md });
  return { root: group(FILL, mapScroller, doorBtn), parts: { mapView, mapScroller, doorBtn } };
});

const openDoor = () => openByName("openSpacetimeDoor");

/** The long map of all world chapters. It opens at its foot, and leads up to the space-time door. */
export class TaskWorldView extends BaseUI<PartsOf<typeof taskWorldViewSkin>> {
  constructor() {
    super("TaskWorldView", taskWorldViewSkin);
  }

  protected override initData(): void {
    const { mapView, mapScroller, doorBtn } = this.parts;
    for (const [chapter, place] of mapView.places) {
      this.onTap(place, () => App.ui.popup("WorldFrame", TaskWorldChapterPop, null, chapter));
    }
    this.onTap(mapView.door, openDoor);
    this.onTap(doorBtn, openDoor);
    this.addEnginEvent(mapScroller, "scroll", () => doorBtn.set({ visible: mapScroller.scrollV > DOOR_IN_SIGHT }));
    bindRedPoint(doorBtn, () => checkByName("checkTimeDoorRp"), [GEvent.FUNC_OPEN_CHANGE, GEvent.SPACE_TIME_TASK]);
    mapScroller.scrollV = Number.POSITIVE_INFINITY;
  }
}
