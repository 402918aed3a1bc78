/** The icon of the tab of places. */
export const getNyuwaRankIcon = (selected: boolean): string => `icons/nyuwa/ranks${selected ? "" : "_off"}.png`;
