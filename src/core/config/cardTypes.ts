// Master types of the upgrade table that code outside their own feature must tell apart.

export const SHIKIGAMI_CARDS = 149;
export const PHANTOM_CARDS = 310;

/** The `p4` of a legendary companion's card. */
export const LEGEND_MARK = 1;
