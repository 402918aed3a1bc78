/*
 * Runs the battles of a band against the bosses of its climb, and keeps the line-up that each
 * player fights with. A battle request takes the life that earlier strikes have left the boss,
 * fights it with the player's own troops, and hands what remains to `wound`. Line-up requests are
 * checked against the barracks before they are stored, and the stored line-up sets the advantage
 * in the next battle. At login and on a new day the season is settled before any state goes out.
 */
import { arg, defineServerFeature, ensure, found, Order, on, type Player, when } from "@sandbox/server/runtime";
import type { TriggerEventTemp } from "@/core/config/rows";
import { RankType } from "@/social/ranks/RankType";
import { fightPlaces } from "@/warband/divine/fighters";
import { MiniGame, MiniGameAttrTempCate, miniSkill } from "@/warband/divine/miniGame";
import {
  DivineOp,
  DivinePush,
  DivineRequest,
  EXPEDITION_BOSS,
  FIGHTER_KINDS,
  LINE_UP,
  type LineUp,
  LineUpOp,
} from "@/warband/divine/protocol";
import { advantageOver, DAILY_CHALLENGES, DIVINE_REWARDS } from "@/warband/divine/rules";
import { refuseWithTip } from "../../core/notices";
import { eventFinished } from "../../pve/events";
import { bandChanged, ensureBand } from "../bands";
import { bandBoard } from "../points";
import { barracksOf, lineUps, troopsOf } from "./barracks";
import { type Boss, fight } from "./battle";
import {
  climbOf,
  eventTemp,
  findTaken,
  legionOfBoss,
  letResidentsClimb,
  passOldFinds,
  preyOf,
  sendBandState,
  sendOtherBand,
  wound,
} from "./climb";
import { claim, sendOwnState, settleSeason, today } from "./spoils";

/** The guardian of a floor regains this much of what its charge deals. */
const GUARDIAN_DRAIN = 0.15;

/**
 * Each refusal comes before the count of today's fights goes up, so a refused strike costs the
 * player nothing.
 */
function strike(player: Player, eventId: number): void {
  const { world } = player;
  const band = ensureBand(player);
  const climb = climbOf(world, band);
  const temp = found(eventTemp(eventId), "no such event");
  // An event without an index counts as Infinity and stays out of reach. On layer 3, a boss with
  // index 3 or less may be fought, one with index 4 may not.
  ensure(temp.type === EXPEDITION_BOSS && (temp.index ?? Infinity) <= climb.layer, "the boss is out of reach");
  const { life } = preyOf(climb, temp);
  if (life <= 0) refuseWithTip("divineExp14");
  if (today.of(player).fights >= DAILY_CHALLENGES) refuseWithTip("divineExp12");
  const troops = troopsOf(player);
  if (troops.hp <= 0) refuseWithTip("divineExp17");

  // The spread makes a new object, so the advantage isn't written into what `troopsOf` returned.
  const own = { ...troops, advantage: advantageOver(temp, lineUps.of(player)) };
  const { log, bossLife } = fight(own, bossOf(temp, life), () => world.random());
  // The strike counts whether or not the boss falls.
  today.of(player).fights++;
  wound(player, band, temp, bossLife);
  // Sent before the commit and not here, so that the points left are worked out from the raised
  // count.
  player.beforeCommit(sendOwnState);
  player.push(DivinePush.battle, log);
}

/**
 * The life is named after the spread and so wins over any that the legion brings: a wounded boss
 * goes on from where he stood. With `p2` set, he regains 15 for 100 dealt by his charge.
 */
function bossOf(temp: TriggerEventTemp, life: number): Boss {
  const skill = MiniGameAttrTempCate.getSkillIdByIdAndType(temp.miniskillid, MiniGame.Expedition);
  const drain = temp.p2 ? GUARDIAN_DRAIN : 0;
  return { ...legionOfBoss(temp), name: temp.name, life, skill: miniSkill(skill), drain };
}

/**
 * Replaces the whole list of each kind that `changes` names and leaves the other kinds as they
 * are. Adding one fighter goes the same way, with the old list and the newcomer at its end.
 */
function changeLineUp(player: Player, changes: LineUp): void {
  const barracks = barracksOf(player);
  for (const kind of FIGHTER_KINDS) {
    const fighters = changes[kind];
    // Only a missing list is skipped. An empty one passes the checks and clears the kind.
    if (!fighters) continue;
    // A set drops repeats, so [4, 4] has size 1 against length 2 and is refused. This also stops
    // the adding of a fighter who already has a place.
    ensure(new Set(fighters).size === fighters.length, "a fighter has one place");
    ensure(fighters.length <= fightPlaces(kind, barracks).length, "no such place");
    ensure(
      fighters.every((sonType) => barracks.owns(kind, sonType)),
      "not owned",
    );
    lineUps.of(player)[kind] = fighters;
  }
  player.push(DivinePush.lineUp, lineUps.of(player));
}

const fighterList = arg.list(arg.count);
/**
 * Every kind is optional, so a request may replace the list of one kind alone.
 */
const listsByKind = arg.fields(Object.fromEntries(FIGHTER_KINDS.map((kind) => [kind, arg.optional(fighterList)])));

export default defineServerFeature({
  // After the events' own records.
  order: Order.Late,
  requests: [
    on(DivineRequest.battle, [0, arg.count, LINE_UP], (player, _zero, eventId) => strike(player, eventId)),
    on(DivineRequest.expedition, [DivineOp.ClaimRewards, 0, 0], claim),
    on(DivineRequest.lineUp, [LineUpOp.Replace, LINE_UP, 0, listsByKind], (player, _op, _lineUp, _none, lists) =>
      changeLineUp(player, lists),
    ),
    on(
      DivineRequest.lineUp,
      [LineUpOp.Add, LINE_UP, arg.oneOf(FIGHTER_KINDS), arg.count],
      (player, _op, _lineUp, kind, sonType) =>
        changeLineUp(player, { [kind]: [...(lineUps.of(player)[kind] ?? []), sonType] }),
    ),
  ],
  rankBoards: {
    [RankType.DIVINEXP_RANK]: bandBoard(RankType.DIVINEXP_RANK, { rewards: DIVINE_REWARDS }),
  },
  onWorldNewDay: letResidentsClimb,
  onLogin(player) {
    // Has to come before `sendOwnState`, which would otherwise show rewards that the settling has
    // just sent by mail.
    settleSeason(player);
    player.push(DivinePush.lineUp, lineUps.of(player));
    passOldFinds(player);
    sendBandState(player);
    sendOwnState(player);
  },
  onNewDay(player) {
    settleSeason(player);
    sendOtherBand(player);
    sendOwnState(player);
  },
  listeners: [
    when(bandChanged, (player) => {
      passOldFinds(player);
      player.beforeCommit(sendOtherBand);
    }),
    when(eventFinished, findTaken),
  ],
});
