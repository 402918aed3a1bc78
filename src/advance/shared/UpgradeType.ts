/** The master types of the upgrade table that several systems share. A system names its own in its descriptor. */
export const UpgradeType = {
  /** Pill kinds, unless a system has a family of its own. */
  Pill: 223,
  /** One row for each card that can be lit up for a fetter. */
  LightUp: 318,
  /** One row for each system; its `p3` is the card that the god-ware takes over. */
  Godware: 323,
  /** The `preMasType` of the cards that grow with the star-sign skill. */
  StarSign: 407,
} as const;
