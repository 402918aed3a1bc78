/** The items that the next star of a collected part takes. */
export const getSkgmRSPartCost = (star: number): number => 1 + Math.floor(star / 2);
