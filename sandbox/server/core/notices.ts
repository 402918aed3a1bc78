import { defineServerFeature, refuse } from "@sandbox/server/runtime";
import { CommonPush, type ServerNotice } from "@/core/common/protocol";

/** Refuses the request and tells the player why, with a text of the language pack. */
export function refuseWithTip(key: string, ...args: NonNullable<ServerNotice["args"]>): never {
  return refuse(key, CommonPush.tip, { key, args });
}

/** A refusal that brings no words of its own still must not look like a dead button. */
export default defineServerFeature({
  onRefused: (player) => player.push(CommonPush.tip, { key: "request_refused" }),
});
