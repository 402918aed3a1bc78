import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";
import { HallTab, Seat, TeamTab, WarTab } from "../palace";

/** The tab of a seat in the frames of the mine, the guild war and the guild boss. */
export const HostedTab = { Mine: 3, GuildWar: 3, GuildBoss: 4 } as const;

/** Where each contested seat is shown, which is also where its fights lead back to. */
export const SEAT_HOMES: Partial<Record<number, readonly [screen: ScreenId, tab: number]>> = {
  [Seat.Emperor]: [UIConst.LINGXIAO, HallTab.Hall],
  [Seat.War]: [UIConst.LINGXIAO_WAR, WarTab.Seat],
  [Seat.Mine]: [UIConst.MINE, HostedTab.Mine],
  [Seat.Team]: ["LingXiaoTeamFrame", TeamTab.Seat],
};
