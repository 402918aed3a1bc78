export const PREVIEW_SWITCH = 279;
/** The master type of the packs that go with the functions: each is on sale once its function has opened. */
export const FUNCTION_PACK_TYPE = 32;

/** The screen of the previews, to which the features that know about them add their tabs. */
export const PREVIEW_FRAME = "FucPreviewFrame";
export const PreviewTab = { Functions: 0, Rewards: 1, Packs: 2 } as const;
