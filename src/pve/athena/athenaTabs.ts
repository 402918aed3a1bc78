import { App } from "@/core/App";
import { Registry } from "@/core/features/Registry";
import type { RedDot } from "@/core/redpoint/RedDot";
import type { Tab } from "@/widgets/kit/Tab";
import { isTabRed, presentTabs } from "@/widgets/kit/tabRules";
import { PlaneSwitch, PlaneTrack } from "../godsPlane/protocol";
import { AthenaTab } from "./protocol";
import type { Talent } from "./talents";

const registered = new Registry<number, Tab>("tabs of Athena");
registered.expect(Object.values(AthenaTab));

/** Gives a feature its tab beside Athena's favour. The key is an `AthenaTab`, by which `openAthenaFrame` leads to it. */
export function addAthenaTab(tab: Tab & { key: number }): void {
  registered.register(tab.key, { ...tab, order: tab.key });
}

export const athenaTabs = (): Tab[] => registered.values();

/** Lit while any of her tabs calls. */
export const athenaDot = (): RedDot => ({
  check: () => App.godsplane.checkGoddessAct(PlaneSwitch.Athena) && presentTabs(athenaTabs()).some(isTabRed),
  events: [...new Set(athenaTabs().flatMap(({ redDot }) => redDot?.events ?? []))],
});

/** Whether the feature of a tab is built. */
export const hasAthenaTab = (key: number): boolean => registered.has(key);

const TALENT_TABS: Readonly<Record<Talent, number>> = {
  [PlaneTrack.WeaponSuit]: AthenaTab.Weapon,
  [PlaneTrack.ClothesSuit]: AthenaTab.Clothes,
  [PlaneTrack.StarSignSkill]: AthenaTab.StarSigns,
};
/** Where a talent grows. */
export const tabOfTalent = (talent: Talent): number => TALENT_TABS[talent];
