import type { FunnyVo } from "@/activity/model/FunnyVo";
import { serverClock } from "@/core/time/ServerClock";
import { type Plays, playsAt, playTerms } from "./plays";

/** No further play comes back until one is used. */
export function hasAllPlays(activity: FunnyVo, plays: Plays | undefined): boolean {
  const terms = playTerms(activity);
  return Boolean(plays && activity.isProcessing && playsAt(plays, serverClock.serverSecond, terms).left >= terms.most);
}
