import { Registry } from "@/core/features/Registry";
import type { Tab } from "@/widgets/kit/Tab";
import { isTabRed, presentTabs } from "@/widgets/kit/tabRules";

const pages = new Registry<string, { fairy: number; tab: Tab }>("fairy pages");

/**
 * Gives a fairy a page of her own in the privilege frame. Call it in `register`, with a `lazyPage`. Its red dot also
 * shows on every way that leads to the fairy. Tabs keep the order of their `order`.
 */
export function addFairyPage(fairy: number, tab: Tab): void {
  pages.register(`${fairy}/${tab.key}`, { fairy, tab });
}

export function fairyPages(fairy: number): Tab[] {
  return pages.values().flatMap((page) => (page.fairy === fairy ? page.tab : []));
}

/** Whether any page of a fairy has something to do. */
export const isFairyRed = (fairy: number): boolean => presentTabs(fairyPages(fairy)).some(isTabRed);
