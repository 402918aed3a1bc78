import { BaseFrame } from "@/core/ui/views/BaseFrame";
import type { DisplayObject, Group, ToggleButtonGroup } from "@/engine";
import { TabButton } from "./TabButton";
import { type TabFrameParts, tabFrameSkin } from "./tabFrameSkin";

/** A frame with picture tabs that it makes and answers by hand. Where a table will do, extend `TabFrame`. */
abstract class PictureTabFrame extends BaseFrame<TabFrameParts> {
  protected currView: DisplayObject | undefined;

  get btnGroup(): ToggleButtonGroup {
    return this.parts.tabRow.parts.btnGroup;
  }

  get btnContent(): Group {
    return this.parts.tabRow.parts.btnContent;
  }

  protected override initView(): void {
    this.initBtnList();
  }

  protected override initEvent(): void {
    this.btnGroup.on("change", this.__selectedHandler, this);
  }

  protected createToggleButton(selIcon: string, unselIcon: string): TabButton {
    const button = new TabButton();
    button.setIcons(selIcon, unselIcon);
    return this.parts.tabRow.addButton(button);
  }

  /** Hook: makes the tabs. */
  protected initBtnList(): void {}

  /** Hook: another tab has been selected. */
  protected __selectedHandler(): void {}
}

export class BaseBlueFrame extends PictureTabFrame {
  constructor(id: string) {
    super(id, tabFrameSkin("BaseBlueFrame"));
  }
}

/** @public */
export class BaseRedFrame extends PictureTabFrame {
  constructor(id: string) {
    super(id, tabFrameSkin("BaseRedFrame"));
  }
}
