import { ensure, found, type Player, SECOND } from "@sandbox/server/runtime";
import {
  ChaosGoods,
  ChaosOp,
  ChaosTask,
  campOfFloor,
  chaosGuard,
  chaosLife,
  crystalsFor,
  godForceToKill,
} from "@/activity/chaosCamp/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { type BossTemp, bossAttributes, NEXT_BOSS } from "@/battle/room/rules";
import { countsByGoods, type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import { guardOf } from "@/pve/modes/floors/rules";
import { METER_SECONDS } from "@/pve/modes/meter";
import { RankType } from "@/social/ranks/RankType";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { bossesBeaten } from "../../battle/bossRoom/fight";
import { ensureNotFighting } from "../../battle/bossRoom/Room";
import { charge, give } from "../../core/goods/inventory";
import { attributesOf } from "../../core/player/power";
import { giveOrMail } from "../../social/mail/mail";
import { addRankScore } from "../../social/ranks/tally";
import { refuseEntry } from "../../world/maps";
import type { ActivityKind } from "../ActivityKind";
import { ActivityRun, ensureRunning, type RunState } from "../ActivityRun";
import { sendActivityChanges } from "../activities";
import { type Race, raceNow } from "../raceBoards";
import { countChaosTask } from "./tasks";

/** The bosses strike like those of these chapters. */
const CHAPTER = { first: 24, perFloor: 0.4, last: 60 };

/** With all the tickets that cost nothing, an ordinary player fells some 45 bosses, and a strong one 60 to 70. */
export const chaosRace: Race = { list: RankType.CHAOS_CAMP_RANK, activity: ActivityType.ChaosCampRank, keenest: 60 };

/** Also on the day after, so that a fight which outlasts the camp still counts: a floor's reward can be claimed then. */
const presentCamp = (player: Player): ActivityRun | undefined => ActivityRun.ofType(player, ActivityType.ChaosCamp)[0];

const floorOf = ({ actData }: RunState): number => (actData.p5.floor ?? 0) + 1;

function bossOf({ actData: { p5 } }: RunState) {
  p5.boss ??= { wounds: 0, best: 0 };
  return p5.boss;
}

const hasFallen = (state: RunState): boolean => bossOf(state).wounds >= chaosLife(floorOf(state));

/** Each floor's boss has an id of its own, so that a late blow does not fall on the next. */
function guardAt(mapId: number, floor: number): BossTemp | undefined {
  const guard = guardOf(chaosGuard(floor));
  if (!guard) return undefined;
  const chapter = Math.min(CHAPTER.last, CHAPTER.first + CHAPTER.perFloor * floor);
  const own = { id: mapId + floor * NEXT_BOSS, chapter, godForce: godForceToKill(floor) };
  const temp = { ...guard, ...own, attr: undefined };
  return { ...temp, attr: { ...bossAttributes(temp), hp: chaosLife(floor) } };
}

const TICKET: GoodsAmount = { tid: ChaosGoods.ticket, count: 1 };

/** An attempt counts for the tasks once it is paid, whether the player sees it through or not. */
function beginAttempt(player: Player): void {
  charge(player, [TICKET], GoodsReason.Use);
  countChaosTask(player, ChaosTask.Fights, 1);
}

/** A boss counts as it falls, even if its reward is claimed only once the race is over. */
function wound(player: Player, state: RunState, wounds: number): void {
  const stood = !hasFallen(state);
  bossOf(state).wounds = wounds;
  if (!stood || !hasFallen(state)) return;
  if (raceNow(player.world, chaosRace)) addRankScore(player, chaosRace.list, 1);
  countChaosTask(player, ChaosTask.Floors, 1);
}

const spoilsOf = (damage: number, life: number): GoodsAmount[] => [
  { tid: ChaosGoods.crystal, count: crystalsFor(damage, life) },
];

/** What the boss has lost stays and counts, however the fight ends. */
export const chaosBosses: BossMode = {
  timeLimit: METER_SECONDS * SECOND,
  hasMeter: true,
  countsDamage: true,
  admit(player) {
    const run = ActivityRun.running(player, ActivityType.ChaosCamp);
    if (!run || hasFallen(run.state)) refuseEntry("no boss of the camp stands");
    beginAttempt(player);
  },
  boss(player, mapId) {
    const run = presentCamp(player);
    return run && guardAt(mapId, floorOf(run.state));
  },
  wounds: (player) => presentCamp(player)?.state.actData.p5.boss?.wounds ?? 0,
  hurt(player, _damage, { mapId, bosses: [boss] }) {
    const run = presentCamp(player);
    if (!run || boss?.temp.id !== mapId + floorOf(run.state) * NEXT_BOSS) return;
    const state = bossOf(run.state);
    state.best = Math.max(state.best, boss.damage[player.id] ?? 0);
    wound(player, run.state, boss.attr.hp - boss.life);
  },
  rewards: (_player, { damage, boss }) => spoilsOf(damage, boss.attr?.hp ?? 0),
  refund: (player) => giveOrMail(player, [TICKET], GoodsReason.Quiet),
  settle: (player) => player.beforeCommit(sendActivityChanges),
};

function claimFloor({ player, state }: ActivityRun): void {
  ensure(hasFallen(state), "the boss still stands");
  const floor = floorOf(state);
  give(player, previewGoods(campOfFloor(floor)?.pre), GoodsReason.Reward);
  state.actData.p5.floor = floor;
  bossOf(state).wounds = 0;
}

/** An attempt without a fight. It brings what a fight would. */
function strike({ player, state }: ActivityRun, most: number): void {
  const { wounds } = bossOf(state);
  const life = chaosLife(floorOf(state));
  beginAttempt(player);
  const damage = Math.min(most, life - wounds);
  wound(player, state, wounds + damage);
  if (hasFallen(state)) bossesBeaten.emit(player, 1);
  const spoils = spoilsOf(damage, life);
  giveOrMail(player, spoils, GoodsReason.Quiet);
  const item = countsByGoods(spoils);
  player.push(CampaignPush.sweepResult, {
    stype: CampType.Chaos,
    item,
    damage,
    nhp: life - wounds - damage,
    mhp: life,
  });
}

/** Does the player's best damage once more. */
function sweep(run: ActivityRun): void {
  const { wounds, best } = bossOf(run.state);
  ensure(wounds > 0 && best > 0, "never fought");
  strike(run, best);
}

function overpower(run: ActivityRun): void {
  const isStrong = attributesOf(run.player).god_force >= godForceToKill(floorOf(run.state));
  ensure(isStrong, "too little god force");
  strike(run, Number.POSITIVE_INFINITY);
}

/** Those that need no fight. */
const ATTEMPTS: Readonly<Record<number, (run: ActivityRun) => void>> = {
  [ChaosOp.Sweep]: sweep,
  [ChaosOp.Overpower]: overpower,
};

export const chaosCamp: ActivityKind = {
  progress: () => 0,
  receive(run, _tier, { extra }) {
    const op = typeof extra === "object" ? extra.op : 0;
    if (op === ChaosOp.Claim) {
      claimFloor(run);
      return;
    }
    ensureRunning(run);
    ensureNotFighting(run.player, CampType.Chaos);
    ensure(!hasFallen(run.state), "the boss has fallen");
    found(ATTEMPTS[op], "no such deed")(run);
  },
  untaken: (_activity, state) => (hasFallen(state) ? previewGoods(campOfFloor(floorOf(state))?.pre) : []),
};
