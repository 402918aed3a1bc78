/** How long a fight usually lasts in which only the damage counts. */
export const METER_SECONDS = 45;
