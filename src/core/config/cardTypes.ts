import type { UpgradeTemp } from "./rows";

// Master types of the upgrade table that code outside their own feature must tell apart.

export const SHIKIGAMI_CARDS = 149;
export const PHANTOM_CARDS = 310;
export const SHAN_HAI_CARDS = 247;
/** Parts that come by the dozen, so that none of them is news. */
export const SetPart = { Artifact: 211, RoyalSoul: 224, NewSword: 335, Pyx: 363, Territory: 400 } as const;

/** The `p4` of a legendary companion's card. */
export const LEGEND_MARK = 1;

export const isLegendCard = ({ masType, p4 }: UpgradeTemp): boolean =>
  masType === SHIKIGAMI_CARDS && Number(p4) === LEGEND_MARK;
