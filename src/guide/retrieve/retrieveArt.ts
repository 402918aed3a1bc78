/*
 * Picture sources for the feature: an icon by type, and the notice's banner.
 */
import { IconManager } from "@/core/resources/IconManager";
import { iconPath } from "@/core/resources/iconPath";

export const getFucRetrieveIcon = iconPath("retrieve");

export const RETRIEVE_NOTICE = IconManager.getBannerImg("retrieve_notice");
