import { Registry } from "@/core/features/Registry";
import type { RedDot } from "@/core/redpoint/RedDot";

/** What the band does together, in the order of the buttons. */
export const BandMode = { Relay: 1, Trial: 2, Expedition: 3, Draw: 4, Records: 5, Packs: 6 } as const;

export interface BandModeEntry {
  /** A text key. */
  label: string;
  open(): void;
  dot?: RedDot;
  /** Asks the server for what the mode's button and its dot show. Called whenever the band's page is built. */
  refresh?(): void;
}

/** The band's page has a button for each mode that is registered. */
export const bandModes = new Registry<number, BandModeEntry>("modes of the war band");
