import { tabIconPath } from "@/core/resources/tabIconPath";
import { RebateKind } from "./protocol";

/** The banners that head its pages. */
export const NEW_YEAR_BANNERS = {
  hunter: 97,
  tasks: 33164,
  shop: 33161,
  rebates: { [RebateKind.Jade]: 33162, [RebateKind.Bosses]: 33163 },
} as const;

/** The icon of a tab, by its number from 1. */
export const getNewYearBtnIcon = tabIconPath<number>("newyear/tab");
