import { SECOND, type World } from "@sandbox/server/runtime";
import { PhantomType } from "@/advance/phantom/protocol";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { PLAIN_ATTACK_ID } from "@/battle/records/skillTables";
import { sequence, sumOf } from "@/core/utils/lists";
import { clamp } from "@/engine/math";
import { Random } from "@/engine/time/random";
import {
  BEST_FIGHTER,
  FighterState,
  type Formation,
  type FormationBoss,
  type FormationFighter,
  type FormationSquads,
} from "@/guild/formation/protocol";
import { STREAK_PERCENT } from "@/guild/formation/rules";
import { PLACES, SQUADS } from "@/guild/formation/stands";
import type { FormationAttack, Hit } from "@/world/map/protocol";
import { capOf, cardOf, personById } from "../../social/people/people";
import { otherSide, type Side } from "../sides";

/** What a blow takes of a fighter's life, between equals. */
const BLOW = 0.02;
/** Nobody falls to a few blows, however strong his foe, and nobody strikes in vain. */
const MATCH = { least: 0.6, most: 1.6 };
const SPREAD = { least: 0.7, most: 1.3 };
/** What it takes of a boss's. */
const BLOW_AT_BOSS = 0.006;
/** What a boss takes of the fighter whom it strikes, while all places before it are held. */
const BOSS_BLOW = 0.08;
/** So many felled in a row, and a fighter goes on in the shape of a god. */
export const TRANSFORMS_AFTER = 3;

export interface Soldier {
  id: number;
  power: number;
  left: number;
  kills: number;
  /** Foes felled since he last fell himself. */
  streak: number;
}

export interface Army {
  /** How hard it strikes in this fight, beside others of its power. */
  zeal?: number;
  /** Its power says for whom it is a match. */
  boss?: Omit<FormationBoss, "lefthp"> & { left: number; power: number };
  /** By squad: first who stands on its places, then those who wait to relieve them. */
  squads: Record<number, number[]>;
  soldiers: Record<number, Soldier>;
}

/** A fight in formation. Its steps follow from the seed, so it runs the same whether or not anybody watches. */
export interface FormationFight {
  seed: number;
  step: number;
  /** When the next step is due. */
  nextAt: number;
  /** A demon's camp is an army with a boss alone. */
  armies: [Army, Army];
}

export interface Fall {
  by: number;
  id: number;
  /** The foes that the victor has felled in a row by then; 0 for a boss. */
  streak: number;
}

/** What one step has brought. */
export interface FormationStep {
  attacks: FormationAttack[];
  falls: Fall[];
  /** Somebody has taken the place of another. */
  hasRelieved: boolean;
}

/** Squads of a guild, by the ids of their members in order. */
export function armyOf(world: World, squads: Record<number, readonly number[]>, boss?: Army["boss"]): Army {
  const ids = Object.values(squads).flat();
  const soldiers = ids.map((id): Soldier => {
    const power = Math.max(1, capOf(personById(world, id)));
    return { id, power, left: power, kills: 0, streak: 0 };
  });
  return {
    boss,
    squads: Object.fromEntries(Object.entries(squads).map(([squad, members]) => [squad, [...members]])),
    soldiers: Object.fromEntries(soldiers.map((soldier) => [soldier.id, soldier])),
  };
}

export const standing = (soldier: Soldier | undefined): soldier is Soldier => soldier !== undefined && soldier.left > 0;

/** Those on the places of a squad. */
export const frontOf = ({ squads, soldiers }: Army, squad: number): Soldier[] =>
  (squads[squad] ?? []).slice(0, PLACES).flatMap((id) => soldiers[id] ?? []);

export const allFront = (army: Army): Soldier[] => SQUADS.flatMap((squad) => frontOf(army, squad));

export const isInFront = (army: Army, id: number): boolean =>
  allFront(army).some((soldier) => soldier.id === id && standing(soldier));

/** The `FighterState` of a player there. */
export function stateIn(army: Army, id: number): number {
  const soldier = army.soldiers[id];
  if (soldier && !standing(soldier)) return FighterState.Fallen;
  return isInFront(army, id) ? FighterState.Fights : FighterState.Waits;
}

export const STEP_TIME = 4 * SECOND;

/** Takes the steps that are due by now, until one of them ends the fight. */
export function takeDueSteps(
  fight: FormationFight,
  now: number,
  isOver: () => boolean,
  taken: (step: FormationStep) => void,
): void {
  while (fight.nextAt <= now && !isOver()) {
    fight.nextAt += STEP_TIME;
    taken(takeStep(fight));
  }
}

/** Every fighter strikes the foe on his own place, else the next one, and at last the boss. */
export function takeStep(fight: FormationFight): FormationStep {
  const chance = new Random(fight.seed + fight.step++);
  const step: FormationStep = { attacks: [], falls: [], hasRelieved: false };
  const first = chance.pick<Side>([0, 1]);
  const order = [first, otherSide(first)];
  for (const place of sequence(PLACES)) {
    for (const squad of SQUADS) {
      for (const side of order) strikeFrom(fight, side, squad, place, chance, step);
    }
  }
  for (const side of order) strikeWithBoss(fight, side, chance, step);
  step.hasRelieved = relieve(fight);
  return step;
}

function strikeFrom(
  fight: FormationFight,
  side: Side,
  squad: number,
  place: number,
  chance: Random,
  step: FormationStep,
): void {
  const striker = frontOf(fight.armies[side], squad)[place];
  if (!standing(striker)) return;
  const foes = fight.armies[otherSide(side)];
  const opposite = frontOf(foes, squad)[place];
  const target = standing(opposite) ? opposite : [...frontOf(foes, squad), ...allFront(foes)].find(standing);
  const spread = chance.between(SPREAD.least, SPREAD.most);
  const zeal = (fight.armies[side].zeal ?? 1) * spread * (1 + (STREAK_PERCENT * striker.streak) / 100);
  const matchFor = (power: number) => clamp(Math.sqrt(striker.power / power), MATCH.least, MATCH.most) * zeal;
  const hit = target
    ? wound(target, BLOW * matchFor(target.power))
    : woundBoss(foes, BLOW_AT_BOSS * matchFor(foes.boss?.power ?? striker.power));
  if (!hit) return;
  step.attacks.push({ u: striker.id, st: PLAIN_ATTACK_ID, l: [hit] });
  if (target) noteFall(striker, target, step.falls);
}

function strikeWithBoss(fight: FormationFight, side: Side, chance: Random, step: FormationStep): void {
  const { boss } = fight.armies[side];
  const foes = allFront(fight.armies[otherSide(side)]).filter(standing);
  const target = chance.pick(foes);
  if (!boss || boss.left <= 0 || !target) return;
  const share = (BOSS_BLOW * foes.length) / (PLACES * SQUADS.length);
  step.attacks.push({ u: boss.id, st: PLAIN_ATTACK_ID, l: [wound(target, share)] });
  noteFall(undefined, target, step.falls, boss.id);
}

/** Takes a share of a fighter's life. */
export function wound(target: Soldier, share: number): Hit {
  const v = Math.max(1, Math.round(target.power * share));
  target.left = Math.max(0, target.left - v);
  return { id: target.id, v, l: target.left };
}

/** The kind of a target that is a boss. */
export const BOSS_TARGET = 3;

export function woundBoss({ boss }: Army, share: number): Hit | undefined {
  if (!boss || boss.left <= 0) return undefined;
  const v = Math.max(1, Math.round(boss.hp * share));
  boss.left = Math.max(0, boss.left - v);
  return { id: boss.id, at: BOSS_TARGET, v, l: boss.left };
}

export function noteFall(victor: Soldier | undefined, target: Soldier, falls: Fall[], by = victor?.id ?? 0): void {
  if (target.left > 0) return;
  target.streak = 0;
  if (victor) {
    victor.kills++;
    victor.streak++;
  }
  falls.push({ by, id: target.id, streak: victor?.streak ?? 0 });
}

/** Those who wait take the places of the fallen. */
export function relieve({ armies }: FormationFight): boolean {
  let hasRelieved = false;
  for (const { squads, soldiers } of armies) {
    for (const members of Object.values(squads)) {
      for (const place of sequence(Math.min(PLACES, members.length))) {
        const next = members.findIndex((id, index) => index >= PLACES && standing(soldiers[id]));
        const fallen = members[place];
        if (next < 0 || fallen === undefined || standing(soldiers[fallen])) continue;
        const [relief] = members.splice(next, 1);
        if (relief === undefined) continue;
        members[place] = relief;
        members.push(fallen);
        hasRelieved = true;
      }
    }
  }
  return hasRelieved;
}

/** Brings a fallen fighter back, unhurt: to his place if nobody has taken it, else as the next to relieve. */
export function reviveSoldier(fight: FormationFight, army: Army, id: number): void {
  const soldier = army.soldiers[id];
  const squad = Object.values(army.squads).find((members) => members.includes(id));
  if (!soldier || !squad) return;
  soldier.left = soldier.power;
  const at = squad.indexOf(id);
  if (at >= PLACES) squad.splice(PLACES, 0, ...squad.splice(at, 1));
  relieve(fight);
}

/** What an army has left, as a share of what it came with. */
export function strengthLeft({ boss, soldiers }: Army): number {
  const all = Object.values(soldiers);
  const full = sumOf(all, ({ power }) => power) + (boss?.hp ?? 0);
  return (sumOf(all, ({ left }) => left) + (boss?.left ?? 0)) / Math.max(1, full);
}

/** The fight as one side sees it. */
export function formationFor(world: World, { armies }: FormationFight, side: Side): Formation {
  const seen = side === 0 ? armies : [...armies].reverse();
  return {
    boss: seen.map(({ boss }) => {
      if (!boss) return null;
      const { left: lefthp, power: _match, ...rest } = boss;
      return { ...rest, lefthp };
    }),
    tp: seen.map((army) => squadsFor(world, army)),
  };
}

/** Who has felled the most foes; nobody while nobody has felled any. */
export function bestOf(...armies: readonly Army[]): Soldier | undefined {
  const all = armies.flatMap(({ soldiers }) => Object.values(soldiers)).filter(({ kills }) => kills > 0);
  return all.sort((a, b) => b.kills - a.kills || a.id - b.id)[0];
}

/** The phantom god whose look a fighter takes. */
function phantomOf(id: number): string | undefined {
  const cards = rowsOf(PhantomType.card);
  return cards[id % cards.length]?.modulstr;
}

function squadsFor(world: World, army: Army): FormationSquads {
  const best = bestOf(army);
  const fighterOf = (soldier: Soldier): FormationFighter => {
    const { id, power: hp, left: lefthp, streak: wv } = soldier;
    const morph = wv >= TRANSFORMS_AFTER ? phantomOf(id) : undefined;
    return { ...cardOf(personById(world, id)), hp, lefthp, morph, wv, ms: soldier === best ? BEST_FIGHTER : 0 };
  };
  return Object.fromEntries(SQUADS.map((squad) => [squad, frontOf(army, squad).map(fighterOf)]));
}
