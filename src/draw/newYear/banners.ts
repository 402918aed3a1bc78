import { RebateKind } from "./protocol";

/** The banners that head its pages. */
export const NEW_YEAR_BANNERS = {
  hunter: 97,
  shop: 33161,
  rebates: { [RebateKind.Jade]: 33162, [RebateKind.Bosses]: 33163 },
} as const;
