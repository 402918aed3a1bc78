import { App } from "@/core/App";
import { Color } from "@/core/utils/Color";
import { AvatarName } from "./AvatarName";
import type { PlateRecord } from "./PlateRecord";
import { plateStyles } from "./plateText";

/** A name in the record's own colour, or in one that tells the player's figures from those of others. */
export class FollowName extends AvatarName {
  constructor(style: ConstructorParameters<typeof AvatarName>[0] = plateStyles.follower) {
    super(style);
  }

  override updateData(record: PlateRecord): void {
    super.updateData(record);
    this.nameText.textColor = record.nameColor || (record.id === App.playerVo.uid ? Color.H : Color.B);
  }
}
