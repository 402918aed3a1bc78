import { App } from "@/core/App";
import { holdGuides } from "@/core/guide/viewReports";
import { Layer, type LayerMode } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type Cancel, ticker } from "@/engine";
import type { DialogView } from "../dialogViews";
import type { StoryNode } from "../StoryNode";

/** What the dialogue views share: they lie over everything, show their lines in turn, and report the end once. */
export abstract class StoryDialog<Parts extends object, Line> extends BaseUI<Parts> implements DialogView {
  protected lines: readonly Line[] = [];
  private index = 0;
  private done: (() => void) | undefined;
  private cancelStep: Cancel | undefined;

  protected abstract readonly layerMode: LayerMode;

  show(node: StoryNode, done: () => void): void {
    this.done = done;
    this.lines = this.linesOf(node);
    if (this.lines.length > 0) {
      this.own(() => this.cancelStep?.());
      holdGuides(this);
      App.layer.addToLayer(this, Layer.Top, this.layerMode);
      this.begin(node);
    }
    this.nextLine();
  }

  protected abstract linesOf(node: StoryNode): readonly Line[];

  protected abstract showLine(line: Line, index: number): void;

  /** Hook: runs before the first line. */
  protected begin(_node: StoryNode): void {}

  protected nextLine(): void {
    if (this.disposed) return;
    this.cancelStep?.();
    const index = this.index++;
    const line = this.lines[index];
    if (line) {
      this.showLine(line, index);
      return;
    }
    this.dispose();
    this.done?.();
  }

  /** Hook: whether a line may go by itself now. */
  protected mayPass(): boolean {
    return true;
  }

  /** Goes on by itself, unless the player does first. */
  protected nextLineAfter(ms: number): void {
    this.cancelStep = ticker.after(ms, () => (this.mayPass() ? this.nextLine() : this.nextLineAfter(ms)));
  }
}
