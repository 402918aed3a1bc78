/** The challenges of a day, how many more can be bought, and the price of one in spirit jade. */
export interface ChallengeLimits {
  challenges: number;
  purchases: number;
  price: number;
}

export const challengeLimits = ([
  challenges = 0,
  purchases = 0,
  price = 0,
]: readonly number[] = []): ChallengeLimits => ({
  challenges,
  purchases,
  price,
});
