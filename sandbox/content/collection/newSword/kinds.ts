/** The kinds of swords, each with a tab of its own. */
export const KINDS = { world: 61, heaven: 62 } as const;
