import { isopen } from "@/core/switches/switchTests";
import type { Tab } from "./Tab";

/** Whether the player may see the tab's page. With `withTip`, what keeps it closed is told. */
export function isTabOpen({ switchId, opens }: Tab, withTip = false): boolean {
  return (switchId === undefined || isopen(switchId, withTip)) && (opens?.(withTip) ?? true);
}

/** The tabs that get a button now, in order. */
export function presentTabs(tabs: readonly Tab[]): Tab[] {
  return tabs
    .filter((tab) => (tab.teaser || isTabOpen(tab)) && (tab.shown?.() ?? true))
    .sort((a, b) => (a.order ?? 0) - (b.order ?? 0));
}

export function isTabRed(tab: Tab): boolean {
  return isTabOpen(tab) && Boolean(tab.redDot?.check());
}
