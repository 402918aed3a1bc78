import type { Player, World } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { type DamageInfo, type DamageRank, type DamageRankEntry, MapPush } from "@/world/map/protocol";
import { cardOf, nameAcrossServers, type Person, personById } from "../../social/people/people";
import { modeOf } from "./BossMode";
import { fightersIn } from "./fighters";
import { type Room, type RoomBoss, rankingOf, type Seat } from "./Room";

const LISTED_PLACES = 20;

/** Tells a player who has done how much, if the mode shows it and anything has changed since the last time. */
export function sendRanking(player: Player, room: Room, seat: Seat): void {
  const { shared, crew, hasMeter } = modeOf(player, room.sceneType);
  if (!(shared || hasMeter) || seat.ranked === room.blows) return;
  seat.ranked = room.blows;
  const total = (id: number) => ({ s: sumOf(room.bosses, ({ damage }) => damage[id] ?? 0) });
  const info: DamageInfo = { [player.id]: total(player.id) };
  if (crew) for (const id of fightersIn(player.world, room)) info[id] = total(id);
  if (shared) for (const boss of room.bosses) info[boss.id] = rankingFor(player, boss);
  player.push(MapPush.damageRank, info);
}

/** Who has hurt a boss most, and the player's own place: 0 without one. */
export function rankingFor(player: Player, boss: RoomBoss): Required<DamageRank> {
  const ranking = rankingOf(boss);
  const rank = ranking.slice(0, LISTED_PLACES).map((id) => entryOf(player.world, boss, id));
  return { rank, o: ranking.indexOf(player.id) + 1, s: boss.damage[player.id] ?? 0 };
}

function entryOf(world: World, { damage }: RoomBoss, id: number): DamageRankEntry {
  const person = personById(world, id);
  return { ...damageEntry(person, damage[id]), n: nameAcrossServers(person) };
}

/** Somebody in a list of those who have hurt a boss. */
export function damageEntry(person: Person, damage = 0): DamageRankEntry {
  const { uid: u, name: n, sex, head: h, hfrm: f, svip: v, cap: c } = cardOf(person);
  return { u, n, s: damage, sex, h, f, v, c };
}
