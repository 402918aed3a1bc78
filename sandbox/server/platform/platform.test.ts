/*
 * Plays the platform features against a test server with the requests a client would send. `send`
 * is for what must succeed, `attempt` returns the text of a refusal or undefined, and `last` reads
 * the latest push of a kind. `onServer` acts on the player directly where a request would need a
 * long way round, and `advance` moves the clock, which also brings new days. Each test starts a
 * server of its own, so nothing carries over between them.
 */
import { DAY, HOUR, MINUTE, SECOND, UTC_OFFSET } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { PlayerRequest } from "@/core/player/protocol";
import { TaskCondition, TaskRequest, TaskType } from "@/guide/task/protocol";
import { awardKey, PlatformAward, PlatformPush, PlatformRequest, ShareOp } from "@/platform/bridge/protocol";
import { Identity, IndulgePush, IndulgeRequest } from "@/platform/indulge/protocol";
import { birthDateOf } from "@/platform/indulge/rules";
import { SharePush, ShareRequest, ShareTaskType } from "@/platform/share/protocol";
import { ACTIVITY_FOR_AWARD } from "@/platform/share/rules";
import { updateProfile } from "../core/player/profile";
import { countTask } from "../guide/tasks/taskBook";
import { roleInvited } from "../login/events";

/** Born on 1 January 2020. */
const MINOR_CARD = "110105202001010015";
/**
 * Digits 7 to 14 hold the birth date, here 31 December 1949, and the last character is a check
 * character, for which X is a legal value.
 */
const ADULT_CARD = "11010519491231002X";

it("holds a one-time reward and the day's videos to their limits", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.send(PlatformRequest.award, PlatformAward.Focus);
  // Five videos use up the day's limit, so the sixth below is the one refused.
  for (let video = 0; video < 5; video++) ann.send(PlatformRequest.award, PlatformAward.VideoAd);
  expect(ann.attempt(PlatformRequest.award, PlatformAward.VideoAd)).toContain("already claimed");

  // A new day restarts the video count at 1 but must leave the one-time reward claimed.
  server.advance(DAY);
  ann.send(PlatformRequest.award, PlatformAward.VideoAd);
  expect(ann.last(PlatformPush.awards)?.[awardKey(PlatformAward.VideoAd)]).toEqual({ c: 1, max: 5 });
  expect(ann.attempt(PlatformRequest.award, PlatformAward.Focus)).toContain("already claimed");
});

it("counts a shared link once, and only one's own of today", async () => {
  const ann = (await startTestServer()).login("ann");
  const now = Math.floor(ann.onServer((player) => player.now) / SECOND);
  // Only the second report counts: the first is dated yesterday and the third repeats the second.
  // Both are ignored without an error, which is why `send` works for all three.
  for (const time of [now - DAY / SECOND, now, now]) ann.send(PlatformRequest.share, ShareOp.Report, ann.id, time);
  expect(ann.attempt(PlatformRequest.share, ShareOp.Report, ann.id + 1, now + 1)).toContain("somebody else");

  expect(ann.send(PlatformRequest.share, ShareOp.Claim, 1).last(PlatformPush.shareInfo)).toMatchObject({ count: 1 });
  expect(ann.attempt(PlatformRequest.share, ShareOp.Claim, 1)).toContain("no share");
});

it("pays for an invited friend's progress, charges and days of play once each", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  const CHAPTER_TASK = 5;
  bob.onServer((player) => roleInvited.emit(player, ann.id));
  expect(ann.attempt(ShareRequest.claimTask, CHAPTER_TASK)).toContain("too few");

  // One update serves both rewards: chapter 10 is enough for the task, and the charge of 30 makes
  // a rebate of 30.
  bob.onServer((player) => updateProfile(player, { chapter: 10, allcharge: 30 }));
  expect(ann.last(SharePush.rebate)).toEqual({ total: 30, taken: 0 });
  ann.send(ShareRequest.claimTask, CHAPTER_TASK);
  expect(ann.send(ShareRequest.claimRebate).last(SharePush.rebate)).toEqual({ total: 30, taken: 30 });
  expect(ann.attempt(ShareRequest.claimTask, CHAPTER_TASK)).toContain("already claimed");
  expect(ann.attempt(ShareRequest.claimRebate)).toContain("no rebate");

  expect(ann.attempt(ShareRequest.claimActivity)).toContain("too little");
  // The invitation already counted the first day, so the loop starts at 1 and adds the remaining
  // `ACTIVITY_FOR_AWARD - 1`.
  for (let day = 1; day < ACTIVITY_FOR_AWARD; day++) server.advance(DAY);
  expect(ann.send(ShareRequest.claimActivity).last(SharePush.awards)).toMatchObject({ av: ACTIVITY_FOR_AWARD, ar: 1 });
});

it("counts a friend once, on however many servers he makes a role", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  // The same account name on two servers gives two roles of one person.
  const roles = [1, 2].map((serverId) => server.login("bob", { serverId, name: `bob${serverId}` }));
  for (const [index, role] of roles.entries()) {
    role.onServer((player) => {
      roleInvited.emit(player, ann.id);
      updateProfile(player, { chapter: 10 * (index + 1), allcharge: 30 });
    });
  }
  server.advance(DAY);
  expect(Object.values(ann.last(SharePush.progress)?.[ShareTaskType.FriendChapter] ?? {})).toEqual([20]);
  // Activity is 2, for the day of joining and the day after, as the second role adds nothing on
  // either. The rebate does add up over the roles: 30 + 30 = 60.
  expect([ann.last(SharePush.awards)?.av, ann.last(SharePush.rebate)?.total]).toEqual([2, 60]);
});

it("sends a minor to bed, takes no second registration, and forgets play time after a rest", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const register = (card: string) => ann.attempt(IndulgeRequest.register, null, null, null, card, "张三");
  // There is no 30 February, so the number is refused and the player stays unregistered, free to
  // try again with the next card.
  expect(register("110105194902300020")).toContain("indulge13");
  register(MINOR_CARD);
  expect(register(ADULT_CARD)).toContain("already registered");

  // 599 minutes are 35,940 seconds; the minute that follows makes 36,000, where `ith` turns to 1.
  ann.gm("playtime 599");
  expect(ann.last(IndulgePush.state)).toMatchObject({ ictk: Identity.Minor, ith: 0, as: 0 });
  server.advance(MINUTE);
  expect(ann.last(IndulgePush.state)).toMatchObject({ ith: 1 });

  // Five hours are a full rest: the seconds fall to 0, the minute being counted adds 60, and that
  // 60 is told although it is below the usual threshold.
  server.advance(5 * HOUR);
  expect(ann.last(IndulgePush.state)).toEqual({ t: 60 });
  ann.logout();
  server.advance(12 * HOUR);
  // The login after another long rest clears the seconds, so `t` is 0, while the clock now stands
  // outside the hours for minors, so `as` is 1.
  expect(server.login("ann").last(IndulgePush.state)).toMatchObject({ t: 0, ith: 0, as: 1 });
});

it("frees a minor who comes of age", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  // Adding `UTC_OFFSET` makes the UTC fields of the date read as the server's local day, so the
  // eighteenth birthday falls on the server's tomorrow.
  const tomorrow = new Date(ann.onServer((player) => player.now) + DAY + UTC_OFFSET);
  tomorrow.setUTCFullYear(tomorrow.getUTCFullYear() - 18);
  const digits = `110105${tomorrow.toISOString().slice(0, 10).replaceAll("-", "")}001`;
  // The check character depends on the digits before it, and these change with the date, so all
  // eleven are tried until `birthDateOf` accepts one.
  const card = [..."0123456789X"].map((last) => digits + last).find(birthDateOf);
  ann.send(IndulgeRequest.register, null, null, null, card ?? "", "张三");
  expect(ann.last(IndulgePush.state)).toMatchObject({ ictk: Identity.Minor });

  ann.logout();
  server.advance(DAY);
  // The login works out the age again from the stored date, with no new registration. A player
  // without limits gets `ictk` alone, hence the exact match.
  expect(server.login("ann").last(IndulgePush.state)).toEqual({ ictk: Identity.Adult });
});

it("keeps large orders and late incomes from anybody but a registered adult", async () => {
  const ann = (await startTestServer()).login("ann");
  // The fee is sent in fen, so 68 yuan go out as 6800.
  const order = (yuan: number) => ann.attempt(PlayerRequest.charge, null, null, null, { total_fee: yuan * 100 });
  const claimTask = () => ann.attempt(TaskRequest.completeAll, TaskType.Main);
  // Finishes a task, so that there is something to claim and only the play time can stand in the
  // way.
  ann.onServer((player) => countTask(player, TaskCondition.KillMonsters, 100));
  ann.gm("playtime 480");
  expect(order(68)).toBeUndefined();
  expect(order(128)).toContain("order limit");
  expect(claimTask()).toContain("indulge_no_income");

  // Registration lifts both limits at once, though the 480 minutes stay on record.
  ann.send(IndulgeRequest.register, null, null, null, ADULT_CARD, "张三");
  expect([order(128), claimTask()]).toEqual([undefined, undefined]);
});
