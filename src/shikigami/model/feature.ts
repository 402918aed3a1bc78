import { type BenchCompanions, benchCompanionsSlot, benchSwaps } from "@/battle/debug/BattleDebugData";
import { summonTypeSlot } from "@/battle/formulas/fightSlots";
import { App } from "@/core/App";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { Companions } from "./Companions";
import { SkgmType } from "./protocol";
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

/** The player's own line-up, while the battle bench runs. */
let benched: Companions["fightShikigami"] = {};

const benchCompanions: BenchCompanions = {
  nameOf: (slot) => UpgradeTempCate.getTempByParams(SkgmType.Card, benched[slot]?.s ?? 0, 1)?.name,
  lineUp: (slots) => setLineUp(Object.fromEntries(Object.entries(benched).filter(([slot]) => slots.has(Number(slot))))),
};

export default defineFeature({
  models: () => ({ companions: new Companions() }),
  proxies: [ShikigamiMsgProxy],
  register() {
    summonTypeSlot.fill(isSummonType);
    benchCompanionsSlot.fill(benchCompanions);
    benchSwaps.register("shikigami", () => {
      benched = App.companions.fightShikigami;
      setLineUp({});
      return () => setLineUp(benched);
    });
  },
});
