/*
 * Shows one group of ways under a header that folds it. The items share `App.tool.upcapIndex`,
 * which holds the index of the open group. A tap changes that index and dispatches `UPDATE_LIST`,
 * and each item then compares the index with its own, so opening one group shuts the one before.
 */
import { NO_GROUP } from "@/advance/shared/ToolManager";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, list, type PartsOf, skin } from "@/engine";
import { arrowUp, heading, rowPlate, spacing } from "@/widgets/theme";
import type { UpCapGroup } from "../UpCapGroup";
import { UpCapListItem } from "./UpCapListItem";

const groupSkin = skin("UpCapItem", () => {
  const titleLab = heading({ flex: 1 });
  const pullDownBtn = arrowUp();
  const touchGroup = rowPlate({ height: 56, touchThrough: false }, titleLab, pullDownBtn);
  const contentGroup = list({ renderer: UpCapListItem, gap: spacing.xs, useVirtualLayout: false });
  return {
    root: column({ gap: spacing.xs }, touchGroup, contentGroup),
    parts: { touchGroup, titleLab, pullDownBtn, contentGroup },
  };
});

/** A group of ways, which its header folds open and shut. */
export class UpCapItem extends BaseUI<PartsOf<typeof groupSkin>> {
  constructor(
    private readonly group: UpCapGroup,
    private readonly index: number,
  ) {
    super("UpCapItem", groupSkin);
  }

  private get isOpen(): boolean {
    return App.tool.upcapIndex === this.index;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.touchGroup, this.toggle);
    this.addGevent(GEvent.UPDATE_LIST, this.fold);
  }

  protected override initData(): void {
    this.parts.titleLab.text = this.group.title;
    // The list gets a copy, as the group's own array is read-only.
    this.parts.contentGroup.items = [...this.group.list];
    // Sets the first state from the shared index, since no event has announced it to this new
    // item.
    this.fold();
  }

  private toggle(): void {
    // With group 1 open, a tap on group 2 stores 2, and group 1 folds by itself. A second tap on
    // group 2 stores `NO_GROUP`, and both are shut.
    App.tool.upcapIndex = this.isOpen ? NO_GROUP : this.index;
    DispatcherManager.dispatch(GEvent.UPDATE_LIST);
  }

  private fold(): void {
    this.parts.contentGroup.visible = this.isOpen;
    // The arrow art points up, so a negative scale turns it down for a shut group.
    this.parts.pullDownBtn.scaleY = this.isOpen ? 1 : -1;
  }
}
