/*
 * Connects the hit log to the fight and to App, and offers it with the bench in the browser's
 * console. Both places get the same singleton, so enabling App.battlelog affects the hits that the
 * fight reports.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { hitLogs } from "../formulas/fightSlots";
import { BattleLogManager } from "./BattleLogManager";

declare module "@/core/App" {
  interface AppMembers {
    battlelog: BattleLogManager;
  }
}

declare global {
  /** For game masters, in the browser's console. */
  var battleTools: { log: BattleLogManager; openBench(): Promise<void> } | undefined;
}

async function openBench(): Promise<void> {
  const { BattleDebugBar } = await import("./BattleDebugBar");
  // Finds a bar that is already open by the name it passes to super, so a second call opens no
  // other.
  if (!App.layer.barLayer.getChildByName("BattleDebugBar")) new BattleDebugBar().show();
}

export default defineFeature({
  register() {
    hitLogs.add(BattleLogManager.instance);
  },
  models: () => ({ battlelog: BattleLogManager.instance }),
  start() {
    const get = () => (App.playerVo.isGM ? { log: App.battlelog, openBench } : undefined);
    // The getter asks isGM at each read. Without configurable, a second start would throw on
    // redefining the property.
    Object.defineProperty(globalThis, "battleTools", { get, configurable: true });
  },
});
