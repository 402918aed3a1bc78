/*
 * Registers RandomMsgProxy and fills clientPvPSlot with a check that asks App.scene anew at every
 * call.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { clientPvPSlot } from "./fightSlots";
import { RandomMsgProxy } from "./RandomMsgProxy";

export default defineFeature({
  proxies: [RandomMsgProxy],
  register: () => clientPvPSlot.fill(() => App.scene.isClientPvPScene()),
});
