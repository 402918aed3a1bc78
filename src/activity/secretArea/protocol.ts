import type { DrawEvent } from "@/activity/drawEvent/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { RankType } from "@/social/ranks/RankType";

export const SECRET_AREA_JUMP = 288;
/** The odds of a round's draw, which its preview lists. */
export const secretAreaOdds = (round: number): string => `secret_area_preview${round}`;
/** Opens a box, and what the shop takes. */
export const SecretGoods = { key: 310701221, shard: 310701222 } as const;

export const SECRET_AREA: DrawEvent = {
  luckType: 10,
  switchId: 32391,
  types: {
    draw: ActivityType.SecretArea,
    tasks: ActivityType.SecretTasks,
    guildTasks: ActivityType.SecretGuildTasks,
    shop: ActivityType.SecretShop,
    packs: ActivityType.SecretPack,
    login: ActivityType.SecretLogin,
    rank: ActivityType.SecretRank,
    guildRank: ActivityType.SecretGuildRank,
  },
  list: RankType.SECRET_ARNA,
  guildList: RankType.SECRET_AREA_FM_RANK,
  coin: SecretGoods.shard,
};
