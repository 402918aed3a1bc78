/*
 * Connects the cross arena to the server: one table carries out the client's deeds, and hooks
 * react to logins, seconds and changes of map. A deed is checked against the season's status,
 * handed on to the ladder, the matches or the finals, and followed by a push of the whole state.
 * Each push also notes the phase that the client now knows. Once a second that note is compared
 * with the present phase, so that changes by the clock or by a rival reach the player without a
 * request.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  Order,
  on,
  type Player,
  SECOND,
  sessionMemory,
  type World,
  when,
} from "@sandbox/server/runtime";
import { CommonRequest } from "@/core/common/protocol";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import {
  CROSS_ARENA_TICKET_KIND,
  CROSS_ARENA_UI_DATA,
  CROSS_MATCHES_CONDITION,
  type CrossArenaInfo,
  CrossArenaPush,
  CrossArenaRequest,
  CrossOp,
  FINALS_SCENE,
  LADDER_SCENE,
  SeasonStatus,
} from "@/pvp/crossArena/protocol";
import { FINAL_RANK_REWARDS, LADDER_RANK_REWARDS, LAST_ROUND } from "@/pvp/crossArena/rules";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome } from "@/world/map/protocol";
import { SceneType } from "@/world/map/rules";
import { forgive } from "../../battle/forgive";
import { ticketEffect } from "../../core/goods/using";
import { refuseWithTip } from "../../core/notices";
import { ensureOpen } from "../../core/switches";
import { cardOf, personById } from "../../social/people/people";
import { everyWeek, peopleBoard } from "../../social/ranks/RankBoard";
import { mapEntered, mapLeft } from "../../world/maps";
import { weeklyScore } from "../weeks";
import { endRounds, finalScores, finalsInfoOf, finalsOf, finalsRival, placeSupport, roundOf } from "./finals";
import { claimBox, ladderOf, ladderWeek, matchesLeft } from "./ladder";
import {
  answerSearch,
  cancel,
  confirm,
  duelMode,
  endInTime,
  enterFinals,
  isMatched,
  isRoundFought,
  leaveMatch,
  reportCopy,
  search,
  showCopy,
} from "./matches";
import { isBracketTold, isFinalsDay, roundStart } from "./season";

const SWITCH = MODE_SWITCHES[RoadMode.CrossArena];
const RESIDENTS_SCORE = 1300;

/**
 * Works out the status from the clock and the bracket, and stores nothing. Sixteen entrants give
 * lists of 16, 8, 4, 2 and 1 positions; the fifth holds the champion and takes the length past
 * LAST_ROUND.
 */
export function statusOf(world: World): number {
  if (!isFinalsDay(world.now)) return SeasonStatus.Ladder;
  if (!isBracketTold(world.now)) return SeasonStatus.Closed;
  return finalsOf(world).rounds.length > LAST_ROUND ? SeasonStatus.Over : SeasonStatus.Finals;
}

/**
 * On the day of the finals this also draws the bracket if nobody has done so, as finalsInfoOf goes
 * through finalsOf. On other days it carries the latest bracket along.
 */
export function crossInfoOf(player: Player): CrossArenaInfo {
  const { score, stage, wins, boxes, log, matches } = ladderOf(player);
  return {
    status: statusOf(player.world),
    cro1v1_score: score,
    bestStage: stage,
    victory: wins,
    boxes,
    log,
    new_all_count: matches,
    ...matchesLeft.of(player),
    ...finalsInfoOf(player),
  };
}

/** Whether the fights of a round are on, by now also for clients whose clocks are a little behind. */
const isRoundOn = (world: World): boolean =>
  statusOf(world) === SeasonStatus.Finals && world.now >= roundStart(world.now, roundOf(world)) + SECOND;

/** All that changes without the player: by the clock, or as his rival in the finals decides their fight. */
const phaseOf = ({ world, id }: Player): string =>
  [ladderWeek(world.now), statusOf(world), isRoundOn(world), finalsRival(world, id)].join();

/** What the client knows of it. */
const told = sessionMemory(() => ({ phase: "" }));

/**
 * Every push goes through here. One that bypassed it would leave the old phase noted, and the next
 * second would send the same state again.
 */
function sendInfo(player: Player): void {
  told.of(player).phase = phaseOf(player);
  player.push(CrossArenaPush.info, crossInfoOf(player));
}

function ensureStatus({ world }: Player, status: number): void {
  if (statusOf(world) !== status) refuseWithTip("crossarena28");
}

/**
 * The keys double as the list of deeds that the request accepts. What `value` means depends on the
 * deed: a person's id for a support, a box for a claim, nothing for a search.
 */
const DEEDS: Record<number, (player: Player, value: number) => void> = {
  // Searching spends nothing, but it needs a match left to spend. Whoever is matched already has
  // to confirm or cancel first.
  [CrossOp.Search](player) {
    ensureStatus(player, SeasonStatus.Ladder);
    ensure(!isMatched(player), "matched already");
    if (matchesLeft.of(player).count <= 0) refuseWithTip("southrelic28");
    search(player);
  },
  [CrossOp.Confirm]: confirm,
  [CrossOp.Cancel]: cancel,
  // There is no rival for somebody who was not drawn, is out, or whose fight of this round is
  // decided; all of them get the same tip.
  [CrossOp.EnterFinals](player) {
    ensureStatus(player, SeasonStatus.Finals);
    if (player.second < finalsInfoOf(player).time) refuseWithTip("crossarena39");
    enterFinals(player, finalsRival(player.world, player.id) ?? refuseWithTip("crossarena31"));
  },
  [CrossOp.Support](player, uid) {
    ensureStatus(player, SeasonStatus.Finals);
    placeSupport(player, uid);
  },
  [CrossOp.ClaimBox]: claimBox,
  [CrossOp.Buy]: matchesLeft.buy,
};

/**
 * Other outcomes are not accepted as a report.
 */
const isResult = arg.oneOf([MapOutcome.Win, MapOutcome.Loss]);

export default defineServerFeature({
  order: Order.Late,
  bossModes: { [LADDER_SCENE]: duelMode, [FINALS_SCENE]: duelMode },
  requests: [
    on(CrossArenaRequest.act, [arg.oneOf(Object.keys(DEEDS).map(Number)), arg.natural], (player, op, value) => {
      ensureOpen(player, SWITCH);
      DEEDS[op]?.(player, value);
      // Sent after the deed, so it shows the outcome. A deed that is refused does not get this
      // far.
      sendInfo(player);
    }),
    on(CrossArenaRequest.act, [CrossOp.ReportLadder, isResult], (player, _op, result) => {
      reportCopy(player, LADDER_SCENE, result === MapOutcome.Win);
      sendInfo(player);
    }),
    on(CrossArenaRequest.act, [CrossOp.ReportFinals, isResult], (player, _op, result) => {
      reportCopy(player, FINALS_SCENE, result === MapOutcome.Win);
      sendInfo(player);
    }),
    on(CommonRequest.uiData, [CROSS_ARENA_UI_DATA], sendInfo),
  ],
  conditions: { [CROSS_MATCHES_CONDITION]: (player) => ladderOf(player).matches },
  rankBoards: {
    [RankType.cross_arena_rank]: peopleBoard({
      score: (player) => ladderOf(player).score,
      // The day of the finals leaves the ladder as it has closed.
      residentScore: (resident) => 1 + weeklyScore(resident, "cross", RESIDENTS_SCORE, 1),
      rewards: LADDER_RANK_REWARDS,
      // True on the day of the finals and false on the others, so the value changes when that day
      // begins and when it ends.
      period: ({ now }) => isFinalsDay(now),
    }),
    [RankType.cross_arena_final_rank]: {
      idOf: (player) => player.id,
      // `entry` is a function, so a person's card is put together only when it is called for.
      contestants: (world) =>
        finalScores(world).map(({ id, score }) => ({ id, score, entry: () => cardOf(personById(world, id)) })),
      rewards: FINAL_RANK_REWARDS,
      period: everyWeek,
    },
  },
  goodsEffects: [
    ticketEffect(CROSS_ARENA_TICKET_KIND, (player, count) => {
      // Tickets are added to what is left for this player, and the push shows him the new number
      // at once.
      matchesLeft.add(player, count);
      sendInfo(player);
    }),
  ],
  onLogin: sendInfo,
  // On the way to a match.
  onLogout: (player) => leaveMatch(player, () => true),
  // Those who are away get the same state when they log in.
  onNewDay(player) {
    if (player.online) sendInfo(player);
  },
  // Rounds belong to the world, though this runs for a player: the first call after a round's end
  // closes it, and later calls find nothing due.
  onSecond(player) {
    const { world } = player;
    answerSearch(player);
    endInTime(player);
    // Whoever has come late still decides his own fight.
    const hasEnded = isFinalsDay(world.now) && !isRoundFought(world) && endRounds(world);
    // A finished round changes the bracket for everyone. As sendInfo notes the phase, the
    // comparison below does not push a second time to this player.
    if (hasEnded) for (const each of world.onlinePlayers()) sendInfo(each);
    // Seasons, the finals and their rounds begin by the clock, also for whoever is playing.
    if (told.of(player).phase !== phaseOf(player)) sendInfo(player);
  },
  listeners: [
    when(mapEntered, showCopy),
    when(mapEntered, (player, { type }) => {
      // A match that the other agrees to later must not call him away from there.
      if (type !== SceneType.Chapter && type !== LADDER_SCENE && type !== FINALS_SCENE) cancel(player);
    }),
    when(mapLeft, (player, map, hasLostLink) => {
      // Without a map the type is undefined, which is neither of the two scenes, and nothing
      // happens.
      const { type } = map ?? {};
      if (type !== LADDER_SCENE && type !== FINALS_SCENE) return;
      // Walking out is not forgiven: forgive is asked only when the link was lost. Its key
      // contains the scene, so ladder and finals are kept apart.
      leaveMatch(player, () => hasLostLink && forgive(player, `crossArena${type}`));
    }),
  ],
});
