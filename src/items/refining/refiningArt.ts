export const refiningPicture = (name: string): string => `refining_json.refining_${name}_png`;

export const RefiningEffect = { LYH_EFFECT: "lianyao_huo", CK_DAIKAIQI: "ck_daikaiqi" } as const;

/** The furnace's picture, and the middle of its fire window within it. */
export const FURNACE = { width: 320, height: 350, windowX: 160, windowY: 200 } as const;
