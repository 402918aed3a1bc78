export const GoldGoods = {
  /** Pays for a draw. */
  ticket: 300133101,
  /** Every draw leaves some, and the draw shop takes it. */
  coin: 133101001,
} as const;

export const HUNDRED = 100;
