import { type Player, playerRecord, serverEvent, sessionMemory } from "@sandbox/server/runtime";
import type { AttributeTemplate } from "@/core/attributes/AttributeTemplate";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { PlayerPush } from "@/core/player/protocol";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** The attribute records that this feature gives the player. Call `refreshPower` when they change. */
    attributes?(player: Player): readonly MaybeAttrs[];
  }
}

const lastPower = playerRecord("power", () => ({ total: 0, best: 0 }));

export const powerChanged = serverEvent<[power: number, previous: number]>();

/** The sums of the present transaction, which a login alone asks for five times. */
const known = new WeakMap<Player, AttributeTemplate>();

/** The sum over every feature's `attributes`; its `attrcap` is the total power. */
export function attributesOf(player: Player): Readonly<AttributeTemplate> {
  return known.get(player) ?? sumAgain(player);
}

function sumAgain(player: Player): Readonly<AttributeTemplate> {
  const sum = sumAttrs(player.world.features.having("attributes").flatMap((feature) => feature.attributes(player)));
  known.set(player, sum);
  return sum;
}

const lastSums = sessionMemory((player) => ({ attrs: attributesOf(player) }));

/** The attributes as of the last refresh, which is cheap enough for what happens every few seconds. */
export const lastAttributesOf = (player: Player): Readonly<AttributeTemplate> => lastSums.of(player).attrs;

/** The total power as of the last refresh, which is cheap enough for rank lists. */
export function powerOf(player: Player): number {
  return lastPower.of(player).total;
}

/** The highest total power that the player has ever had, for what he has earned by it: power may fall again. */
export const bestPowerOf = (player: Player): number => lastPower.of(player).best;

/** Sums the attributes again and sends them when the request is done, once however often it is called. */
export function refreshPower(player: Player): void {
  known.delete(player);
  player.beforeCommit(sendPower);
}

function sendPower(player: Player): void {
  const sum = sumAgain(player);
  const { attrcap: total, ...attrs } = sum;
  lastSums.of(player).attrs = sum;
  const record = lastPower.of(player);
  const previous = record.total;
  const best = Math.max(record.best, total);
  Object.assign(record, { total, best });
  player.push(PlayerPush.attributes, {
    attrs: withoutZeros(attrs),
    totalCap: total,
    ...(best > total && { bestCap: best }),
  });
  if (total !== previous) powerChanged.emit(player, total, previous);
}

/** Attributes as they are sent. */
export const withoutZeros = (attrs: Record<string, number>): Record<string, number> =>
  Object.fromEntries(Object.entries(attrs).filter(([, value]) => value !== 0));
