import type { Player, World } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { type RelicSeason, readSeason } from "@/pve/southRelic/rules";
import { ActivityRun } from "../../activity/ActivityRun";
import { raceNow } from "../../activity/raceBoards";
import { type ActivityRow, roundOf } from "../../activity/schedule";
import { refuseWithTip } from "../../core/notices";

/** The event's editions take turns. */
const EVENTS = [ActivityType.SouthRelic, ActivityType.SouthRelic2];

/** What runs now. A boss belongs to the season in which it was called. */
export interface RunningSeason {
  /** The activity type of the edition. */
  event: number;
  mapId: number;
  /** Tells the rounds apart. */
  key: string;
  /** In server seconds. */
  startsAt: number;
  endsAt: number;
  season: RelicSeason;
}

export function seasonNow(world: World): RunningSeason | undefined {
  const row = raceNow(world, { activity: ActivityType.SouthOption })?.row;
  const round = row && roundOf(world, row);
  const event = EVENTS.find((activity) => raceNow(world, { activity }));
  if (!row || !round?.isExist || !event) return undefined;
  return {
    event,
    mapId: row.p1 ?? 0,
    key: keyOf(row, round.round),
    startsAt: round.startTime,
    endsAt: round.showEnd,
    season: readSeason(row.p4 ?? ""),
  };
}

const keyOf = ({ id }: ActivityRow, round: number): string => `${id} ${round}`;

export const ensureSeason = ({ world }: Player): RunningSeason => seasonNow(world) ?? refuseWithTip("public035");

/** The player's part in one of the activities that go with the bosses. */
export const partIn = (player: Player, type: number): ActivityRun =>
  ActivityRun.ofType(player, type)[0] ?? refuseWithTip("public035");
