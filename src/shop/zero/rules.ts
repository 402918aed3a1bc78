import { DAY_SECONDS } from "@/core/time/units";

/** The master type of the packs whose price comes back. */
export const ZERO_PACKS = 13;
export const ZERO_PACKS_SWITCH = 210;
/** The mark of the first visit. */
export const ZERO_PACKS_SEEN = 32_790;

/** How long the price is held. */
export const REFUND_SECONDS = 3 * DAY_SECONDS;
