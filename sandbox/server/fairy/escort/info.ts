import { dailyRecord, type Player, playerRecord, worldRecord } from "@sandbox/server/runtime";
import { sequence } from "@/core/utils/lists";
import {
  type EscortBox,
  EscortCount,
  type EscortLog,
  type EscortNews,
  OWN_BOX,
  YaoChiPush,
} from "@/fairy/escort/protocol";
import { dailyLimits, ESCORT_BOUNTIES, hasArrived, mostStars } from "@/fairy/escort/rules";
import { guardOf } from "@/pve/modes/floors/rules";
import { attempts } from "../../core/attempts";
import { powerOf } from "../../core/player/power";
import { profileOf } from "../../core/player/profile";
import { revengeBook } from "../../pvp/revenge";
import { roadPrize } from "../road";
import { type Box, escorts, sendersOf, shownBox, travellers, travellingBox } from "./boxes";

/** Other people's boxes on the screen. */
const SEEN = 6;
const NEWS_KEPT = 10;
/** From this star on, everybody hears of a box. */
const PRECIOUS = 3;
/** The convoy's guards are weaker than the player by this much. */
const CONVOY_POWER = 0.85;
export const NewsType = { Arrived: 1, Robbed: 2 } as const;

export const revenge = revengeBook("escort", ESCORT_BOUNTIES, roadPrize);
export const logs = playerRecord("escortLogs", () => ({
  written: 0,
  unread: false,
  entries: {} as Record<string, EscortLog>,
}));
export const trips = attempts("escortTrips", () => dailyLimits().escorts);
export const today = dailyRecord("escortToday", () => ({
  robberies: dailyLimits().robberies,
  looked: 0,
  bought: 0,
  called: 0,
  isConvoyHere: true,
}));
/** The convoys that the player has paid for and not robbed yet. The day's own one passes first. */
export const convoys = playerRecord("escortConvoys", () => ({ waiting: 0 }));
export const isConvoyHere = (player: Player): boolean =>
  today.of(player).isConvoyHere || convoys.of(player).waiting > 0;
/** Not a daily record, as what was not claimed is mailed the day after. */
export const scores = playerRecord("escortScore", () => ({ score: 0, stages: 0 }));
const news = worldRecord("escortNews", () => ({ entries: [] as EscortNews[] }));

/** Everybody hears of a precious box, by a `NewsType`. */
export function tell({ world, id: uid, name }: Player, type: number, { star }: Box): void {
  if (star < PRECIOUS) return;
  const record = news.of(world);
  record.entries = [{ type, uid, name }, ...record.entries].slice(0, NEWS_KEPT);
}

/** What players have done, and below it the boxes of residents. */
function newsFor({ world }: Player): EscortNews[] {
  const arrivals = sendersOf(world, PRECIOUS).map(({ id: uid, name }) => ({ type: NewsType.Arrived, uid, name }));
  return [...news.of(world).entries, ...arrivals].slice(0, NEWS_KEPT);
}

/** The player's own box, or the next one. */
function ownBox(player: Player): EscortBox {
  const { star, box } = escorts.of(player);
  if (!box) return { qua: star, et: 0, robbed: 0 };
  return { ...shownBox(player, box), ...(hasArrived({ et: box.end }, player.second) && { bq: 1 }) };
}

/** Those on the player's screen. Whoever has arrived leaves his place to another, and the rest keep theirs. */
function othersOf(player: Player): EscortBox[] {
  const { world } = player;
  const record = escorts.of(player);
  const people = travellers(world, player);
  const newcomers = people.filter(({ id }) => !record.seen.includes(id));
  const shown = sequence(SEEN).flatMap((place) => {
    const staying = people.find(({ id }) => id === record.seen[place]);
    return staying ?? newcomers.splice(world.randomBelow(newcomers.length), 1);
  });
  record.seen = shown.map(({ id }) => id);
  return shown.flatMap((person) => {
    const box = travellingBox(person);
    return box ? [shownBox(person, box)] : [];
  });
}

export function convoyOf(player: Player): EscortBox | null {
  if (!isConvoyHere(player)) return null;
  const { name = "", head = 0 } = guardOf(profileOf(player).chapter) ?? {};
  const cap = Math.round(CONVOY_POWER * powerOf(player));
  return { name, head, cap, qua: mostStars(), et: 0, robbed: 0, sex: 0, hfrm: 0, vip: 0, svip: 0 };
}

export function sendInfo(player: Player): void {
  const { looked, bought, called, robberies } = today.of(player);
  player.push(YaoChiPush.info, {
    csb: Object.fromEntries([
      [OWN_BOX, ownBox(player)],
      ...othersOf(player).map((box, index) => [`bp_${index + 1}`, box]),
    ]),
    ei: convoyOf(player),
    rk: logs.of(player).entries,
    unread: logs.of(player).unread,
    news: newsFor(player),
    revenge: revenge.of(player),
    looked,
    bought,
    called,
    ...scores.of(player),
  });
  player.push(YaoChiPush.counts, {
    [EscortCount.Robberies]: { count: robberies },
    [EscortCount.Escorts]: { count: trips.left(player) },
  });
}
