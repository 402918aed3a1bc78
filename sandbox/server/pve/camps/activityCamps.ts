/*
 * Runs the stories of the activity camps, each a chapter of camps to be cleared in order within a
 * limited time. `beginStories` gives a chapter its end and sets timers for it; from then on fights
 * and sweeps both go through `story`, which admits the next camp and stores the count. Clearing
 * the last camp makes the chapter's reward claimable once. All of it works on one record per
 * player, keyed by chapter, and whoever changes that record must push it afterwards.
 */
import {
  arg,
  DAY,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  playerTimer,
  SECOND,
  when,
} from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { ACTIVITY_CAMP_SWITCH, ActivityCampRequest, chapterKey } from "@/pve/activityCamps/protocol";
import { canRolling } from "@/pve/activityCamps/rules";
import { type CampTemp, CampType, campsOfType, groupCamps } from "@/pve/campaign/camps";
import { type ActivityProgress, CampaignPush, CampaignRequest, CampReward } from "@/pve/campaign/protocol";
import { type FloorCamp, floorMode, isCampOpen, knockOutFloor } from "../../battle/floorCamp";
import { conditionTest } from "../../core/conditions";
import { give } from "../../core/goods/inventory";
import { chapterChanged } from "../../core/player/profile";
import { ensureOpen, isOpen } from "../../core/switches";
import { refuseEntry } from "../../world/maps";

/** A story that was not finished in time is told again so much later. */
const PAUSE = DAY / SECOND;

/**
 * By chapter. A chapter without an entry has not begun for this player.
 */
const stories = playerRecord("activityCamps", (): Record<number, ActivityProgress> => ({}));

const chapters = (): Record<number, CampTemp[]> => groupCamps(campsOfType(CampType.Activity), "chapter");

const campsBeside = ({ chapter = 0 }: CampTemp): CampTemp[] => chapters()[chapter] ?? [];
/**
 * Counted from 0 within the chapter, so it equals the number of camps that must fall before this
 * one.
 */
const positionOf = (camp: CampTemp): number => campsBeside(camp).findIndex(({ tid }) => tid === camp.tid);
const storyOf = (player: Player, { chapter = 0 }: CampTemp): ActivityProgress | undefined =>
  stories.of(player)[chapter];

const pushStories = (player: Player): void => player.push(CampaignPush.activityCamps, stories.of(player));

/** A camp counts as one floor: it falls once, after those before it. */
const story: FloorCamp = {
  cleared: (player, camp) => storyOf(player, camp)?.c ?? 0,
  store(player, camp, cleared) {
    const progress = found(storyOf(player, camp), "the story has not begun");
    progress.c = cleared;
    // Equality means that the last camp has just fallen. With five camps that is at 5.
    if (cleared === campsBeside(camp).length) progress.lxs = CampReward.Claimable;
    pushStories(player);
  },
  // The third camp has position 2 and is floor 3. It is cleared when `c` has reached 3.
  top: (camp) => positionOf(camp) + 1,
  power: ({ npcp3 }) => Number(npcp3 ?? 0),
  rewards: (_player, { pre }) => previewGoods(pre),
  admit(player, camp) {
    if (!isNext(player, camp)) refuseEntry("not the next camp of a running story");
  },
};

function isNext(player: Player, camp: CampTemp): boolean {
  const { c = 0, xs = 0 } = storyOf(player, camp) ?? {};
  // `c` must match the position exactly, which shuts out later camps and those already cleared. A
  // story that has not begun has an end of 0 and fails the time check.
  return isOpen(player, ACTIVITY_CAMP_SWITCH) && player.second < xs && c === positionOf(camp);
}

function sweep(player: Player, campId: number): void {
  const camp = campRow(campId);
  ensureOpen(player, ACTIVITY_CAMP_SWITCH);
  // A sweep obeys the same order and time as a fight and needs the right to sweep besides.
  ensure(isNext(player, camp) && canRolling(camp, conditionTest(player)), "may not sweep");
  const awards = [...knockOutFloor(player, story, camp)];
  player.push(CampaignPush.sweepResult, { stype: CampType.Activity, awards });
}

/**
 * Any camp of the chapter will do, since it only serves to find the story. The end is not checked,
 * so a finished story can still be claimed after its time.
 */
function claim(player: Player, campId: number): void {
  const camp = campRow(campId);
  const progress = found(storyOf(player, camp), "the story has not begun");
  ensure(progress.lxs === CampReward.Claimable, "nothing to claim");
  // Marked before the goods are given, so that a second claim is refused.
  progress.lxs = CampReward.Claimed;
  give(player, previewGoods(chapterKey(camp.chapter ?? 0)), GoodsReason.Reward);
  pushStories(player);
}

function campRow(campId: number): CampTemp {
  const camp = found(TemplateManager.getRow("camptemp", campId), "no such camp");
  // Keeps ids of other modes' camps away from the story records.
  ensure(camp.type === CampType.Activity, "no camp of a story");
  return camp;
}

/** Begins the stories whose time has come, and again those that were left unfinished. */
function beginStories(player: Player): void {
  if (!isOpen(player, ACTIVITY_CAMP_SWITCH)) return;
  const told = stories.of(player);
  const due = Object.values(chapters()).filter(([first, ...rest]) => {
    if (!first || !isCampOpen(player, first)) return false;
    const { c = 0, xs = 0 } = storyOf(player, first) ?? {};
    // A finished story is not due again: with five camps `rest` holds four, and `c` is 5. The
    // pause counts only where there is an earlier end; without one the sum is 0 and the story
    // begins at once.
    return c <= rest.length && xs + (xs && PAUSE) <= player.second;
  });
  for (const [first] of due) {
    const { chapter = 0, limit = 0 } = first ?? {};
    const ends = player.second + limit;
    // The spread comes after `c: 0`, so the zero serves new stories only, while a stored count is
    // kept.
    told[chapter] = { c: 0, ...told[chapter], xs: ends };
    // A second late, so that it is over by the player's clock too.
    turns.set(player, (ends + 1) * SECOND, `${chapter} ends`);
    // A key of its own, so that it stands beside the timer for the end. It goes off just when the
    // pause has passed and the check above lets the story begin.
    turns.set(player, (ends + PAUSE) * SECOND, chapter);
  }
  if (due.length > 0) pushStories(player);
}

/** When a story ends or is told again. For whoever is away it begins when he comes back, so that he has all of its time. */
const turns = playerTimer("activityCamps", (player) => {
  // `onLogin` makes up for a turn missed here.
  if (!player.online) return;
  beginStories(player);
  pushStories(player);
});

export default defineServerFeature({
  timers: [turns],
  bossModes: { [CampType.Activity]: floorMode(story) },
  requests: [on(CampaignRequest.activityReward, [arg.count], claim), on(ActivityCampRequest.sweep, [arg.count], sweep)],
  listeners: [when(chapterChanged, beginStories)],
  onNewDay: beginStories,
  // Pushes even if nothing has begun, because `beginStories` is silent then and the client would
  // not learn of running stories.
  onLogin(player) {
    beginStories(player);
    pushStories(player);
  },
});
