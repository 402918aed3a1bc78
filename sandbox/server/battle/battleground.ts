/*
 * Ties a battle to the players on its map. Arrival gives a player a side and shows them the drones
 * and posts, leaving shares out the places again, and each second a player's tick moves the battle
 * on. A change counter in the field, compared with the one last told to the player, decides
 * whether they hear of it.
 */
import { defineServerFeature, Order, type Player, sessionMemory, when } from "@sandbox/server/runtime";
import { MapPush } from "@/world/map/protocol";
import type { MapTemp } from "@/world/map/rules";
import { mapEntered, mapLeft, refuseEntry, refuseLateEntry } from "../world/maps";
import { lifeOf } from "../world/sharedMaps";
import { battleOf, fields, findBattleground, newFighter } from "./battleground/Battleground";
import { callDrones, droneRoles, runDrones, sharePlaces } from "./battleground/drones";
import { ownerOfPost } from "./battleground/owners";
import { nodeOfPost, runPosts } from "./battleground/posts";

/** Up to which change a player knows the battle. */
const told = sessionMemory((): { changes?: number } => ({}));

function join(player: Player, map: MapTemp): void {
  if (!findBattleground(player, map.type)) return;
  const { field, rules } = battleOf(player) ?? refuseLateEntry("no battle is on");
  const { world, id } = player;
  const side = rules.sideOf(player) || refuseEntry("the player has no side");
  // A fighter who comes back keeps their points, since a new entry is made only if there is none.
  // The side in it is then compared with the present one.
  field.fighters[id] ??= newFighter(side);
  if (field.fighters[id].side !== side) refuseEntry("the player has fought for another side");
  const battle = { world, field, rules };
  // Resting drones count too, so the residents are called once and not again when all have made
  // room.
  if (Object.keys({ ...field.drones, ...field.resting }).length === 0) callDrones(battle, player);
  sharePlaces(battle);
  player.push(MapPush.rolesEntered, droneRoles(world, field));
  const posts = field.posts.filter(({ life }) => life > 0);
  player.push(MapPush.nodes, posts.map(nodeOfPost));
  for (const post of posts) if (post.owner) player.push(MapPush.bossBelong, ownerOfPost(world, field, post));
  player.push(MapPush.ownFight, { attr: { lefthp: lifeOf(player) } });
  tell(player);
}

function leave({ world }: Player, map: MapTemp | undefined): void {
  const rules = map && findBattleground({ world }, map.type);
  const field = rules && fields.get(world, map.id);
  if (field) sharePlaces({ world, field, rules });
}

function tell(player: Player): void {
  const found = battleOf(player);
  if (!found) return;
  told.of(player).changes = found.field.changes;
  found.rules.tell(player, found.field);
}

/** A battle has no clock of its own: its players drive it, so one that nobody attends stands still. */
function run(player: Player): void {
  const found = battleOf(player);
  if (!found) return;
  const battle = { world: player.world, ...found };
  runPosts(battle);
  runDrones(battle);
  // Compared after posts and drones have run, so several changes make one message. A player told
  // of change 7 hears once when the counter stands at 9.
  if (told.of(player).changes !== found.field.changes) tell(player);
}

export default defineServerFeature({
  // The players of a shared map are there before whoever else is on it.
  order: Order.Late,
  listeners: [when(mapEntered, join), when(mapLeft, leave)],
  onSecond: run,
});
