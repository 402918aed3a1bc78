/** The picture behind a pushed pack, by the pack's `p6` or the window's own key. */
export const pushArt = (key: number | string): string => `offer_push_${key}_jpg`;
