/** The guild's shops, by sell type: for honour, and for the tokens of the bids. */
export const GuildShop = { Worship: 31801, Bids: 31802 } as const;
/** The go-to link to the shop of honours. */
export const HONOUR_SHOP_JUMP = 31810;
