import { causesOf, type RedDot } from "./RedDot";

let mayCall = true;

/**
 * Whether the dot that is being checked may stand for what costs a currency. Such a dot goes out only once the player
 * has bought it, so it stays within the screens that sell it.
 */
export const offersMayCall = (): boolean => mayCall;

/** The same dot for a way in from outside, such as a button of the main screen: dark for what costs a currency. */
export function withoutOffers(dot: RedDot): RedDot {
  return {
    check: () => withheld(() => dot.check()),
    causes: () => withheld(() => causesOf(dot)),
    get events() {
      return dot.events;
    },
  };
}

function withheld<Answer>(ask: () => Answer): Answer {
  const before = mayCall;
  mayCall = false;
  try {
    return ask();
  } finally {
    mayCall = before;
  }
}
