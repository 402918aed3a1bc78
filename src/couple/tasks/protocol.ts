/** The conditions of the couple's tasks. */
export const CoupleTask = {
  /** Say something in the chat. */
  Chat: 31401,
  /** Practise together: both have been there today. */
  Together: 31402,
} as const;
