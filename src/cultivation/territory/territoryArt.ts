// Pure: the content build draws the pictures under these names.
import { iconPath } from "@/core/resources/iconPath";

export const TERRITORY_MODEL = "territory_";
export const getTerritoryName = iconPath<[step: number]>("territory/name");
export const getTerritoryPicture = iconPath<[step: number]>("territory");
