/** The go-to link to them. */
export const COUPLE_TASKS_JUMP = 31402;
/** The go-to link to a talk with the partner, or with anybody while there is none. */
export const COUPLE_TALK_JUMP = 31403;

/** The conditions of the couple's tasks. */
export const CoupleTask = {
  /** Say something in the chat. */
  Chat: 31401,
  /** Practise together: both have been there today. */
  Together: 31402,
} as const;
