/** Echoed as it is. Frames keep their order, so whoever gets it back has had the answers to all earlier requests. */
export const BARRIER = "barrier";
