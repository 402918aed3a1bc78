/** Leads to the settings, where players rename themselves. */
export const SETTINGS_JUMP = 30_120;
