import { IconManager } from "@/core/resources/IconManager";
import { WorldRankView } from "@/social/ranks/kit/WorldRankView";
import { RankType } from "@/social/ranks/RankType";
import type { RankVO } from "@/social/ranks/RankVO";
import { FIRST_BADGE } from "../../model/rules";
import { progressText } from "../progressText";

/** The bands by how far they have come this season. */
export class DivineRankView extends WorldRankView {
  constructor() {
    super(RankType.DIVINEXP_RANK);
  }

  protected override showFirst(leader: RankVO | undefined): void {
    this.parts.first.show(leader && { ...leader, name: leader.tn ?? "" }, {
      caption: progressText(leader?.score ?? 0),
      score: "",
      ...(leader && { badge: IconManager.getBattleTeamBadge(leader.tbadge ?? FIRST_BADGE) }),
    });
  }
}
