/*
 * Keeps, for each player and day, what was last noted for each button, and sends it back to the
 * client. A note overwrites its button's entry without an answer; the whole record goes out at
 * login and, to those online, when a new day starts.
 */
import { arg, dailyRecord, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import * as v from "valibot";
import { type SeenDot, SeenDotsPush, SeenDotsRequest } from "@/mainui/seenDots/protocol";

const MOST_BUTTONS = 500;
const buttonArg = v.pipe(arg.text(), v.regex(/^[a-z\d]\w*$/i));

const seenDots = dailyRecord("seenDots", (): Record<string, SeenDot> => ({}));

function sendDots(player: Player): void {
  player.push(SeenDotsPush.all, seenDots.of(player));
}

/** What a player has seen behind the buttons of the main screen and left stays quiet until midnight. */
export default defineServerFeature({
  requests: [
    on(
      SeenDotsRequest.note,
      [buttonArg, arg.fields({ causes: arg.list(arg.text()), second: arg.natural })],
      (player, button, seen) => {
        const dots = seenDots.of(player);
        // A button already in the record may be overwritten even at 500 entries; only a new key is
        // refused there, which bounds what a client can store.
        ensure(Object.hasOwn(dots, button) || Object.keys(dots).length < MOST_BUTTONS, "too many buttons");
        dots[button] = seen;
      },
    ),
  ],
  onLogin: sendDots,
  onNewDay: (player) => player.online && sendDots(player),
});
