import { DAY, SECOND, startOfDay, type World } from "@sandbox/server/runtime";
import type { ActivityDefinition, ActivityTemplate } from "@/activity/model/protocol";
import { fromTables } from "@/core/config/TemplateManager";

export interface ActivitySchedule {
  /** The server day on which the first round begins, from 1. */
  firstDay: number;
  days: number;
  /** Days from the start of one round to that of the next. Without it there is one round. */
  every?: number;
  /** Days for which a round stays listed after its running period. */
  lingers?: number;
}

export interface ActivityRow extends ActivityTemplate {
  schedule: ActivitySchedule;
  /** The chapter from which players can see it, if it comes later than most. */
  opensAt?: number;
}

declare module "@/core/config/Tables" {
  interface Tables {
    /** The client never reads it: it learns of activities from the server alone. */
    funnytemp: ActivityRow;
  }
}

export interface Round {
  round: number;
  /** In server seconds: when it begins, when its running period ends, and when it is no longer listed. */
  startTime: number;
  showEnd: number;
  endTime: number;
  /** It has begun. */
  isExist: boolean;
}

/** The round that is listed now, else the next one; nothing after the last. Rounds begin and end at midnight. */
export function roundOfSchedule(world: World, schedule: ActivitySchedule): Round | undefined {
  const { firstDay, days, every = 0, lingers = 0 } = schedule;
  const daysSinceEnd = world.openDay - (firstDay + days + lingers);
  if (daysSinceEnd >= 0 && !every) return undefined;

  const pastRounds = daysSinceEnd < 0 ? 0 : Math.floor(daysSinceEnd / every) + 1;
  const startDay = firstDay + pastRounds * every;
  const secondOf = (serverDay: number) => (startOfDay(world.openedAt) + (serverDay - 1) * DAY) / SECOND;
  return {
    round: pastRounds + 1,
    startTime: secondOf(startDay),
    showEnd: secondOf(startDay + days),
    endTime: secondOf(startDay + days + lingers),
    isExist: world.openDay >= startDay,
  };
}

/** Whether a server day falls in the running period of a round. */
export function isRunningOn({ firstDay, days, every }: ActivitySchedule, serverDay: number): boolean {
  const since = serverDay - firstDay;
  return since >= 0 && (every ? since % every : since) < days;
}

interface DayOfActivity {
  openDay: number;
  openedAt: number;
  definition: ActivityDefinition | undefined;
}

const today = fromTables(() => new Map<ActivityRow, DayOfActivity>());

/** Every second asks for that of each activity, and only midnight changes it. */
export function roundOf(world: World, row: ActivityRow): ActivityDefinition | undefined {
  const { openDay, openedAt } = world;
  const known = today().get(row);
  if (known?.openDay === openDay && known.openedAt === openedAt) return known.definition;
  const { schedule, opensAt, ...template } = row;
  const round = roundOfSchedule(world, schedule);
  const definition = round && { ...template, ...round };
  today().set(row, { openDay, openedAt, definition });
  return definition;
}

/**
 * How far an activity is in its running period, from 0 to 1. Nothing outside of it. A midnight between two rounds still
 * belongs to the first. Rounds are told apart by their numbers.
 */
export function progressOfRound(
  world: World,
  { schedule: { firstDay, days, every } }: ActivityRow,
): { round: number; share: number } | undefined {
  const daysSinceFirst = (world.now - startOfDay(world.openedAt)) / DAY + 1 - firstDay;
  const begun = every ? Math.floor(daysSinceFirst / every) : 0;
  const endsNow = every === days && daysSinceFirst === begun * every;
  const pastRounds = Math.max(0, endsNow ? begun - 1 : begun);
  const share = (daysSinceFirst - pastRounds * (every ?? 0)) / days;
  return share >= 0 && share <= 1 ? { round: pastRounds + 1, share } : undefined;
}
