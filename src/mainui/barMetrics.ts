/** How the bars share the screen, in design pixels from its top (`…Top`) or from its bottom (`…Bottom`). */
export const barMetrics = {
  margin: 6,
  headerHeight: 84,
  /** The top bar, and the chapter's name to the left of it. */
  buttonsTop: 95,
  leftBarTop: 136,
  /** The left bar and the chapter's name keep within this. */
  leftWidth: 190,
  /** The top bar ends above this. */
  welfareBottom: 500,
  /** The left and right bars end here, and the row of notices lies between them. */
  sideBarsBottom: 290,
  /** The chat strip and the buttons beside it. Below are the task and the skills. */
  chatBottom: 228,
  chatWidth: 236,
  mainBarHeight: 125,
} as const;

/** The room that a round button takes, with its name across the foot. */
export const BUTTON = { width: 62, height: 70 } as const;
