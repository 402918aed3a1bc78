import { HallTab, Seat, TeamTab, WarTab } from "../palace";
import { HostedTab } from "../seats/homes";

/** The tab of each seat in the frame that hosts it and its godware. */
export const SEAT_PAGES: Partial<Record<number, number>> = {
  [Seat.Emperor]: HallTab.Hall,
  [Seat.War]: WarTab.Seat,
  [Seat.Mine]: HostedTab.Mine,
  [Seat.GuildWar]: HostedTab.GuildWar,
  [Seat.GuildBoss]: HostedTab.GuildBoss,
  [Seat.Team]: TeamTab.Seat,
};
