/** The gift code that the official account tells its followers. Every client has the tables, so it must not stand there. */
export const ACCOUNT_CODE = "YUNZHONG";
/** What the `p8` of its tier says instead. */
export const ACCOUNT_CODE_KEY = "officialAccount";
