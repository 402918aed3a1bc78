import { Color } from "@/core/utils/Color";
import { AvatarName } from "@/world/avatar/plates/AvatarName";
import type { PlateRecord } from "@/world/avatar/plates/PlateRecord";
import { centre, plateText } from "@/world/avatar/plates/plateText";

declare module "@/world/avatar/plates/PlateRecord" {
  interface PlateRecord {
    /** The grade of a saint; 0 while it sleeps. */
    level?: number;
  }
}

const GRADE = { size: 13, textColor: Color.J, strokeColor: 0x4a2a06 };
const BELOW_FEET = { name: 22, grade: 37 };

/** The name of a saint and its grade, beneath its feet. */
export class SaintAvatarName extends AvatarName {
  private readonly gradeText = this.addChild(plateText(GRADE));

  override updateData(record: PlateRecord): void {
    super.updateData(record);
    this.nameText.y = BELOW_FEET.name - this.nameText.size;
    this.gradeText.set({ text: record.level ? `Lv.${record.level}` : "", y: BELOW_FEET.grade - GRADE.size });
    centre(this.gradeText);
  }
}
