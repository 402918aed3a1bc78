/**
 * Names the conversion factors between units of time, as plain numbers.
 */
export const MS_PER_SECOND = 1000;
export const MINUTE_SECONDS = 60;
export const HOUR_SECONDS = 3600;
export const DAY_SECONDS = 86_400;
export const HOUR_MINUTES = 60;
export const WEEK_DAYS = 7;
