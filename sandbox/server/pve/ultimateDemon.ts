/*
 * Runs the fights against the demons of one camp type, in rooms that players share, and keeps the
 * players' screens up to date. Admission weighs the player's reach, the demon's remaining life and
 * the wait since he last left that map. What he follows and when he left each map are kept per
 * player. After login, a follow, a departure or a change in a room, the whole state is built
 * afresh from rooms and record and pushed as one message.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  playerRecord,
  type World,
  when,
} from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { tierGoods } from "@/pve/bossHall/rules";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { CampaignPush, type CampVo, type Counters } from "@/pve/campaign/protocol";
import { DEMON_SWITCH, DEMON_TREASURE, DemonRequest } from "@/pve/ultimateDemon/protocol";
import { DEMON_REENTRY, tierOf, tierRow } from "@/pve/ultimateDemon/rules";
import { MapPush } from "@/world/map/protocol";
import type { MapTemp } from "@/world/map/rules";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { rooms, sharedRoomKey } from "../battle/bossRoom/Room";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { meets } from "../core/conditions";
import { ensureOpen } from "../core/switches";
import { cardOf, personById } from "../social/people/people";
import { mapLeft, refuseEntry, refuseLateEntry } from "../world/maps";
import { lifeOnMap } from "./bossesOn";

const followed = playerRecord("ultimateDemon", () => ({ sel: 0, left: {} as Counters }));

const demons = () => campsOfType(CampType.UltimateDemon);
/**
 * Counts from 1, so the first demon is 1; a map without a demon gives -1 + 1 = 0.
 */
const positionOf = (mapId: number): number => demons().findIndex(({ mapid }) => mapid === mapId) + 1;

function describeOwner(world: World, mapId: number): CampVo {
  // No room, no boss or no owner all end in undefined, and the empty result then adds no fields to
  // the state it is spread into.
  const owner = rooms.get(world, sharedRoomKey(mapId))?.bosses[0]?.owner;
  if (owner === undefined) return {};
  const { uid: ou, name: onn, sex, head, hfrm: pf } = cardOf(personById(world, owner));
  return { ou, onn, sex, head, pf };
}

function send(player: Player): void {
  const { world } = player;
  const { sel, left } = followed.of(player);
  const states = demons().map(({ mapid }, index): [number, CampVo] => {
    const { hp: h, revivesAt: atktime } = lifeOnMap(world, mapid);
    return [index + 1, { ...describeOwner(world, mapid), h, atktime, entrytime: left[mapid] ?? 0 }];
  });
  player.push(CampaignPush.ultimate, { sel, info: Object.fromEntries(states) });
}

const isWithinReach = (player: Player, mapId: number): boolean =>
  meets(player, tierRow(tierOf(positionOf(mapId)))) && isCampOpen(player, campOfMap(mapId));

const demon: BossMode = {
  shared: true,
  contested: true,
  residents: 2,
  respawn: 20 * MINUTE,
  admit(player, mapId) {
    if (!isWithinReach(player, mapId)) refuseEntry("the demon is out of reach");
    if (lifeOnMap(player.world, mapId).hp <= 0) refuseLateEntry("the demon has not revived");
    // Both sides are in seconds. With a wait of 60, whoever left at second 1000 is refused up to
    // 1059 and admitted at 1060; a map he has not left yet counts as 0.
    if ((followed.of(player).left[mapId] ?? 0) + DEMON_REENTRY > player.second) refuseEntry("too soon");
  },
  roll: { id: MapPush.luckyRoll, prize: () => previewGoods(DEMON_TREASURE) },
  // A winner who owns the demon draws from tier 0, another winner from tier 1, and a loser gets
  // nothing.
  rewards: (_player, { won, owns, mapId }) => (won ? tierGoods(campOfMap(mapId).pre, owns ? 0 : 1) : []),
  changed(world) {
    for (const player of world.onlinePlayers()) send(player);
  },
};

function onMapLeft(player: Player, map: MapTemp | undefined, hasLostLink: boolean): void {
  // A lost link does not start the wait for re-entry, so the player is not shut out for it.
  if (map?.type !== CampType.UltimateDemon || hasLostLink) return;
  followed.of(player).left[map.id] = player.second;
  send(player);
}

export default defineServerFeature({
  bossModes: { [CampType.UltimateDemon]: demon },
  listeners: [when(mapLeft, onMapLeft)],
  requests: [
    on(DemonRequest.follow, [arg.natural], (player, position) => {
      ensureOpen(player, DEMON_SWITCH);
      // Position 0 names no demon: it skips the checks and clears the choice.
      if (position) {
        const { mapid } = found(demons()[position - 1], "no such demon");
        ensure(isWithinReach(player, mapid), "the demon is out of reach");
      }
      followed.of(player).sel = position;
      send(player);
    }),
  ],
  onLogin: send,
});
