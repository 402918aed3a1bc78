import { BaseItemRenderer } from "./BaseItemRenderer";
import { type ProBoxParts, proBoxSkin } from "./BaseProBoxItem.skin";

/** One milestone of a row of reward boxes: its box, its stretch of the bar and what it takes to get there. */
export abstract class BaseProBoxItem<Node> extends BaseItemRenderer<Node, ProBoxParts> {
  constructor() {
    super(proBoxSkin);
  }

  protected override dataChanged(node: Node): void {
    this.updateView(node);
  }

  protected abstract updateView(node: Node): void;
}
