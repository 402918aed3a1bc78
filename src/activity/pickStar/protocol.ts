import type { DrawEvent } from "@/activity/drawEvent/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { push } from "@/core/net/messages";
import { RankType } from "@/social/ranks/RankType";
import type { HeadRecord } from "@/widgets/names/BaseHeadView";

export const PICK_STAR_JUMP = 290;
/** The odds of the draw, which its preview lists. */
export const PICK_STAR_ODDS = "PICK_STAR_PREVIEW";
/** What asks for the tower. */
export const TOWER_UI_DATA = "pluck_star_building";
/** Pays for the draw, and what the shop takes. */
export const StarGoods = { ladder: 310701211, dust: 310701212 } as const;

export const PICK_STAR: DrawEvent = {
  luckType: 11,
  switchId: 33042,
  types: {
    draw: ActivityType.PickStar,
    tasks: ActivityType.PickStarTasks,
    guildTasks: ActivityType.PickStarGuildTasks,
    shop: ActivityType.PickStarShop,
    packs: ActivityType.PickStarPack,
    login: ActivityType.PickStarLogin,
    rank: ActivityType.PickStarRank,
    guildRank: ActivityType.PickStarGuildRank,
  },
  list: RankType.PICK_STAR_RANK,
  guildList: RankType.PICK_STAR_F_RANK,
  coin: StarGoods.dust,
};

/** A floor of the tower that all players build together, and whose draw built it. */
export interface TowerFloor extends HeadRecord {
  floor: number;
  uid: number;
  name: string;
  isBigAward: boolean;
}

export const PickStarPush = {
  /** The topmost floors by their numbers. */
  tower: push<Record<number, TowerFloor>>(33044),
};
