const frame = (name: string): string => `skygodlottery_json.sg_${name}_png`;

export const skyGodPicture = frame;

/** The landscape and the god of a step. */
export const getSkyGodLotteryBgIcon = (step: number): string => `scenery_sky_god_${step}_jpg`;
export const getSkyGodLotteryBoyIcon = (step: number): string => frame(`god_${step}`);
