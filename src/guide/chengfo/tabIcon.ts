import { tabIconPath } from "@/core/resources/tabIconPath";
import type { TabKey } from "@/widgets/kit/Tab";

/** The icon of a tab of the way to enlightenment, whichever feature adds it. */
export const chengFoTabIcon = tabIconPath<TabKey>("chengfo_tab");
