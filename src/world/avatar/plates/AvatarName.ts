import { Container, type TextField } from "@/engine";
import type { PlateRecord } from "./PlateRecord";
import { centre, plateStyles, plateText } from "./plateText";

/** The plain name plate, and the base of the others. Its origin is the point above the head; its figure moves it. */
export class AvatarName extends Container {
  protected _avo?: PlateRecord;
  protected readonly nameText: TextField;

  constructor(style: Parameters<typeof plateText>[0] = plateStyles.name) {
    super();
    this.touchChildren = false;
    this.nameText = this.addChild(plateText(style));
  }

  updateData(record: PlateRecord): void {
    this._avo = record;
    if (record.name !== undefined) this.showName(record.name);
  }

  /** Redraws the health bar of a plate that has one. */
  updateHp(_force = false): void {}

  protected showName(name: string): void {
    this.nameText.text = name;
    centre(this.nameText);
  }
}
