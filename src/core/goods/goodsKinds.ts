/** The leading digits of a goods id. */
export const GoodsMasterType = {
  Currency: 1,
  Equipment: 2,
  Material: 3,
  Gem: 4,
  Consumable: 5,
  Rune: 7,
  SoulRings: [14, 15],
  RandomCard: 17,
  GodWillEquipment: 19,
} as const;

/** The son types of consumables. */
export const ConsumableType = {
  Box: 5001,
  Title: 5002,
  /** Pills and tickets; the template's `p1` tells which. */
  Pill: 5004,
  Activator: 5005,
  MysteryBox: 5006,
  ConditionBox: 5009,
  ManyOpenBox: 5011,
  ChoiceBox: 5012,
  KeyBox: 5016,
  Emoticon: 5020,
} as const;

/** The `p1` of a pill or ticket. Its `p2` is the output time of a pill, or the amount of a recharge voucher. */
export const PillKind = { Experience: 15, Gold: 16, RechargeVoucher: 30801 } as const;

/** The `p8` of a consumable: the button of its tip. */
export const TipButton = { Use: 2, Sell: 3, Compose: 4 } as const;

const IDS_PER_SON_TYPE = 100_000;

/** The goods id of a set's piece: its part is the son type. */
export const pieceId = (part: number, grade: number): number => part * IDS_PER_SON_TYPE + grade;

export const masterTypeOf = (tid: number): number => Math.trunc(tid / 100_000_000);
export const sonTypeOf = (tid: number): number => Math.trunc(tid / IDS_PER_SON_TYPE);
export const subTypeOf = (tid: number): number => sonTypeOf(tid) % 1000;
/** The grade in the last digits: the tier of a piece of equipment. */
export const gradeOf = (tid: number): number => tid % 1000;
