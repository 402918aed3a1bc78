/*
 * Declares the fairy road to the game: its model, message proxy, screens, skill source and guides,
 * together with the type declarations that let other code name them. `register` hooks the road
 * into shared registries such as red points, growth owners, open helpers and the main screen's
 * button. `start` then listens for the events that change the hint bubble. The screens are
 * imported here as types only and loaded by dynamic import, so their code stays out of the initial
 * load.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { RightToolsBar } from "@/mainui/bars/RightToolsBar";
import { bindSlot } from "@/mainui/bindSlot";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { addRoadDoors } from "./addRoadDoors";
import { admitsToTab } from "./addRoadTab";
import { FairyRoadManager } from "./FairyRoadManager";
import { FairyRoadMsgProxy } from "./FairyRoadMsgProxy";
import { NoviceNodeFairyRoad, NoviceNodePrestigePvp } from "./guideNodes";
import { RoadSwitch, RoadTrack } from "./protocol";
import { roadChecks } from "./redPoints";
import { homeDot } from "./roadModes";
import { roadSkillSource } from "./roadSkillSource";
import type { FairyRoadBodyEquipAttrPop } from "./views/equip/FairyRoadBodyEquipAttrPop";
import type { FairyRoadBodyFrame } from "./views/equip/FairyRoadBodyFrame";
import type { FairyRoadFrame } from "./views/FairyRoadFrame";
import type { FairyRoadGiftFrame } from "./views/gifts/FairyRoadGiftFrame";
import type { FairyRoadAttrPop, FairyRoadUpstepAttrPop } from "./views/growth/attrPops";
import type { FairyRoadJoinPop } from "./views/growth/FairyRoadJoinPop";
import type { FairyRoadSkillPop } from "./views/growth/FairyRoadSkillPop";

/**
 * An interface can extend a named type but not a `typeof` expression, so the alias is needed for
 * the declaration of `RedPointChecks` below.
 */
type RoadChecks = typeof roadChecks;

declare module "@/core/App" {
  interface AppMembers {
    fairyroad: FairyRoadManager;
  }
}
/**
 * An empty tuple means that the event carries no arguments; listeners read the new state from
 * `App.fairyroad`.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    FAIRY_ROAD_STEP: [];
    FAIRY_ROAD_SKILL: [];
    FAIRY_ROAD_EQUIP: [];
    FAIRYROADSHOP_UPDATE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // Takes its members from `roadChecks` itself, so a check added there is typed here without a
  // second list.
  interface RedPointChecks extends RoadChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** `tab` is a `RoadTab`, and `param` goes to its page. */
    openFairyRoad(tab?: number, param?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FairyRoadFrame: FairyRoadFrame;
    FairyRoadBodyFrame: FairyRoadBodyFrame;
    FairyRoadGiftFrame: FairyRoadGiftFrame;
  }
  interface Popups {
    FairyRoadJoinPop: FairyRoadJoinPop;
    FairyRoadAttrPop: FairyRoadAttrPop;
    FairyRoadUpstepAttrPop: FairyRoadUpstepAttrPop;
    FairyRoadSkillPop: FairyRoadSkillPop;
    FairyRoadBodyEquipAttrPop: FairyRoadBodyEquipAttrPop;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /**
     * A union told apart by `step`: testing the number also narrows what follows it. Only step 1
     * brings two further values, the tabs and the close button. The others bring one element,
     * which may be undefined.
     */
    [GuideView.FairyRoad]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, wandering: DisplayObject | undefined]
      | [step: 3, warGodHall: DisplayObject | undefined];
  }
}

/** What the hints count is the modes' own: the fights left in wandering. */
const HINT_EVENTS = [GEvent.SEND_OVER, GEvent.CHAPTER_CHANGE, GEvent.FAIRY_ROAD_STEP, GEvent.FAIRY_PVP] as const;

/** The bubble beside the road's button says what is still to be done there. */
function showHint(): void {
  const bar = RightToolsBar.instance;
  // Replaces the contents in place, so whoever holds this array sees the new hints. With two old
  // hints and three new ones, both old ones are removed and the three inserted at the front. An
  // empty result clears the array.
  bar.pvpTips.splice(0, bar.pvpTips.length, ...App.fairyroad.getFairyRoadBtnTips());
  // Has to follow the splice, since the group is updated from the new hints.
  bar.updatePvpGrp();
}

export default defineFeature({
  models: () => ({ fairyroad: FairyRoadManager.instance }),
  proxies: [FairyRoadMsgProxy],
  frames: {
    // The key is a constant shared with the open helper and the hub tabs, so all of them mean the
    // same screen.
    [UIConst.FAIRY_ROAD]: () => import("./views/FairyRoadFrame"),
    FairyRoadBodyFrame: () => import("./views/equip/FairyRoadBodyFrame"),
    FairyRoadGiftFrame: () => import("./views/gifts/FairyRoadGiftFrame"),
  },
  popups: {
    FairyRoadJoinPop: () => import("./views/growth/FairyRoadJoinPop"),
    // Both attribute popups live in one module, so this import and the next resolve to the same
    // file.
    FairyRoadAttrPop: () => import("./views/growth/attrPops"),
    FairyRoadUpstepAttrPop: () => import("./views/growth/attrPops"),
    FairyRoadSkillPop: () => import("./views/growth/FairyRoadSkillPop"),
    FairyRoadBodyEquipAttrPop: () => import("./views/equip/FairyRoadBodyEquipAttrPop"),
  },
  skillSources: [roadSkillSource],
  guides: { [GuideId.FairyRoad]: NoviceNodeFairyRoad, [GuideId.Prestige]: NoviceNodePrestigePvp },
  register() {
    addRedPointChecks(roadChecks);
    // The owner's star is the grade of the body skill, and 0 for one that has not been learnt. The
    // next line does the same for pieces of equipment.
    addGrowthOwner(RoadTrack.BodySkill, { star: (skill) => App.fairyroad.getSkillGradeByType(skill) });
    addGrowthOwner(RoadTrack.BodyEquip, { star: (piece) => App.fairyroad.getEquipGradeByType(piece) });
    // Ties opening the road to its switch, and to `admitsToTab` for the tab asked for, which shows
    // a tip when it refuses. The main button, the jumps and the function entries all go through
    // this helper.
    addOpenHelpers({
      openFairyRoad: openHelper({
        screen: UIConst.FAIRY_ROAD,
        switches: [RoadSwitch.Road],
        allows: admitsToTab,
      }),
    });
    addRoadDoors();
    // The button opens the road without naming a tab. Its dot combines those of the hub's tabs
    // with `homeDot`, which covers the modes and the player's own growth.
    bindSlot("pvpBtn", { click: () => SwitchHelps.openFairyRoad(), dot: hubRedDot(UIConst.FAIRY_ROAD, homeDot) });
  },
  start() {
    // Every event rebuilds the whole list of hints, as any of them may change which conditions are
    // met. Nothing is drawn here directly; the first of these events fills the bubble.
    for (const event of HINT_EVENTS) DispatcherManager.addListener(event, showHint);
  },
});
