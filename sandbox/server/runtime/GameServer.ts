import { CommonPush } from "@/core/common/protocol";
import { SESSION_KEPT_MS } from "@/core/net/wire";
import type { PlayerHooks, ServerFeature } from "./api/defineServerFeature";
import { endSessionRecords } from "./api/records";
import { Refusal } from "./api/refuse";
import { consoleLog, describeError, type Log } from "./log";
import { Alarms } from "./world/Alarms";
import { DAY, dayOf, SECOND, UTC_OFFSET } from "./world/calendar";
import { Database } from "./world/Database";
import { BadRequest, Features } from "./world/Features";
import { playerHistory, worldHistory } from "./world/history";
import type { Player } from "./world/Player";
import { type Link, Session } from "./world/Session";
import { World, type WorldHost } from "./world/World";

export interface GameServerOptions {
  features: Readonly<Record<string, ServerFeature>>;
  /** A file, or ":memory:". */
  databaseFile: string;
  /** The machine's clock, before the stored offset. */
  time?: () => number;
  random?: () => number;
  log?: Log;
}

/** Does one feature's part of a longer transaction. */
type RunPart = (name: string, part: () => void) => void;

/** A request that comes again within this time is the second half of a double tap. */
const DOUBLE_TAP_MS = 1000;

const NO_LINK: Link = { send() {}, close() {} };

/** The game without its transport: sessions, requests and the passing of time. */
export class GameServer implements WorldHost {
  readonly database: Database;
  readonly features: Features;
  readonly sessions = new Map<number, Session>();
  readonly random: () => number;
  readonly log: Log;
  isRunning = false;
  private readonly time: () => number;
  private readonly alarms: Alarms;
  private clockOffset = 0;
  private day = 0;
  private second = 0;

  /** Opens the accounts. Until `begin` there are no game data, and only the early routes may be asked. */
  constructor(options: GameServerOptions) {
    this.features = new Features(options.features);
    this.database = new Database(options.databaseFile);
    this.alarms = new Alarms(this.database);
    this.time = options.time ?? Date.now;
    this.random = options.random ?? Math.random;
    this.log = options.log ?? consoleLog;
    this.readClock();
  }

  async begin(resourceDir: string): Promise<void> {
    for (const feature of this.features.list) await feature.setUp?.({ resourceDir, features: this.features });
    this.seeOffTheLost();
    this.isRunning = true;
    this.tick();
  }

  get now(): number {
    return this.time() + this.clockOffset;
  }

  transact<T>(work: (world: World) => T): T {
    return World.transact(this, this.now, work);
  }

  /** Starts a session and sends the initial data. Gives whether that went well. */
  logIn(session: Session): boolean {
    const { accountId } = session;
    this.catchUp();
    // Before the session, as a client that knows nothing yet must not hear what has changed.
    const isReady = this.attemptParts(`day of ${accountId}`, this.now, (world, runPart) => {
      const player = world.player(accountId);
      world.seedVeteran(player);
      this.startDay(player, runPart);
    });
    if (!isReady) return false;
    this.sessions.set(accountId, session);
    const done = this.attemptParts(`login of ${accountId}`, this.now, (world, runPart) => {
      const player = world.player(accountId);
      playerHistory.of(player).isOnline = true;
      worldHistory.of(world).aliveAt = world.now;
      for (const feature of this.features.having("onLogin")) {
        runPart(`login of ${accountId} in ${feature.name}`, () => {
          feature.onLogin(player);
          world.finish();
        });
      }
    });
    if (!done) this.sessions.delete(accountId);
    return done;
  }

  logOut(session: Session, at = this.now): void {
    const { accountId } = session;
    if (this.sessions.get(accountId) !== session) return;
    this.seeOff(accountId, at);
    this.sessions.delete(accountId);
  }

  /** The link is gone without a goodbye: the player stays a while, as another link may follow. */
  keep(session: Session): void {
    session.lostAt = this.time();
  }

  handle(session: Session, id: number, args: readonly unknown[]): void {
    this.catchUp();
    const request = JSON.stringify([id, ...args]);
    try {
      this.transact((world) => this.features.handle(world.player(session.accountId), id, args));
      this.noteGranted(session, request);
    } catch (error) {
      this.report(`request ${id} of ${session.accountId}`, error);
      if (error instanceof Refusal) this.answerRefusal(session, error, request);
    }
  }

  /** Does whatever the clock has made due. */
  tick(): void {
    this.catchUp();
    const second = Math.floor(this.now / SECOND);
    if (second === this.second) return;
    this.second = second;
    this.logOutTheLost();
    if (this.sessions.size > 0) this.transact((world) => (worldHistory.of(world).aliveAt = world.now));
    this.forEachOnline("onSecond");
  }

  clockWasSet(): void {
    this.readClock();
    this.forEachOnline("onClockSet");
    this.catchUp();
  }

  close(): void {
    this.isRunning = false;
    for (const session of this.sessions.values()) this.logOut(session);
    this.database.close();
  }

  private logOutTheLost(): void {
    const latest = this.time() - SESSION_KEPT_MS;
    for (const session of this.sessions.values()) {
      if (session.lostAt !== undefined && session.lostAt <= latest) this.logOut(session);
    }
  }

  private seeOff(accountId: number, at: number): void {
    this.attemptParts(`logout of ${accountId}`, at, (world, runPart) => {
      const player = world.player(accountId);
      this.runHook("onLogout", player, runPart);
      endSessionRecords(player);
      playerHistory.of(player).isOnline = false;
    });
  }

  /** Whoever was online when the last process was killed lost his link then, and leaves as of that time. */
  private seeOffTheLost(): void {
    const aliveAt = this.transact((world) => worldHistory.of(world).aliveAt || world.now);
    const online = this.transact((world) => world.allPlayers().filter((player) => playerHistory.of(player).isOnline));
    const lost = online.map(({ id }) => new Session(id, NO_LINK));
    for (const session of lost) {
      this.keep(session);
      this.sessions.set(session.accountId, session);
    }
    for (const session of lost) this.logOut(session, aliveAt);
  }

  private readClock(): void {
    this.transact((world) => {
      const history = worldHistory.of(world);
      this.clockOffset = history.clockOffset;
      history.day = Math.min(history.day, dayOf(this.now));
      this.day = history.day;
    });
  }

  /** Rings the alarms and passes the midnights up to now, in the order of their times. */
  private catchUp(): void {
    const { now } = this;
    while (this.day < dayOf(now)) {
      const midnight = (this.day + 1) * DAY - UTC_OFFSET;
      this.ringAlarms(midnight - 1);
      this.passMidnight(midnight);
    }
    this.ringAlarms(now);
  }

  private ringAlarms(until: number): void {
    for (;;) {
      const alarm = this.alarms.firstDue(until);
      if (!alarm) return;
      const rang = this.attempt(`timer ${alarm.name}`, alarm.at, (world) => {
        world.alarms.cancel(alarm);
        const timer = this.features.timers.get(alarm.name);
        if (!timer) throw new Error("No feature lists this timer");
        timer.fire(world, alarm.owner, alarm.key);
      });
      if (!rang) this.alarms.cancel(alarm);
    }
  }

  private passMidnight(midnight: number): void {
    this.day = dayOf(midnight);
    this.attemptParts("midnight", midnight, (world, runPart) => {
      const history = worldHistory.of(world);
      history.day = this.day;
      // After a kill, people leave as of this time. On the day before, they would lose what the new one has brought.
      history.aliveAt = midnight;
      for (const feature of this.features.having("onWorldNewDay")) {
        runPart(`midnight of ${feature.name}`, () => feature.onWorldNewDay(world));
      }
      for (const player of world.onlinePlayers()) this.startDay(player, runPart);
    });
  }

  private startDay(player: Player, runPart: RunPart): void {
    const history = playerHistory.of(player);
    const isNewDay = history.day < dayOf(player.now);
    history.day = dayOf(player.now);
    if (isNewDay) this.runHook("onNewDay", player, runPart);
  }

  private runHook(hook: keyof PlayerHooks, player: Player, runPart: RunPart): void {
    for (const feature of this.features.having(hook)) {
      runPart(`${hook} of ${player.id} in ${feature.name}`, () => feature[hook](player));
    }
  }

  private forEachOnline(hook: "onSecond" | "onClockSet"): void {
    for (const id of this.sessions.keys()) {
      this.attemptParts(`${hook} of ${id}`, this.now, (world, runPart) =>
        this.runHook(hook, world.player(id), runPart),
      );
    }
  }

  private noteGranted({ granted }: Session, request: string): void {
    const now = this.time();
    for (const [earlier, at] of granted) if (now - at >= DOUBLE_TAP_MS) granted.delete(earlier);
    granted.set(request, now);
  }

  /** Whoever has just been granted the same need not hear that a second tap was in vain. */
  private answerRefusal(session: Session, refusal: Refusal, request: string): void {
    const grantedAt = session.granted.get(request);
    const isRepeated = grantedAt !== undefined && this.time() - grantedAt < DOUBLE_TAP_MS;
    this.attempt("answering a refusal", this.now, (world) => {
      const player = world.player(session.accountId);
      refusal.show?.(player);
      // Any answer but a tip changes what the player looks at.
      if (isRepeated && (!refusal.answer || refusal.answer[0] === CommonPush.tip)) return;
      if (refusal.answer) return world.send(session, ...refusal.answer);
      for (const feature of this.features.list) feature.onRefused?.(player, refusal);
    });
  }

  /**
   * Does the work of many features in one transaction, lest a killed process leave half of it. Nobody else is to pay for
   * the fault of one part, so all is done again without it.
   */
  private attemptParts(what: string, now: number, work: (world: World, runPart: RunPart) => void): boolean {
    const failed = new Set<string>();
    for (;;) {
      let current = what;
      const attempt = (world: World) =>
        work(world, (name, part) => {
          if (failed.has(name)) return;
          current = name;
          part();
          // After a failure, what a part has put off runs at once, and shows whose fault it is.
          if (failed.size > 0) world.finish();
          current = what;
        });
      try {
        World.transact(this, now, attempt);
        return true;
      } catch (error) {
        this.report(current, error);
        if (failed.has(current)) return false;
        failed.add(current);
      }
    }
  }

  private attempt(what: string, now: number, work: (world: World) => void): boolean {
    try {
      World.transact(this, now, work);
      return true;
    } catch (error) {
      this.report(what, error);
      return false;
    }
  }

  private report(what: string, error: unknown): void {
    if (error instanceof Refusal) this.log("refused", `${what}: ${error.message}`);
    else if (error instanceof BadRequest) this.log("rejected", `${what}: ${error.message}`);
    else this.log("fault", `${what}: ${describeError(error)}`);
  }
}
