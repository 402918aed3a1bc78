/*
 * Puts the map into a scroller and turns taps on it into the door or a chapter pop. A round button
 * does the same as the door on the map and is shown or hidden by the scroll position. The view
 * opens at the bottom, where the first chapters are.
 */
import { App } from "@/core/App";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { DisplayQuality } from "@/core/settings/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type PartsOf, scroller, skin } from "@/engine";
import { roundButton, spacing } from "@/widgets/theme";
import { mapDot } from "../redPoints";
import { worldPicture } from "../roadLayout";
import { WorldEffect } from "../worldEffects";
import { TaskWorldChapterPop } from "./TaskWorldChapterPop";
import { DOOR, type MapPlace, TaskWorldMapView } from "./TaskWorldMapView";

/** Scrolled further than this, the door itself is leaving the view, and a button stands in for it. */
const DOOR_IN_SIGHT = 100;
/**
 * Out of the layout, since the clouds merely lie over the map.
 */
const CLOUD_PLACE = { x: 250, y: 320, includeInLayout: false };

const taskWorldViewSkin = skin("TaskWorldView", () => {
  const mapView = new TaskWorldMapView();
  const mapScroller = scroller(mapView).set(FILL);
  const doorBtn = roundButton(worldPicture("door"), "world_door", { right: spacing.lg, top: spacing.md });
  return { root: group(FILL, mapScroller, doorBtn), parts: { mapView, mapScroller, doorBtn } };
});

/**
 * Shared by the map and the door button. An index without an item gives undefined, and then
 * nothing opens.
 */
function visit(place: MapPlace | undefined): void {
  if (place === DOOR) SwitchHelps.openSpacetimeDoor();
  else if (place) App.ui.popup("WorldFrame", TaskWorldChapterPop, null, place);
}

/** The long map of all world chapters. It opens at its foot, and leads up to the space-time door. */
export class TaskWorldView extends BaseUI<PartsOf<typeof taskWorldViewSkin>> {
  constructor() {
    super("TaskWorldView", taskWorldViewSkin);
  }

  protected override initData(): void {
    const { mapView, mapScroller, doorBtn } = this.parts;
    this.addEnginEvent(mapView, "itemTap", (index) => visit(mapView.dataProvider.getItemAt(index)));
    // At a scroll position of 100 the button is still hidden, and just beyond it appears.
    const showDoorBtn = () => doorBtn.set({ visible: mapScroller.scrollV > DOOR_IN_SIGHT });
    this.onTap(doorBtn, () => visit(DOOR));
    this.addEnginEvent(mapScroller, "scroll", showDoorBtn);
    bindRedPoint(doorBtn, mapDot.check, mapDot.events);
    // Relies on the scroller to limit the position to its end, so the height of the map needn't be
    // known here.
    mapScroller.scrollV = Number.POSITIVE_INFINITY;
    // Sets the first state by hand, so that the button is right without waiting for a scroll
    // event.
    showDoorBtn();
    // Stays at the end, because this early return is meant to skip nothing but the clouds.
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    this.addChild(App.uiEffFactory.getMovieEffect().set(CLOUD_PLACE)).play(WorldEffect.zongmen_yun);
  }
}
