/*
 * Shows a legend card in its present life beside the next one, with the skill it will gain and the
 * tasks to be done first. updateView redraws this on task and star events, and recognises a new
 * life by comparing it with the one shown last. The tap asks for a verdict on the tasks and sends
 * the request through actOn. The pop-up has nothing more to offer once the card has no life tasks,
 * and then it closes.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { taskEntry } from "@/guide/task/taskEntry";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { primaryButton } from "@/widgets/theme";
import { attackText } from "../../growth/attackText";
import { lifeTask, lifeTasks } from "../../growth/lifeTasks";
import { cardRow, presentRow } from "../../model/rules";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { legendPopSkin } from "./legendPopSkin";

const upStepSkin = legendPopSkin("LegendSkgmUpStepPop", "skgm_life_up", "skgm_life_hint", () =>
  primaryButton("skgm_life_up"),
);

/** Raises a legend card to its next life, once the tasks of this one are done. It closes with the last life. */
export class LegendSkgmUpStepPop extends RefreshingPop<PartsOf<typeof upStepSkin>, [card: number]> {
  /** The life that the pop-up showed last, to tell that the next one has begun. */
  private shownLife = 0;

  constructor() {
    super("LegendSkgmUpStepPop", upStepSkin);
  }

  protected override eventsOf() {
    return ["TASK_LIFE_UPDATE", "SHIKIGAMI_STAR_UPDATE"] as const;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.upBtn, () =>
      this.withParams((card) =>
        actOn(App.shikigami.lifeVerdict(card, lifeTasks), () => ShikigamiMsgProxy.requestLife(card)),
      ),
    );
  }

  protected override updateView(card: number): void {
    const { shikigami } = App;
    const row = cardRow(card);
    const life = shikigami.getLegendSKgmGrade(card);
    const tasks = shikigami.lifeTasksOf(card);
    // Opening at life 2 plays nothing, as the last shown life is still 0; a later update to 3
    // plays the effect. It stands before the check that may close the pop-up, so reaching the last
    // life is celebrated too.
    if (this.shownLife > 0 && life > this.shownLife) SuccessTips.playEffect(SuccessTips.tupo);
    this.shownLife = life;
    // Covers a card without a row as well as one with no tasks left.
    if (!row || tasks.length === 0) {
      this.dispose();
      return;
    }
    const { nowItem, nextItem, skillLab, taskList, upBtn } = this.parts;
    const star = shikigami.getStarByType(card);
    nowItem.show(row, star, life);
    // The star is the same on both cards; only the life differs, so what changes between them is
    // what the next life brings.
    nextItem.show(row, star, life + 1);
    // Skill and attack text come from the next life's row: at life 2 they describe life 3, as the
    // card on the right does.
    const next = presentRow(row, life + 1);
    const { name = "" } = TemplateManager.getSkillTempById(next.skillid ?? 0) ?? {};
    skillLab.set({ visible: true, richText: Language.getString("skgm_life_attack", name, attackText(next)) });
    // A task id that is not found adds nothing, so the list shows just the tasks that are known.
    taskList.entries = tasks.flatMap((tid) => {
      const task = lifeTask(tid);
      return task ? taskEntry(task) : [];
    });
    showRedPoint(upBtn, shikigami.isCanUpstep(card));
  }
}
