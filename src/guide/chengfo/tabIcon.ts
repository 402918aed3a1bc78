import { iconPath } from "@/core/resources/iconPath";
import type { TabKey } from "@/widgets/kit/Tab";

/** The icon of a tab of the way to enlightenment. It is lit while the tab is selected. */
export const chengFoTabIcon = iconPath<[key: TabKey, state?: "off"]>("chengfo_tab");
