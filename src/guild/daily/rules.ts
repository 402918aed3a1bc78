import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";

type DonationName = `SECT_UPGRADE_CONFIG_${DonationKind}`;
type DonationValues = Record<DonationName, number[]>;

declare module "@/core/config/ConfigConst" {
  /** What is handed in, how much it builds the guild up, and the goods that it earns with their amount. */
  interface ConfigValues extends DonationValues {}
}

export const DONATION_KINDS = [1, 2, 3] as const;
export type DonationKind = (typeof DONATION_KINDS)[number];

const nameOf = (kind: DonationKind): DonationName => `SECT_UPGRADE_CONFIG_${kind}`;
for (const kind of DONATION_KINDS) ConfigManager.instance.define(nameOf(kind), asNumbers);

/** Stands for what builds a guild up. Nobody holds it. */
export const BUILD_POINTS = 102002002;

const WELFARE_GOODS = 232;

export interface Donation {
  item: number;
  built: number;
  earned: GoodsAmount;
}

export function donationOf(kind: DonationKind): Donation | undefined {
  const values = ConfigManager.instance.getDataByName(nameOf(kind));
  if (!values) return undefined;
  const [item = 0, built = 0, tid = 0, count = 0] = values;
  return { item, built, earned: { tid, count } };
}

/** What a guild of that level gives each member every day. */
export const welfareOf = (level: number): string =>
  TemplateManager.getPreviewByTypeId(WELFARE_GOODS, Math.max(1, level)) ?? "";
