import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { WorldRankView } from "@/social/ranks/kit/WorldRankView";
import type { RankVO } from "@/social/ranks/RankVO";
import { FIRST_BADGE } from "../../model/rules";
import { BattleTeamNewRankTopItem } from "./BattleTeamNewRankTopItem";

/** Where the second and the third stand, to the left and right of the first: above what he says, below the chest. */
const SIDES = { 2: { left: 0, bottom: 112 }, 3: { right: 0, bottom: 98 } } as const;

/** A list of war bands: the captain of the first under his band's badge, and the next two beside him. */
export abstract class BandPodiumView extends WorldRankView {
  private readonly others = ([2, 3] as const).map((place) => new BattleTeamNewRankTopItem(place).set(SIDES[place]));

  protected override initData(): void {
    for (const other of this.others) this.parts.stage.addChild(other);
    super.initData();
  }

  protected override showFirst(leader: RankVO | undefined): void {
    const record = App.rank.getData(this.rankType);
    this.parts.first.show(leader, {
      ...this.scoreOf(leader),
      isKnown: record !== undefined,
      ...(leader && { badge: IconManager.getBattleTeamBadge(leader.tbadge ?? FIRST_BADGE) }),
    });
    for (const other of this.others) {
      other.visible = record !== undefined;
      const band = record?.list.find(({ rank }) => rank === other.place);
      const { caption, score } = this.scoreOf(band);
      other.show(band, score || caption);
    }
  }

  /** Hook: what a band's score is called, and the score as digits; a score in words is its own caption. */
  protected abstract scoreOf(band: RankVO | undefined): { caption: string; score: string };
}
