import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { singleton } from "@/core/utils/singleton";

const OPEN_CONDITION = 34;

/** The privilege cards 1 and 2 as a gold card and a point card, and whether today's reward of each has been taken. */
export class SupremeVO {
  isGold = false;
  isPoint = false;
  isgetGold = false;
  isgetPoint = false;
}

export class SupremeManager {
  readonly supremeVO = new SupremeVO();

  static get instance(): SupremeManager {
    return singleton(SupremeManager);
  }

  /** The empty text, or what the player still has to reach. */
  isOpen(): string {
    const row = PrivilegeTempCate.instance.getMasTypeTempByMas(OPEN_CONDITION)?.[0];
    return row && !PrivilegeHelp.isReachByTemp(row) ? PrivilegeHelp.getCondDescByTemp(row) : "";
  }
}
