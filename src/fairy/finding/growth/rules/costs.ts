/** How many items the next grade or step takes, by the base count of its row and the present step. */
export const growthCosts = {
  getGodWareGradeCost: (base: number, step: number): number => base * Math.max(1, step),
  getGodWareStepCost: (base: number, step: number): number => base * (step + 1),
  getMicroCosmGradeCost: (base: number, step: number): number => base * Math.max(1, step),
  getMicroCosmStepCost: (base: number, step: number): number => base * (step + 1),
  getMicroCosmCost: (base: number, step: number): number => base * (step + 1),
};
