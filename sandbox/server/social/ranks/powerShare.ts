import type { Resident } from "../people/Resident";

const SHARE = { least: 0.03, most: 0.12 };

/**
 * How much of a resident's power comes from one way of growing. Everybody has ways of their own.
 * @param weight For a way that brings players more than the others.
 */
export const powerShare = (resident: Resident, way: string, weight = 1): number =>
  weight * resident.progress.power * resident.chance(way).between(SHARE.least, SHARE.most);
