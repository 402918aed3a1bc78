import type { Resident } from "../people/Resident";

const SHARE = { least: 0.03, most: 0.12 };

/** How much of a resident's power comes from one way of growing. Everybody has ways of their own. */
export const powerShare = (resident: Resident, way: string): number =>
  resident.progress.power * resident.chance(way).between(SHARE.least, SHARE.most);
