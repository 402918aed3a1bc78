import { dayOf, type World } from "@sandbox/server/runtime";
import { residents } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";

const SHARE = 0.08;

/** Whom the bowl has favoured today in one of its ways, so that players find company in its records. */
export const luckyResidents = (world: World, way: string): Resident[] =>
  residents(world).filter((resident) => resident.chance(`${way} ${dayOf(world.now)}`).next() < SHARE);
