import { barEntries } from "@/mainui/addBarButton";
import { LeftToolBar } from "@/mainui/bars/LeftToolBar";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";

const BARS = { top: () => TopToolsBar.instance, left: () => LeftToolBar.instance } as const;

/** The buttons of the top and left bars that have a red dot, one by one, whatever groups they stand in. */
export function litButtons(): string[] {
  return (["top", "left"] as const).flatMap((bar) =>
    barEntries[bar].keys().filter((type) => BARS[bar]().getBtnByType(type)?.showRedPoint),
  );
}

/** How many buttons stand on a bar itself: all, or those that lead to some of its buttons. */
export function standingButtons(bar: keyof typeof BARS, types: readonly string[] = barEntries[bar].keys()): number {
  return new Set(types.flatMap((type) => BARS[bar]().getEntranceByType(type) ?? [])).size;
}

/** How many of them have a red dot. */
export function standingLit(): number {
  const lit = litButtons();
  return standingButtons("top", lit) + standingButtons("left", lit);
}
