// Pure: the content build draws the pictures under these names.

/** The key of the mark on the weapon's icon, for `IconManager.getTypeIcon`. */
export const stepBadge = (step: number): number => 225 + step;
