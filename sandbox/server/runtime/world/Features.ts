/*
 * Sorts the features once and indexes what they register, so that a request, event, timer, command
 * or route is found by its key without a search. Request ids and events may have several takers,
 * which stay in feature order; the other keys may be registered only once. Views of the whole list
 * are worked out when first asked for and then kept, which relies on the list staying as the
 * constructor left it.
 */
import { serverClock } from "@/core/time/ServerClock";
import { appendTo } from "@/core/utils/lists";
import { type EarlyTest, Order, type PlayerHooks, type Route, type ServerFeature } from "../api/defineServerFeature";
import type { Listener } from "../api/events";
import type { GmCommand } from "../api/gmCommand";
import type { RequestHandler } from "../api/on";
import type { TimerKind } from "../api/timers";
import type { Player } from "./Player";

/** A request that no handler accepts. */
export class BadRequest extends Error {}

/**
 * The name is the feature's key in the record given to the constructor.
 */
type Named = ServerFeature & { name: string };
type Having<Member extends keyof ServerFeature> = Named & Required<Pick<ServerFeature, Member>>;

/** All server features, in order, indexed by what they handle. */
export class Features {
  readonly list: readonly Named[];
  readonly gmCommands = new Map<string, GmCommand>();
  readonly routes = new Map<string, Route>();
  readonly earlyRoutes = new Map<string, EarlyTest>();
  readonly timers = new Map<string, TimerKind>();
  /**
   * Handlers may share an id as long as their arguments tell them apart; `handle` checks that for
   * each request.
   */
  private readonly handlers = new Map<number, RequestHandler[]>();
  /**
   * Each value sits in an object, so that even a result of undefined counts as known.
   */
  private readonly derived = new Map<unknown, { value: unknown }>();
  private readonly byMember = new Map<keyof ServerFeature, readonly Named[]>();
  private readonly listeners = new Map<object, Listener[]>();

  constructor(byName: Readonly<Record<string, ServerFeature>>) {
    // The key replaces any `name` the feature object carries. The sort is stable, so features of
    // equal order stay as the record lists them.
    this.list = Object.entries(byName)
      .map(([name, feature]) => ({ ...feature, name }))
      .sort((a, b) => (a.order ?? Order.Default) - (b.order ?? Order.Default));

    for (const { name, requests = [], listeners = [], timers = [], gm = {}, routes = {}, earlyRoutes = {} } of this
      .list) {
      for (const handler of requests) append(this.handlers, handler.id, handler);
      for (const listener of listeners) append(this.listeners, listener.event, listener);
      for (const timer of timers) addOnce(this.timers, timer.name, timer, name);
      for (const [word, command] of Object.entries(gm)) addOnce(this.gmCommands, word, command, name);
      for (const [path, route] of Object.entries<Route>(routes)) addOnce(this.routes, path, route, name);
      for (const [path, test] of Object.entries(earlyRoutes)) addOnce(this.earlyRoutes, path, test, name);
    }
  }

  /** What is worked out from the list, and only once for each server. */
  derive<T>(workOut: (list: Features["list"]) => T): T {
    // The function itself is the key. Pass the same one each time, as a lambda written at the call
    // would be worked out anew and stored again.
    const known = this.derived.get(workOut) ?? { value: workOut(this.list) };
    this.derived.set(workOut, known);
    return known.value as T;
  }

  /** Those that have such a member, in order. Most members are those of few, and many are asked for all the time. */
  having<Member extends keyof ServerFeature>(member: Member): readonly Having<Member>[] {
    // An empty list or object still counts as having the member; only undefined does not.
    const known = this.byMember.get(member) ?? this.list.filter((feature) => feature[member] !== undefined);
    this.byMember.set(member, known);
    return known as readonly Having<Member>[];
  }

  get requestIds(): number[] {
    return [...this.handlers.keys()];
  }

  listenersOf(event: object): readonly Listener[] {
    return this.listeners.get(event) ?? [];
  }

  runHook(hook: keyof PlayerHooks, player: Player): void {
    // A hook that throws keeps the later features' hooks from running.
    for (const feature of this.having(hook)) feature[hook](player);
  }

  handle(player: Player, id: number, args: readonly unknown[]): void {
    const handlers = this.handlers.get(id);
    if (!handlers) throw new BadRequest("unknown request");
    // Asks every handler instead of stopping at the first match, so that an overlap is noticed.
    // Those that do not match add nothing: one match among three gives `work` and no `rival`.
    const [work, rival] = handlers.flatMap((handler) => handler.match(args) ?? []);
    if (!work) throw new BadRequest("bad arguments");
    // Not a `BadRequest`, since the features are at fault here and not the sender.
    if (rival) throw new Error(`Two handlers accept the same arguments of request ${id}`);
    // The clock is shared by all players, so this has to come before the work, which could
    // otherwise see the creation time of whoever was handled last.
    serverClock.createTime = player.account.createdAt;
    work(player);
  }
}

function append<K, V>(map: Map<K, V[]>, key: K, value: V): void {
  appendTo(map, key, value);
}

/**
 * A second registration throws out of the constructor, so a clash shows at startup, and the
 * message names the feature that came later.
 */
function addOnce<V>(map: Map<string, V>, key: string, value: V, feature: string): void {
  if (map.has(key)) throw new Error(`${feature} registers "${key}", which another feature already has`);
  map.set(key, value);
}
