import {
  arg,
  dayOf,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  SECOND,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { hasTrait } from "@/activity/model/activityTraits";
import { FunnyPush, FunnyRequest } from "@/activity/model/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { findTier } from "./activities";
import { type ActivityRow, roundOf } from "./schedule";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /**
     * By click flag, the server second at which the event last began that the flag is about. Flags named after an activity
     * type or a tier need none.
     */
    flaggedEvents?: Readonly<Record<number, (player: Player) => number>>;
  }
}

const MOST_MARKS = 1000;

export const marks = playerRecord("activityMarks", ({ now }) => ({
  flags: [] as number[],
  exchanges: [] as number[],
  muted: [] as number[],
  /** Until when events have been followed. */
  day: dayOf(now),
}));

function mark(list: number[], value: number): void {
  if (list.includes(value)) return;
  ensure(list.length < MOST_MARKS, "too many marks");
  list.push(value);
}

function mute(player: Player, tierId: number, muted: boolean): void {
  const record = marks.of(player);
  const { run } = findTier(player, tierId);
  ensure(hasTrait(run.activity.type, "collection"), "not an exchange");
  record.muted = record.muted.filter((id) => id !== tierId);
  if (muted) record.muted.push(tierId);
}

/** Whoever has looked at an event looks at its next edition for the first time. */
function followEvents(player: Player): void {
  const record = marks.of(player);
  const isNew = (start: number) => dayOf(start * SECOND) > record.day;
  const begun = TemplateManager.getRows("funnytemp").filter((row) => {
    const round = roundOf(player.world, row);
    return round?.isExist && isNew(round.startTime);
  });
  const isAbout = (flag: number) => (row: ActivityRow) =>
    row.type === flag || row.bagList.some(({ id }) => id === flag);
  const events = player.world.features.having("flaggedEvents");
  record.flags = record.flags.filter(
    (flag) =>
      !begun.some(isAbout(flag)) && !events.some(({ flaggedEvents }) => isNew(flaggedEvents[flag]?.(player) ?? 0)),
  );
  record.exchanges = record.exchanges.filter((id) => !begun.some((row) => row.id === id));
  record.day = dayOf(player.now);
  if (player.online) sendMarks(player);
}

/** What the flag is about has news, which the player has not looked at yet. */
export function forgetVisit(player: Player, flag: number): void {
  const record = marks.of(player);
  if (!record.flags.includes(flag)) return;
  record.flags = record.flags.filter((each) => each !== flag);
  sendMarks(player);
}

function sendMarks(player: Player): void {
  const { flags, exchanges, muted } = marks.of(player);
  player.push(FunnyPush.marks, { flags, exchanges, muted });
}

/** What clears red dots: first visits, and the player's wish. The client sets its own copy, so no request is answered. */
export default defineServerFeature({
  requests: [
    on(FunnyRequest.clickFlag, [arg.natural], (player, flag) => mark(marks.of(player).flags, flag)),
    on(FunnyRequest.exchangeSeen, [arg.count], (player, id) => mark(marks.of(player).exchanges, id)),
    on(FunnyRequest.muteExchange, [arg.count, v.boolean()], mute),
  ],
  onNewDay: followEvents,
  onLogin: sendMarks,
});
