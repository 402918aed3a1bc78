import { defineFeature } from "@/core/features/defineFeature";
import type { GuideView } from "@/core/guide/GuideView";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { bindSlot } from "@/mainui/bindSlot";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { admitsToTab } from "./addRoadTab";
import { RoadSwitch, RoadTab } from "./protocol";
import { modesDot } from "./roadModes";
import type { FairyRoadFrame } from "./views/FairyRoadFrame";

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** `tab` is a `RoadTab`, and `param` goes to its page. */
    openFairyRoad(tab?: number, param?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FairyRoadFrame: FairyRoadFrame;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.FairyRoad]: [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined];
  }
}

export default defineFeature({
  frames: { [UIConst.FAIRY_ROAD]: () => import("./views/FairyRoadFrame") },
  register() {
    addOpenHelpers({
      openFairyRoad: openHelper({
        screen: UIConst.FAIRY_ROAD,
        switches: [RoadSwitch.Road],
        allows: admitsToTab,
      }),
    });
    functionEntries.register(RoadSwitch.Road, () => SwitchHelps.openFairyRoad());
    functionEntries.register(RoadSwitch.TimeDoor, () => SwitchHelps.openFairyRoad(RoadTab.TimeDoor));
  },
  start() {
    // Only now have all the modes and tabs joined the road.
    const dot = hubRedDot(UIConst.FAIRY_ROAD, modesDot());
    bindSlot("pvpBtn", { click: () => SwitchHelps.openFairyRoad(), dot: dot.check, events: dot.events });
  },
});
