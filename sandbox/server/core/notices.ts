import { defineServerFeature, type Player, refuse } from "@sandbox/server/runtime";
import { CommonPush, type ServerNotice } from "@/core/common/protocol";

/** Refuses the request and tells the player why, with a text of the language pack. */
export function refuseWithTip(key: string, ...args: NonNullable<ServerNotice["args"]>): never {
  return refuse(key, CommonPush.tip, { key, args });
}

/** The same where somebody else has been quicker: `show` sends the player anew what he looks at. */
export function refuseOutdated(key: string, show: (player: Player) => void): never {
  return refuse(key, CommonPush.tip, { key }, show);
}

/** A refusal that brings no words of its own still must not look like a dead button. */
export default defineServerFeature({
  onRefused: (player) => player.push(CommonPush.tip, { key: "request_refused" }),
});
