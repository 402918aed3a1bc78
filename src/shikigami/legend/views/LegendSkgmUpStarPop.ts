/*
 * Shows a legend card beside itself with one star more, and the task, stock and button for that
 * step. updateView draws it anew on task, star and goods events, and compares the star with the
 * one shown before to notice a rise. The tap on the button passes the card to raiseCardStar; the
 * result comes back through those events.
 */
import { showStarStock } from "@/advance/shared/views/cards/showStarStock";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import type { PartsOf } from "@/engine";
import { taskEntry } from "@/guide/task/taskEntry";
import { starUpButton } from "@/widgets/buttons/CircleUpStarBtn";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { lifeTask } from "../../growth/lifeTasks";
import { raiseCardStar } from "../../stars/raiseCardStar";
import { starChecks } from "../../stars/redPoints";
import { legendPopSkin } from "./legendPopSkin";

const upStarSkin = legendPopSkin("LegendSkgmUpStarPop", "public086", "skgm_star_hint", starUpButton);

/** The next star of a legend card, which takes a task besides its cards. */
export class LegendSkgmUpStarPop extends RefreshingPop<PartsOf<typeof upStarSkin>, [card: UpgradeTemp]> {
  /**
   * 0 until the first update, which tells the opening apart from a rise.
   */
  private shownStar = 0;

  constructor() {
    super("LegendSkgmUpStarPop", upStarSkin);
  }

  protected override eventsOf() {
    return ["TASK_LIFE_UPDATE", "SHIKIGAMI_STAR_UPDATE", "GOODS_UPDATE"] as const;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.upBtn, () => this.withParams(raiseCardStar));
  }

  protected override updateView(card: UpgradeTemp): void {
    const { nowItem, nextItem, taskList, upBtn } = this.parts;
    const star = App.shikigami.getStarByType(card.sonType);
    // Opening at three stars plays nothing, and an update to four then plays the effect. Events
    // that leave the star unchanged play nothing either.
    if (this.shownStar > 0 && star > this.shownStar) SuccessTips.playEffect(SuccessTips.shengxing);
    this.shownStar = star;
    // This comes after the effect, so the last star is celebrated before the pop-up goes. It also
    // comes before the parts are filled, as there is no next star to show.
    if (star >= card.maxgrade) {
      this.dispose();
      return;
    }
    nowItem.setData(card);
    nextItem.setData(card, true);
    const task = lifeTask(App.shikigami.starTaskOf(card) ?? 0);
    // A card without a star task, or with one that is not found, gets an empty list, which clears
    // the task of an earlier update.
    taskList.entries = task ? [taskEntry(task)] : [];
    showStarStock(upBtn, card, star);
    showRedPoint(upBtn, starChecks.checkSKMStarBtnRed(card.sonType));
  }
}
