import { request } from "@/core/net/messages";

export const DEMON_SWITCH = 32272;
/** The master type of the privilege rows that open the tiers, one for each. */
export const DEMON_TIERS = 18;
/** The preview key of what those who have hurt a demon roll for once it has fallen. */
export const DEMON_TREASURE = "demon_roll";

export const DemonRequest = {
  /** Follows the demon at that position among all of them, counted from 1; 0 follows none. */
  follow: request<[position: number]>(32272),
};
