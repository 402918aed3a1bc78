/*
 * Describes the hub's tabs for rebirth, houses, roots and fairies, and registers them with the
 * hub. Each entry joins a page, which is imported lazily, to a red dot made of a check and the
 * events that make it ask again. `addTurnupTabs` has to run for any of them to reach the hub.
 */
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { TurnupSwitch, TurnupTab } from "./protocol";
import {
  FAIRY_EVENTS,
  HOUSE_EVENTS,
  hasPassReward,
  PASS_EVENTS,
  REBIRTH_EVENTS,
  ROOT_EVENTS,
  turnupChecks,
} from "./redPoints";

const TABS: readonly Tab[] = [
  {
    key: TurnupTab.Rebirth,
    name: "rebirthTab",
    label: "turnup_tab_rebirth",
    background: sceneryName("rebirth"),
    page: lazyPage("RebirthView", () => import("./views/rebirth/RebirthView")),
    redDot: {
      // The pass has events of its own, so both lists are joined below; without the second, a
      // change to the pass alone would not refresh the dot.
      check: () => turnupChecks.checkTurnRebirthTogRed() || hasPassReward(),
      events: [...REBIRTH_EVENTS, ...PASS_EVENTS],
    },
  },
  {
    key: TurnupTab.Houses,
    name: "houseTab",
    label: "turnup_tab_houses",
    background: sceneryName("houses"),
    switchId: TurnupSwitch.Houses,
    teaser: true,
    page: lazyPage("TurnupHouseView", () => import("./views/houses/TurnupHouseView")),
    redDot: {
      // Covers stock that waits to be collected as well as fighters and veins that could be
      // improved.
      check: () => turnupChecks.checkThouseRedPoint() || turnupChecks.checkThouseItemRedPoint(),
      events: HOUSE_EVENTS,
    },
  },
  {
    key: TurnupTab.Roots,
    name: "rootTab",
    label: "turnup_tab_roots",
    background: sceneryName("roots"),
    switchId: TurnupSwitch.Roots,
    teaser: true,
    page: lazyPage("LingGenView", () => import("./views/roots/LingGenView")),
    redDot: { check: turnupChecks.checkLinggenRP, events: ROOT_EVENTS },
  },
  {
    key: TurnupTab.Fairies,
    name: "fairyTab",
    label: "turnup_tab_fairies",
    background: sceneryName("fairies"),
    switchId: TurnupSwitch.Fairies,
    page: lazyPage("SearchFairyView", () => import("./views/fairies/SearchFairyView")),
    redDot: { check: turnupChecks.checkSearchFairyRp, events: FAIRY_EVENTS },
  },
];

/** Each has its place by its key, so that the tabs of other features can stand between them. */
export function addTurnupTabs(): void {
  // Adds a copy with its order, so `TABS` stays unchanged. A tab with key 3 gets order 3, wherever
  // it stands in the list.
  for (const tab of TABS) addHubTab(UIConst.TURNUP, { ...tab, order: Number(tab.key) });
}
