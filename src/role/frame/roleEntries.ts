import type { RaceTypes } from "@/activity/races/raceTypes";
import { Registry } from "@/core/features/Registry";
import type { RedDot } from "@/core/redpoint/RedDot";
import { checkIsOpenByType, isopen } from "@/core/switches/switchTests";

/** The places below the figure, row by row. The content draws a picture for each. */
export const ROLE_ENTRY_ROWS = {
  /**
   * Despite their names: `petBtn` leads to the blade, `runeBtn` to the god suits, `turnSuitBtn` to the bonds, and
   * `inheritedBtn` to what companions inherit. The pet has `petCardBtn`.
   */
  main: ["pinionBtn", "artifactBtn", "fashionBtn", "petBtn", "suitBtn", "runeBtn", "turnSuitBtn", "inheritedBtn"],
  bottom: ["petCardBtn", "fireBtn", "seaPetBtn", "faceMaskBtn", "territoryBtn", "cpRingBtn"],
} as const;

export type RoleEntryName = (typeof ROLE_ENTRY_ROWS)[keyof typeof ROLE_ENTRY_ROWS][number];

export interface RoleEntry {
  click(): void;
  /** The button shows while this function is enabled, and wears a lock until the player has reached it. */
  switchId?: number;
  /** It lights the equipment tab and the main screen's role button too, unless the entry is `quiet`. */
  redDot?: RedDot;
  /** Its dot shows on the entry alone, as another button of the main screen calls for the same. */
  quiet?: boolean;
  /** What the growth behind it counts as in the rank races. */
  races?: RaceTypes;
  /** A bubble with this text key points at the button while its dot is lit, if `shown` agrees. */
  hint?: { text: string; shown(): boolean };
}

export const roleEntries = new Registry<RoleEntryName, RoleEntry>("role frame entries");
roleEntries.expect(Object.values(ROLE_ENTRY_ROWS).flat());

/** Makes a place on the equipment tab a feature's own. One that nobody takes is hidden. */
export function addRoleEntry(name: RoleEntryName, entry: RoleEntry): void {
  roleEntries.register(name, entry);
}

export const isEntryShown = ({ switchId }: RoleEntry): boolean => !switchId || checkIsOpenByType(switchId);

export const isEntryOpen = ({ switchId }: RoleEntry, withTip = false): boolean =>
  !switchId || isopen(switchId, withTip);

export const isEntryRed = (entry: RoleEntry): boolean => isEntryOpen(entry) && Boolean(entry.redDot?.check());

/** The entries that the role button calls for. */
export const callingEntries = (): RoleEntry[] => roleEntries.values().filter(({ quiet }) => !quiet);
