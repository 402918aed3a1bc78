import { CENTER, FILL, Group } from "@/engine";
import { bodyText } from "@/widgets/theme";

/** A page that shows what it was opened with. */
export class SampleNotePage extends Group {
  private readonly note = this.addChild(bodyText({ ...CENTER, name: "note", text: "此页按需加载" }));

  constructor() {
    super();
    this.set(FILL);
  }

  preData(note: string): void {
    this.note.text = note;
  }
}
