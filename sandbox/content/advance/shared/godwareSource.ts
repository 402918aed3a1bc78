import { PALACE_JUMP } from "@/pvp/skyPalace/palace";
import { CardKind } from "./CardSystemRecipe";

/** The cards that only a godware of the sky palace brings have a tab of their own. */
export const GODWARE_KIND = 5;

const foundInPalace = { source: "天宫神器", foundAt: String(PALACE_JUMP) };

/** What such a card says in place of the usual. */
export const godwareCard = { ...foundInPalace, row: { p4: GODWARE_KIND } };

/** Likewise for one that its own system lists only once the godware has brought it. */
export const secretGodwareCard = { ...foundInPalace, row: { p4: CardKind.OwnedOnly, hide: 1 } };

export const isGodwareKind = (kind?: string | number): boolean =>
  [GODWARE_KIND, CardKind.OwnedOnly].includes(Number(kind));
