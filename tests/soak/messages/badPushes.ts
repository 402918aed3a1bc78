import type { PushFrame } from "@/core/net/wire";
import { isRecord, MARKUP_TEXT, mapLeaves, placesIn, pollution, replaced } from "./places";

const HOSTILE_TEXTS = [MARKUP_TEXT, "__proto__", "constructor"];
/** Texts in which whoever plans the activities may use markup. */
const RICH_TEXTS: readonly unknown[] = ["bagTitle"];

/** What any push may be sent with, whatever it usually carries. */
export function strayPushes(id: number): PushFrame[] {
  const scalars = [null, "", 0, 7, true, ...HOSTILE_TEXTS];
  const containers = [{}, [], [null], [[]], [{}], [7], [MARKUP_TEXT], pollution(), [pollution()]];
  return [[id], ...[...scalars, ...containers].map((payload): PushFrame => [id, payload])];
}

/** Every way to spoil one value of a real push. */
export function mutationsOf([id, payload]: PushFrame): PushFrame[] {
  return placesIn(payload).flatMap(({ path, value }) => {
    const others = [undefined, null, 7, {}, [], ...HOSTILE_TEXTS].filter((other) => kindOf(other) !== kindOf(value));
    const texts = typeof value === "string" && !RICH_TEXTS.includes(path.at(-1)) ? HOSTILE_TEXTS : [];
    const polluted = isRecord(value) ? [{ ...value, ...pollution() }] : [];
    return [...others, ...texts, ...polluted].map((bad): PushFrame => [id, replaced(payload, path, bad)]);
  });
}

/** The push with markup in every text that should have none. */
export function markedUp([id, payload]: PushFrame): PushFrame {
  const spoil = (leaf: unknown, key?: string) =>
    typeof leaf === "string" && !RICH_TEXTS.includes(key) ? MARKUP_TEXT : leaf;
  return [id, mapLeaves(payload, spoil)];
}

function kindOf(value: unknown): string {
  if (value === null) return "null";
  return Array.isArray(value) ? "list" : typeof value;
}
