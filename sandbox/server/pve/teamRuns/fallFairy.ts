/*
 * Connects a team dungeon of several difficulties to the shared code for runs and teams. The
 * dungeon object answers that code's questions: who may enter, whether a challenge is spent and
 * what a finished run changes. Progress is kept for each player, the first to reach the top for
 * the whole world, and the wish to help without cards just for the session. The requests at the
 * end change this state or form teams, and sendInfo shows the player the result.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  sessionMemory,
  worldRecord,
} from "@sandbox/server/runtime";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import {
  BEST_LAYER_CONDITION,
  FALL_FAIRY_SWITCH,
  type FallFairyInfo,
  FallFairyOp,
  FallFairyPush,
  FallFairyRequest,
  LAYERS_CONDITION,
} from "@/pve/fallFairy/protocol";
import { difficultyOf, dungeonPrice, TOP_LAYER } from "@/pve/fallFairy/rules";
import { MAX_LINE_LENGTH } from "@/social/chat/rules";
import { TeamKind, TeamOp, TeamRequest } from "@/social/teams/protocol";
import { campOfMap, isCampOpen } from "../../battle/floorCamp";
import { refuseWithTip } from "../../core/notices";
import { profileOf } from "../../core/player/profile";
import { ensureOpen, isOpen } from "../../core/switches";
import { cardOf, findPerson, isResident, type Person, personById } from "../../social/people/people";
import { add, foundTeam, isAdmitted, teamOf } from "../../social/teams/teams";
import { dungeonChallenges } from "./dungeonChallenges";
import { leadIn, matchingResidents, type RunEnd, type TeamDungeon } from "./runs";

const challenges = dungeonChallenges("fallFairyChallenges", dungeonPrice);
/**
 * A new player starts with difficulty 1 open, and diff is the highest one he may enter.
 */
const progress = playerRecord("fallFairy", () => ({
  diff: 1,
  /** The layers cleared in all, and the most on each difficulty. */
  layers: 0,
  best: {} as Record<string, number>,
}));
/** Who was the first to reach the top, by the difficulty's map. */
export const pioneers = worldRecord("fallFairyPioneers", (): Record<number, number> => ({}));
/** Whoever wants no cards spends no challenge. */
const wishes = sessionMemory(() => ({ onlyHelps: false }));

function sendInfo(player: Player): void {
  const { diff, layers: napc, best: td } = progress.of(player);
  const first: FallFairyInfo["first"] = {};
  // Object keys are strings, so the map's id is turned back into a number below.
  for (const [mapId, id] of Object.entries(pioneers.of(player.world))) {
    const { uid, name, sex, head, hfrm } = cardOf(personById(player.world, id));
    first[Number(mapId)] = { uid, name, sex, head, hfrm };
  }
  player.push(FallFairyPush.info, { ...challenges.countsOf(player), diff, napc, td, first });
}

const dungeon: TeamDungeon = {
  isForOne: true,
  mayEnter: (player, camp) =>
    isOpen(player, FALL_FAIRY_SWITCH) && isCampOpen(player, camp) && difficultyOf(camp) <= progress.of(player).diff,
  // Answers whether a challenge was spent. The wish only to help counts in a team alone: a player
  // on his own spends one regardless, if he has any left.
  stake(player, isAlone) {
    const onlyHelps = wishes.of(player).onlyHelps && !isAlone;
    if (onlyHelps || challenges.left(player) <= 0) return false;
    challenges.use(player);
    player.beforeCommit(sendInfo);
    return true;
  },
  giveBack: (player) => challenges.add(player, 1),
  fill: (captain, _team, count) => matchingResidents(captain, count),
  tell: (player, change) => player.push(FallFairyPush.run, change),
  // Here level is the number of layers cleared in this run. It is added to the total, but replaces
  // the best of the difficulty only when it is higher.
  settle(player, { camp, level }: RunEnd, cards) {
    const record = progress.of(player);
    const difficulty = difficultyOf(camp);
    record.layers += level;
    record.best[difficulty] = Math.max(level, record.best[difficulty] ?? 0);
    if (level >= TOP_LAYER) {
      // Reaching the top of difficulty 2 opens 3. A player who already has 4 open keeps it when he
      // repeats an easier one.
      record.diff = Math.max(record.diff, difficulty + 1);
      // Only an empty place is filled, so later winners leave the first one standing. In a team it
      // goes to whoever is settled first.
      pioneers.of(player.world)[camp.mapid] ??= player.id;
    }
    player.push(FallFairyPush.result, cards);
    player.beforeCommit(sendInfo);
  },
};

/** The hardest difficulty that the player may enter, while he has a challenge left for it. */
export const nextDungeon = (player: Player): CampTemp | undefined =>
  challenges.left(player) > 0
    ? campsOfType(CampType.FallFairy).findLast((camp) => dungeon.mayEnter(player, camp))
    : undefined;

function buy(player: Player): void {
  challenges.buy(player);
  sendInfo(player);
}

function form(player: Player, mapId: number): void {
  const camp = campOfMap(mapId);
  // The map id comes from the client, so the type is checked as well: a map of another kind of
  // camp must not found a team here.
  ensure(camp.type === CampType.FallFairy && dungeon.mayEnter(player, camp), "not open to the player");
  foundTeam(player, TeamKind.CrossServer, mapId);
}

/** Only the team hears it. */
function say(player: Player, text: string): void {
  const { members } = found(teamOf(player), "no team");
  ensure(text.trim() !== "", "an empty line");
  if (profileOf(player).forbid) refuseWithTip("chat152");
  for (const id of members) {
    const member = personById(player.world, id);
    // Residents have no client that could receive a push.
    if (!isResident(member)) member.push(FallFairyPush.chat, { cnn: player.name, cc: text.trim(), cuid: player.id });
  }
}

/** A resident comes at once; a player sees the invitation for a minute. The first call founds the team. */
function call(player: Player, mapId: number, uid: number, kind: number): void {
  const guest = found<Person>(findPerson(player.world, uid), "no such person");
  const camp = campOfMap(mapId);
  // This also keeps a player from calling himself.
  ensure(guest.id !== player.id && isForKind(camp, kind), "no call to this map");
  const team = teamOf(player) ?? foundTeam(player, kind, mapId);
  // An existing team is reused, so its map has to be the one named in the call.
  ensure(team.mapId === mapId, "the team is for something else");
  if (!guest.online) refuseWithTip("code07");
  if (teamOf(guest)) refuseWithTip("code06");
  // The rules of the team's kind decide here, so a guest who could not enter the dungeon is turned
  // away before he is invited.
  if (!isAdmitted(kind, mapId, guest, player)) refuseWithTip("fallf31", guest.name);
  if (isResident(guest)) add(player.world, team, guest);
  else guest.push(FallFairyPush.invitation, { tid: team.tid, name: player.name, mapid: mapId });
}

/**
 * The same call serves two kinds of team, and each may only go to camps of its own type.
 */
const isForKind = ({ type }: CampTemp, kind: number): boolean =>
  type === (kind === TeamKind.WarBandTrial ? CampType.WarBandTrial : CampType.FallFairy);

/**
 * For requests that need nothing but the player. The switch is checked before the act runs.
 */
const operation = (op: number, act: (player: Player) => void) =>
  on(FallFairyRequest.operate, [op], (player) => {
    ensureOpen(player, FALL_FAIRY_SWITCH);
    act(player);
  });

export default defineServerFeature({
  teamDungeons: { [CampType.FallFairy]: dungeon },
  teamKinds: {
    [TeamKind.CrossServer]: {
      // A single member who may not go in would keep the others out.
      admits: (person, _captain, mapId) => isResident(person) || dungeon.mayEnter(person, campOfMap(mapId)),
    },
  },
  conditions: {
    [LAYERS_CONDITION]: (player) => progress.of(player).layers,
    // The difficulty comes from the condition itself or else from its row. If neither names one,
    // the lookup finds nothing and the answer is 0.
    [BEST_LAYER_CONDITION]: (player, difficulty, row) =>
      progress.of(player).best[Number(difficulty ?? row?.sonType)] ?? 0,
  },
  onLogin: sendInfo,
  // Players who are offline get the new day's counts with their next login.
  onNewDay: (player) => player.online && sendInfo(player),
  requests: [
    operation(FallFairyOp.Refresh, sendInfo),
    operation(FallFairyOp.Buy, buy),
    on(FallFairyRequest.operate, [FallFairyOp.Challenge, arg.count], (player, _op, mapId) => leadIn(player, mapId)),
    on(FallFairyRequest.operate, [FallFairyOp.Stake, arg.oneOf([0, 1])], (player, _op, stakes) => {
      // A 0 means that the player stakes nothing and only helps. A new session starts with staking
      // again.
      wishes.of(player).onlyHelps = stakes === 0;
    }),
    on(FallFairyRequest.operate, [FallFairyOp.Say, arg.line(MAX_LINE_LENGTH)], (player, _op, text) =>
      say(player, text),
    ),
    on(FallFairyRequest.operate, [FallFairyOp.Form, arg.count], (player, _op, mapId) => form(player, mapId)),
    on(
      TeamRequest.crossServer,
      [TeamOp.Call, arg.natural, arg.count, arg.oneOf([TeamKind.CrossServer, TeamKind.WarBandTrial])],
      (player, _op, mapId, uid, kind) => call(player, mapId, uid, kind),
    ),
  ],
});
