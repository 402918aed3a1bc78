/*
 * Joins the growth pages to the rest of the game. The declarations widen the shared types, and
 * register then adds the matching objects: the cost formulas, the red point checks, the opener of
 * results, the owners of growth and at last the pages. The views and the win popup are loaded by
 * import calls when they are asked for, while the map controller, the checks and the costs come
 * along with this module.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { FIGHT_MAP_BARS } from "@/mainui/BarType";
import { CampType } from "@/pve/campaign/camps";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { addFairyPage } from "../frame/fairyPages";
import { Fairy, FairySwitch, FairyTrack } from "../protocol";
import { MapStarOceanObiter } from "./ocean/MapStarOceanObiter";
import type { StarOceanWinFrame } from "./ocean/StarOceanWinFrame";
import { growthChecks } from "./redPoints";
import { growthCosts } from "./rules/costs";

/**
 * Taken from the object itself, so a new check in growthChecks is known to the shared type without
 * a second list.
 */
type GrowthChecks = typeof growthChecks;
type GrowthCosts = typeof growthCosts;

/**
 * This widens only the type. The formulas themselves get there through addFormulas in register;
 * without that call they would compile but not be found.
 */
declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas extends GrowthCosts {}
}
/**
 * The same holds for the checks, which addRedPointChecks puts in place.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends GrowthChecks {}
}
/**
 * The class is imported as a type only, so naming it here does not load the popup ahead of time.
 * The key must be the same as the one under popups below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    StarOceanWinFrame: StarOceanWinFrame;
  }
}

/** Every dot of these pages may also change when the player gains the fairy, or goods. */
const dot = (check: () => boolean, ...events: EventName[]): Tab["redDot"] => ({
  check,
  events: [GEvent.FIND_FAIRY, GEvent.GOODS_UPDATE, ...events],
});

/**
 * Pairs and not a map by fairy, because one fairy may own several tabs: GodWares stands here
 * twice, for its wares and for the ocean. The ocean tab also has a switch of its own and an order.
 */
const PAGES: readonly [fairy: Fairy, tab: Tab][] = [
  [
    Fairy.Dragons,
    {
      key: "dragons",
      label: "ff_tab_dragons",
      background: sceneryName("fairy_dragons"),
      page: lazyPage("FindFairyDragonView", () => import("./fed/views/FindFairyDragonView")),
      redDot: dot(growthChecks.checkFindFairyDragonRp, GEvent.FIND_FAIRY_DRAGON, GEvent.PLAYER_ATTR_UPDATE),
    },
  ],
  [
    Fairy.TenBodies,
    {
      key: "bodies",
      label: "ff_tab_bodies",
      background: sceneryName("fairy_bodies"),
      page: lazyPage("FindFairyTenAvatarView", () => import("./fed/views/FindFairyTenAvatarView")),
      redDot: dot(growthChecks.checkFindFairyTenBodyRp, GEvent.FIND_FAIRY_TEN_AVATAR, GEvent.TOTAL_FIGHT_CHANGE),
    },
  ],
  [
    Fairy.GodRules,
    {
      key: "rules",
      label: "ff_tab_rules",
      background: sceneryName("fairy_rules"),
      page: lazyPage("FindFairyGodRuleView", () => import("./godRules/FindFairyGodRuleView")),
      redDot: dot(growthChecks.checkFFGodRuleRp, GEvent.FIND_FAIRY_GOD_RULE, GEvent.PLAYER_ATTR_UPDATE),
    },
  ],
  [
    Fairy.FiveRays,
    {
      key: "rays",
      label: "ff_tab_rays",
      background: sceneryName("fairy_rays"),
      page: lazyPage("FindFairyFiveRayView", () => import("./fiveRays/FindFairyFiveRayView")),
      redDot: dot(growthChecks.checkFFFiveRayRp, GEvent.FIND_FAIRY_FIVE_RAY, GEvent.PLAYER_ATTR_UPDATE),
    },
  ],
  [
    Fairy.MicroCosms,
    {
      key: "cosms",
      label: "ff_tab_cosms",
      background: sceneryName("fairy_cosms"),
      page: lazyPage("FindFairyMicroCosmView", () => import("./cosms/FindFairyMicroCosmView")),
      redDot: dot(growthChecks.checkFFMicroCosmRp, GEvent.FIND_FAIRY_MICRO_COSM),
    },
  ],
  [
    Fairy.GodWares,
    {
      key: "wares",
      label: "ff_tab_wares",
      background: sceneryName("fairy_wares"),
      page: lazyPage("FindFairyGodWareView", () => import("./godWares/FindFairyGodWareView")),
      redDot: dot(growthChecks.checkFFGodWareRp, GEvent.FIND_FAIRY_GOD_WARE),
    },
  ],
  [
    Fairy.GodWares,
    {
      key: "ocean",
      label: "ff_tab_ocean",
      background: sceneryName("fairy_ocean"),
      order: 1,
      switchId: FairySwitch.StarOcean,
      page: lazyPage("FFStarOceanView", () => import("./ocean/FFStarOceanView")),
      redDot: dot(growthChecks.checkFFStarOceanRp, GEvent.FIND_FAIRY_STAR_OCEAN, GEvent.TOTAL_FIGHT_CHANGE),
    },
  ],
];

/**
 * The camp type that picks the map controller here is the same one for which register adds the
 * opener of results, so a change of camp must touch both.
 */
export default defineFeature({
  popups: { StarOceanWinFrame: () => import("./ocean/StarOceanWinFrame") },
  maps: {
    [CampType.StarOcean]: {
      controller: MapStarOceanObiter,
      huituRebirth: true,
      hiddenBars: FIGHT_MAP_BARS,
      mapName: "none",
    },
  },
  register() {
    addFormulas(growthCosts);
    addRedPointChecks(growthChecks);
    // The popup is named by its key, which must match the entry under popups and the declaration
    // above.
    addResultOpener([CampType.StarOcean], byOutcome("StarOceanWinFrame"));
    // App.ff is read inside the callback, at the moment someone asks. So the answer is the grade
    // of that moment, and App.ff need not be ready when this runs.
    addGrowthOwner(FairyTrack.Dragons, { star: (dragon) => App.ff.getGradeBySub(dragon) });
    addGrowthOwner(FairyTrack.TenBodies, { star: (body) => App.ff.getTenAvatarBySub(body) });
    addGrowthOwner(FairyTrack.GodWares, { star: (ware) => App.ff.getGodWareGradeBySub(ware) });
    // Wares have two owners, as grade and step are separate tracks under the same id: ware 3 may
    // answer 12 for its grade and 2 for its step. The small microcosms below are split in the same
    // way.
    addGrowthOwner(FairyTrack.GodWareSteps, { star: (ware) => App.ff.getGodWareStepBySub(ware) });
    addGrowthOwner(FairyTrack.MicroCosms, { star: (cosm) => App.ff.getMicroCosmGradeBySub(cosm) });
    addGrowthOwner(FairyTrack.MicroCosmSteps, { star: (cosm) => App.ff.getMicroCosmStepBySub(cosm) });
    // The id is left out here, since only one big microcosm exists.
    addGrowthOwner(FairyTrack.BigMicroCosm, { star: () => App.ff.getMicroCosmBigStep() });
    // Pages are added in the order of the list, so the wares come before the ocean of the same
    // fairy.
    for (const [fairy, tab] of PAGES) addFairyPage(fairy, tab);
  },
});
