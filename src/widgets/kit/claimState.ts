/** Where a reward stands, in the order that lists show them. The server's rules may use this module too. */
export const ClaimState = { Claimable: 0, Unreached: 1, Claimed: 2 } as const;
export type ClaimState = (typeof ClaimState)[keyof typeof ClaimState];

export function claimStateOf(reached: boolean, claimed: boolean): ClaimState {
  if (claimed) return ClaimState.Claimed;
  return reached ? ClaimState.Claimable : ClaimState.Unreached;
}

/** A copy with what can be claimed first and what has been claimed last; equals keep their order. */
export function sortByClaimState<T>(entries: readonly T[], stateOf: (entry: T) => ClaimState): T[] {
  return [...entries].sort((a, b) => stateOf(a) - stateOf(b));
}
