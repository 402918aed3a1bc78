import { tabIconPath } from "@/core/resources/tabIconPath";
import type { RankType } from "./RankType";

/** The icon of the tab of a list, or of the lists that it leads. */
export const rankTabIcon = tabIconPath<RankType>("ranks");
