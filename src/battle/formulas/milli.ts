/** Turns per mille into a fraction. */
export const milli = 0.001;
