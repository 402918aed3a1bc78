/*
 * Remembers for one day which red dots a player has clicked. The whole record is pushed at login,
 * after each click and when a new day begins, so the client can replace what it had.
 */
import { arg, dailyRecord, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { CommonPush, CommonRequest, dayRedPointKey } from "@/core/common/protocol";

const MOST_CLICKS = 1000;

const clicks = dailyRecord("dayRedPoints", (): Record<string, boolean> => ({}));

export const wasClickedToday = (player: Player, id: number): boolean => Boolean(clicks.of(player)[dayRedPointKey(id)]);

function sendClicks(player: Player): void {
  player.push(CommonPush.dayRedPoints, clicks.of(player));
}

/** The red dots that show once a day, until they are clicked. */
export default defineServerFeature({
  requests: [
    on(CommonRequest.dayRedPointClick, [arg.natural], (player, id) => {
      // The id comes from the client, so the record needs a bound: a click is taken while fewer
      // than 1000 dots are recorded.
      ensure(Object.keys(clicks.of(player)).length < MOST_CLICKS, "too many dots");
      clicks.of(player)[dayRedPointKey(id)] = true;
      sendClicks(player);
    }),
  ],
  onLogin: sendClicks,
  onNewDay: sendClicks,
});
