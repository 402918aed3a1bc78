import { RoleVO } from "./RoleVO";
import { UnitType } from "./UnitType";

/** The copy of a player that is fought in mirror fights and arenas. */
export class RobotVO extends RoleVO {
  override type: number = UnitType.Robot;
  /** The kind of mirror fight. */
  robotType = 0;
  /** The player is so much stronger that the fight cannot be lost. */
  mustwin = false;
}
