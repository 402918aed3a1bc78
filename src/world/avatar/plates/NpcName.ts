/*
 * Shows either a title or a name above a character, choosing again with each record.
 */
import type { TextField } from "@/engine";
import { FollowName } from "./FollowName";
import type { PlateRecord } from "./PlateRecord";
import { PlateTitle } from "./PlateTitle";
import { plateStyles } from "./plateText";

/** A character's title or, without one, its name. */
export class NpcName extends FollowName {
  private readonly title = this.addChild(new PlateTitle());

  constructor() {
    super(plateStyles.name);
  }

  get nameLab(): TextField | undefined {
    // Nothing is handed out while a title hides the name or the text is empty.
    return this.nameText.visible && this.nameText.text ? this.nameText : undefined;
  }

  override updateData(record: PlateRecord): void {
    super.updateData(record);
    // An id of 0 counts as no title, like a missing one.
    this.nameText.visible = !record.apid;
    this.title.show(record.apid ?? 0);
  }
}
