import { NpcName } from "../plates/NpcName";
import type { PlateRecord } from "../plates/PlateRecord";
import { BattleAvatarView } from "./BattleAvatarView";

/** A character of the map, with its name or its title. */
export class NpcView extends BattleAvatarView {
  protected override createPlate(record: PlateRecord): NpcName | undefined {
    return record.showName ? new NpcName() : undefined;
  }
}
