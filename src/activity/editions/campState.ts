import { App } from "@/core/App";
import { ownStrength } from "@/pve/modes/floors/ownStrength";
import type { EditionEvent } from "./EditionEvent";
import { canSweepFloor } from "./rules";

/** Whether the next floor of an event's camp can be swept: the dot of its tab. */
export function canSweepNext(event: EditionEvent): boolean {
  const { currCount } = event;
  const camp = event.getCurrCampTemp(currCount);
  const sweeper = { svip: App.playerVo.svip, ...ownStrength() };
  return camp !== undefined && canSweepFloor(camp, event.getCurrChapter(currCount), sweeper);
}
