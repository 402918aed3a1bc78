/** What a condition measures, for the types that concern the player alone. A feature names its own beside its rules. */
export const ConditionType = {
  Level: 1,
  Charge: 2,
  Vip: 3,
  SuperVip: 4,
  Chapter: 5,
  Realm: 6,
  Rebirth: 7,
  ServerDay: 8,
  Power: 22,
  GodForce: 79,
  TotalCharge: 81,
  // Measured by the draws; condition boxes ask for them.
  DrawScore: 30840,
  UnluckyScore: 30841,
  LuckyScore: 30842,
} as const;
