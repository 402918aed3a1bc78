/** Running totals behind `census()`. Whatever creates one of these things counts it in, and out again. */
export const liveCounts = { listeners: 0, displayObjects: 0 };
