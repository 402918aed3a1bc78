/*
 * Lays out up to six camps of one area on a map, joins them with path lines and offers a button
 * for the area's output. initData builds lines and items once; after that GODS_SPACE_EXPEDITION
 * just relights the lines here, as each item refreshes itself. The two steps share the paths
 * array, which keeps the lines in camp order for lightPath.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { isopen } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { XY } from "@/core/utils/GMath";
import { FILL, group, type PartsOf, type Rect, skin } from "@/engine";
import { lightPath, pathLine } from "@/widgets/kit/pathLine";
import { roundButton } from "@/widgets/theme";
import { PlaneSwitch } from "../../godsPlane/protocol";
import { EXPEDITION_EVENTS, spaceChecks } from "../redPoints";
import { CAMP_SIZE, spaceArt } from "../spaceArt";
import { GodsSpaceExpeditionCampItem } from "./GodsSpaceExpeditionCampItem";
import { GodsSpaceExpeditionOffPop } from "./GodsSpaceExpeditionPlayFrame";

/** Where the camps of an area stand: a zigzag from the foot of the map up. */
const PLACES = [
  { x: 60, y: 33 },
  { x: 280, y: -30 },
  { x: 94, y: -93 },
  { x: 268, y: -98 },
  { x: 36, y: -231 },
  { x: 279, y: -222 },
];
/** The map is higher than the places were measured on. */
const STRETCH = 2;
const MAP = { width: 466, height: 690, foot: 470 };
/** The middle of the isle in the picture of a camp. */
const ISLE = { x: CAMP_SIZE / 2, y: 96 };

/**
 * A place's y counts from the foot of the map and is negative upwards. Place 4 has y -231, so it
 * lands at 470 + 2 * -231 = 8, just below the upper edge; place 0 lands at 470 + 66 = 536. An
 * index without a place falls back to x 0 at the foot.
 */
function placeOf(index: number): XY {
  const { x, y } = PLACES[index] ?? { x: 0, y: 0 };
  return { x, y: MAP.foot + STRETCH * y };
}

function isleOf(index: number): XY {
  const { x, y } = placeOf(index);
  return { x: x + ISLE.x, y: y + ISLE.y };
}

const viewSkin = (area: number) =>
  skin("GodsSpaceExpeditionCampView", () => {
    const campGroup = group({ horizontalCenter: 0, bottom: 40, width: MAP.width, height: MAP.height });
    const outputBtn = roundButton(spaceArt.output(area), "timeplay14");
    return {
      root: group(FILL, campGroup, group({ right: 14, top: 14, width: 80 }, outputBtn)),
      parts: { campGroup, outputBtn },
    };
  });

/** The camps of an area, each behind the one before it, and what they put out. */
export class GodsSpaceExpeditionCampView extends BaseUI<PartsOf<ReturnType<typeof viewSkin>>> {
  private readonly paths: Rect[] = [];

  constructor(private readonly area: number) {
    super("GodsSpaceExpeditionCampView", viewSkin(area));
  }

  protected override initEvent(): void {
    const { outputBtn } = this.parts;
    this.onTap(outputBtn, () => {
      // The switch is tested again at the tap, because the button's visibility is set just once,
      // in initData.
      if (isopen(PlaneSwitch.GodsSpaceOutput)) App.ui.popup(null, GodsSpaceExpeditionOffPop, null, this.area);
    });
    bindRedPoint(outputBtn, () => spaceChecks.checkGodsSpaceExpeditionOutputRp(this.area), EXPEDITION_EVENTS);
    this.refreshOn([GEvent.GODS_SPACE_EXPEDITION], this.updateCampView);
  }

  protected override initData(): void {
    const { campGroup, outputBtn } = this.parts;
    outputBtn.visible = isopen(PlaneSwitch.GodsSpaceOutput, false);
    // Camps beyond the last place are left out, as they would pile up at the fallback place.
    const camps = App.gsm.campsOfArea(this.area).slice(0, PLACES.length);
    for (const index of camps.slice(1).keys()) {
      this.paths.push(campGroup.addChild(pathLine(isleOf(index), isleOf(index + 1))));
    }
    for (const [index, camp] of camps.entries()) {
      campGroup.addChild(new GodsSpaceExpeditionCampItem(camp, camps[index - 1]).set(placeOf(index)));
    }
    this.updateCampView();
  }

  private updateCampView(): void {
    lightPath(this.paths, App.gsm.getFinishCampNum(this.area));
  }
}
