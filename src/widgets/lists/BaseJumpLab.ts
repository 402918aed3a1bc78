import { Group, type Label, label, Tween } from "@/engine";
import { colors, textSizes } from "../theme";

const HOP = { height: 5, ms: 200 };

/** A text whose letters hop one after another. Set its look before its `text`. */
export class BaseJumpLab extends Group {
  size: number = textSizes.caption;
  bold = false;
  color: number = colors.text;

  private _labVec: Label[] = [];
  private isHopping = false;

  get text(): string {
    return this._labVec.map((letter) => letter.text).join("");
  }

  set text(text: string) {
    const { size, bold, color } = this;
    this.stopTween();
    this.disposeChildren();
    this._labVec = [...text].map((letter, index) =>
      this.addChild(label(letter, { x: size * index, size, bold, textColor: color })),
    );
  }

  /** Whoever redraws often may call it every time: letters that hop go on. */
  playTween(): void {
    if (this.isHopping) return;
    this.isHopping = true;
    this.hop(0);
  }

  stopTween(): void {
    this.isHopping = false;
    for (const letter of this._labVec) {
      Tween.removeTweens(letter);
      letter.y = 0;
    }
  }

  private hop(index: number): void {
    const letter = this._labVec[index];
    if (!letter) return;
    Tween.get(letter)
      .to({ y: -HOP.height }, HOP.ms)
      .to({ y: 0 }, HOP.ms)
      .call(() => this.hop((index + 1) % this._labVec.length));
  }
}
