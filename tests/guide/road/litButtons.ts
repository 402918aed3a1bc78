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

/** How many buttons stand on a bar itself. */
export function standingButtons(bar: keyof typeof BARS): number {
  const types = barEntries[bar].keys();
  return new Set(types.flatMap((type) => BARS[bar]().getEntranceByType(type) ?? [])).size;
}
