import { arg, dailyRecord, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { CommonPush, CommonRequest, dayRedPointKey } from "@/core/common/protocol";

const clicks = dailyRecord("dayRedPoints", (): Record<string, boolean> => ({}));

function sendClicks(player: Player): void {
  player.push(CommonPush.dayRedPoints, clicks.of(player));
}

/** The red dots that show once a day, until they are clicked. */
export default defineServerFeature({
  requests: [
    on(CommonRequest.dayRedPointClick, [arg.natural], (player, id) => {
      clicks.of(player)[dayRedPointKey(id)] = true;
      sendClicks(player);
    }),
  ],
  onLogin: sendClicks,
  onNewDay: sendClicks,
});
