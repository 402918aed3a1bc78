import { PER_MILLE } from "@/core/utils/shares";
import type { MiniSkillTemp } from "@/warband/divine/miniGame";
import type { BattleLog, BattleRound, BattleSide, SkillCast, SkillEffect } from "@/warband/divine/protocol";

export interface Legion {
  name: string;
  cap: number;
  /** The life it begins with, of that of a full bar. */
  life: number;
  hp: number;
  atk: number;
  def: number;
  spd: number;
}

/** The player's legion, with the skills of those who fight in it. */
export interface Troops extends Legion {
  blessing?: MiniSkillTemp;
  phantoms: readonly MiniSkillTemp[];
  companions: readonly MiniSkillTemp[];
  /** How much more each of its blows deals to this foe. */
  advantage: number;
}

export interface Boss extends Legion {
  skill?: MiniSkillTemp;
  /** Of what its charge deals, it regains this share. */
  drain: number;
}

const OWN = "own";
const FOE = "foe";

const MOST_ROUNDS = 12;
/** A phantom god needs some rounds between its skills. */
const PHANTOM_PAUSE = 3;
const BOSS_PAUSE = 4;
const COMPANION_CHANCE = 0.25;
/** The swifter a legion is, the likelier it strikes twice, up to this. */
const MOST_PURSUITS = 0.6;
const SPREAD = 0.2;

/** Fights a boss to its end, or until both have had enough, and tells it round by round. */
export function fight(own: Troops, boss: Boss, random: () => number): { log: BattleLog; bossLife: number } {
  return new Battle(own, boss, random).fight();
}

class Battle {
  private readonly life: Record<string, number>;
  private readonly round: BattleRound[] = [];

  constructor(
    private readonly own: Troops,
    private readonly boss: Boss,
    private readonly random: () => number,
  ) {
    this.life = { [OWN]: own.life, [FOE]: boss.life };
  }

  fight(): { log: BattleLog; bossLife: number } {
    const { own, boss } = this;
    for (let number = 0; number < MOST_ROUNDS && this.isOn; number++) this.round.push(this.fightRound(number));
    const bossLife = this.lifeOf(FOE);
    const lvs = { [OWN]: sideOf(own, this.lifeOf(OWN)), [FOE]: sideOf(boss, bossLife) };
    const log = { self: OWN, lvs, nhp: perMille(bossLife, boss.hp), logs: { round: this.round } };
    return { log, bossLife };
  }

  private get isOn(): boolean {
    return this.lifeOf(OWN) > 0 && this.lifeOf(FOE) > 0;
  }

  private lifeOf(side: string): number {
    return this.life[side] ?? 0;
  }

  private fightRound(number: number): BattleRound {
    const { blessing, phantoms, companions } = this.own;
    const round: BattleRound = {};
    if (number === 0 && blessing) round._as = this.cast(OWN, blessing);
    const phantom = phantoms[number % PHANTOM_PAUSE];
    if (phantom && this.isOn) round._pg = this.cast(OWN, phantom);
    const ready = companions.filter(() => this.random() < COMPANION_CHANCE);
    const casts = ready.flatMap((skill) => (this.isOn ? this.cast(OWN, skill) : []));
    // Nobody heals a legion that is unhurt.
    round._sk = casts.filter(({ _eff }) => _eff.length > 0);
    const { skill } = this.boss;
    if (skill && number % BOSS_PAUSE === BOSS_PAUSE - 1 && this.isOn) round._bs = this.cast(FOE, skill);
    if (this.isOn) this.clash(round);
    return round;
  }

  /** The faster charges first, and the other only if it still stands. */
  private clash(round: BattleRound): void {
    const first = this.own.spd >= this.boss.spd ? OWN : FOE;
    const second = otherOf(first);
    round._x_lv = first;
    round._x_dmg = this.strike(first);
    round._h_fs = this.press(first);
    round._x_bf = this.drain(first, round._x_dmg);
    if (!this.isOn) return;
    round._h_dmg = this.strike(second);
    round._x_fs = this.press(second);
    round._h_bf = this.drain(second, round._h_dmg);
    const lead = 1 - this.legion(second).spd / Math.max(1, this.legion(first).spd);
    if (!this.isOn || this.random() >= Math.min(MOST_PURSUITS, lead)) return;
    round._a_dmg = this.strike(first);
    round._a_bf = this.drain(first, round._a_dmg);
  }

  private strike(side: string, share = 1): number {
    const { atk } = this.legion(side);
    const { def } = this.legion(otherOf(side));
    const luck = 1 - SPREAD / 2 + SPREAD * this.random();
    const damage = Math.max(1, Math.round((share * luck * atk ** 2) / Math.max(1, atk + def)));
    this.hurt(otherOf(side), damage);
    return damage;
  }

  /** What the boss's weakness adds to the blow of the player's legion. */
  private press(side: string): number {
    return side === OWN && this.own.advantage > 0 && this.isOn ? this.strike(OWN, this.own.advantage) : 0;
  }

  private drain(side: string, damage: number): SkillEffect[] {
    const regained = side === FOE && this.isOn ? this.restore(FOE, damage * this.boss.drain) : 0;
    return regained > 0 ? [{ _t: FOE, _jx: regained }] : [];
  }

  private cast(side: string, { id, harm = 0, heal = 0 }: MiniSkillTemp): SkillCast {
    const _eff: SkillEffect[] = [];
    if (harm > 0) _eff.push({ _t: otherOf(side), _kx: this.strike(side, harm / PER_MILLE) });
    const regained = heal > 0 ? this.restore(side, (this.legion(side).atk * heal) / PER_MILLE) : 0;
    if (regained > 0) _eff.push({ _t: side, _jx: regained });
    return { _bf: id, _eff };
  }

  private hurt(side: string, damage: number): void {
    this.life[side] = Math.max(0, this.lifeOf(side) - damage);
  }

  /** Answers what the side really regains. No fight mends what those before have done. */
  private restore(side: string, amount: number): number {
    const regained = Math.min(Math.round(amount), this.legion(side).life - this.lifeOf(side));
    this.life[side] = this.lifeOf(side) + regained;
    return regained;
  }

  private legion(side: string): Legion {
    return side === OWN ? this.own : this.boss;
  }
}

/** Only a fallen legion has nothing left, and only an unhurt one all. */
export const perMille = (life: number, full: number): number =>
  life > 0 ? Math.max(1, Math.floor((PER_MILLE * life) / full)) : 0;

const otherOf = (side: string): string => (side === OWN ? FOE : OWN);

const sideOf = ({ name, hp, life: now, cap }: Legion, left: number): BattleSide => ({ name, hp, now, left, cap });
