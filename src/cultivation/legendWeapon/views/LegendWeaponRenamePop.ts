/*
 * Asks for a new weapon name, with `NamePop` taking the limit, the check and the sender from here.
 * The name travels in the fourth place of the weapon request.
 */
import { NamePop } from "@/widgets/kit/NamePop";
import { LegendWeaponMsgProxy } from "../LegendWeaponMsgProxy";
import { LegendOp, MOST_NAME_LENGTH } from "../protocol";
import { isWeaponName } from "../weaponName";

export class LegendWeaponRenamePop extends NamePop {
  constructor() {
    super("LegendWeaponRenamePop", {
      title: "legendweapon_rename",
      hint: "legendweapon_name_hint",
      maxChars: MOST_NAME_LENGTH,
      isName: isWeaponName,
      rename: (name) => LegendWeaponMsgProxy.sendWeaponInfo(LegendOp.Rename, 1, 0, name),
    });
  }
}
