import { App } from "@/core/App";
import type { RankVO } from "../RankVO";
import { PlaceRow } from "./PlaceRow";

/** A place of the list that the rank model is turned to. */
export class BaseRankPopItem extends PlaceRow<{ rank: number }> {
  protected override placeOf({ rank }: { rank: number }): number {
    return rank;
  }

  protected override entryOf({ rank }: { rank: number }): RankVO | undefined {
    return App.rank.getRankDataByLv(rank);
  }

  protected override typeOf(): string | number {
    return App.rank.rankType;
  }

  protected override get isKnown(): boolean {
    return App.rank.getRankData() !== undefined;
  }
}

/** An entry of any list, such as that of the last period. */
export class LastRankPopItem extends PlaceRow<RankVO> {
  protected override placeOf({ rank }: RankVO): number {
    return rank;
  }

  protected override entryOf(entry: RankVO): RankVO {
    return entry;
  }

  protected override typeOf({ type }: RankVO): string {
    return type;
  }
}
