/*
 * Plugs the enlivener and its equipment into the game. The feature declares the model, a proxy for
 * the cards and one for the equipment, the frame and the tips popup, while `register` adds the
 * checks, conditions, links and buttons. The cards go through the shared card helpers, and the
 * equipment gets its own tab, jump and tip route on top. Both share one model, since the equipment
 * hangs on `EnlivenerManager` as `equip`.
 */
import { addPieceCondition } from "@/advance/sets/addPieceCondition";
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { systemDot } from "@/advance/shared/systemDots";
import { trackSkillSource } from "@/advance/shared/trackSkillSource";
import { trumpEntries } from "@/advance/trump/trumpEntries";
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { EnlivenerManager } from "./EnlivenerManager";
import { EnlivenerEquipMsgProxy, EnlivenerMsgProxy } from "./EnlivenerMsgProxy";
import { enlivenerSystem } from "./enlivenerSystem";
import { getEnlivenerEquipUpAttr } from "./getEnlivenerEquipUpAttr";
import { EnlivenerJump, EnlivenerType, EQUIP_TAB, GRADE_CONDITION } from "./protocol";
import { enlivenerChecks } from "./redPoints";
import type { EnlivenerEquipTips } from "./views/EnlivenerEquipTips";
import type { EnlivenerFrame } from "./views/EnlivenerFrame";

declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas {
    getEnlivenerEquipUpAttr: typeof getEnlivenerEquipUpAttr;
  }
}

declare module "@/core/App" {
  interface AppMembers {
    el: EnlivenerManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    EnlivenerFrame: EnlivenerFrame;
  }
  // The tip route in `register` uses this same name, so the two have to change together.
  interface Popups {
    EnlivenerEquipTips: EnlivenerEquipTips;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openEnlivenerFrame(): void;
  }
}

/**
 * How many grades make up one step in the text of the grade condition.
 */
const GRADES_PER_STEP = 10;

export default defineFeature({
  models: () => ({ el: EnlivenerManager.instance }),
  proxies: [EnlivenerMsgProxy, EnlivenerEquipMsgProxy],
  frames: { [UIConst.ENLIVENER]: () => import("./views/EnlivenerFrame") },
  popups: { EnlivenerEquipTips: () => import("./views/EnlivenerEquipTips") },
  skillSources: [trackSkillSource(EnlivenerManager.instance, { sort: 7, skinEffect: "eff" })],
  register() {
    const model = EnlivenerManager.instance;
    addCardSystem(model);
    // Makes the equipment's growth formula available by name among the battle formulas.
    addFormulas({ getEnlivenerEquipUpAttr });
    addRedPointChecks(enlivenerChecks);
    addPieceCondition(model.equip);
    // Made before the open helper and the trump entry, which both hand it on.
    const openEnlivenerFrame = addCardEntrances(enlivenerSystem, EnlivenerJump);
    addOpenHelpers({ openEnlivenerFrame });
    // Opens the frame on the tab that `EQUIP_TAB` names, so it relies on the hub tab below having
    // the same key. `canGrow` uses the same check as that tab's red dot, so link and dot agree.
    addJump(EnlivenerJump.equip, () => App.ui.open(UIConst.ENLIVENER, EQUIP_TAB), {
      openType: enlivenerSystem.switchId,
      page: UIConst.ENLIVENER,
      canGrow: enlivenerChecks.checkElEquipRed,
    });
    // The view is imported on demand. The dot comes with the equipment's own events, since its
    // state changes apart from that of the cards.
    addHubTab(UIConst.ENLIVENER, {
      key: EQUIP_TAB,
      label: "enlivener_equip",
      title: enlivenerSystem.texts.name,
      page: lazyPage("EnlivenerEquipView", () => import("./views/EnlivenerEquipView")),
      redDot: { check: enlivenerChecks.checkElEquipRed, events: model.equip.events },
    });
    tipRoutes.register("EnlivenerEquipTips", {
      // An item without a template compares as undefined and is left to other routes.
      serves: ({ templateInfo }) => templateInfo?.masttype === EnlivenerType.piece,
    });
    // Progress counts single grades, while the text names the step: 25 gives 3, as does 30, and 31
    // gives 4.
    addCondition(GRADE_CONDITION, {
      progress: () => App.el.getGrade(),
      text: (grade) => Language.getString("el_6", Math.ceil(grade / GRADES_PER_STEP)),
    });
    trumpEntries.register("enlivener", {
      switchId: enlivenerSystem.switchId,
      races: enlivenerSystem.races,
      open: openEnlivenerFrame,
      // Reads the model when called, so the total follows later star changes.
      stars: () => App.el.totalStars(),
      redDot: systemDot(model),
    });
  },
});
