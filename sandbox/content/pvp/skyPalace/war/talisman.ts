/** The item that pays for all skills of the war, and of the guilds' scuffle. */
export const TALISMAN = 310_326_801;
