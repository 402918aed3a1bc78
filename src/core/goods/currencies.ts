/** The currencies that the player record holds, by field, and the goods id that stands for each in prices. */
export const Currency = {
  gold: 100101401,
  /** The premium currency. */
  point: 100201601,
  /** Experience. */
  gp: 100301401,
  fairyism: 101101401,
  /** Spirit qi. */
  lingqi: 116500001,
  /** Mine stones. */
  minestoen: 119000001,
  /** Cultivation points. */
  fcul: 130801001,
  /** The auction currency. */
  lingyu: 130802001,
  diamond: 130803001,
  /** Marks of the supreme shop. */
  supmark: 117100001,
  /** Hunts with the guild. */
  sect_dd_count: 118600001,
} as const;

export type CurrencyField = keyof typeof Currency;

const isCurrencyField = (key: string): key is CurrencyField => key in Currency;

export const CURRENCY_FIELDS: readonly CurrencyField[] = Object.keys(Currency).filter(isCurrencyField);

const fieldsById = new Map<number, CurrencyField>(CURRENCY_FIELDS.map((field) => [Currency[field], field]));

/** The field of the player record that holds a goods id. Every other counted value lies in the counter bag. */
export function currencyField(tid: number): CurrencyField | undefined {
  return fieldsById.get(tid);
}
