import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import type { RedDot } from "@/core/redpoint/RedDot";
import type { OpenBar } from "./barTables";
import type { BarButtonClass } from "./buttons/BarButton";

/** What a button shows. */
export interface ButtonDescription {
  dot?: RedDot;
  /** When to ask `icon`, `picture`, `motion`, `note`, `stirs` and `call` again. */
  events?: readonly EventName[];
  /** The key of its picture, where that is not its type. */
  icon?(): string | undefined;
  /** The URL of a round picture in place of its own, for what the button announces. */
  picture?(): string | undefined;
  /** The key of the looping effect that covers its picture: the same picture, but lively. */
  motion?(): string | undefined;
  /** A few words below the picture, or the server second to count down to. */
  note?(): string | number | undefined;
  /** Its picture rocks while this holds: something inside is ready. */
  stirs?(): boolean;
  /** A text key, which it calls out in a bubble until it is tapped: somebody waits for the player. */
  call?(): string | undefined;
  /** A light runs round it until it is first tapped. */
  attention?: boolean;
  /** The picture of a ribbon across its upper left corner. */
  ribbon?: string;
}

/** When a button exists, and what its tap does. */
export interface ButtonBinding extends ButtonDescription {
  click(): void;
  /** For a button that does more than a description can say. */
  cls?: BarButtonClass;
  /** There is no button until all these functions are open. */
  switches?: readonly number[];
  /** The button shows while this function is enabled, and wears a lock until the player has reached it. */
  lockedBy?: number;
  check?(): unknown;
  /** When to ask `check` again, besides changes of switches, chapter, level, rebirth, power, VIP, day or paying. */
  recheckOn?: readonly EventName[];
}

export interface BarEntry extends ButtonBinding {
  /** Names the button in the bar tables, and is the key of its picture. */
  type: string;
}

export const barEntries: Record<OpenBar, Registry<string, BarEntry>> = {
  top: new Registry("top bar buttons"),
  left: new Registry("left bar buttons"),
  chat: new Registry("chat-tool buttons"),
};

/** Gives a feature a button on the main screen. Its picture and place come from `barButtons` in the content. */
export function addBarButton(bar: OpenBar, entry: BarEntry): void {
  barEntries[bar].register(entry.type, entry);
}
