// Shared with the content build, which gives the samples their goods and texts.

/** A material whose only source is the sample market. */
export const SAMPLE_HERB = 330509001;
export const SAMPLE_MARKET_JUMP = 9001;
/** A source that is listed, and leads nowhere. */
export const SAMPLE_CAVE_JUMP = 9002;
export const SAMPLE_HELP = "GALLERY";
export const SAMPLE_PREVIEW = "gallery";
