import type { UpgradeTemp } from "./rows";

// Master types of the upgrade table that code outside their own feature must tell apart.

export const SHIKIGAMI_CARDS = 149;
export const PHANTOM_CARDS = 310;

/** The `p4` of a legendary companion's card. */
export const LEGEND_MARK = 1;

export const isLegendCard = ({ masType, p4 }: UpgradeTemp): boolean =>
  masType === SHIKIGAMI_CARDS && Number(p4) === LEGEND_MARK;
