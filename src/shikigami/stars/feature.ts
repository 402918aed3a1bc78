/*
 * Registers the stars page with the shared systems: popups, red-point checks, the tab and the
 * answers about companions' cards for the growth code. The views are imported as types or through
 * dynamic imports, so registering does not load them. starChecks and STAR_EVENTS are loaded at
 * once, as the tab's dot is worked out from them without the page's own code.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addShikigamiPage } from "../frame/addShikigamiPage";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import type { SkgmGiftPop } from "../frame/views/SkgmGiftPop";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "../model/protocol";
import { albumAnswers } from "./albumAnswers";
import { STAR_EVENTS, starChecks } from "./redPoints";
import type { ShikigamiAttrPop } from "./views/ShikigamiAttrPop";
import type { SkgAwakePopUI } from "./views/SkgAwakePopUI";

type StarChecks = typeof starChecks;

/**
 * The interface takes its members from starChecks itself, so a check added there is known to
 * callers without a second declaration here.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends StarChecks {}
}

/**
 * These names must match the keys under popups below, since popups can also be opened by name.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    ShikigamiAttrPop: ShikigamiAttrPop;
    SkgAwakePopUI: SkgAwakePopUI;
    SkgmGiftPop: SkgmGiftPop;
  }
}

export default defineFeature({
  popups: {
    ShikigamiAttrPop: () => import("./views/ShikigamiAttrPop"),
    SkgAwakePopUI: () => import("./views/SkgAwakePopUI"),
    SkgmGiftPop: () => import("../frame/views/SkgmGiftPop"),
  },
  register() {
    addGrowthOwner(SkgmType.Card, albumAnswers);
    addRedPointChecks(starChecks);
    addShikigamiPage({
      key: ShikigamiPage.Stars,
      switchId: ShikigamiSwitch.Stars,
      jump: ShikigamiJump.Stars,
      label: "skgm_tab_stars",
      page: lazyPage("ShikigamiUpstar", () => import("./views/ShikigamiUpstar")),
      redDot: { check: starChecks.checkSKMPageRed2, events: STAR_EVENTS },
    });
  },
});
