import { arg, defineServerFeature, ensure, on, type Player, playerRecord } from "@sandbox/server/runtime";
import * as v from "valibot";
import { hasTrait } from "@/activity/model/activityTraits";
import { type ActivityMarks, FunnyPush, FunnyRequest } from "@/activity/model/protocol";
import { findTier } from "./activities";

const MOST_MARKS = 1000;

const marks = playerRecord("activityMarks", (): ActivityMarks => ({ flags: [], exchanges: [], muted: [] }));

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

/** What clears red dots for good: first visits, and the player's wish. The client sets its own copy, so only a login is answered. */
export default defineServerFeature({
  requests: [
    on(FunnyRequest.clickFlag, [arg.natural], (player, flag) => mark(marks.of(player).flags, flag)),
    on(FunnyRequest.exchangeSeen, [arg.count], (player, id) => mark(marks.of(player).exchanges, id)),
    on(FunnyRequest.muteExchange, [arg.count, v.boolean()], mute),
  ],
  onLogin: (player) => player.push(FunnyPush.marks, marks.of(player)),
});
