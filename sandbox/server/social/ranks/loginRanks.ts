/*
 * Greets a player at login with the first places of one list, chosen among those of the
 * configuration by where he stands best. A click on one of the configured keys ends the greeting
 * for the day; until then each login greets again. When there is nothing to show, an empty object
 * is pushed.
 */
import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { type LoginPlace, RankPush } from "@/social/ranks/protocol";
import type { RankType } from "@/social/ranks/RankType";
import { wasClickedToday } from "../../core/dayRedPoints";
import { isOpen } from "../../core/switches";
import type { Contestant } from "./RankBoard";
import { boardOf, placeOf, standingsOf } from "./standings";

const LEADERS = 3;

function loginPlace({ score, entry }: Contestant, place: number, type: RankType): LoginPlace {
  const { uid, name = "", sex = 0, hfrm = 0, head, svip = 0, familyn } = entry();
  return {
    u: uid,
    n: name,
    s: score,
    r: place,
    x: sex,
    f: hfrm,
    h: head,
    v: svip,
    fn: familyn,
    type,
  };
}

interface Greeting {
  /** The player's place. */
  place: number;
  places(): LoginPlace[];
}

function greetingOf(player: Player, type: RankType): Greeting | undefined {
  const board = boardOf(player.world, type);
  const standings = standingsOf(player.world, board);
  if (standings.length === 0) return undefined;
  const place = placeOf(standings, board.idOf(player));
  // Without a place `placeOf` gives 0, and index -1 finds nothing.
  const own = standings[place - 1];
  // Infinity ranks such a list behind any in which he has a place, yet it can still be chosen when
  // there is no better one.
  return {
    place: own ? place : Number.POSITIVE_INFINITY,
    // Rows are built on demand, so only the chosen list pays for them.
    places() {
      const leaders = standings.slice(0, LEADERS).map((leader, index) => loginPlace(leader, index + 1, type));
      // His own row always comes last: at place 2 the order is 1, 3, 2, and at place 40 it is 1,
      // 2, 3, 40.
      return own ? [...leaders.filter(({ r }) => r !== place), { ...loginPlace(own, place, type), me: 1 }] : leaders;
    },
  };
}

function bestGreeting(player: Player): (Greeting & { key: string }) | undefined {
  const config = StaticData.RANKPOP_CONFIG;
  let best: (Greeting & { key: string }) | undefined;
  for (const key of config?.list ?? []) {
    const row = config?.[Number(key)];
    if (!row || (row.openType && !isOpen(player, row.openType))) continue;
    const greeting = greetingOf(player, row.rankType);
    // Only a strictly better place replaces the choice, so among equals the earlier list of the
    // configuration stays.
    if (greeting && (!best || greeting.place < best.place)) best = { ...greeting, key };
  }
  return best;
}

/** After the day's first login, the leaders of the list in which the player stands best greet him. */
export default defineServerFeature({
  onLogin(player: Player) {
    const wasGreeted = StaticData.RANKPOP_CONFIG?.list.some((key) => wasClickedToday(player, Number(key)));
    const best = wasGreeted ? undefined : bestGreeting(player);
    player.push(RankPush.login, best ? { [best.key]: best.places() } : {});
  },
});
