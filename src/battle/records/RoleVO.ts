import { Sex } from "@/core/utils/StringConst";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import { BattleAvo } from "./BattleAvo";
import { UnitType } from "./UnitType";

/** The player, another player, or a robot that looks like one. A feature merges in the keys that only it reads. */
export class RoleVO extends BattleAvo {
  override type: number = UnitType.Role;
  uid = 0;
  sex: number = Sex.BOY;
  /** The total power. */
  cap = 0;
  /** The guild: 0 or nothing for none. */
  familyid?: number;
  familyn?: string;
  /** The husband or wife, whom the name plate tells. */
  partnerName?: string;
  // The portrait
  head?: number;
  hfrm?: number;
  vip?: number;
  svip?: number;
  /** For a summoned mirror robot, who called it. */
  ownerName?: string;
  /** The line-up of a robot or of another player. */
  skgms?: readonly CompanionEntry[];

  // The figure: body, weapon, mount, wings and mask
  b?: string;
  w?: string;
  m?: string;
  wing?: string;
  mask?: string;
  /** The title worn. */
  apid?: number;
  /** The rebirth grade. */
  relife?: number;
  // For the name plate: it stands for a person, and for the one who plays here
  readonly isRole = true;
  isPlayer = false;

  // The model while transformed, and its two attack actions
  morph?: string;
  morph_atk_i?: string;
  morph_atk_ii?: string;
}
