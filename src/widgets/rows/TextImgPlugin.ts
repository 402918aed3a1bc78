import { ColumnLayout, type DisplayObject, Group, row } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { bodyText } from "../theme";

/** A picture is wrapped, so that no text a player writes can pass for a path. */
export type TextOrPicture = string | { picture: string };

const PICTURE_SIDE = 32;

/** Plain text and small pictures that flow together in lines. */
export class TextImgPlugin extends Group {
  private line: Group | undefined;
  private room = 0;

  constructor(
    private readonly lineWidth: number,
    minHeight = 0,
    lineSpacing = 0,
  ) {
    super();
    this.width = lineWidth;
    this.minHeight = minHeight;
    this.layout = new ColumnLayout({ gap: lineSpacing });
  }

  setData(pieces: readonly TextOrPicture[]): void {
    for (const line of [...this.children]) line.dispose();
    this.line = undefined;
    for (const piece of pieces) {
      if (typeof piece === "string") this.appendText(piece);
      else this.append(iconView({ icon: piece.picture, width: PICTURE_SIDE, height: PICTURE_SIDE }));
    }
  }

  /** Fills what is left of the line, and goes on in the next. */
  private appendText(text: string): void {
    const characters = [...text];
    while (characters.length > 0) {
      const label = bodyText({ wordWrap: false, text: characters[0] });
      const room = this.fits(label) ? this.room : this.lineWidth;
      let count = 1;
      while (count < characters.length && label.set({ text: characters.slice(0, count + 1).join("") }).width <= room) {
        count++;
      }
      this.append(label.set({ text: characters.splice(0, count).join("") }));
    }
  }

  private fits(piece: DisplayObject): boolean {
    return this.line !== undefined && piece.width <= this.room;
  }

  private append(piece: DisplayObject): void {
    if (!this.fits(piece)) {
      this.line = this.addChild(row({ gap: 0, minHeight: PICTURE_SIDE }));
      this.room = this.lineWidth;
    }
    this.line?.addChild(piece);
    this.room -= piece.width;
  }
}
