import { Language } from "@/core/text/Language";
import type { ProgressBar } from "@/engine";
import { builtFor } from "./rules";

/** Shows how far a guild has come from its level to the next, or that there is none. */
export function showBuilt(bar: ProgressBar, level: number, built: number): void {
  const from = builtFor(level) ?? 0;
  const next = builtFor(level + 1);
  if (next === undefined) bar.set({ maximum: 1, value: 1, labelFunction: () => Language.getString("public014") });
  else bar.set({ maximum: next - from, value: built - from, labelFunction: undefined });
}
