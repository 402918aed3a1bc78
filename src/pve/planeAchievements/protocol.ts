/** The link to the plane's achievements. */
export const ACHIEVEMENTS_JUMP = 32554;

/** The conditions of its tasks: how far the player has come with what the plane holds. */
export const PlaneTask = {
  /** Athena's favour. */
  Favour: 32551,
  /** The floors cleared in the gods' space, and the draws made there. */
  SpaceFloors: 32552,
  SpaceDraws: 32553,
  /** The grades of all parts of her weapon, and of the gold clothes. */
  WeaponGrades: 32554,
  ClothesGrades: 32555,
  /** The steps of all star signs. */
  StarSigns: 32556,
  /** The highest floor of the labyrinth. */
  Labyrinth: 32557,
  /** The grades of all signs of the zodiac. */
  Zodiac: 32558,
} as const;
