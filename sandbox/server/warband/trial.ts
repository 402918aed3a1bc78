/*
 * Runs a band's climb through a layered dungeon: who may enter, what an entry costs, and what a
 * result changes for the band and pays the player. Requests found a team, lead it in or turn it to
 * another map, while the team runs are served by `dungeon`, whose `settle` hands the result to
 * `noteClimb` and then pays whoever staked a challenge. The band's progress and the fastest times
 * are stored, but the wish to spend nothing lasts only for the session. `sendTrial` pushes counts
 * and records together after purchases, tickets, stakes and results.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  sessionMemory,
  type World,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { CampType } from "@/pve/campaign/camps";
import { difficultyOf, RUN_SECONDS, TOP_LAYER } from "@/pve/fallFairy/rules";
import { RankType } from "@/social/ranks/RankType";
import { TeamKind } from "@/social/teams/protocol";
import { BEAST_EXP } from "@/warband/beast/rules";
import type { TrialRecords } from "@/warband/model/modeRecords";
import { BandDeed } from "@/warband/model/news";
import { BandPush, BandRequest, TrialOp } from "@/warband/model/protocol";
import { BAND_SIZE, BandSwitch } from "@/warband/model/rules";
import { TRIAL_REWARDS, TRIAL_TICKET_KIND, trialPrice } from "@/warband/trial/rules";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { ticketEffect } from "../core/goods/using";
import { isOpen } from "../core/switches";
import { dungeonChallenges } from "../pve/teamRuns/dungeonChallenges";
import { leadIn, type RunEnd, type TeamDungeon } from "../pve/teamRuns/runs";
import { nothing } from "../social/groups";
import { giveOrMail } from "../social/mail/mail";
import { isResident } from "../social/people/people";
import { foundTeam, leave, teamOf, turnTeam } from "../social/teams/teams";
import { type Band, bandChanged, bandOf, bandRecord, ensureBand, membersOf } from "./bands";
import { bandBoard, earnForBand } from "./points";
import { countDeed } from "./records";

/**
 * Multiplied by both the layers and the difficulty: 4 layers on difficulty 2 earn 5 * 4 * 2 = 40
 * points.
 */
const POINTS_PER_LAYER = 5;

/**
 * Counted for each player, whereas `trials` holds one record that the whole band shares.
 */
const challenges = dungeonChallenges("warBandTrialChallenges", trialPrice);
/**
 * The band's highest difficulty, its last score, and the best one with and without that. `run` is its latest climb, of
 * which so many `layers` have been counted.
 */
const trials = bandRecord("warBandTrial", nothing, () => ({ diff: 1, ds: 0, best: 0, ods: 0, run: 0, layers: 0 }));
/** The fastest band on each difficulty. */
const holders = worldRecord("warBandTrialHolders", (): NonNullable<TrialRecords["rd"]> => ({}));
/** Whoever wants no cards spends no challenge. */
const wishes = sessionMemory(() => ({ onlyHelps: false }));

function sendTrial(player: Player): void {
  const { world } = player;
  const band = bandOf(player);
  player.push(BandPush.trialCounts, challenges.countsOf(player));
  // Without a band the player gets the values of a fresh record, so the holders can still be
  // shown.
  const { diff, ds, ods } = band ? trials.of(world, band) : { diff: 1, ds: 0, ods: 0 };
  player.push(BandPush.trialRecords, { diff, ds, ods, rd: holders.of(world) });
}

/** Members may walk away before the end, so each result adds what it has over those before it. */
function noteClimb(world: World, band: Band, { run, camp, level, seconds, score }: RunEnd): void {
  const record = trials.of(world, band);
  // A new run clears the layers and the last score, and keeps the best score so far in `ods`. With
  // a best of 300, a run that scores 350 leaves `ods` at 300 while `ds` and `best` become 350.
  // Later results of the same run skip this, so `ods` stays what it was before the run.
  if (record.run !== run.id) Object.assign(record, { run: run.id, layers: 0, ds: 0, ods: record.best });
  // If one member leaves at layer 4 and the others finish at 7, this counts 4 and then 3; a
  // further result at 7 adds 0. It has to come before `layers` is overwritten, and it relies on
  // levels that do not fall within a run.
  countDeed(world, band, BandDeed.Trial, level - record.layers);
  record.layers = level;
  record.ds = Math.max(record.ds, score);
  record.best = Math.max(record.best, score);
  // Only a climb to the top opens the next difficulty or competes for the fastest time.
  if (level < TOP_LAYER) return;
  const difficulty = difficultyOf(camp);
  // Clearing difficulty 2 opens 3, and clearing 1 again later takes nothing away.
  record.diff = Math.max(record.diff, difficulty + 1);
  const rd = holders.of(world);
  // A difficulty without a holder counts as infinitely slow, so the first band at the top takes
  // it. An equal time leaves the earlier holder in place.
  if (seconds < (rd[difficulty]?.time ?? Number.POSITIVE_INFINITY)) {
    rd[difficulty] = { badge: band.badge, name: band.name, time: seconds };
  }
}

const dungeon: TeamDungeon = {
  mayEnter(player, camp) {
    const band = bandOf(player);
    if (!band || !isOpen(player, BandSwitch.Band) || !isCampOpen(player, camp)) return false;
    // A fresh band has `diff` 1 and so gets no further than difficulty 1 until it has reached the
    // top there.
    return difficultyOf(camp) <= trials.of(player.world, band).diff;
  },
  stake(player) {
    // False says that nothing was spent, either because the player only helps or because no
    // challenge is left.
    if (wishes.of(player).onlyHelps || challenges.left(player) <= 0) return false;
    challenges.use(player);
    // The push waits until just before the commit, and so reads the counts as they stand by then.
    player.beforeCommit(sendTrial);
    return true;
  },
  giveBack: (player) => challenges.add(player, 1),
  fill(captain, _team, count) {
    const members = membersOf(captain.world, ensureBand(captain));
    // Places are filled with residents of the captain's band who are online and in no team. There
    // may be fewer of them than `count`.
    const free = members.filter((person) => isResident(person) && person.online && !teamOf(person));
    return free.slice(0, count).map(({ id }) => id);
  },
  /** The client counts its end from the second at which it began. */
  tell: (player, { etime, ...change }) =>
    player.push(BandPush.trialLevel, { ...change, ...(etime && { etime: etime - RUN_SECONDS }) }),
  settle(player, end, cards) {
    const { camp, level, stakes } = end;
    const band = bandOf(player);
    // Noted whether or not the player staked anything, so helpers advance the band too. It
    // precedes `sendTrial`, which reads the records changed here.
    if (band) noteClimb(player.world, band, end);
    const food = { tid: BEAST_EXP, count: level };
    // A climb without a stake, or one that ended at layer 0, earns neither points nor goods, and
    // its result carries no score.
    const isPaid = stakes && level > 0;
    if (isPaid) {
      earnForBand(player, POINTS_PER_LAYER * level * difficultyOf(camp), RankType.BATTLE_TEAM_TRIAL);
      giveOrMail(player, [food], GoodsReason.Quiet);
    }
    // The result reads them as it opens.
    sendTrial(player);
    player.push(BandPush.trialResult, { cards, score: isPaid ? food : undefined });
  },
};

function buy(player: Player): void {
  challenges.buy(player);
  sendTrial(player);
}

function challenge(player: Player, mapId: number): void {
  ensureBand(player);
  // A player who already has a team keeps it, so asking again founds no second one.
  if (!teamOf(player)) foundTeam(player, TeamKind.WarBandTrial, mapId);
  leadIn(player, mapId);
}

function turn(player: Player, mapId: number): void {
  const camp = campOfMap(mapId);
  const team = found(teamOf(player), "no team");
  // The captain is the first in `members`.
  ensure(team.kind === TeamKind.WarBandTrial && team.members[0] === player.id, "not the captain of a trial");
  // `mayEnter` does not itself compare the camp's type, so that is asked here first.
  ensure(camp.type === CampType.WarBandTrial && dungeon.mayEnter(player, camp), "not open to the player");
  turnTeam(player.world, team, mapId);
}

export default defineServerFeature({
  teamDungeons: { [CampType.WarBandTrial]: dungeon },
  teamKinds: {
    [TeamKind.WarBandTrial]: {
      size: BAND_SIZE,
      admits(person, captain, mapId) {
        const band = bandOf(captain);
        // The captain must have a band, as two missing ids would be equal and make mates of
        // players without one.
        const isMate = band !== undefined && band.id === bandOf(person)?.id;
        // Residents skip the entry check; other members must be allowed on the team's map
        // themselves.
        return isMate && (isResident(person) || dungeon.mayEnter(person, campOfMap(mapId)));
      },
    },
  },
  rankBoards: { [RankType.BATTLE_TEAM_TRIAL]: bandBoard(RankType.BATTLE_TEAM_TRIAL, { rewards: TRIAL_REWARDS }) },
  goodsEffects: [
    ticketEffect(TRIAL_TICKET_KIND, (player, count) => {
      challenges.add(player, count);
      sendTrial(player);
    }),
  ],
  requests: [
    on(BandRequest.trial, [TrialOp.Refresh], sendTrial),
    on(BandRequest.trial, [TrialOp.Buy], buy),
    on(BandRequest.trial, [TrialOp.Challenge, arg.count], (player, _op, mapId) => challenge(player, mapId)),
    on(BandRequest.trial, [TrialOp.Turn, arg.count], (player, _op, mapId) => turn(player, mapId)),
    on(BandRequest.trial, [TrialOp.Stake, arg.oneOf([0, 1])], (player, _op, stakes) => {
      // The choice holds for later stakes too, until the player changes it or the session ends.
      wishes.of(player).onlyHelps = stakes === 0;
    }),
  ],
  onLogin: sendTrial,
  // Whoever is offline gets the new counts from `onLogin` instead.
  onNewDay: (player) => player.online && sendTrial(player),
  listeners: [
    when(bandChanged, (player) => {
      // A member who may not go in any more would keep the others out.
      if (teamOf(player)?.kind === TeamKind.WarBandTrial) leave(player);
      // The player may now have another band or none, and the records shown depend on it.
      player.beforeCommit(sendTrial);
    }),
  ],
});
