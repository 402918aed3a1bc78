import { playerRecord } from "@sandbox/server/runtime";

/** The floors cleared in each suit campaign, which open the parts of the god suits. */
export const suitFloors = playerRecord("suitFloors", (): Record<number, number> => ({}));
