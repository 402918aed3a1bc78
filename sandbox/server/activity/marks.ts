import { arg, defineServerFeature, ensure, on, playerRecord } from "@sandbox/server/runtime";
import { type ActivityMarks, FunnyPush, FunnyRequest } from "@/activity/model/protocol";

const MOST_MARKS = 1000;

const marks = playerRecord("activityMarks", (): ActivityMarks => ({ flags: [], exchanges: [] }));

function mark(list: number[], value: number): void {
  if (list.includes(value)) return;
  ensure(list.length < MOST_MARKS, "too many marks");
  list.push(value);
}

/** The first visits that clear a red dot for good. The client sets its own copy, so only a login is answered. */
export default defineServerFeature({
  requests: [
    on(FunnyRequest.clickFlag, [arg.natural], (player, flag) => mark(marks.of(player).flags, flag)),
    on(FunnyRequest.exchangeSeen, [arg.count], (player, id) => mark(marks.of(player).exchanges, id)),
  ],
  onLogin: (player) => player.push(FunnyPush.marks, marks.of(player)),
});
