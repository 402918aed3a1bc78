export const PREVIEW_SWITCH = 279;
/** The master type of the packs that go with the functions: each is on sale once its function has opened. */
export const FUNCTION_PACK_TYPE = 32;
