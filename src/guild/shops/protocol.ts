/** The guild's shops, by sell type: for honour, and for the tokens of the bids. */
export const GuildShop = { Worship: 31801, Bids: 31802 } as const;
