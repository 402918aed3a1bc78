import type { EventName } from "@/core/events/DispatcherManager";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import type { CampTemp } from "../campaign/camps";
import type { OutputCamps } from "./rules";

/** A mode of camps that are climbed floor by floor, and put out goods once they are cleared. */
export interface OutputCampMode {
  camps(): OutputCamps;
  /** The screen of a single camp, which opens with its id. */
  frame: ScreenId;
  /** When the camps may have changed. */
  events: readonly EventName[];
  outputSwitch: number;
  /** Whether the next floor is within reach. */
  isRed(camp: CampTemp): boolean;
  /** Asks for what an area has put out. */
  collect(area: number): void;
  /** Asks for the next floor without a fight. */
  sweep(campId: number): void;
}
