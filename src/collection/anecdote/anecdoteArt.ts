/** The kinds of pictures that `IconManager.getShanhaiIcon` knows, each under the `icon` of a card, a suit or a skill. */
export const AnecdotePicture = { Card: 1, BigCard: 2, Suit: 3, Backdrop: 4, Skill: 5, Name: 6 } as const;

/** The gourd on the main screen's button: at rest, and while anything can be raised. */
export const AnecdoteEffect = { calm: "lianyaohu", stirred: "lianyaohu_dd" } as const;

/** The picture of a talent without a skill to show. */
export const PLAIN_TALENT = 193001;

/** What the pop-up of a card shows: the card before a backdrop of its quality. */
export const STAGE = { width: 432, height: 340 } as const;
export const BIG_CARD = { width: 270, height: 300 } as const;
