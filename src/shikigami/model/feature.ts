import { benchSwaps } from "@/battle/debug/BattleDebugData";
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { summonTypeSlot } from "@/battle/formulas/fightSlots";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { privilegeWatch } from "@/mainui/privilegeWatch";
import { partElementSlot } from "@/role/soul/tips/partElementSlot";
import { skgmFormulas } from "./formulas";
import { addShikigamiOwners } from "./growthOwners";
import { elementLevelOf, isSummonType } from "./rules";
import { ShikigamiManager } from "./ShikigamiManager";
import { ShikigamiMsgProxy } from "./ShikigamiMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    shikigami: ShikigamiManager;
  }
}

type SkgmFormulas = typeof skgmFormulas;

declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas extends SkgmFormulas {}
}

function setLineUp(lineUp: ShikigamiManager["fightShikigami"]): void {
  App.shikigami.fightShikigami = lineUp;
  DispatcherManager.dispatch(GEvent.SHIKIGAMI_ATTR);
}

export default defineFeature({
  models: () => ({ shikigami: ShikigamiManager.instance }),
  proxies: [ShikigamiMsgProxy],
  register() {
    summonTypeSlot.fill(isSummonType);
    addFormulas(skgmFormulas);
    addShikigamiOwners();
    partElementSlot.fill(elementLevelOf);
    privilegeWatch.add(GEvent.SHIKIGAMI_USE_UPDATE);
    benchSwaps.register("shikigami", () => {
      const { fightShikigami } = App.shikigami;
      setLineUp({});
      return () => setLineUp(fightShikigami);
    });
  },
});
