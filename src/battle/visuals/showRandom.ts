import { Random } from "@/engine/time/random";

/** Chance that only shapes the picture. It is kept apart so that a fight ends alike whether or not it is drawn. */
export const showRandom = new Random(1);
