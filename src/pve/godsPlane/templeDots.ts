import { App } from "@/core/App";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import type { OlympusEntry } from "./olympusModes";

/** Whether the temple's seal is ready to be broken. */
export function canUnveil({ switchId, closed }: OlympusEntry): boolean {
  return App.openfeatures.getStatus(switchId) && (closed ? !closed() : isopen(switchId, false));
}

/** A temple calls to be unveiled, and later for what can be done inside. */
export const templeDot = (entry: OlympusEntry): RedDot =>
  anyDot(
    { check: () => canUnveil(entry), events: ["FUNC_OPEN_CHANGE", ...(entry.events ?? [])] },
    ...(entry.redDot ? [entry.redDot] : []),
  );
