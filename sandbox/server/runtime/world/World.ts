import type { PushId } from "@/core/net/messages";
import { serverClock } from "@/core/time/ServerClock";
import { sumOf } from "@/core/utils/lists";
import { found } from "../api/refuse";
import { Accounts, isVeteran, type NewAccount } from "./Accounts";
import { Alarms } from "./Alarms";
import { dayOf, MINUTE, SECOND, UTC_OFFSET } from "./calendar";
import type { Database } from "./Database";
import type { Features } from "./Features";
import { playerHistory, worldHistory } from "./history";
import { Player } from "./Player";
import { Records } from "./Records";
import type { Session } from "./Session";

/** What outlives a transaction. */
export interface WorldHost {
  readonly database: Database;
  readonly features: Features;
  readonly sessions: ReadonlyMap<number, Session>;
  readonly random: () => number;
  /** Not while it starts or stops, when it sees off whoever was online. */
  readonly isRunning: boolean;
  /** Tells the host that the clock's offset has changed. */
  clockWasSet(): void;
}

const VETERAN_NAME = "云游剑仙";
const VETERAN_SEX = 1;

/** The game as one transaction sees it: either all its changes are stored and all its pushes sent, or none. */
export class World {
  readonly accounts: Accounts;
  readonly records: Records;
  readonly alarms: Alarms;
  private readonly players = new Map<number, Player>();
  private readonly finishers = new Set<() => void>();
  private readonly effects: (() => void)[] = [];

  private constructor(
    private readonly host: WorldHost,
    /** The server's time in milliseconds; it stands still during a transaction. */
    readonly now: number,
  ) {
    this.accounts = new Accounts(host.database);
    this.records = new Records(host.database);
    this.alarms = new Alarms(host.database);
  }

  static transact<T>(host: WorldHost, now: number, work: (world: World) => T): T {
    const world = new World(host, now);
    const result = host.database.transaction(() => {
      // Rules shared with the client read the calendar through `DateUtil`.
      serverClock.sync({ time: now, openTime: world.openedAt, utcOffset: UTC_OFFSET / MINUTE });
      const value = work(world);
      if (value instanceof Promise) throw new Error("A transaction cannot wait");
      world.finish();
      world.records.flush();
      return value;
    });
    world.records.wereCommitted();
    for (const effect of world.effects) effect();
    return result;
  }

  /** `now` in whole seconds, as the messages carry it. */
  get second(): number {
    return Math.floor(this.now / SECOND);
  }

  get features(): Features {
    return this.host.features;
  }

  /** Whoever is logged out meanwhile has not left of his own accord. */
  get isRestarting(): boolean {
    return !this.host.isRunning;
  }

  /** When the server first started. */
  get openedAt(): number {
    return worldHistory.peek(this).openedAt;
  }

  /** Days since the opening, which is day 1. */
  get openDay(): number {
    return dayOf(this.now) - dayOf(this.openedAt) + 1;
  }

  /** Chance, from 0 up to but not including 1; repeatable in tests. */
  random(): number {
    return this.host.random();
  }

  /** A whole number from 0 up to, but not including, `limit`. */
  randomBelow(limit: number): number {
    return Math.floor(this.random() * limit);
  }

  randomBetween({ least, most }: { least: number; most: number }): number {
    return least + this.random() * (most - least);
  }

  pick<T>(choices: readonly T[]): T | undefined {
    return choices[this.randomBelow(choices.length)];
  }

  pickByWeight<T>(choices: readonly T[], weightOf: (choice: T) => number): T | undefined {
    let left = this.random() * sumOf(choices, weightOf);
    return choices.find((choice) => {
      left -= weightOf(choice);
      return left < 0;
    });
  }

  /** Any player by account id. An unknown id is refused. */
  player(id: number): Player {
    const player =
      this.players.get(id) ??
      new Player(this, found(this.accounts.byId(id), "no such player"), this.host.sessions.get(id));
    this.players.set(id, player);
    return player;
  }

  onlinePlayers(): Player[] {
    return [...this.host.sessions.keys()].map((id) => this.player(id));
  }

  allPlayers(): Player[] {
    return this.accounts.all().map(({ id }) => this.player(id));
  }

  /** The player behind an open id on a server. A veteran is created when first asked for. */
  findPlayer(openId: string, serverId: number): Player | undefined {
    const accounts = this.accounts.ofOpenId(openId);
    const account = accounts.find((candidate) => candidate.serverId === serverId);
    if (account) return this.player(account.id);
    if (!isVeteran({ openId })) return undefined;
    let name = VETERAN_NAME;
    for (let number = 2; this.accounts.byName(name); number++) name = `${VETERAN_NAME}${number}`;
    return this.createPlayer({ openId, serverId, name, sex: VETERAN_SEX });
  }

  /** Refuses a name that is taken. */
  createPlayer(account: NewAccount): Player {
    const player = this.player(this.accounts.insert(account, this.now));
    playerHistory.of(player).day = dayOf(this.now);
    this.features.runHook("onCreate", player);
    this.seedVeteran(player);
    return player;
  }

  /** Runs the seeds that the veteran has not had, so that an old database gains the features added since. */
  seedVeteran(player: Player): void {
    if (!isVeteran(player.account)) return;
    const { seeded } = playerHistory.of(player);
    player.isSeeding = true;
    for (const { name, seedVeteran } of this.features.list) {
      if (!seedVeteran || seeded.includes(name)) continue;
      seedVeteran(player);
      seeded.push(name);
    }
    player.isSeeding = false;
  }

  broadcast<Payload>(id: PushId<Payload>, payload: NoInfer<Payload>): void {
    for (const session of this.host.sessions.values()) this.send(session, id, payload);
  }

  /** Moves the clock for good. The timers and midnights in between follow after this transaction. */
  setClock(time: number): void {
    worldHistory.of(this).clockOffset += time - this.now;
    this.afterCommit(() => this.host.clockWasSet());
  }

  send(session: Session, id: number, payload: unknown): void {
    const frame = JSON.stringify(payload === undefined ? [id] : [id, payload]);
    this.afterCommit(() => session.send(frame));
  }

  beforeCommit(finish: () => void): void {
    this.finishers.add(finish);
  }

  afterCommit(effect: () => void): void {
    this.effects.push(effect);
  }

  /** Runs now what `beforeCommit` has put off, such as before a push that must come last. */
  finish(): void {
    for (const finish of this.finishers) {
      this.finishers.delete(finish);
      finish();
    }
  }
}
