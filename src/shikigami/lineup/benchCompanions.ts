/*
 * Puts the player's line-up aside while the battle bench runs, and lets the bench field chosen
 * slots of it. The swap stores the live line-up in a module variable that the slot callbacks read,
 * and every write passes through one setter that also announces the change.
 */
import { benchCompanionsSlot, benchSwaps } from "@/battle/debug/BattleDebugData";
import { App } from "@/core/App";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { Companions } from "../model/Companions";
import { SkgmType } from "../model/protocol";

type LineUp = Companions["fightShikigami"];

function setLineUp(lineUp: LineUp): void {
  App.companions.fightShikigami = lineUp;
  DispatcherManager.dispatch(GEvent.SHIKIGAMI_ATTR);
}

/** The player's own line-up, while the battle bench runs. */
let benched: LineUp = {};

/** Lets the battle bench choose who of the player's companions fights. */
export function lendToBench(): void {
  benchCompanionsSlot.fill({
    nameOf: (slot) => UpgradeTempCate.getTempByParams(SkgmType.Card, benched[slot]?.s ?? 0, 1)?.name,
    lineUp: (slots) =>
      setLineUp(Object.fromEntries(Object.entries(benched).filter(([slot]) => slots.has(Number(slot))))),
  });
  benchSwaps.register("shikigami", () => {
    // Must be kept before the clearing below: both the slot callbacks and the returned restore
    // read it.
    benched = App.companions.fightShikigami;
    setLineUp({});
    return () => setLineUp(benched);
  });
}
