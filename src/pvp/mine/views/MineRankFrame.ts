/*
 * Builds a frame with two ranking tabs, one for guilds and one for players. A single RankType
 * serves as a tab's key and also picks its icon, its page and its red dot, so the four cannot
 * drift apart.
 */
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { WorldRankView } from "@/social/ranks/kit/WorldRankView";
import { RankType } from "@/social/ranks/RankType";
import { rankTabIcon } from "@/social/ranks/rankArt";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { TabKey } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The guilds' list and the players' own. */
export class MineRankFrame extends TabFrame {
  constructor(id: string) {
    const tab = (type: RankType, name: string, label: string) => ({
      key: type,
      name,
      label,
      icon: (selected: boolean) => rankTabIcon(type, selected),
      page: () => new WorldRankView(type),
      redDot: ranksDot(type),
    });
    const tabs = [
      tab(RankType.MINE_FAMILY, "familyBtn", "mine_rank_guild"),
      tab(RankType.MINE_SELF, "selfBtn", "mine_rank_self"),
    ];
    super(id, tabs, { background: sceneryName("ranks") });
  }

  protected override defaultTab(): TabKey {
    // Has to be the key of one of the tabs built above; here it opens the second one.
    return RankType.MINE_SELF;
  }
}
