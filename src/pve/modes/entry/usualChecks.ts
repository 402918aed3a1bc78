import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { CondHelp } from "@/core/conditions/CondHelp";
import type { CampTemp } from "@/pve/campaign/camps";
import { ensureBagRoom } from "@/pve/campaign/InfCampManager";
import type { EntryCheck } from "./enterCamp";

/** A check that tells the player itself why it does not hold. */
const spoken = (holds: (camp: CampTemp) => boolean): EntryCheck => ({ holds });

const ENTRY_COOLDOWN = 5;

/** Whoever has just gone into the map waits a few seconds. It counts as an entry, so it comes last. */
export const cooledDown = spoken(({ mapid }) => {
  const wait = App.campaign.checkMapEnterCd(mapid, ENTRY_COOLDOWN);
  if (wait > 0) showTip("ruinsboss31", wait);
  return wait === 0;
});

/** The checks that most camps share. A mode lists them in the order of its road, with its own between. */
export const usualChecks = {
  /** The camp's condition is reached. */
  reached: { holds: CondHelp.isReachByTemp, otherwise: CondHelp.showCondTip } satisfies EntryCheck,
  /** The player is not in another fight. */
  canSwitch: spoken(() => App.scene.isCanSwitc()),
  bagRoom: spoken(ensureBagRoom),
  /** The entry's cooldown, as the server has told it. */
  waited: (until: (camp: CampTemp) => number, key = "shura12"): EntryCheck => ({
    holds: (camp) => until(camp) <= App.clock.serverSecond,
    tip: (camp) => [key, until(camp) - App.clock.serverSecond],
  }),
  /** Whether the player still wants to, being weaker than the camp asks. */
  strong: (needed: (camp: CampTemp) => number, key = "challenge30"): EntryCheck => ({
    holds: (camp) => App.player.totalCap >= needed(camp),
    ask: () => [key],
  }),
};
