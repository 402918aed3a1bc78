import { summonTypeSlot } from "@/battle/formulas/fightSlots";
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

export default defineFeature({
  models: () => ({ companions: new Companions() }),
  proxies: [ShikigamiMsgProxy],
  register: () => summonTypeSlot.fill(isSummonType),
});
