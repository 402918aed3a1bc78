// Pure: the content build draws the pictures under these names.

import { iconPath } from "@/core/resources/iconPath";
import { MarkCorner, type TypeMark } from "@/widgets/items/typeMarks";

/** The key of the mark that tells a weapon's step on its icon, for `IconManager.getTypeIcon`. */
export const stepBadge = (step: number): number => 225 + step;

/** The light that runs over that mark. */
export const STEP_GLEAM = "step_gleam";

export const stepMark = (step: number): TypeMark => ({
  icon: stepBadge(step),
  dir: MarkCorner.TopLeft,
  effect: STEP_GLEAM,
});

/** The spirit of a soul, large. */
export const getWeaponSoulAvatarImg = iconPath("weaponsoul");
