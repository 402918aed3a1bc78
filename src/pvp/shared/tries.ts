/** How many fights a mode grants in a day, how many more can be bought, and the price of one in jade. */
export interface TryRules {
  daily: number;
  most: number;
  price: number;
}

export interface TryOffer {
  bought: number;
  most: number;
  price: number;
}

/** From a configuration value: "fights,purchases,price". */
export const tryRules = ([daily = 0, most = 0, price = 0]: readonly number[] = []): TryRules => ({
  daily,
  most,
  price,
});

/** Nothing once all of today's are bought. */
export const tryOffer = ({ bought }: { bought: number }, { most, price }: TryRules): TryOffer | undefined =>
  bought < most ? { bought, most, price } : undefined;
