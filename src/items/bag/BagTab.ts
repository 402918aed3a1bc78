/** The tabs of the bag frame. Making stands third among the buttons, whatever its number. */
export const BagTab = { Goods: 0, Smelting: 1, Compose: 2, Decompose: 3, Make: 4 } as const;

/** The go-to links to them. */
export const BagJump = { Goods: 810, Smelting: 811, Compose: 812, Decompose: 813, Make: 814 } as const;
