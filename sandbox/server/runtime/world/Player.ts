import type { PushId } from "@/core/net/messages";
import { found } from "../api/refuse";
import { type Account, isVeteran } from "./Accounts";
import type { Session } from "./Session";
import type { World } from "./World";

const GM_WORD = /'(.*?)'(?=\s|$)|\S+/gs;

function keepDrafts({ memory }: Session, drafts: ReadonlyMap<symbol, object | undefined>): void {
  for (const [key, value] of drafts) {
    if (value) memory.set(key, value);
    else memory.delete(key);
  }
}

/** A player, online or not, as one transaction sees them. Do not keep it beyond the handler that received it. */
export class Player {
  /** While the veteran is being stocked, no bag has a limit. */
  isSeeding = false;
  private readonly drafts = new Map<symbol, object | undefined>();
  private readonly finishers = new Map<(player: Player) => void, () => void>();

  constructor(
    readonly world: World,
    private stored: Account,
    private readonly session: Session | undefined,
  ) {}

  get account(): Account {
    return this.stored;
  }

  get id(): number {
    return this.stored.id;
  }

  get name(): string {
    return this.stored.name;
  }

  get online(): boolean {
    return this.session !== undefined;
  }

  /** Whether he hears what he is told. While his link is broken, he may be back soon, or not at all. */
  get listening(): boolean {
    return this.online && this.session?.lostAt === undefined;
  }

  get isGameMaster(): boolean {
    return isVeteran(this.stored);
  }

  /** The server's time in milliseconds. */
  get now(): number {
    return this.world.now;
  }

  /** `now` in whole seconds, as the messages carry it. */
  get second(): number {
    return this.world.second;
  }

  /** What `sessionMemory` keeps under a key: a draft that replaces the session's value on commit. */
  recall<T extends object>(key: symbol, initial: () => T): T {
    if (!this.drafts.has(key)) this.remember(key, structuredClone(this.session?.memory.get(key)));
    const draft = this.drafts.get(key) ?? initial();
    this.drafts.set(key, draft);
    return draft as T;
  }

  forget(key: symbol): void {
    this.remember(key, undefined);
  }

  private remember(key: symbol, value: object | undefined): void {
    const { session, drafts } = this;
    if (session && drafts.size === 0) this.world.afterCommit(() => keepDrafts(session, drafts));
    drafts.set(key, value);
  }

  /** Sends the payload as it is now, once the transaction has committed. Does nothing for an offline player. */
  push(id: PushId<void>): void;
  push<Payload>(id: PushId<Payload>, payload: NoInfer<Payload>): void;
  push(id: number, payload?: unknown): void {
    if (this.session) this.world.send(this.session, id, payload);
  }

  /** Runs `finish` when the handler is done, once however often it was asked for: one push for many changes. */
  beforeCommit(finish: (player: Player) => void): void {
    const bound = this.finishers.get(finish) ?? (() => finish(this));
    this.finishers.set(finish, bound);
    this.world.beforeCommit(bound);
  }

  /** Changes the name or the sex. A name that is taken is refused. */
  updateAccount(changes: Partial<Pick<Account, "name" | "sex">>): void {
    this.stored = { ...this.stored, ...changes };
    this.world.accounts.update(this.id, this.stored);
  }

  /** Closes the connection after the pushes made so far. */
  disconnect(code: number): void {
    this.world.afterCommit(() => this.session?.link.close(code));
  }

  /**
   * Runs a line such as "give 1001 5"; what stands between apostrophes is one value, even when empty. Whoever takes
   * the line from a client checks `isGameMaster` first.
   */
  runGmCommand(line: string): void {
    const [name = "", ...words] = Array.from(line.matchAll(GM_WORD), ([word, quoted]) => quoted?.trim() ?? word);
    found(this.world.features.gmCommands.get(name), "no such command").run(this, words);
  }
}
