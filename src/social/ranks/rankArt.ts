/** The icon of a list's tab. */
export const rankTabIcon = (type: string, selected = true): string =>
  `icons/ranks/${type}${selected ? "" : "_off"}.png`;
