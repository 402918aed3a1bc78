let isWayIn = false;

/** Checks the dot of a button of the main screen. */
export function checkAsWayIn<Answer>(check: () => Answer): Answer {
  const before = isWayIn;
  isWayIn = true;
  try {
    return check();
  } finally {
    isWayIn = before;
  }
}

/**
 * Whether the dot that is being checked may stand for what costs a currency. Such dots go out only once the player has
 * bought it, so they stay within the screens that sell it, and the buttons of the main screen are dark.
 */
export const offersMayCall = (): boolean => !isWayIn;
