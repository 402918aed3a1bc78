import { benchSwaps } from "@/battle/debug/BattleDebugData";
import { summonTypeSlot } from "@/battle/formulas/fightSlots";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { Companions } from "./Companions";
import { isSummonType } from "./rules";
import { ShikigamiMsgProxy } from "./ShikigamiMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    /** The part of `App.shikigami` that the first fight needs. Once that one is there, both are the same. */
    companions: Companions;
  }
}

function setLineUp(lineUp: Companions["fightShikigami"]): void {
  App.companions.fightShikigami = lineUp;
  DispatcherManager.dispatch(GEvent.SHIKIGAMI_ATTR);
}

export default defineFeature({
  models: () => ({ companions: new Companions() }),
  proxies: [ShikigamiMsgProxy],
  register() {
    summonTypeSlot.fill(isSummonType);
    benchSwaps.register("shikigami", () => {
      const { fightShikigami } = App.companions;
      setLineUp({});
      return () => setLineUp(fightShikigami);
    });
  },
});
