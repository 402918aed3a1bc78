import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { type GoodsAmount, mergeGoods, parseGoodsList, previewGoods } from "@/core/goods/goodsList";
import { RankType } from "@/social/ranks/RankType";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { Seat } from "../palace";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** By seat, the goods that give its title. */
    LING_XIAO_APPELL: number[];
  }
}
ConfigManager.instance.define("LING_XIAO_APPELL", asNumbers);

/** What a challenge to the emperor takes, and the VIP grade that may make one. */
export const THRONE_TOKEN = 310_405_101;
export const THRONE_VIP = 6;
/** The master type of the pack that sells it. */
export const THRONE_PACKS = 85;
export const THRONE_PACK_SWITCH = 422;
/** The title of a throne that names none. */
const THRONE_TITLE = 2_000_131_400;

/** Gives one more challenge in a contest. */
export const SEAT_TICKET = 500_402_200;
export const SEAT_TRIES = 10;

/** The seats that go to whoever leads a contest. */
export const CONTESTS = {
  [Seat.War]: RankType.LINGXIAO_RANK_2,
  [Seat.Mine]: RankType.LINGXIAO_RANK_3,
  [Seat.Team]: RankType.LINGXIAO_RANK_6,
} as const;
export type ContestedSeat = keyof typeof CONTESTS;
export const CONTESTED_SEATS = Object.keys(CONTESTS).map(Number) as ContestedSeat[];

export const isContested = (seat: number): seat is ContestedSeat => seat in CONTESTS;

/** The list that says who comes next to a seat. */
export const SEAT_RANKS: Partial<Record<number, RankType>> = {
  ...CONTESTS,
  [Seat.Emperor]: RankType.rank_cap,
  [Seat.GuildWar]: RankType.GUILD_WAR,
  [Seat.GuildBoss]: RankType.family_boss_rank,
};

export const seatRewards = (seat: number): RankRewards => ({ ends: [1, 2, 3, 10, 20], preview: `329_${seat}` });

/** The preview key of what everybody may claim before a contest. */
export const giftForAll = (seat: number): string => `328_${2 * seat - 1}`;

/** What bows before a seat's holder bring. */
export const worshipGoods = (seat: number): string => `328_${2 * seat}`;

/** All that comes of a seat: its title, the goods of whoever leads its contest, and those of bows before its holder. */
export const seatSpoils = (seat: number): GoodsAmount[] =>
  mergeGoods([
    ...parseGoodsList(seatTitle(seat)),
    ...(isContested(seat) ? previewGoods(`${seatRewards(seat).preview}_1`) : []),
    ...previewGoods(worshipGoods(seat)),
  ]);

/** The goods that give the seat's title, or 0. */
export function seatTitle(seat: number): number {
  const title = ConfigManager.instance.getDataByName("LING_XIAO_APPELL")?.[seat - 1] ?? 0;
  return title > 0 || seat !== Seat.Emperor ? title : THRONE_TITLE;
}
