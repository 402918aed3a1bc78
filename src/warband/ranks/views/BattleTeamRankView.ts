import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { WorldRankView } from "@/social/ranks/kit/WorldRankView";
import type { RankVO } from "@/social/ranks/RankVO";
import { BandSwitch, FIRST_BADGE } from "../../model/rules";

/** A list of war bands. The first place shows its captain under the band's badge. */
export class BattleTeamRankView extends WorldRankView {
  protected override initData(): void {
    super.initData();
    const showStages = () => this.parts.stageBtn.set({ visible: SwitchHelps.isopen(BandSwitch.Stages, false) });
    this.refreshOn(GATE_EVENTS, showStages);
    showStages();
  }

  protected override showFirst(leader: RankVO | undefined): void {
    this.parts.first.show(leader && { ...leader, name: leader.tn ?? "" }, {
      caption: Language.getString("bt61"),
      score: StringUtil.formatNumber_7(leader?.score),
      ...(leader && { badge: IconManager.getBattleTeamBadge(leader.tbadge ?? FIRST_BADGE) }),
    });
  }
}
