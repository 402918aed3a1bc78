import { ResultLooks } from "@/battle/results/resultArt";
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { DateUtil } from "@/core/utils/DateUtil";
import { type DisplayObject, list } from "@/engine";
import type { CampTemp } from "../../campaign/camps";
import { FallFairyMsgProxy } from "../FallFairyMsgProxy";
import { fallFairyMapArt } from "../fallFairyArt";
import { difficultyOf, getScoreByEva } from "../rules";
import { FallFairyResultsItem } from "./FallFairyResultsItem";

/** How far the team has come, with the damage of each. Whoever has won cards goes on to them. */
export class FallFairyResultsFrame extends BaseResultFrame {
  protected readonly ranking = list({ renderer: FallFairyResultsItem });

  constructor(
    id = "FallFairyResultsFrame",
    private readonly cardPop: PopupId = "FallFairyLotteryPop",
  ) {
    const grade = getScoreByEva(App.fallfairy.levelInfo.eva);
    super(id, { ...ResultLooks.victory, title: fallFairyMapArt(`score_${grade}`) });
  }

  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn([GEvent.FALL_FAIRY_LEVEL], this.showRanking);
    FallFairyMsgProxy.sendDamageRank();
  }

  protected get camp(): CampTemp | undefined {
    return App.campaign.getTempByMapidAndType(App.scene.sceneType, App.scene.mapId);
  }

  protected override createRows(): DisplayObject[] {
    const { utime = 0, score = 0, level = 0 } = App.fallfairy.levelInfo;
    const difficulty = this.camp && Language.getString(`fallf08_${difficultyOf(this.camp)}`);
    const lines = [
      Language.getString("bt78", DateUtil.formatDateBySec5_3(utime)),
      Language.getString("bt79", score),
      ...(difficulty ? [Language.getString("bt88", difficulty, level)] : []),
    ];
    this.showRanking();
    return [...lines.map(resultLine), this.ranking];
  }

  private showRanking(): void {
    this.ranking.items = App.fallfairy.levelInfo.rank ?? [];
  }

  protected get hasCards(): boolean {
    return !App.fallfairy.isNoResult();
  }

  protected override leave(): void {
    if (!this.hasCards) super.leave();
    else void App.ui.showPopupByName(this.cardPop, [this.isback]).then((popup) => popup ?? super.leave());
  }
}
