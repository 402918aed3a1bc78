export const UnitType = {
  Role: 1,
  Monster: 2,
  /** A boss or special node that the server owns. */
  Node: 3,
  Npc: 4,
  /** Loses one point of life to any blow. */
  Prop: 5,
  Robot: 6,
  Shikigami: 7,
  Child: 8,
  Saint: 9,
} as const;
