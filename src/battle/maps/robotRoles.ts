/*
 * Builds a made-up player record from an id and the configured list of looks.
 */
import { StaticData } from "@/core/config/StaticData";
import { RoleVO } from "../records/RoleVO";

export type RobotLook = Pick<RoleVO, "name" | "sex" | "b" | "w" | "wing" | "m">;

declare module "@/core/config/StaticData" {
  interface StaticValues {
    ROBOT_LOOKS: readonly RobotLook[];
  }
}

/** A made-up player. Neighbouring ids look different. */
export function createRobotRole(id: number): RoleVO {
  const looks = StaticData.ROBOT_LOOKS;
  // With 5 looks, ids 4 and 5 take entries 4 and 0.
  const look = looks[id % looks.length];
  return Object.assign(new RoleVO(), look, { id, uid: id });
}
