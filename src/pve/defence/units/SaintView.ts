/*
 * Gives a saint its own name plate and reports a plate height of 0, whatever the record that is
 * shown.
 */
import type { PlateRecord } from "@/world/avatar/plates/PlateRecord";
import { BattleAvatarView } from "@/world/avatar/views/BattleAvatarView";
import { SaintAvatarName } from "./SaintAvatarName";

export class SaintView extends BattleAvatarView {
  protected override createPlate(_record: PlateRecord): SaintAvatarName {
    return new SaintAvatarName();
  }

  protected override get plateHeight(): number {
    return 0;
  }
}
