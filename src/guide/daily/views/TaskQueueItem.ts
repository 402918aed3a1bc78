/*
 * Draws one registered activity and leads to it on a tap. dataChanged takes the row's own status
 * while its switch is open and a substitute from closedStatus otherwise, so both cases run through
 * the same drawing code. The row's events redraw it, and so does the end of its countdown.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { getFucQueueIcon, isQueueRowOpen, type QueueRow, type QueueStatus, queueEvents } from "../queueRows";
import { taskQueueItemSkin } from "./TaskQueueItem.skin";

/** One activity: its counts, and its state or the time until that changes. A tap anywhere leads there. */
export class TaskQueueItem extends BaseItemRenderer<QueueRow, PartsOf<typeof taskQueueItemSkin>> {
  constructor() {
    super(taskQueueItemSkin);
  }

  protected override initEvent(): void {
    // The row is looked up at the moment of the tap, so a renderer that has been given other data
    // leads to the activity it shows now.
    this.onTap(this, () => this.data?.go());
    this.parts.timeLab.on("complete", this.goOn, this);
    // Listens to the events of all registered rows, not just its own, because the renderer may be
    // handed a different row later.
    this.refreshOn(queueEvents());
  }

  protected override dataChanged(row: QueueRow): void {
    const { icon, titleLab, descLab, timeLab, condLab, gotoBtn } = this.parts;
    // The defaults let a status leave out what doesn't apply: no dot, and an end time of 0, which
    // means no countdown.
    const { title, state, until = 0, dot = false, obstacle } = isQueueRowOpen(row) ? row.status() : closedStatus(row);
    icon.source = getFucQueueIcon(row.type);
    titleLab.richText = title;
    descLab.set({ visible: !obstacle && state !== undefined, text: state ? Language.getString(state) : "" });
    // An end that is reached or past clears the countdown. With until 1000, server second 940
    // leaves 60 seconds to run, and second 1000 leaves none.
    timeLab.endSecond = until > App.clock.serverSecond ? until : undefined;
    condLab.set({ visible: obstacle !== undefined, richText: obstacle ?? "" });
    gotoBtn.visible = obstacle === undefined;
    showRedPoint(gotoBtn, dot);
  }

  /** What has recovered by now may only come when it is asked for. */
  private goOn(): void {
    // The redraw below doesn't wait for the reply; fresh data shows when one of the listened
    // events arrives.
    this.data?.request?.();
    this.redraw();
  }
}

/**
 * The unmet condition goes in as the obstacle, which hides the go button and the state.
 */
function closedStatus({ type, switchId }: QueueRow): QueueStatus {
  return { title: Language.getString(`daily17_${type}`), obstacle: PrivilegeHelp.getCondDescByType(switchId) };
}
