/*
 * Lists the glory deed tasks, each titled with the number of players who have done it. The tasks
 * come from App.task and the counts from App.gd, so the page listens to an event for each source.
 * It draws at once with what is known and again when the requested counts arrive.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { page, pageBanner } from "@/widgets/theme";
import { TaskType } from "../../task/protocol";
import type { TaskRecord } from "../../task/TaskRecord";
import { taskEntry } from "../../task/taskEntry";
import { GloryDeedMsgProxy } from "../GloryDeedMsgProxy";

const gloryDeedSkin = skin("GloryDeedView", () => {
  const deedList = claimList();
  return { root: page(pageBanner("daily_json.glory_banner_png"), deedList), parts: { deedList } };
});

/** Great goals, and how many on the server have reached each. */
export class GloryDeedView extends BaseUI<PartsOf<typeof gloryDeedSkin>> {
  constructor() {
    super("GloryDeedView", gloryDeedSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.GLORY_DEED_TASK, GEvent.GLORY_DEED_UPDATE], this.updateView);
  }

  protected override initData(): void {
    // The defaults ask for kind ALL_DEEDS with a null value. The draw below doesn't wait for the
    // reply.
    GloryDeedMsgProxy.reqGloryDeedInfo();
    this.updateView();
  }

  private updateView(): void {
    const deeds = Object.values(App.task.getTasksByType(TaskType.GloryDeed));
    this.parts.deedList.entries = deeds.map((deed) => taskEntry(deed, titleOf(deed)));
  }
}

/**
 * Looks the count up by the task's id. An unknown count leaves the bare deed text, while a known
 * count of 0 still gives the full title with a 0 in it.
 */
function titleOf({ tid, tem }: TaskRecord): string {
  const deed = tem?.de ?? "";
  const people = App.gd.getFinishedCnt(tid);
  return people === undefined ? deed : Language.getString("glory_title", deed, people);
}
