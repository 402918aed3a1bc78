import { ensure, found, type Player, SECOND, type World } from "@sandbox/server/runtime";
import { bossNodeId, NEXT_BOSS } from "@/battle/room/rules";
import { StaticData } from "@/core/config/StaticData";
import { previewGoods } from "@/core/goods/goodsList";
import { nearest, sumOf } from "@/core/utils/lists";
import { PVP_SCENE, PvpPush } from "@/couple/pvp/protocol";
import { PVP_WIN, pvpBoxes } from "@/couple/pvp/rules";
import { guardOf } from "@/pve/modes/floors/rules";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { forgive } from "../../battle/forgive";
import { refuseWithTip } from "../../core/notices";
import { capOf, cardOf, personById } from "../../social/people/people";
import { foeAtPower } from "../../social/people/progress";
import { mapOf, refuseLateEntry } from "../../world/maps";
import { residentPairs } from "../coupleBoard";
import { allCouples, type Couple, coupleOf, inCouple, partnerOf } from "../couples";
import { type Run, runs, tellBoth } from "./runs";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    CP_PVP_MAP: number;
  }
}

const MATCH_SECONDS = 60;
/** Long enough to get to a duel. After that, the other of the two may take it up. */
const WAY = 5 * SECOND;
/** Of those whose strength fits, how many may turn up. */
const CHOICE = 4;
/**
 * The first pair of a run is weaker than the couple, and each next one stronger by a share. Once the last box is won, they
 * grow by so many such steps at a time: strong couples would have no end of duels.
 */
const MATCH_POWER = { first: 0.6, growth: 1.043, haste: 3 };
/** The partner is a match for any boss. So sturdy are the two that he doesn't fell much stronger ones alone in time. */
const SHARE = { lifeScale: 1.1, atkScale: 0.5 };
/** The distance between the two on the map. */
const APART = 150;

const powerOfPair = (world: World, pair: readonly number[]): number =>
  sumOf(pair, (id) => capOf(personById(world, id)));

/** The power of the pair that the run has come to. */
function wantedPower(world: World, { members }: Couple, { wins }: Run): number {
  const { first, growth, haste } = MATCH_POWER;
  const beyond = Math.max(0, wins - (pvpBoxes().at(-1)?.curTarget ?? 0));
  return powerOfPair(world, members) * first * growth ** (wins + (haste - 1) * beyond);
}

/** Another couple whose strength fits how far the run has come. */
function findFoes(world: World, couple: Couple, run: Run): readonly [number, number] {
  const wanted = wantedPower(world, couple, run);
  const others = allCouples(world).filter(({ id }) => id !== couple.id);
  const pairs = [
    ...others.map(({ members }) => members),
    ...residentPairs(world).map(([first, second]) => [first.id, second.id] as const),
  ];
  const fitting = nearest(pairs, CHOICE, (pair) => Math.abs(powerOfPair(world, pair) - wanted));
  return found(world.pick(fitting), "nobody to fight");
}

const nodeIds = (): readonly [number, number] => [StaticData.CP_PVP_MAP, StaticData.CP_PVP_MAP + NEXT_BOSS];

/** Whether he is at it, or on the way there. */
const isFoughtBy = (fighter: Player, { since = 0 }: NonNullable<Run["duel"]>): boolean =>
  mapOf(fighter)?.type === PVP_SCENE || (fighter.online && fighter.now < since + WAY);

export function fight(player: Player): void {
  const { world } = player;
  const couple = inCouple(player);
  const run = runs.of(world, couple);
  ensure(run.life > 0, "no life is left");
  const { duel } = run;
  const isOther = duel !== undefined && duel.fighter !== player.id;
  if (isOther && isFoughtBy(world.player(duel.fighter), duel)) refuseWithTip("cppvp_busy");
  // Whoever asks again before he has gone there meets the same pair.
  const foes = duel?.foes ?? findFoes(world, couple, run);
  run.duel = { fighter: player.id, foes, since: player.now };
  const rivals = foes.map((id, index) => ({
    ...cardOf(personById(world, id)),
    uid: id,
    node: bossNodeId(nodeIds()[index] ?? 0),
  }));
  player.push(PvpPush.match, { map: StaticData.CP_PVP_MAP, end: player.second + MATCH_SECONDS, foes: rivals });
}

/** Whoever walks away from a duel has lost it. */
function decide(player: Player, won: boolean): void {
  const { world } = player;
  const couple = coupleOf(player);
  const run = couple && runs.of(world, couple);
  if (!run || run.duel?.fighter !== player.id) return;
  run.duel = undefined;
  if (won) run.wins++;
  else run.life--;
  run.best = Math.max(run.best, run.wins);
  tellBoth(world, couple);
}

/** Whoever has lost his link finds the same pair waiting. */
export function leaveDuel(player: Player, hasLostLink: boolean): void {
  if (duelOf(player) && !(hasLostLink && forgive(player, "coupleDuel"))) decide(player, false);
}

/** Where nobody is strong enough any more, those who turn up fight above their power, or the run would never end. */
function riseOf({ world }: Player, couple: Couple, foes: readonly number[]): number {
  return Math.max(1, wantedPower(world, couple, runs.of(world, couple)) / powerOfPair(world, foes));
}

const duelOf = (player: Player) => {
  const couple = coupleOf(player);
  const duel = couple && runs.of(player.world, couple).duel;
  return duel?.fighter === player.id ? duel : undefined;
};

export const duelMode: BossMode = {
  shared: true,
  areRivals: true,
  hasMeter: true,
  timeLimit: MATCH_SECONDS * SECOND,
  /** The partner fights as the server plays him, wherever he is meanwhile. */
  crew(player) {
    const partner = partnerOf(player);
    return { id: `duel ${player.id}`, helpers: partner ? [partner.id] : [] };
  },
  admit(player) {
    if (!duelOf(player)) refuseLateEntry("no duel is due");
  },
  boss(player) {
    const look = found(guardOf(1), "no skill to lend");
    const { boss: { x, y } = { x: 0, y: 0 } } = mapOf(player) ?? {};
    const foes = duelOf(player)?.foes ?? [];
    const rise = riseOf(player, inCouple(player), foes);
    return foes.map((id, index) => {
      const { name, cap } = cardOf(personById(player.world, id));
      const place = { x, y: y + (index - 0.5) * APART };
      return {
        ...look,
        ...SHARE,
        id: nodeIds()[index] ?? 0,
        name,
        chapter: foeAtPower(cap * rise),
        place,
      };
    });
  },
  rewards: (_player, { won }) => (won ? previewGoods(PVP_WIN) : []),
  settle: (player, { won }) => decide(player, won),
};
