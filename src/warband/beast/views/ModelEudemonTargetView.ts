/*
 * Lists the grades of the beast whose rewards are still to be taken, each with its rewards, its
 * progress and a way to claim. The list is worked out afresh from the band's data at the start and
 * after each update of the beast. Once nothing is left, a tip takes its place.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { type PartsOf, skin } from "@/engine";
import { BEAST_GRADES_BANNER } from "@/shop/target/targetPacks";
import { claimList } from "@/widgets/kit/ClaimList";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { hint, page } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { BandOp } from "../../model/protocol";
import { beastRow, gradeRewardKey } from "../rules";

/**
 * Limits the rows drawn, not the grades that can be claimed: later ones move up as earlier ones
 * are taken.
 */
const MOST_SHOWN = 7;

const targetSkin = skin("ModelEudemonTargetView", () => {
  const grades = claimList();
  const bannerImg = bannerView({ type: BEAST_GRADES_BANNER, alignSelf: "center" });
  const takenTip = emptyListTip("band_grade_rewards_taken", { visible: false });
  const root = page(bannerImg, hint("band_grade_rewards_hint"), grades, takenTip);
  return { root, parts: { grades, takenTip } };
});

/** The next grades of the guardian beast whose reward the player has not taken. */
export class ModelEudemonTargetView extends BaseUI<PartsOf<typeof targetSkin>> {
  constructor() {
    super("ModelEudemonTargetView", targetSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.BT_EUDEMON_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Without a row for the beast the top grade counts as 0, which leaves no grades and shows the
    // tip.
    const grades = sequence(beastRow()?.maxgrade ?? 0, 1).filter((grade) => !App.bt.getUpRewardStatus(grade));
    const { grade: reached = 0 } = App.bt.btEudemonDataInfo;
    this.parts.takenTip.visible = grades.length === 0;
    this.parts.grades.visible = grades.length > 0;
    // With grades 1 to 3 taken out of 20, the rows are grades 4 to 10. Taken grades are already
    // filtered out, so the state is told that none of these is taken.
    this.parts.grades.entries = grades.slice(0, MOST_SHOWN).map((grade) => ({
      title: Language.getString("band_beast_at", grade),
      rewards: App.goods.getGoodsListByPreId(gradeRewardKey(grade)),
      progress: [reached, grade],
      state: claimStateOf(reached >= grade, false),
      // This only sends the request; the row goes when new data marks the grade as taken.
      claim: () => BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.BeastReward, grade),
    }));
  }
}
