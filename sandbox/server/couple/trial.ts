/*
 * Runs the couple's boss trial, where the two wear down one guard after another on each boss map
 * and the damage lasts between fights. A live fight goes through mode, which charges a ticket on
 * entry and writes wounds and falls into the couple's Ordeal; settleFight does the same at once
 * for a known outcome. Scores, boss states and stage rewards are all derived from those Ordeals.
 * The week's unclaimed stages must therefore be mailed before the Ordeals are reset.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  playerRecord,
  SECOND,
  type World,
  weekOf,
  when,
} from "@sandbox/server/runtime";
import { type BossTemp, bossAttributes, godForceAt, NEXT_BOSS } from "@/battle/room/rules";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import {
  TRIAL_CAMP,
  TRIAL_SECONDS,
  TRIAL_TICKET,
  type TrialBoss,
  TrialOp,
  TrialPush,
  TrialRequest,
} from "@/couple/trial/protocol";
import {
  fallKey,
  fightKey,
  scoreOf,
  stageKey,
  stageScores,
  TRIAL_RANK_REWARDS,
  trialCamps,
} from "@/couple/trial/rules";
import type { CampTemp } from "@/pve/campaign/camps";
import { guardOf } from "@/pve/modes/floors/rules";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome } from "@/world/map/protocol";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { bossesBeaten } from "../battle/bossRoom/fight";
import { fightOf } from "../battle/bossRoom/Room";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { charge, give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { ensureOpen } from "../core/switches";
import { endOfWeek, shareOfWeek } from "../pvp/weeks";
import { mailOwed } from "../social/groups";
import { giveOrMail, type Letter } from "../social/mail/mail";
import { powerAtChapter } from "../social/people/progress";
import { everyWeek } from "../social/ranks/RankBoard";
import { mapLeft, refuseEntry } from "../world/maps";
import { coupleBoard } from "./coupleBoard";
import { allCouples, type Couple, coupleOf, coupleRecord, inCouple, marriageChanged, playersOf } from "./couples";
import { coupleCrew } from "./crew";
import { coupleTickets } from "./tickets";
import { weeklyClaims } from "./weeklyClaims";

/** How a couple stands with a boss. */
interface Ordeal {
  /** The floors that have fallen this week, and ever. */
  fallen: number;
  /**
   * Outlasts the weekly reset and marks how far the floors may be swept.
   */
  best: number;
  /** What the next floor's guard has lost. */
  wounds: number;
  /** The most damage that the two have done in one fight. */
  dmg: number;
}

const CHAPTERS_PER_FLOOR = 2;
/** It takes several fights to fell one. */
const LIFE_SCALE = 3;
const TICKETS_A_DAY = 3;
/** What the most diligent residents reach in a week. */
const RESIDENTS_SCORE = 900;

const trials = coupleRecord("coupleTrial", stagesLeft, () => ({ bosses: {} as Record<number, Ordeal> }));
/** The boss whose fight the player has paid for and not ended, or 0, and what it had lost before. */
const paidFight = playerRecord("coupleTrialFight", () => ({ mapId: 0, wounds: 0 }));
/**
 * Kept for each player, although the score is the couple's, so both partners can claim the same
 * stage.
 */
const claims = weeklyClaims("coupleTrialStages");

/**
 * Creates the entry on first access, even when the caller only wants to read. Use this and not the
 * bosses record directly, whose type hides that an entry may be absent.
 */
function ordealOf(world: World, couple: Couple, mapId: number): Ordeal {
  const { bosses } = trials.of(world, couple);
  bosses[mapId] ??= { fallen: 0, best: 0, wounds: 0, dmg: 0 };
  return bosses[mapId];
}

/** Each floor has a guard with an id of its own, so that a late blow does not fall on the next. */
function guardAt(camp: CampTemp, floor: number): BossTemp {
  // Floor 1 stands at the camp's own chapter: with conval 10, floor 3 has chapter 10 + 2 * 2 = 14.
  const chapter = (camp.conval ?? 1) + CHAPTERS_PER_FLOOR * (floor - 1);
  return {
    ...found(guardOf(Number(camp.sp3 ?? 1)), "no such foe"),
    id: camp.mapid + floor * NEXT_BOSS,
    name: camp.name,
    head: Number(camp.icon ?? 1),
    foible: Number(camp.sp2 ?? 0) || undefined,
    chapter,
    lifeScale: LIFE_SCALE,
    godForce: godForceAt(chapter),
  };
}

/**
 * Describes the guard that the couple faces now, one floor above the last fallen. With 9000 full
 * life and 2500 wounds it reports 6500 hp.
 */
function stateOf(world: World, couple: Couple, camp: CampTemp): TrialBoss {
  const { fallen, wounds, dmg } = ordealOf(world, couple, camp.mapid);
  const floor = fallen + 1;
  const mhp = bossAttributes(guardAt(camp, floor)).hp;
  return { floor, hp: mhp - wounds, mhp, dmg };
}

const statesOf = (world: World, couple: Couple) =>
  Object.fromEntries(trialCamps().map((camp) => [camp.mapid, stateOf(world, couple, camp)]));

/**
 * Worked out anew from the current floors and wounds, so it drops as soon as these are reset.
 */
const scoreFor = (world: World, couple: Couple): number => scoreOf(Object.values(statesOf(world, couple)));

function sendTrial(player: Player): void {
  const { world, now } = player;
  const couple = coupleOf(player);
  const bosses = couple ? statesOf(world, couple) : {};
  const [score, mcsr] = [scoreOf(Object.values(bosses)), claims.of(player).taken];
  // statesOf has just created any absent entry, so for a couple this list covers every camp of the
  // trial. Reading it earlier could leave some out.
  const ordeals = couple ? Object.entries(trials.of(world, couple).bosses) : [];
  player.push(TrialPush.floors, Object.fromEntries(ordeals.map(([mapId, { best }]) => [mapId, best])));
  player.push(TrialPush.info, { score, mcsr, endtime: endOfWeek(now) / SECOND, bosses });
}

function tellBoth(world: World, couple: Couple): void {
  for (const each of playersOf(world, couple)) if (each.online) each.beforeCommit(sendTrial);
}

/** Whether the couple still faces this guard. It may have fallen meanwhile, or another week begun. */
const isFaced = ({ id }: BossTemp, mapId: number, { fallen }: Ordeal): boolean =>
  id === guardAt(campOfMap(mapId), fallen + 1).id;

/**
 * The next guard starts unhurt, so the wounds go with the fallen one. best moves only when this
 * week's floors pass the old record.
 */
function fell(ordeal: Ordeal): void {
  ordeal.fallen++;
  ordeal.wounds = 0;
  ordeal.best = Math.max(ordeal.best, ordeal.fallen);
}

/**
 * The couple shares the guard, while each player's entry is paid for and remembered in paidFight.
 * admit notes the wounds at entry, hurt keeps the Ordeal up to date during the fight, and settle
 * measures the result against that note.
 */
const mode: BossMode = {
  shared: true,
  hasMeter: true,
  crew: coupleCrew,
  timeLimit: TRIAL_SECONDS * SECOND,
  admit(player, mapId) {
    // Checked before the charge, so a refused entry costs no ticket.
    if (!coupleOf(player) || !isCampOpen(player, campOfMap(mapId))) refuseEntry("not open to this player");
    charge(player, [{ tid: TRIAL_TICKET, count: 1 }], GoodsReason.Use);
    const { wounds } = ordealOf(player.world, inCouple(player), mapId);
    // hurt overwrites the couple's wounds during the fight, so the starting value has to be kept
    // apart for settle.
    Object.assign(paidFight.of(player), { mapId, wounds });
  },
  boss: (player, mapId) => guardAt(campOfMap(mapId), ordealOf(player.world, inCouple(player), mapId).fallen + 1),
  wounds: (player, mapId) => ordealOf(player.world, inCouple(player), mapId).wounds,
  hurt(player, _damage, { mapId, bosses: [boss] }) {
    const couple = coupleOf(player);
    // A partner may have parted from the player in the middle of the fight.
    if (!couple || !boss?.life) return;
    const ordeal = ordealOf(player.world, couple, mapId);
    // This is the total life lost, assigned and not added, so blows from both partners are not
    // counted twice.
    if (isFaced(boss.temp, mapId, ordeal)) ordeal.wounds = boss.attr.hp - boss.life;
  },
  rewards: (_player, { mapId, won }) => awardsFor(campOfMap(mapId), won),
  settle(player, { mapId, boss, won, life }) {
    const before = paidFight.of(player).wounds;
    // Clearing the note, after its wounds are read, stops endPaidFight from paying again when the
    // player leaves the map. It comes before the couple check so that it also holds for someone
    // who has just parted.
    paidFight.reset(player);
    const couple = coupleOf(player);
    if (!couple) return;
    const ordeal = ordealOf(player.world, couple, mapId);
    const wounds = bossAttributes(boss).hp - life;
    // Only what was lost since this player's entry counts: with 2500 wounds before and 6000 after,
    // the fight did 3500.
    ordeal.dmg = Math.max(ordeal.dmg, wounds - before);
    // Both hear of the same fall.
    const isCurrent = isFaced(boss, mapId, ordeal);
    // The first of the two to settle floor 5 raises fallen from 4 to 5. For the other, the guard's
    // id no longer matches that of floor 6, so the fall is not counted again.
    if (isCurrent && won) fell(ordeal);
    else if (isCurrent) ordeal.wounds = wounds;
    tellBoth(player.world, couple);
  },
};

/** Whoever walks away, or whose link breaks, has what a lost fight brings. */
function endPaidFight(player: Player): void {
  // Map id 0 means that no paid fight is open, so leaving any other map, or one whose fight is
  // settled, does nothing here.
  const { mapId } = paidFight.of(player);
  if (!mapId) return;
  paidFight.reset(player);
  giveOrMail(player, awardsFor(campOfMap(mapId), false), GoodsReason.Quiet);
  const couple = coupleOf(player);
  if (couple) tellBoth(player.world, couple);
}

/**
 * The fight's goods come either way; those for a fall are added on a win.
 */
const awardsFor = (camp: CampTemp, won: boolean) =>
  mergeGoods([...previewGoods(fightKey(camp)), ...(won ? previewGoods(fallKey(camp)) : [])]);

/** A fight that both know the end of: the best one again, or a floor that has fallen before. */
function settleFight(player: Player, op: number, mapId: number): void {
  const { world } = player;
  const couple = inCouple(player);
  const camp = found(
    trialCamps().find((each) => each.mapid === mapId),
    "no boss of the trial",
  );
  ensure(isCampOpen(player, camp), "the boss is closed");
  // Their fight would undo what this one does to the boss.
  if (playersOf(world, couple).some((each) => fightOf(each)?.room.mapId === mapId)) refuseWithTip("cp_trial_busy");
  const ordeal = ordealOf(world, couple, mapId);
  // Taken before the Ordeal changes, because fell moves fallen on while the push below still
  // describes this floor.
  const { floor, hp, mhp } = stateOf(world, couple, camp);
  // After a weekly reset with best 6, floors 1 to 6 can be swept. The other operation needs some
  // earlier damage to repeat.
  ensure(op === TrialOp.Sweep ? floor <= ordeal.best : ordeal.dmg > 0, "never done before");
  charge(player, [{ tid: TRIAL_TICKET, count: 1 }], GoodsReason.Use);

  // A sweep takes all the life that is left. A repeat does the record damage, capped at that life:
  // with a record of 4000, a guard at 3000 falls and one at 6500 keeps 2500.
  const damage = op === TrialOp.Sweep ? hp : Math.min(hp, ordeal.dmg);
  const won = damage === hp;
  if (won) {
    fell(ordeal);
    bossesBeaten.emit(player, 1);
  } else {
    ordeal.wounds += damage;
  }
  const awards = awardsFor(camp, won);
  giveOrMail(player, awards, GoodsReason.Quiet);
  const nh = hp - damage;
  const guard = guardAt(camp, floor);
  player.push(TrialPush.duel, {
    mh: hp,
    h: mhp,
    nh,
    bc: powerAtChapter(guard.chapter),
    bh: guard.head,
    bn: guard.name,
    result: { stype: TRIAL_CAMP, r: MapOutcome.Win, awards, damage, nhp: nh, mhp },
  });
  tellBoth(world, couple);
}

/**
 * Stage numbers from the client start at 1: number 2 is stage 1 and sets the bit worth 2.
 */
function claimStage(player: Player, number: number): void {
  const stage = number - 1;
  const score = scoreFor(player.world, inCouple(player));
  const record = claims.of(player);
  const needed = found(stageScores()[stage], "no such stage");
  ensure(score >= needed && !isStepClaimed(record.taken, stage), "nothing to claim");
  record.taken |= 1 << stage;
  give(player, previewGoods(stageKey(stage)), GoodsReason.Reward);
  sendTrial(player);
}

/** The stages that the couple has reached in the week of that time, and the player has not claimed. */
function stagesLeft(player: Player, time?: number): Letter[] {
  // Without a couple the score is 0, so only a stage that needs nothing could count as reached.
  const couple = coupleOf(player);
  const score = couple ? scoreFor(player.world, couple) : 0;
  const reached = stageScores().flatMap((needed, stage) => (needed <= score ? stage : []));
  return claims.takeRest(player, reached, time).map((stage) => ({
    key: "couple_trial_stage",
    args: [stage + 1],
    goods: previewGoods(stageKey(stage)),
  }));
}

function beginWeek(world: World): void {
  if (!everyWeek(world)) return;
  for (const couple of allCouples(world)) {
    // The moment before now selects the ended week's claims. The score behind them comes from
    // fallen and wounds, so the letters must be made before the loop below clears both. best and
    // dmg stay, which keeps sweeps and repeats open in the new week.
    for (const player of playersOf(world, couple)) mailOwed(player, stagesLeft(player, world.now - 1));
    for (const ordeal of Object.values(trials.of(world, couple).bosses))
      Object.assign(ordeal, { fallen: 0, wounds: 0 });
  }
}

const tickets = coupleTickets(TRIAL_TICKET, TICKETS_A_DAY);

export default defineServerFeature({
  // The week's places are settled before it begins anew.
  order: Order.Late,
  bossModes: { [TRIAL_CAMP]: mode },
  requests: [
    on(TrialRequest.act, [arg.oneOf(Object.values(TrialOp)), arg.count], (player, op, target) => {
      // target is a stage number for a claim and a boss's map id for the other operations.
      ensureOpen(player, COUPLE_SWITCH);
      if (op === TrialOp.Claim) claimStage(player, target);
      else settleFight(player, op, target);
    }),
  ],
  rankBoards: {
    [RankType.CP_TRIAL_RANK]: coupleBoard({
      score: scoreFor,
      residentScore([first, second]) {
        const { world } = first;
        // Two draws multiplied make high scores rare: 0.8 and 0.5 at half the week give 900 * 0.5
        // * 0.4 = 180. Taking the week of the moment before now keeps the ended week's draw while
        // its ranking is settled at the turn.
        const zeal = first.chance(`trial${weekOf(world.now - 1)}`).next() * second.chance("trial").next();
        return RESIDENTS_SCORE * shareOfWeek(world) * zeal;
      },
      rewards: TRIAL_RANK_REWARDS,
      period: everyWeek,
    }),
  },
  onLogin: sendTrial,
  onWorldNewDay: beginWeek,
  onNewDay(player) {
    tickets.onNewDay(player);
    if (player.online) sendTrial(player);
  },
  listeners: [
    ...tickets.listeners,
    when(mapLeft, endPaidFight),
    when(marriageChanged, (player) => player.beforeCommit(sendTrial)),
  ],
});
