import { ComConst } from "@/core/utils/ComConst";

/** How monsters appear: the milliseconds until they can be attacked, and the effect out of which they come. */
const emergence = (delay: number, effect: string): string => [delay, effect].join(ComConst.SPL2);

export const FROM_ICE = emergence(420, "appear_ice");
export const FROM_FIRE = emergence(380, "appear_fire");
export const FROM_GLOOM = emergence(420, "appear_gloom");
