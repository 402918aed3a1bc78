/*
 * A battle figure whose only own rule is its plate: a record without `showName` gets none, though
 * a later one may.
 */
import { FollowName } from "../plates/FollowName";
import type { PlateRecord } from "../plates/PlateRecord";
import { BattleAvatarView } from "./BattleAvatarView";

/** A companion that follows a player. */
export class FollowView extends BattleAvatarView {
  protected override createPlate(record: PlateRecord): FollowName | undefined {
    return record.showName ? new FollowName() : undefined;
  }
}
