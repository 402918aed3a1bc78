/**
 * Gives the battle motions their numbers; 7 has no entry.
 */
export const ActionId = {
  Repel: 1,
  Jump: 2,
  Sprint: 3,
  Flash: 4,
  Die: 5,
  Shake: 6,
  SlowDown: 8,
  SpeedUp: 9,
  Move: 10,
  NodeDie: 11,
  ShakeFull: 12,
  Teleport: 13,
} as const;
