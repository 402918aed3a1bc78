export const PREVIEW_SWITCH = 279;
