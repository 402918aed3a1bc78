import { Registry } from "@/core/features/Registry";
import { anyDot, causesOf, type RedDot } from "@/core/redpoint/RedDot";
import type { PopupId, ScreenId } from "@/core/ui/screens/screenTypes";
import type { Tab } from "./Tab";
import { isTabOpen, isTabRed, presentTabs } from "./tabRules";

const registered = new Registry<string, { hub: string; tab: Tab }>("hub tabs");

/** Puts a feature's tab into another's `TabFrame`, or into a pop-up that has tabs. Call it in `register`, with a `lazyPage`. */
export function addHubTab(hub: ScreenId | PopupId, tab: Tab): void {
  registered.register(`${hub}/${tab.key}`, { hub, tab });
}

export function hubTabs(hub: string): Tab[] {
  return registered.values().flatMap((entry) => (entry.hub === hub ? entry.tab : []));
}

function causesOfTab(tab: Tab): string[] {
  return tab.redDot && isTabOpen(tab) ? causesOf(tab.redDot).map((cause) => `${tab.key}/${cause}`) : [];
}

/** The dot of the button that leads to a hub: on while any registered tab's is, or one of the frame's `own`. */
export function hubRedDot(hub: ScreenId, ...own: readonly RedDot[]): RedDot {
  const tabs: RedDot = {
    check: () => presentTabs(hubTabs(hub)).some(isTabRed),
    causes: () => presentTabs(hubTabs(hub)).flatMap(causesOfTab),
    get events() {
      return hubTabs(hub).flatMap(({ redDot }) => redDot?.events ?? []);
    },
  };
  return anyDot(...own, tabs);
}
