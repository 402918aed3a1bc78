import { App } from "@/core/App";
import { BAGS_BY_EVENT } from "@/core/goods/bagEvents";
import type { GoodsRecord } from "@/core/goods/protocol";
import { DisplayObject } from "@/engine";
import { TaskType } from "@/guide/task/protocol";

declare module "../driver/page/scope" {
  interface Scope {
    goodsFacts: typeof goodsFacts;
    modelFacts: typeof modelFacts;
  }
}

/** Plain values by their paths. Nothing, zero and empty are all the same, and left out. */
export type Facts = Record<string, unknown>;

/** The fields of the player record that come from the account, the calendar or a default. */
const NOT_STORED = /^player\.(uid|name|sex|urt|days|frame|wing)$/;

/** A divorce leaves the former partner's fields, and their tasks as done, until the next login. */
const FORMER_COUPLE = ["cp.cpInfo.*", `task.types.${TaskType.CoupleDay}`];

interface Stored {
  profile: object;
  stacks: readonly GoodsRecord[];
}

export function heldStacks(): GoodsRecord[] {
  return Object.values(BAGS_BY_EVENT)
    .flat()
    .flatMap((bag) => App.goods.getGoodsListByBagType(bag));
}

/** What the server has stored, and the same as the client holds it. */
export function goodsFacts({ profile, stacks }: Stored): [server: Facts, client: Facts] {
  const describe = (player: object, stacks: readonly GoodsRecord[]) =>
    factsOf({ player, stack: new Map(stacks.map((stack) => [stack.id, stack])) }, NOT_STORED);
  const record = Object.fromEntries(Object.keys(profile).map((field) => [field, Reflect.get(App.playerVo, field)]));
  return [describe(profile, stacks), describe(record, heldStacks())];
}

export function modelFacts(skipped: readonly string[]): Facts {
  const { isMarried } = App.cp.cpInfo;
  const patterns = [...skipped, ...(isMarried ? [] : FORMER_COUPLE)].map((path) =>
    path.replaceAll(".", "\\.").replaceAll("*", "[^.]+"),
  );
  return factsOf(App, new RegExp(`^(${patterns.join("|")})$`));
}

function factsOf(root: object, skipped: RegExp): Facts {
  const facts: Facts = {};
  const models = new Set<unknown>(Object.values(root));

  function visit(path: string, value: unknown, holders: readonly unknown[]): void {
    if (!value || typeof value === "function" || value instanceof DisplayObject) return;
    if (holders.includes(value) || skipped.test(path)) return;
    if (typeof value !== "object") {
      facts[path] = value;
      return;
    }
    for (const [key, member] of membersOf(value)) {
      if (!models.has(member)) visit(`${path}.${key}`, member, [...holders, value]);
    }
  }

  for (const [name, model] of Object.entries(root)) visit(name, model, []);
  return facts;
}

function membersOf(value: object): [key: unknown, member: unknown][] {
  if (value instanceof Map) return [...value];
  if (value instanceof Set)
    return [...value].map((member, index) => [Object(member) === member ? index : member, member]);
  return Object.entries(value);
}
