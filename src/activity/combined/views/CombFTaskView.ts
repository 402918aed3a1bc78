/*
 * Shows the score, the boxes that it opens and the tasks of today, and adds a row for buying the
 * last box again once all boxes are taken. `updateView` writes everything anew from the activity
 * and `App.cf`, and `COMB_FUNNY_TASK` triggers it again. Claims go out from the boxes and the
 * rows, and their effect shows only with a later update.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { FILL, group, type PartsOf, row, skin } from "@/engine";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { bodyText, page, pill, spacing } from "@/widgets/theme";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { CombScoreBox } from "./CombScoreBox";

/**
 * The boxes are built once; those without a tier are hidden at each update.
 */
const BOXES = 5;

const taskSkin = skin("CombFTaskView", () => {
  const banner = bannerView({ alignSelf: "center" });
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const scoreLab = bodyText({ textAlign: "center" });
  const boxes = Array.from({ length: BOXES }, () => new CombScoreBox());
  const taskList = claimList(FILL);
  // The activity's last day brings no tasks, only time to open the boxes.
  const tipView = emptyListTip("comb_no_tasks");
  const boxRow = row({ gap: spacing.xs, justify: "center" }, ...boxes);
  const root = page(
    banner,
    group({ height: 30 }, pill(FILL, timeLab)),
    scoreLab,
    boxRow,
    group({ flex: 1 }, taskList, tipView),
  );
  return { root, parts: { banner, timeLab, scoreLab, boxes, taskList, tipView } };
});

/** Today's tasks of the combined activity, and the boxes that their score opens. */
export class CombFTaskView extends ActivityView<PartsOf<typeof taskSkin>> {
  constructor() {
    super("CombFTaskView", taskSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.COMB_FUNNY_TASK], this.redraw);
  }

  protected override updateView(activity: FunnyVo): void {
    const { banner, timeLab, scoreLab, boxes, taskList, tipView } = this.parts;
    banner.funnyVo = activity;
    showTimeLeft(timeLab, activity);
    scoreLab.richText = Language.getString("comb_score", App.cf.getScore());
    for (const [index, box] of boxes.entries()) {
      box.visible = activity.bagList[index] !== undefined;
      // Set for hidden boxes too, so that none keeps the tier of an earlier update.
      box.data = activity.bagList[index];
    }
    // `getAllTask` lets only tasks with a template through, so the defaults matter just for a
    // template without `de` or `p2`.
    const tasks = Object.values(App.cf.getAllTask()).map((task) => {
      const { de = "", p2 = 0 } = task.tem ?? {};
      return taskEntry(task, Language.getString("comb_task_score", de, p2));
    });
    // The spare box stands above the tasks, and it is listed even while the score does not yet pay
    // for it. The tip therefore appears only when there is neither a task nor this row.
    const entries = App.cf.isGetAllReward() ? [spareBox(activity), ...tasks] : tasks;
    taskList.entries = entries;
    tipView.visible = entries.length === 0;
  }
}

/** After the last box, more score buys it again. */
function spareBox({ bagList, p3: price }: FunnyVo): ClaimEntry {
  // Undefined when the activity has no tiers; the row then has no rewards and its claim sends
  // nothing.
  const last = bagList.at(-1);
  // With the last box at 100, a score of 150, a price of 20 and one spare box already bought, 150
  // - 100 - 1 × 20 = 30 is left. The progress reads 30 of 20 and the row can be claimed. The
  // `false` keeps it from ever counting as taken, since it can be bought repeatedly.
  return {
    title: Language.getString("comb_spare", price),
    rewards: last?.rewardGoodsList,
    progress: [App.cf.getScoreItem(), price],
    state: claimStateOf(App.cf.isSpareBoxDue, false),
    claim: () => last && FunnyMsgProxy.sendReceiveReward(last.id),
  };
}
