import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { type CampTemp, CampType } from "../campaign/camps";
import { floorPower, SWEEP_PRIVILEGE } from "../modes/floors/rules";

const USUAL_THRESHOLD = 10;

/** Who may sweep the labyrinth. */
export const labyrinthSweep = (): PrivilegeTemp | undefined =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(SWEEP_PRIVILEGE, CampType.Maze)[0];

/** From this floor on the guards grow at the later rate. */
const labyrinthThreshold = (): number => Number(labyrinthSweep()?.p1 || USUAL_THRESHOLD);

export const labyrinthPower = (camp: CampTemp, floor: number): number => floorPower(camp, floor, labyrinthThreshold());
