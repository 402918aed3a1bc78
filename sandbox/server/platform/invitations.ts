/*
 * Pays a player for friends who joined through his link: for their progress, their charges and the
 * days they play. `roleInvited` ties the two roles together; from then on the friend's events find
 * the sharer through `sharers` and refresh his panel. Progress and rebate are computed anew from
 * the friends' profiles, so only what has been claimed is stored for them, while activity is
 * counted as it happens.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { CommonRequest } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { groupBy, sumOf } from "@/core/utils/lists";
import { PlatformSwitch } from "@/platform/bridge/protocol";
import { SHARE_UI_DATA, type ShareProgress, SharePush, ShareRequest, ShareTaskType } from "@/platform/share/protocol";
import {
  ACTIVITY_FOR_AWARD,
  ACTIVITY_PRIZE,
  activityLeft,
  getTaskProgress,
  REBATE_PER_YUAN,
} from "@/platform/share/rules";
import { give } from "../core/goods/inventory";
import { chapterChanged, levelChanged, profileOf } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { roleInvited } from "../login/events";
import { charged } from "../shop/payments";

interface Invitations {
  /**
   * Role ids, not people: a friend with roles on two servers stands here twice.
   */
  friends: number[];
  /**
   * Keyed by task id; a 1 marks the task as paid.
   */
  claimed: Record<number, number>;
  /**
   * The sum of all rebates paid so far, which is set against the total and never lowered.
   */
  rebateTaken: number;
}

const invitations = playerRecord("invitations", (): Invitations => ({ friends: [], claimed: {}, rebateTaken: 0 }));
const activities = playerRecord("friendsActivity", () => ({ value: 0, awards: 0 }));
/** The `personOf` each who has played today. */
const friendsToday = dailyRecord("friendsToday", () => ({ people: [] as number[] }));
/** Whose link the player came by, or 0. */
const sharers = playerRecord("sharer", () => ({ uid: 0 }));

/** Whoever makes roles on several servers is one friend, known by the first of them. */
function personOf({ world, account }: Player): number {
  // The smallest id among the accounts of one `openId` is the person's key, so roles 7 and 12 of
  // the same `openId` both give 7.
  return Math.min(...world.accounts.ofOpenId(account.openId).map(({ id }) => id));
}

function friendsOf(player: Player) {
  return invitations.of(player).friends.map((id) => {
    const friend = player.world.player(id);
    return { ...profileOf(friend), person: personOf(friend) };
  });
}

type Friend = ReturnType<typeof friendsOf>[number];

/** What each has reached with the best of his roles. */
function reachedBy(friends: readonly Friend[], reached: (friend: Friend) => number): Record<number, number> {
  // Grouping by person before taking the maximum keeps two roles from passing as two friends:
  // roles at chapters 10 and 20 leave one entry of 20.
  const people = Object.entries(groupBy(friends, ({ person }) => person));
  return Object.fromEntries(people.map(([person, roles]) => [person, Math.max(...roles.map(reached))]));
}

function progressOf(player: Player): ShareProgress {
  const friends = friendsOf(player);
  return {
    [ShareTaskType.FriendLevel]: reachedBy(friends, ({ grade }) => grade),
    [ShareTaskType.FriendChapter]: reachedBy(friends, ({ chapter }) => chapter),
  };
}

function rebateOf(player: Player): number {
  // Unlike progress, charges add up over all roles, so two roles of one person that charged 30
  // each count as 60.
  return sumOf(friendsOf(player), ({ allcharge = 0 }) => allcharge * REBATE_PER_YUAN);
}

function pushInvitations(player: Player): void {
  const { claimed, rebateTaken } = invitations.of(player);
  const { value, awards } = activities.of(player);
  player.push(SharePush.progress, progressOf(player));
  player.push(SharePush.rebate, { total: rebateOf(player), taken: rebateTaken });
  player.push(SharePush.awards, { rr: claimed, av: value, ar: awards });
}

/** Each day on which a friend plays counts for whoever invited him. */
function countDay(friend: Player): void {
  const { uid } = sharers.of(friend);
  if (!uid) return;
  const sharer = friend.world.player(uid);
  const { people } = friendsToday.of(sharer);
  // A second role of the same person on the same day stops here, so a person adds at most 1 a day
  // to the sharer's activity.
  if (people.includes(personOf(friend))) return;
  people.push(personOf(friend));
  activities.of(sharer).value++;
  pushInvitations(sharer);
}

/** Whoever is online sees the dot as soon as a friend has earned him something. */
function tellSharer(friend: Player): void {
  const { uid } = sharers.of(friend);
  const sharer = uid ? friend.world.player(uid) : undefined;
  // An offline sharer needs no push, since his next login sends the same panel.
  if (sharer?.online) sharer.beforeCommit(pushInvitations);
}

function claimTask(player: Player, tid: number): void {
  const { type, p1, value, reward } = found(TemplateManager.getShareTaskTempById(tid), "no such task");
  const { claimed } = invitations.of(player);
  ensure(!claimed[tid], "already claimed");
  ensure(getTaskProgress(progressOf(player), type, p1) >= value, "too few friends");
  claimed[tid] = 1;
  give(player, reward, GoodsReason.Reward);
}

function claimActivity(player: Player): void {
  const activity = activities.of(player);
  // Claiming does not lower `value`; it raises `awards`, and `activityLeft` works out from both
  // what is still unspent.
  ensure(activityLeft(activity.value, activity.awards) >= ACTIVITY_FOR_AWARD, "too little activity");
  activity.awards++;
  give(player, previewGoods(ACTIVITY_PRIZE), GoodsReason.Reward);
}

function claimRebate(player: Player): void {
  const record = invitations.of(player);
  // Pays everything outstanding: with a total of 60 and 30 taken, 30 points are given.
  // `rebateTaken` then equals the total, so a repeated claim finds 0 and is refused.
  const count = rebateOf(player) - record.rebateTaken;
  ensure(count > 0, "no rebate to take");
  record.rebateTaken += count;
  give(player, [{ tid: Currency.point, count }], GoodsReason.Reward);
}

/**
 * Wraps a claim in what all three share. The switch is checked before anything changes, and the
 * push comes last so that it shows the numbers after the claim.
 */
const claiming =
  <Args extends unknown[]>(claim: (player: Player, ...args: Args) => void) =>
  (player: Player, ...args: Args): void => {
    ensureOpen(player, PlatformSwitch.Share);
    claim(player, ...args);
    pushInvitations(player);
  };

/** What a player earns from the friends who made their role through a shared link. */
export default defineServerFeature({
  requests: [
    on(CommonRequest.uiData, [SHARE_UI_DATA], pushInvitations),
    on(ShareRequest.claimTask, [arg.count], claiming(claimTask)),
    on(ShareRequest.claimActivity, [], claiming(claimActivity)),
    on(ShareRequest.claimRebate, [], claiming(claimRebate)),
  ],
  onNewDay: countDay,
  listeners: [
    ...[levelChanged, chapterChanged, charged].map((progress) => when(progress, tellSharer)),
    when(roleInvited, (friend, sharerUid) => {
      const sharer = friend.world.player(sharerUid);
      invitations.of(sharer).friends.push(friend.id);
      sharers.of(friend).uid = sharerUid;
      // Must follow the two lines above, because `countDay` finds the sharer through `sharers` and
      // returns early without one. Calling it here makes the day of joining count as well.
      countDay(friend);
    }),
  ],
  onLogin: pushInvitations,
});
