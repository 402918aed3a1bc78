import { PALACE_JUMP } from "@/pvp/skyPalace/palace";

/** The cards that only a godware of the sky palace brings have a tab of their own. */
export const GODWARE_KIND = 5;

/** What such a card says in place of the usual. */
export const godwareCard = { source: "天宫神器", foundAt: String(PALACE_JUMP), row: { p4: GODWARE_KIND } };
