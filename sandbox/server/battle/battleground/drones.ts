import { type Player, SECOND, type World } from "@sandbox/server/runtime";
import { UnitType } from "@/battle/records/UnitType";
import { GMath } from "@/core/utils/GMath";
import { distanceTo, nearest } from "@/pvp/battleground/rules";
import { MapPush, type RoleRecord } from "@/world/map/protocol";
import { attributesOf } from "../../core/player/power";
import { cardOf, personById } from "../../social/people/people";
import { lookOfBlow } from "../lookOfBlow";
import { type Drone, type Field, newFighter } from "./Battleground";
import { strike } from "./blows";
import { type Battle, foesOf, fullLifeOf, playersIn, pushToBattle, standUp } from "./fighters";
import { dispossess } from "./owners";

const TURN = { least: 1.3 * SECOND, most: 2.1 * SECOND };
/** Pixels: how far one sees a foe, strikes, and walks in a turn. */
const SIGHT = 330;
const REACH = 115;
const STEP = 300;
/** So wide apart they stand where they come to life, and round what they strike. */
const SPREAD = 90;
/** The share of a life that a blow takes. */
const BLOW = { least: 0.02, most: 0.05 };

/** Residents join a battle, as sturdy as the player who finds them there. */
export function callDrones({ field, rules, world }: Battle, player: Player): void {
  const { hp } = attributesOf(player);
  for (const { id, side } of rules.residents?.(world) ?? []) {
    const { x, y } = rules.birthOf(side);
    field.fighters[id] ??= newFighter(side);
    field.drones[id] = {
      x: x + spread(world),
      y: y + spread(world),
      hp,
      life: hp,
      nextActAt: world.now + world.randomBetween(TURN),
    };
  }
}

/** Each player takes the places of residents, so that no side is the stronger for him. The idlest rest until he leaves. */
export function sharePlaces(battle: Battle): void {
  const { field, rules } = battle;
  const { drones, resting = {}, fighters } = field;
  const { places } = rules;
  if (!places) return;
  const sideOf = (id: number) => resting[id]?.side ?? fighters[id]?.side;
  const scoreOf = (id: number) => fighters[id]?.score ?? 0;
  const sidesOfPlayers = playersIn(battle).map(({ id }) => sideOf(id));
  const residents = Object.keys({ ...drones, ...resting }).map(Number);
  for (const side of new Set(residents.map(sideOf))) {
    const left = Math.max(0, places.side - places.player * sidesOfPlayers.filter((each) => each === side).length);
    const own = residents.filter((id) => sideOf(id) === side).sort((a, b) => scoreOf(b) - scoreOf(a));
    for (const id of own.slice(0, left)) stepIn(battle, id);
    for (const id of own.slice(left)) stepBack(battle, id);
  }
}

function stepBack(battle: Battle, id: number): void {
  const { field } = battle;
  const { drones, fighters } = field;
  const [drone, fighter] = [drones[id], fighters[id]];
  if (!drone || !fighter) return;
  dispossess(battle, id);
  field.resting = { ...field.resting, [id]: { ...drone, side: fighter.side } };
  delete drones[id];
  if (fighter.score === 0) delete fighters[id];
  pushToBattle(battle, MapPush.rolesLeft, [id]);
}

function stepIn(battle: Battle, id: number): void {
  const { drones, resting, fighters } = battle.field;
  const rested = resting?.[id];
  if (!rested) return;
  const { side, ...drone } = rested;
  drones[id] = drone;
  delete resting[id];
  fighters[id] ??= newFighter(side);
  pushToBattle(battle, MapPush.rolesEntered, droneRoles(battle.world, { drones: { [id]: drone }, fighters }));
}

/** As the players see them. */
export function droneRoles(world: World, { drones, fighters }: Pick<Field, "drones" | "fighters">): RoleRecord[] {
  return Object.entries(drones).map(([key, { x, y, hp, life }]) => {
    const { offlinetime: _absent, on: _online, grade: _level, ...card } = cardOf(personById(world, Number(key)));
    const attr = { hp, lefthp: life };
    return { ...card, id: card.uid, type: UnitType.Role, attr, x, y, camp: fighters[card.uid]?.side };
  });
}

/** Those whose turn it is stand up, walk or strike. */
export function runDrones(battle: Battle): void {
  const { world, field } = battle;
  for (const [key, drone] of Object.entries(field.drones)) {
    const id = Number(key);
    if (world.now < (drone.revivesAt ?? drone.nextActAt)) continue;
    drone.nextActAt = world.now + world.randomBetween(TURN);
    if (drone.revivesAt) standUp(battle, id);
    else act(battle, id, drone);
  }
}

/** Every so many-th goes for the posts, unless a player strikes him. */
const BESIEGERS = 3;

/** They strike back first, then at the nearest foe in sight, then at the nearest post. */
function act(battle: Battle, id: number, drone: Drone): void {
  const { world, field } = battle;
  const side = field.fighters[id]?.side ?? 0;
  const besieges = id % BESIEGERS === 0;
  const minds = (foe: number) => !besieges || (foe === drone.foe && !field.drones[foe]);
  const foes = foesOf(battle, side).filter((foe) => distanceTo(drone, foe) < SIGHT && minds(foe.id));
  const fighter = foes.find((foe) => foe.id === drone.foe) ?? nearest(drone, foes);
  const target =
    fighter ??
    nearest(
      drone,
      field.posts.filter((post) => post.side !== side && post.life > 0),
    );
  if (!target) return;
  const distance = distanceTo(drone, target);
  if (distance > REACH) {
    const share = Math.min(1, STEP / distance);
    const place = besideTarget(id, target);
    drone.x = Math.round(drone.x + (place.x - drone.x) * share);
    drone.y = Math.round(drone.y + (place.y - drone.y) * share);
    pushToBattle(battle, MapPush.rolesMoved, [{ id, paths: [{ x: drone.x, y: drone.y }] }]);
    return;
  }
  const share = world.randomBetween(BLOW);
  const v = fighter ? Math.round(share * fullLifeOf(battle, fighter.id)) : 1;
  const at = fighter ? UnitType.Role : UnitType.Node;
  strike(battle, id, {
    u: id,
    at: UnitType.Role,
    st: lookOfBlow(personById(world, id)),
    l: [{ id: target.id, at, v }],
  });
}

/** Each has a place of their own round what they strike. */
function besideTarget(id: number, { x, y }: { x: number; y: number }) {
  const degrees = (id * 47) % 360;
  return { x: x + SPREAD * GMath.cos(degrees), y: y + SPREAD * GMath.sin(degrees) };
}

const spread = (world: World) => Math.round((2 * world.random() - 1) * SPREAD);
