/*
 * Serves as the page for every tab of ShareTaskFrame, which passes in the banner, a function for
 * the entries and, if wanted, a topic to explain. The entries are fetched again on each share
 * event.
 */
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { howTo } from "@/widgets/kit/howTo";
import { shareGame } from "../shareGame";
import { shareTaskViewSkin } from "./ShareTaskView.skin";

/**
 * Shared with the tabs' red dots, so that a page and its dot refresh on the same events.
 */
export const SHARE_TASK_EVENTS = [GEvent.SHARE_TASK_UPDATE, GEvent.SHARE_REDBAG_UPDATE];

/** One page of rewards that invited friends earn. */
export class ShareTaskView extends BaseUI<PartsOf<typeof shareTaskViewSkin>> {
  constructor(
    banner: string,
    private readonly entries: () => ClaimEntry[],
    howToTopic?: string,
  ) {
    super("ShareTaskView", shareTaskViewSkin);
    this.parts.headImg.source = banner;
    if (howToTopic) this.explain(howToTopic);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.inviteBtn, shareGame);
    this.refreshOn(SHARE_TASK_EVENTS, this.initData);
  }

  /** A page of a single row has room to say how its reward is earned. */
  private explain(topic: string): void {
    const { body, taskList } = this.parts;
    // Without flex the list no longer claims the free height, and the explanation can follow right
    // after its row.
    taskList.flex = 0;
    body.addChild(howTo(topic));
  }

  protected override initData(): void {
    this.parts.taskList.entries = this.entries();
  }
}
