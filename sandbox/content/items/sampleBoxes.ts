/** A box of each kind beyond the general ones, and what goes with them. */
export const SampleBoxes = {
  bronzeKey: 330840001,
  /** Takes two bronze keys. */
  lockedBox: 501630841,
  /** Takes 50 premium currency. */
  jadeBox: 501630842,
  /** Opens at level 30, and comes in two parts. */
  levelBox: 500930841,
  /** Opens three days after it is obtained. */
  agedWine: 500930842,
  /** Opens after the fourth rebirth. */
  rebirthBox: 500930843,
  /** Opens on the seventh day of play. */
  weekBox: 500930844,
  /** Opens in the sixth realm. */
  realmBox: 500930845,
  /** Opens from the New Year of 2027 on. */
  newYearBox: 500130841,
  weaponChoice: 501230841,
  supplyChoice: 501130841,
  /** Sells for 5,000 gold. */
  goldIngot: 500330841,
} as const;
