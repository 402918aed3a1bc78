import { showStarStock } from "@/advance/shared/views/cards/showStarStock";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { column, type PartsOf, row, skin } from "@/engine";
import { taskEntry } from "@/guide/task/taskEntry";
import { starUpButton } from "@/widgets/buttons/CircleUpStarBtn";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { arrowRight, hint, spacing } from "@/widgets/theme";
import { lifeTask } from "../../model/lifeTasks";
import { raiseCardStar } from "../../stars/raiseCardStar";
import { starChecks } from "../../stars/redPoints";
import { legendCard } from "./LegendSkgmCardItem";

const upStarSkin = skin("LegendSkgmUpStarPop", () => {
  const [nowItem, nextItem] = [legendCard(), legendCard()];
  const taskList = claimList();
  const upStarBtn = starUpButton({ alignSelf: "center" });
  const frameGroup = popGroup(
    "public086",
    { width: 510, height: 720 },
    row({ gap: spacing.lg, justify: "center" }, nowItem, arrowRight(), nextItem),
    hint("skgm_star_hint", { textAlign: "center" }),
    taskList,
    column(upStarBtn),
  );
  return { root: frameGroup, parts: { frameGroup, nowItem, nextItem, taskList, upStarBtn } };
});

/** The next star of a legend card, which takes a task besides its cards. */
export class LegendSkgmUpStarPop extends RefreshingPop<PartsOf<typeof upStarSkin>, [card: UpgradeTemp]> {
  private shownStar = 0;

  constructor() {
    super("LegendSkgmUpStarPop", upStarSkin);
  }

  protected override eventsOf() {
    return ["TASK_LIFE_UPDATE", "SHIKIGAMI_STAR_UPDATE", "GOODS_UPDATE"] as const;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.upStarBtn, () => this.withParams(raiseCardStar));
  }

  protected override updateView(card: UpgradeTemp): void {
    const { nowItem, nextItem, taskList, upStarBtn } = this.parts;
    const star = App.shikigami.getStarByType(card.sonType);
    if (this.shownStar > 0 && star > this.shownStar) SuccessTips.playEffect(SuccessTips.shengxing);
    this.shownStar = star;
    nowItem.setData(card);
    nextItem.setData(card, true);
    const task = lifeTask(App.shikigami.starTaskOf(card) ?? 0);
    taskList.entries = task ? [taskEntry(task)] : [];
    showStarStock(upStarBtn, card, star);
    showRedPoint(upStarBtn, starChecks.checkSKMStarBtnRed(card.sonType));
  }
}
