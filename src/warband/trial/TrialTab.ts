/** The tabs of the trial's screen. */
export const TrialTab = { Trial: 0, Ranks: 1 } as const;
