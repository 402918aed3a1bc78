/** The tabs of a card system's frame, as open helpers and go-to links name them. */
export const CardPage = { Grade: 0, Cards: 1, Fetters: 2 } as const;
