import { App } from "@/core/App";
import { ConditionType } from "@/core/conditions/ConditionType";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { GiftPackTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import { isPackBought } from "@/shop/packs/isPackBought";
import { feedbackSteps, measuredIn, targetOf } from "./rules";

/** A track that rewards reaching targets of one feature. */
export interface FeedbackTrack {
  packs(): readonly GiftPackTemp[];
  /** The id of the banner at the head of its page. */
  banner(): number;
  endSecond?(): number;
  /** When the player's progress may have changed. */
  events: readonly EventName[];
  /** By default those of a measured condition, as `rules.ts` reads them. */
  target?(free: GiftPackTemp): number;
  progress?(free: GiftPackTemp): number;
  /** Asks for a free reward, where that is not a pack like any other. */
  claim?(free: GiftPackTemp): void;
  /** Leads to where the player gets on. */
  jump(free: GiftPackTemp): void;
}

/** By type: 2 is for the unreal monsters, 3 and 6 for the display of demons. */
export const feedbackTracks = new Registry<number, FeedbackTrack>("achievement feedback");

export const feedbackTarget = (track: FeedbackTrack, free: GiftPackTemp): number =>
  track.target?.(free) ?? targetOf(free);

export const feedbackProgress = (track: FeedbackTrack, free: GiftPackTemp): number =>
  track.progress?.(free) ?? measure(free);

/** A target of power that was reached stays so when the power falls. */
function measure(free: GiftPackTemp): number {
  const [type, subject] = measuredIn(free);
  return type === ConditionType.Power ? App.player.bestCap : PrivilegeHelp.getCondProValue(type, subject);
}

/** Whether a free reward waits: the red dot of a track. */
export function isFeedbackDue(type: number): boolean {
  const track = feedbackTracks.find(type);
  if (!track) return false;
  return feedbackSteps(track.packs()).some(
    ({ free }) => !isPackBought(free) && feedbackProgress(track, free) >= feedbackTarget(track, free),
  );
}
