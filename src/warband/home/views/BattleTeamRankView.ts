import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { WorldRankView } from "@/social/ranks/kit/WorldRankView";
import type { RankVO } from "@/social/ranks/RankVO";
import { FIRST_BADGE } from "../../model/rules";

/** A list of war bands. The first place shows its captain under the band's badge. */
export class BattleTeamRankView extends WorldRankView {
  protected override showFirst(leader: RankVO | undefined): void {
    this.parts.first.show(leader && { ...leader, name: leader.tn ?? "" }, {
      caption: Language.getString("bt61"),
      score: StringUtil.formatNumber_7(leader?.score),
      ...(leader && { badge: IconManager.getBattleTeamBadge(leader.tbadge ?? FIRST_BADGE) }),
    });
  }
}
