import { DAY, dayOf, HOUR, SECOND, startOfDay, type World } from "@sandbox/server/runtime";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { clamp } from "@/engine/math";
import { Random } from "@/engine/time/random";
import { type Progress, progressAfter } from "./progress";
import { residentName, residentSex } from "./residentNames";

/** Residents' ids stand apart from those of accounts, which count up from 10001. */
export const FIRST_RESIDENT = 5_000_001;
export const RESIDENTS = 120;

const names = new Set(Array.from({ length: RESIDENTS }, (_, index) => residentName(index)));

export const isResidentName = (name: string): boolean => names.has(name);

const MOST_HOURS_BEFORE_OPENING = 40;
const HOURS_A_DAY = { least: 0.15, most: 5 };
const TOP_VIP = 12;

/**
 * Some get no further after so many days, and come for the company. So whoever begins on an old server finds people of
 * his own strength.
 */
const CONTENT = { share: 0.35, days: { least: 4, most: 45 } };

const SHARE_OF_PLAIN = 0.4;

/**
 * People leave the game open beside other things for longer than they play. They come at their usual hour, or somewhat
 * off it.
 */
const VISIT = { idleHours: 4, punctuality: 1.5 };
/** When work and school are over, so many come, and a player of the evenings meets them. The others come at any hour. */
const EVENING = { share: 0.5, from: 16, until: 20 };
/** So many days back, every resident has been there at least once. */
const DAYS_TO_LOOK_BACK = 2;

/**
 * One of the made-up players who keep a lone player company. Nothing about one is stored or ticked: all of it follows
 * from the id and the server's clock, so a month costs nothing and a test meets the same people every time.
 */
export class Resident {
  private readonly character: Character;
  private progressNow: Progress | undefined;

  constructor(
    readonly world: World,
    readonly id: number,
  ) {
    this.character = characters.get(id) ?? characterOf(id);
    characters.set(id, this.character);
  }

  get sex(): number {
    return this.character.sex;
  }

  get name(): string {
    return this.character.name;
  }

  get vip(): number {
    return this.character.vip;
  }

  /** Hours played a day. */
  get diligence(): number {
    return this.character.diligence;
  }

  /** A repeatable source of chance for one aspect of this resident, such as a day's mood. */
  chance(aspect: string | number): Random {
    return chanceOf(this.id, aspect);
  }

  /**
   * How keen the resident is on something, from 0 to 1; the higher `rarity`, the fewer are. Name the week or the round in
   * `aspect`, and others are each time.
   */
  zeal(aspect: string, rarity = 1): number {
    return this.chance(aspect).next() ** rarity;
  }

  /** How far the resident has come by now. */
  get progress(): Progress {
    this.progressNow ??= this.progressAt(this.world.now);
    return this.progressNow;
  }

  progressAt(time: number): Progress {
    const days = clamp((time - this.world.openedAt) / DAY, 0, this.character.daysOfGrowth);
    return progressAfter(this.character.headStart + this.diligence * days, days);
  }

  get online(): boolean {
    return this.isOnlineAt(this.world.now);
  }

  isOnlineAt(time: number): boolean {
    return this.visitOf(time)?.isOver === false;
  }

  /** When the resident was last seen, in server seconds. */
  get offlineSince(): number {
    return Math.floor((this.visitOf(this.world.now)?.end ?? this.world.now) / SECOND);
  }

  /** What the resident wears of a kind of keepsake, by its master type. Many keep what everybody has. */
  wornOf(masType: number): number {
    const chance = this.chance(masType);
    const owned = Object.keys(UpgradeTempCate.getSubTempByMasType(masType) ?? {});
    return chance.next() < SHARE_OF_PLAIN ? 0 : Number(chance.pick(owned) ?? 0);
  }

  /** The latest visit that has begun. */
  private visitOf(now: number): { end: number; isOver: boolean } | undefined {
    for (let back = 0; back <= DAYS_TO_LOOK_BACK; back++) {
      const morning = startOfDay(now - back * DAY);
      const mood = this.chance(dayOf(morning));
      const start = morning + (this.character.usualHour + mood.between(0, VISIT.punctuality)) * HOUR;
      const end = start + (this.diligence + VISIT.idleHours) * HOUR;
      if (start <= now) return { end: Math.min(end, now), isOver: end <= now };
    }
    return undefined;
  }
}

/** What never changes about a resident. Lists of them are made all the time. */
interface Character {
  readonly sex: number;
  readonly name: string;
  readonly vip: number;
  readonly diligence: number;
  readonly headStart: number;
  readonly usualHour: number;
  readonly daysOfGrowth: number;
}

const characters = new Map<number, Character>();

function characterOf(id: number): Character {
  const chance = chanceOf(id, "character");
  const index = id - FIRST_RESIDENT;
  return {
    sex: residentSex(index),
    name: residentName(index),
    // Powers of chance: most people are new, look in for a few minutes a day, and pay nothing.
    diligence: HOURS_A_DAY.least + (HOURS_A_DAY.most - HOURS_A_DAY.least) * chance.next() ** 4,
    headStart: MOST_HOURS_BEFORE_OPENING * chance.next() ** 5,
    vip: Math.floor(TOP_VIP * chance.next() ** 3),
    usualHour: chance.next() < EVENING.share ? chance.between(EVENING.from, EVENING.until) : chance.between(0, 24),
    daysOfGrowth:
      chance.next() < CONTENT.share ? chance.between(CONTENT.days.least, CONTENT.days.most) : Number.POSITIVE_INFINITY,
  };
}

function chanceOf(id: number, aspect: string | number): Random {
  let seed = id;
  for (const character of String(aspect)) seed = Math.imul(seed, 31) + character.charCodeAt(0);
  return new Random(seed);
}
