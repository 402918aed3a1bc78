/*
 * Connects composing and decomposing with the rest of the game. It makes the manager available as
 * `App.compose`, adds two tabs with their dots to the bag, and the jumps that open them. Other
 * features reach the recipes through what is registered here: a dot check by part, a rule for
 * pieces worth wearing, and two counts by recipe id.
 */
import { App } from "@/core/App";
import type { ForgeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { defineFeature } from "@/core/features/defineFeature";
import { BagType } from "@/core/goods/BagType";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { BagJump, BagTab } from "@/items/bag/BagTab";
import { composerSlot } from "@/items/tips/tipSlots";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { ComposeManager } from "./ComposeManager";
import { checkComposeImmByType } from "./checkComposeImmByType";
import { checkComposeRedPoint } from "./checkComposeRedPoint";
import { crowdingDot } from "./crowding";
import { worthWearing } from "./decomposable";
import { MATERIAL_EVENTS } from "./materialEvents";

/**
 * Types only; the value comes from `models` below, under the same key.
 */
declare module "@/core/App" {
  interface AppMembers {
    compose: ComposeManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Asks the compose screen to show a sub category. */
    COMDISPATCH_DATA: [category: number, sub: number];
    /** The choice of goods to decompose has changed. */
    SMELT_ANALY_CHOOSE: [];
    /** What can be decomposed has changed while the chooser shows. */
    SMELT_ANALY_UPDATE: [resolveList: ForgeTemp[]];
  }
}

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkComposeImmByType(part: number): boolean;
  }
}

/**
 * Lets callers that know only an id use counts that need a recipe. An id without a recipe gives 0,
 * and `count` is not called.
 */
function byRecipeId(count: (recipe: ForgeTemp) => number): (id: number) => number {
  return (id) => {
    const recipe = TemplateManager.getComposeTempById(id);
    return recipe ? count(recipe) : 0;
  };
}

export default defineFeature({
  models: () => ({ compose: ComposeManager.instance }),
  register() {
    addRedPointChecks({ checkComposeImmByType });
    // `spareCount` subtracts the pieces that pass this test: of 5 held with 2 worth wearing, 3 are
    // spare. A bag without such a rule keeps nothing back.
    worthWearing.register(BagType.Equipment, (piece) => App.goods.isWorthWearing(piece));
    addHubTab(UIConst.BAG, {
      key: BagTab.Compose,
      order: 3,
      name: "composeTabBtn",
      label: "bag_compose",
      page: lazyPage("SmeCompoundView", () => import("./views/SmeCompoundView")),
      redDot: { check: checkComposeRedPoint, events: MATERIAL_EVENTS },
    });
    // This dot brings its own events, as it depends on a full equipment bag and not on what can be
    // made.
    addHubTab(UIConst.BAG, {
      key: BagTab.Decompose,
      order: 4,
      name: "decomposeTabBtn",
      label: "bag_decompose",
      page: lazyPage("SmeltingAnalysisView", () => import("./views/SmeltingAnalysisView")),
      redDot: crowdingDot,
    });
    addJump(BagJump.Compose, () => SwitchHelps.openBag(BagTab.Compose), { page: UIConst.BAG });
    addJump(BagJump.Decompose, () => SwitchHelps.openBag(BagTab.Decompose), { page: UIConst.BAG });
    composerSlot.fill({
      getComposeNum: byRecipeId((recipe) => App.compose.getComposeNum(recipe)),
      getComposeNeedCount: byRecipeId((recipe) => App.compose.getComposeNeedCount(recipe)),
    });
  },
});
