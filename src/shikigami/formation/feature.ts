/*
 * Plugs the formations into the app: the model as `App.zhenfa`, the message proxy, the pop-up, the
 * red dots and the ways to open it. The `declare module` blocks tell the type checker about the
 * members that the definition below supplies at run time, so each pair has to be changed together.
 * Both the function entry and the jump go through `openZhenFa`, which holds the check of the
 * switch.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { ShikigamiJump, ShikigamiSwitch } from "../model/protocol";
import { FormationTab, ZhenFaType } from "./protocol";
import { zhenFaChecks } from "./redPoints";
import { SkgmZhenFaManager } from "./SkgmZhenFaManager";
import { SkgmZhenFaMsgProxy } from "./SkgmZhenFaMsgProxy";
import type { SkgmZhenFaPop } from "./views/SkgmZhenFaPop";

/**
 * The alias is needed because an interface can extend a named type but not a bare `typeof`. A
 * check added to `zhenFaChecks` thus gets its type without further work.
 */
type ZhenFaChecks = typeof zhenFaChecks;

declare module "@/core/App" {
  interface AppMembers {
    zhenfa: SkgmZhenFaManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ZhenFaChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens the formations at a `FormationTab`. */
    openZhenFa(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    SkgmZhenFaPop: SkgmZhenFaPop;
  }
}

export default defineFeature({
  models: () => ({ zhenfa: SkgmZhenFaManager.instance }),
  proxies: [SkgmZhenFaMsgProxy],
  popups: { SkgmZhenFaPop: () => import("./views/SkgmZhenFaPop") },
  register() {
    addRedPointChecks(zhenFaChecks);
    // Grade and step are separate types in the upgrade table, so each is registered with its own
    // reader, which asks `App.zhenfa` at the time of the call.
    addGrowthOwner(ZhenFaType.Grade, { star: (formation) => App.zhenfa.getZhenFaGrade(formation) });
    addGrowthOwner(ZhenFaType.Step, { star: (formation) => App.zhenfa.getZhenFaStep(formation) });
    addOpenHelpers({
      openZhenFa(tab) {
        // With the switch closed the call does nothing. `void` marks that the result of the
        // opening is not awaited.
        if (isopen(ShikigamiSwitch.Formation)) void App.ui.showPopupByName("SkgmZhenFaPop", [tab], UIConst.SHIKIGAMI);
      },
    });
    functionEntries.register(ShikigamiSwitch.Formation, () => SwitchHelps.openZhenFa());
    // The jump lands on the steps tab, and its `canGrow` is the check for grades and breaks, not
    // the one for placing cards.
    addJump(ShikigamiJump.Formations, () => SwitchHelps.openZhenFa(FormationTab.Steps), {
      openType: ShikigamiSwitch.Formation,
      canGrow: zhenFaChecks.checkSkgmZfUpgradeRp,
    });
  },
});
