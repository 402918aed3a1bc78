import { App } from "@/core/App";
import { ownStrength } from "@/pve/modes/floors/ownStrength";
import { templatePower } from "@/pve/modes/floors/rules";
import type { EditionEvent } from "./EditionEvent";
import { canSweepFloor, floorsOf } from "./rules";

/** Whether the next floor of an event's camp can be swept. */
export function canSweepNext(event: EditionEvent): boolean {
  const { currCount } = event;
  const camp = event.getCurrCampTemp(currCount);
  const sweeper = { svip: App.playerVo.svip, ...ownStrength() };
  return camp !== undefined && canSweepFloor(camp, event.getCurrChapter(currCount), sweeper);
}

/** Whether a floor is left that the player can sweep, or whose guard he is a match for. */
export function isNextFloorDue(event: EditionEvent): boolean {
  const { currCount } = event;
  const camp = event.getCurrCampTemp(currCount);
  const cleared = event.getCurrChapter(currCount);
  if (!camp || cleared >= floorsOf(camp)) return false;
  const needed = templatePower(camp, cleared + 1);
  return canSweepNext(event) || (needed > 0 && App.player.totalCap >= needed);
}
