/** The power view fades out to its right, so it looks centred only this far to the right of the centre. */
export const POWER_OFFSET = 32;
