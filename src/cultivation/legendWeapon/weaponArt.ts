// Pure: the content build draws the pictures under these names.

import { iconPath } from "@/core/resources/iconPath";

/** The key of the mark that tells a weapon's step on its icon, for `IconManager.getTypeIcon`. */
export const stepBadge = (step: number): number => 225 + step;

/** The spirit of a soul, large. */
export const getWeaponSoulAvatarImg = iconPath("weaponsoul");
