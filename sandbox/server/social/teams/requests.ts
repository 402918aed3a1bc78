/*
 * Connects the team requests and the events around a player to the functions that change teams.
 * Camp teams and cross-server teams share one set of operations, which differ in the kind they
 * pass on and in whom they list as candidates. Leaving the map of a camp costs the place in its
 * team at once, but a lost link merely starts a timer that decides later. Opening a map's lists is
 * remembered for the session, so that changes there can be pushed.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  playerTimer,
  when,
} from "@sandbox/server/runtime";
import { ListOp, TeamKind, TeamOp, TeamPush, TeamRequest } from "@/social/teams/protocol";
import type { MapTemp } from "@/world/map/rules";
import { mapEntered, mapLeft, mapOf } from "../../world/maps";
import { CARD_CHANGES } from "../people/cardChanges";
import { personById } from "../people/people";
import {
  callable,
  candidates,
  formTeam,
  invite,
  join,
  leave,
  openTeams,
  sendTeam,
  showMember,
  teamOf,
  tellWatchers,
  watched,
} from "./teams";

const TID = arg.text(20);

/**
 * The client's list may contain the player, who is skipped. The first other id becomes the guest,
 * and further ones are ignored: of [1, 7, 9], sent by player 1, just 7 joins.
 */
function formWith(player: Player, kind: number, mapId: number, members: readonly number[]): void {
  const guest = found(
    members.find((id) => id !== player.id),
    "nobody was invited",
  );
  formTeam(player, kind, mapId, personById(player.world, guest));
}

function inviteTo(player: Player, uid: number): void {
  ensure(uid !== player.id, "oneself");
  invite(player, personById(player.world, uid));
}

/** A broken link alone costs nobody their place, if they are soon back. */
const PATIENCE = MINUTE;
/**
 * Set at logout and not cleared at login, so it also goes off for those who are back. They keep
 * their place if they are online and, for a camp, on its map again.
 */
const gone = playerTimer("teamLeft", (player) => {
  if (!player.online || isAwayFromCamp(player)) leave(player);
});

/** A team of a camp is for those who are there. */
function isAwayFromCamp(player: Player): boolean {
  const team = teamOf(player);
  // False without a team and for other kinds. A player who is on no map at all counts as away.
  return team?.kind === TeamKind.MonsterCamp && mapOf(player)?.id !== team.mapId;
}

/** @param list Whom a team of that kind can invite. */
const operations = (request: typeof TeamRequest.monster, kind: number, list: typeof candidates) => [
  on(request, [TeamOp.Teams, arg.natural], (player, _op, mapId) =>
    player.push(TeamPush.teams, openTeams(player, mapId)),
  ),
  on(request, [TeamOp.Candidates, arg.natural], (player, _op, mapId) =>
    player.push(TeamPush.candidates, list(player, mapId)),
  ),
  on(request, [TeamOp.Form, arg.natural, null, arg.list(arg.count)], (player, _op, mapId, _, members) =>
    formWith(player, kind, mapId, members),
  ),
  on(request, [TeamOp.Join, arg.natural, null, TID], (player, _op, mapId, _, tid) => join(player, kind, mapId, tid)),
  on(request, [TeamOp.Leave, arg.natural], leave),
  on(request, [TeamOp.Invite, arg.natural, arg.count], (player, _op, _mapId, uid) => inviteTo(player, uid)),
];

const lists = (request: typeof TeamRequest.monsterLists) => [
  on(request, [arg.oneOf(Object.values(ListOp)), arg.natural], (player, op, mapId) => {
    // Besides the pushes, this makes the player somebody who looks for a team there and can be
    // invited; 0 ends both.
    watched.of(player).mapId = op === ListOp.Open ? mapId : 0;
  }),
];

function onMapLeft(player: Player, map: MapTemp | undefined, hasLostLink: boolean): void {
  // A team can be formed from outside its map, so leaving some other map must not end the
  // membership. After a lost link the timer has the say.
  if (map && !hasLostLink && map.id === teamOf(player)?.mapId && isAwayFromCamp(player)) leave(player);
}

export default defineServerFeature({
  requests: [
    ...operations(TeamRequest.monster, TeamKind.MonsterCamp, candidates),
    ...operations(TeamRequest.crossServer, TeamKind.CrossServer, callable),
    ...lists(TeamRequest.monsterLists),
    ...lists(TeamRequest.crossServerLists),
    on(TeamRequest.join, [TeamOp.Join, arg.natural, null, TID], (player, _op, mapId, _, tid) =>
      join(player, TeamKind.CrossServer, mapId, tid),
    ),
  ],
  timers: [gone],
  listeners: [
    when(mapLeft, onMapLeft),
    when(mapEntered, (player, map) => tellWatchers(player.world, map.id)),
    ...CARD_CHANGES.map((event) => when(event, (player) => player.beforeCommit(showMember))),
  ],
  onLogin(player) {
    // Also without a team: one may have been lost while the link was cut.
    sendTeam(player);
  },
  // Set for players without a team too; `leave` then does nothing.
  onLogout: (player) => gone.set(player, player.now + PATIENCE),
});
