const MARGIN = 6;
const NOTICES = { bottom: 330, scale: 0.64 } as const;
const LEFT_BAR_TOP = 136;
const BULLETIN = { top: LEFT_BAR_TOP, height: 28 } as const;
const CHAT_STRIP = { left: 10, bottom: 264, width: 246, height: 56 } as const;

/** The room that a round button takes, with its name across the foot. */
export const BUTTON = { width: 62, height: 70 } as const;

/** Along the top of the bottom bar. */
export const EXPERIENCE_HEIGHT = 16;
/** A line in the bottom bar while it has no buttons. */
export const IN_PLACE_OF_BUTTONS = { left: 60, right: 60, verticalCenter: EXPERIENCE_HEIGHT / 2 };

/**
 * How all that stands or floats on the main screen shares it, in design pixels from its top (`…Top`) or from its bottom
 * (`…Bottom`). Whatever joins it gets its room here.
 */
export const barMetrics = {
  margin: MARGIN,
  headerHeight: 84,
  /** The top bar, and the chapter's name to the left of it. */
  buttonsTop: 95,
  /** Across the middle: the news, and beneath them how many others the player has passed. */
  bulletin: BULLETIN,
  standingTop: BULLETIN.top + BULLETIN.height + 2,
  /** A limited player's time, between that name and the left bar's second column. */
  playTime: { left: 80, top: 124 },
  leftBarTop: LEFT_BAR_TOP,
  /** The left bar and the chapter's name keep within this. */
  leftWidth: 190,
  /** The top bar ends above this. */
  welfareBottom: 500,
  /** On the left, from below: the task, the trial, the chat strip and the left bar. */
  trial: { left: 8, bottom: 226 },
  chatStrip: CHAT_STRIP,
  leftBarBottom: 324,
  /** In the middle, from below: the notices, all seven beside the left bar, and the lines of loot. */
  notices: NOTICES,
  lootBottom: NOTICES.bottom + BUTTON.height * NOTICES.scale,
  /** Its place stays free, so that no tap meant for a button meets an offer. */
  sideTip: { left: CHAT_STRIP.left + CHAT_STRIP.width + MARGIN, width: 152 },
  /** On the right, from below: the skills, the chat tools with the side tip to the left of them, and the right bar. */
  chatToolsBottom: 224,
  rightBarBottom: 328,
  mainBarHeight: 125,
} as const;
