import { giveWhatFits } from "@sandbox/server/core/goods/inventory";
import type { Player } from "@sandbox/server/runtime";
import type { RequestHandler } from "@sandbox/server/runtime/api/on";
import { Refusal } from "@sandbox/server/runtime/api/refuse";
import type { GameServer } from "@sandbox/server/runtime/GameServer";
import { repeatableRandom } from "@sandbox/server/runtime/testing/controls";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { isStackable } from "@/core/goods/rules";
import { isRecord, mapLeaves } from "./places";

export interface SampleRequest {
  /** The feature, the id and the op codes. */
  name: string;
  id: number;
  args: unknown[];
  /** Whether the rules allow it too. If not, it only passes the argument checks. */
  isGranted: boolean;
}

/** The members of valibot's schemas that tell what they take. */
interface Schema {
  type: string;
  pipe?: unknown[];
  options?: unknown[];
  literal?: unknown;
  wrapped?: unknown;
  item?: unknown;
  items?: unknown[];
  value?: unknown;
  entries?: Record<string, unknown>;
}

const SMALL_NUMBERS = [0, 1, 1, 1, 1, 2, 3];
const ROWS_OF_A_TABLE = 3;
const STOCK = 500;
const FITTING_TRIES = 2000;

class Rehearsed extends Error {}

/**
 * Makes up a request for every handler in a folder of the server, from its argument checks and the numbers that the player has heard of or that
 * the tables hold. It looks for one that the rules allow, so that a mutation of it is refused for its own sake.
 * Send each before taking the next: an earlier one often makes way for a later one.
 */
export function* sampleRequests(
  server: GameServer,
  client: TestClient,
  tries: number,
  seed: number,
  folder = "",
): Generator<SampleRequest> {
  const random = repeatableRandom(seed);
  const pick = <T>(choices: readonly T[]) => choices[Math.floor(random() * choices.length)] as T;
  const pools = [SMALL_NUMBERS, SMALL_NUMBERS, numbersIn(client.inbox), tableIds()];

  function sample(check: unknown): unknown {
    if (Array.isArray(check)) return check.map(sample);
    if (!isRecord(check)) return check ?? null;
    const { pipe, type, options, literal, wrapped, item, items, value, entries } = check as unknown as Schema;
    if (type === "custom" && pipe) return sample(pipe[1]);
    if (type === "number") return pick(pick(pools));
    if (type === "string") return String(pick(pick(pools)));
    if (type === "boolean") return true;
    if (type === "record") return { [pick(pick(pools))]: sample(value) };
    if (entries) return Object.fromEntries(Object.entries(entries).map(([key, inner]) => [key, sample(inner)]));
    const inner = wrapped ?? items ?? (item && [item]) ?? (options && pick(options)) ?? literal;
    if (inner === undefined) throw new Error(`No way to make up an argument of the type "${type}"`);
    return sample(inner);
  }

  function isGranted(handler: RequestHandler, args: unknown[]): boolean {
    try {
      server.transact((world) => {
        world.features.handle(world.player(client.id), handler.id, args);
        throw new Rehearsed();
      });
    } catch (error) {
      if (error instanceof Refusal) return false;
      if (!(error instanceof Rehearsed)) throw new Error(JSON.stringify([handler.id, ...args]), { cause: error });
    }
    return true;
  }

  function search(handler: RequestHandler, name: string): SampleRequest {
    const fitting = new Map<string, unknown[]>();
    for (let done = 0; done < (fitting.size > 0 ? tries : FITTING_TRIES); done++) {
      const args = handler.checks.map(sample);
      if (fitting.has(JSON.stringify(args)) || !handler.match(args)) continue;
      if (isGranted(handler, args)) return { name, id: handler.id, args, isGranted: true };
      fitting.set(JSON.stringify(args), args);
    }
    const [args] = fitting.values();
    if (!args) throw new Error(`No made-up arguments pass the checks of ${name}`);
    return { name, id: handler.id, args, isGranted: false };
  }

  for (const { name, requests = [] } of server.features.list) {
    if (!name.startsWith(folder)) continue;
    for (const handler of requests) {
      const opCodes = handler.checks.filter((check) => typeof check === "number" || typeof check === "string");
      yield search(handler, [name, handler.id, ...opCodes].join(" "));
    }
  }
}

/** Some of everything that stacks, so that few requests fail for want of goods. */
export function stockUp(player: Player): void {
  const goods = TemplateManager.getRows("goodstemp").filter(({ tid, nbtype }) => nbtype > 0 && isStackable(tid));
  giveWhatFits(
    player,
    goods.map(({ tid }) => ({ tid, count: STOCK })),
    GoodsReason.Quiet,
  );
}

function numbersIn(data: unknown): number[] {
  const numbers = new Set<number>();
  mapLeaves(data, (leaf) => typeof leaf === "number" && numbers.add(leaf));
  return [...numbers];
}

function tableIds(): number[] {
  const tables = Object.values(TemplateManager.allTemplateData);
  return tables.flatMap((table) => Object.keys(table).slice(0, ROWS_OF_A_TABLE).map(Number)).filter(Number.isInteger);
}
