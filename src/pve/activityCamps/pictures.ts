/** The icon of a chapter's tab. */
export const getActCamBtnUrl = (chapter: number, selected = true): string =>
  `icons/stories/tab_${chapter}${selected ? "" : "_off"}.png`;
