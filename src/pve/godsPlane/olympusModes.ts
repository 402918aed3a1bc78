import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import type { RedDot } from "@/core/redpoint/RedDot";

/** The modes of Olympus. The frame has a place for each. */
export const OlympusMode = {
  Draw: 1,
  Camps: 2,
  Labyrinth: 3,
  Defence: 4,
  PhantomSpace: 5,
  Athena: 7,
  Zodiac: 8,
  Achievements: 9,
} as const;
export type OlympusMode = (typeof OlympusMode)[keyof typeof OlympusMode];

/** A mode's way in from Olympus. Its temple is drawn by `olympusMode` of the content. */
export interface OlympusEntry {
  /** The mode's function, whose unveil the temple waits for. */
  switchId: number;
  /** Opens the mode, or says what keeps it shut. Its screen leads back to Olympus by itself. */
  open(): void;
  /** Whether the temple can't be unveiled yet; by default while its function is closed. */
  closed?(): boolean;
  redDot?: RedDot;
  /** Who stands before the temple, once that is unveiled. */
  figure?: string;
  /** When to draw the temple again, besides the events of the dot and the plane. */
  events?: readonly EventName[];
}

/** A mode without an entry has no temple. */
export const olympusModes = new Registry<OlympusMode, OlympusEntry>("modes of Olympus");
olympusModes.expect(Object.values(OlympusMode));
