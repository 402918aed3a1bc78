/** The glints that play round a ring's icon without end. */
export const RING_GLINT = "qiuhunjiezhi";
