/**
 * A configuration value that holds several: `PALACE_BOSS_BUY: inOrder({ forSale: 5, price: 40 })`. Only their order counts;
 * the names tell whoever edits one what it is.
 */
export const inOrder = (values: Readonly<Record<string, number>>): string => Object.values(values).join(",");
