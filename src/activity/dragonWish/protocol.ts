import type { DrawEvent } from "@/activity/drawEvent/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { push, request } from "@/core/net/messages";
import { RankType } from "@/social/ranks/RankType";

export const DRAGON_WISH_JUMP = 297;
/** Pays for the draw, and what the shop takes. */
export const DragonGoods = { pearl: 310701201, scale: 310701202 } as const;

export const DRAGON_WISH: DrawEvent = {
  luckType: 12,
  switchId: 33041,
  types: {
    draw: ActivityType.DragonWish,
    tasks: ActivityType.DragonWishTasks,
    guildTasks: ActivityType.DragonWishGuildTasks,
    shop: ActivityType.DragonWishShop,
    packs: ActivityType.DragonWishPack,
    login: ActivityType.DragonWishLogin,
    rank: ActivityType.DragonWishRank,
    guildRank: ActivityType.DragonWishGuildRank,
  },
  list: RankType.DRAGONWISH_RANK_SELF,
  guildList: RankType.DRAGONWISH_RANK_FAMILY,
  coin: DragonGoods.scale,
};

declare module "@/activity/model/protocol" {
  interface ActivityDetails {
    /** Dragon wish: the event that the next wish opens, and whether the player draws in quick mode. */
    i?: number;
    xy?: boolean;
    /** The wishes that have been granted. */
    granted?: number;
  }
}

/** What somebody has drawn. */
export interface WishRecord {
  /** The server, a dot, and the player's name. */
  name: string;
  itemId: number;
}

export const DragonWishPush = { records: push<WishRecord[]>(33043) };
export const DragonWishRequest = {
  /** Deals the cards of a wish. It is spent once one of them is picked. */
  wish: request(33041),
  quick: request<[on: boolean]>(33042),
  records: request(33045),
};
