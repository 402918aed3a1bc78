import { defineServerFeature, ensure, type Player, SECOND, when } from "@sandbox/server/runtime";
import {
  CHAOS_LUCK,
  CHAOS_STEPS,
  ChaosGoods,
  ChaosOp,
  ChaosTask,
  campOfFloor,
  chaosBigKey,
  chaosGuard,
  chaosLife,
  chaosPoolsName,
  crystalsFor,
  godForceToKill,
  HuntOp,
  isBigPrize,
  roundOfPrize,
} from "@/activity/chaosCamp/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import type { TierDefinition } from "@/activity/model/protocol";
import { isClaimedOut } from "@/activity/model/rules";
import { type BossTemp, bossAttributes, NEXT_BOSS } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { countsByGoods, type GoodsAmount, parseGoodsList, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { parsePools } from "@/draw/shared/prizes";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import { guardOf } from "@/pve/modes/floors/rules";
import { METER_SECONDS } from "@/pve/modes/meter";
import { RankType } from "@/social/ranks/RankType";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { bossFightEnded } from "../battle/bossRoom/fight";
import { ensureNotFighting, fightOf } from "../battle/bossRoom/Room";
import { charge, give, giveConfigured } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { attributesOf } from "../core/player/power";
import { drawPrize } from "../draw/shared/drawPrizes";
import { drawn } from "../draw/shared/draws";
import { giveOrMail } from "../social/mail/mail";
import { addRankScore } from "../social/ranks/tally";
import { refuseEntry } from "../world/maps";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun, type RunState } from "./ActivityRun";
import { sendActivityChanges } from "./activities";
import { drawIn, winOneOf } from "./prizes";
import { type Race, raceBoard, raceNow } from "./raceBoards";
import { nothing, notice, unclaimedBy } from "./unclaimed";

/** The bosses strike like those of these chapters. */
const CHAPTER = { first: 24, perFloor: 0.4, last: 60 };

const race: Race = { list: RankType.CHAOS_CAMP_RANK, activity: ActivityType.ChaosCampRank, keenest: 45 };

const runOf = (player: Player, type: number): ActivityRun | undefined =>
  ActivityRun.ofType(player, type).find(({ isProcessing }) => isProcessing);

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

const chargeTicket = (player: Player): void => charge(player, [{ tid: ChaosGoods.ticket, count: 1 }], GoodsReason.Use);

function count(player: Player, task: number, amount: number): void {
  const tasks = runOf(player, ActivityType.ChaosTasks);
  if (!tasks) return;
  const { p5 } = tasks.state.actData;
  p5.counts = { ...p5.counts, [task]: (p5.counts?.[task] ?? 0) + amount };
  player.beforeCommit(sendActivityChanges);
}

/** A boss counts as it falls, even if its reward is claimed only once the race is over. */
function wound(player: Player, state: RunState, wounds: number): void {
  const stood = !hasFallen(state);
  bossOf(state).wounds = wounds;
  if (!stood || !hasFallen(state)) return;
  if (raceNow(player.world, race)) addRankScore(player, race.list, 1);
  count(player, ChaosTask.Floors, 1);
}

/** What the boss has lost stays, however the fight ends. */
const mode: BossMode = {
  timeLimit: METER_SECONDS * SECOND,
  hasMeter: true,
  countsDamage: true,
  admit(player) {
    const run = runOf(player, ActivityType.ChaosCamp);
    if (!run || hasFallen(run.state)) refuseEntry("no boss of the camp stands");
    chargeTicket(player);
  },
  boss(player, mapId) {
    const run = presentCamp(player);
    return run && guardAt(mapId, floorOf(run.state));
  },
  wounds: (player) => presentCamp(player)?.state.actData.p5.boss?.wounds ?? 0,
  hurt(player, mapId) {
    const run = presentCamp(player);
    const boss = fightOf(player)?.room.bosses[0];
    if (!run || boss?.temp.id !== mapId + floorOf(run.state) * NEXT_BOSS) return;
    wound(player, run.state, boss.attr.hp - boss.life);
  },
  rewards: (_player, { damage, boss }) => spoilsOf(damage, boss.attr?.hp ?? 0),
  settle(player, { damage }) {
    const run = presentCamp(player);
    if (!run) return;
    const boss = bossOf(run.state);
    boss.best = Math.max(boss.best, damage);
    player.beforeCommit(sendActivityChanges);
  },
};

const spoilsOf = (damage: number, life: number): GoodsAmount[] => [
  { tid: ChaosGoods.crystal, count: crystalsFor(damage, life) },
];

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
  chargeTicket(player);
  const damage = Math.min(most, life - wounds);
  wound(player, state, wounds + damage);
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
  count(player, ChaosTask.Fights, 1);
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

const camp: ActivityKind = {
  progress: () => 0,
  receive(run, _tier, { extra }) {
    const op = typeof extra === "object" ? extra.op : 0;
    if (op === ChaosOp.Claim) {
      claimFloor(run);
      return;
    }
    if (!run.isProcessing) refuseWithTip("public035");
    ensureNotFighting(run.player, CampType.Chaos);
    ensure(!hasFallen(run.state), "the boss has fallen");
    if (op === ChaosOp.Sweep) sweep(run);
    else if (op === ChaosOp.Overpower) overpower(run);
    else ensure(false, "no such deed");
  },
  untaken: (_activity, state) => (hasFallen(state) ? previewGoods(campOfFloor(floorOf(state))?.pre) : []),
};

const deedsOf = ({ loginDays, actData }: RunState, { conditionList: [condition] }: TierDefinition): number => {
  const task = condition?.p3 ?? 0;
  return task === ChaosTask.Login ? loginDays : (actData.p5.counts?.[task] ?? 0);
};

const tasks: ActivityKind = {
  progress: ({ state }, tier) => deedsOf(state, tier),
  untaken: unclaimedBy((tier, state) => deedsOf(state, tier)),
};

/** Rounds left behind are counted in `p3`. */
const roundOf = ({ state }: ActivityRun): number => state.actData.p3 + 1;
const prizesOf = (run: ActivityRun) => run.tiers.filter((tier) => roundOfPrize(tier) === roundOf(run));
const textOf = ({ tempId, count }: { tempId: number; count: number }): string => `${tempId}_${count}`;

const hunt: ActivityKind = {
  progress: () => 0,
  receive(run, _tier, { extra }) {
    const prizes = prizesOf(run);
    if (typeof extra === "object") {
      const isLast = run.tiers.every((tier) => roundOfPrize(tier) <= roundOf(run));
      const hasBig = prizes.some((tier) => isBigPrize(tier) && isClaimedOut(tier));
      ensure(extra.op === HuntOp.NextRound && hasBig && !isLast, "the round is not over");
      run.state.actData.p3++;
      return;
    }
    drawIn(run, prizes.filter((tier) => !isClaimedOut(tier)).length, () => {
      charge(run.player, parseGoodsList(run.activity.p4), GoodsReason.Use);
      return winOneOf(run, prizes);
    });
  },
  report(run) {
    const prizes = prizesOf(run);
    const big = prizes.find(isBigPrize)?.rewardList[0];
    const rd = prizes.filter(isClaimedOut).flatMap(({ rewardList: [reward] }) => (reward ? [textOf(reward)] : []));
    const { actData } = run.state;
    return { actData: { ...actData, p1: roundOf(run), p5: { big: big && textOf(big), rd } } };
  },
  untaken: nothing,
};

/** Every great prize of a step comes once; the last of them opens the next step. The last step begins anew. */
function drawAt({ state }: ActivityRun, player: Player, info: Parameters<typeof drawPrize>[1]) {
  const { p5 } = state.actData;
  const step = p5.step ?? 1;
  const won = p5.won ?? [];
  const great = previewGoods(chaosBigKey(step));
  const isGreat = ({ tid }: GoodsAmount) => great.some((prize) => prize.tid === tid);
  const prize = drawPrize(player.world, info, {
    pools: parsePools(TemplateManager.getConfigText(chaosPoolsName(step))),
    guarantees: [],
    becomes: (drawn) =>
      isGreat(drawn) && won.includes(drawn.tid) ? (great.find(({ tid }) => !won.includes(tid)) ?? drawn) : drawn,
  });
  if (isGreat(prize)) p5.won = [...won, prize.tid];
  if (p5.won?.length === great.length) Object.assign(p5, { step: Math.min(CHAOS_STEPS, step + 1), won: [] });
  return prize;
}

const drawRun = (player: Player): ActivityRun => runOf(player, ActivityType.ChaosDraw) ?? refuseWithTip("public035");

export default defineServerFeature({
  activityKinds: {
    [ActivityType.ChaosCamp]: camp,
    [ActivityType.ChaosTasks]: tasks,
    [ActivityType.ChaosHunt]: hunt,
    [ActivityType.ChaosDraw]: notice,
    [race.activity]: notice,
  },
  bossModes: { [CampType.Chaos]: mode },
  rankBoards: { [race.list]: raceBoard(race) },
  draws: {
    [CHAOS_LUCK]: {
      check: (player) => void drawRun(player),
      prize: (player, info) => drawAt(drawRun(player), player, info),
    },
  },
  listeners: [
    when(bossFightEnded, (player, sceneType) => {
      if (sceneType === CampType.Chaos) count(player, ChaosTask.Fights, 1);
    }),
    when(drawn, (player, type, { length }) => {
      if (type === CHAOS_LUCK || type === ActivityType.ChaosHunt) count(player, ChaosTask.Draws, length);
    }),
  ],
  seedVeteran: (player) => giveConfigured(player, "VETERAN_CHAOS_GOODS"),
});
