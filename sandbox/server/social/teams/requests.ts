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
import { mapEntered, mapLeft } from "../../world/maps";
import { personById } from "../people/people";
import { callable, candidates, formTeam, invite, join, leave, openTeams, sendTeam, teamOf, watched } from "./teams";

const TID = arg.text(20);

/** Those who look at the lists of the map see each change. */
function changed(player: Player, mapId: number): void {
  for (const other of player.world.onlinePlayers()) if (watched.of(other).mapId === mapId) sendLists(other, mapId);
}

function sendLists(player: Player, mapId: number): void {
  player.push(TeamPush.teams, openTeams(player, mapId));
  player.push(TeamPush.candidates, candidates(player, mapId));
}

function formWith(player: Player, kind: number, mapId: number, members: readonly number[]): void {
  const guest = found(
    members.find((id) => id !== player.id),
    "nobody was invited",
  );
  formTeam(player, kind, mapId, personById(player.world, guest));
  changed(player, mapId);
}

function joinAt(player: Player, kind: number, mapId: number, tid: string): void {
  join(player, kind, mapId, tid);
  changed(player, mapId);
}

function inviteTo(player: Player, mapId: number, uid: number): void {
  ensure(uid !== player.id, "oneself");
  invite(player, personById(player.world, uid));
  changed(player, mapId);
}

function leaveTeam(player: Player): void {
  const mapId = teamOf(player)?.mapId;
  leave(player);
  if (mapId) changed(player, mapId);
}

/** A broken link alone costs nobody their place. */
const PATIENCE = MINUTE;
const gone = playerTimer("teamLeft", leaveTeam);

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
  on(request, [TeamOp.Join, arg.natural, null, TID], (player, _op, mapId, _, tid) => joinAt(player, kind, mapId, tid)),
  on(request, [TeamOp.Leave, arg.natural], leaveTeam),
  on(request, [TeamOp.Invite, arg.natural, arg.count], (player, _op, mapId, uid) => inviteTo(player, mapId, uid)),
];

const lists = (request: typeof TeamRequest.monsterLists) => [
  on(request, [arg.oneOf(Object.values(ListOp)), arg.natural], (player, op, mapId) => {
    watched.of(player).mapId = op === ListOp.Open ? mapId : 0;
  }),
];

/** A team of a camp is for those who are there. */
function onMapLeft(player: Player, map: MapTemp | undefined): void {
  const team = teamOf(player);
  if (map && team?.kind === TeamKind.MonsterCamp && team.mapId === map.id) leaveTeam(player);
}

export default defineServerFeature({
  requests: [
    ...operations(TeamRequest.monster, TeamKind.MonsterCamp, candidates),
    ...operations(TeamRequest.crossServer, TeamKind.CrossServer, callable),
    ...lists(TeamRequest.monsterLists),
    ...lists(TeamRequest.crossServerLists),
    on(TeamRequest.join, [TeamOp.Join, arg.natural, null, TID], (player, _op, mapId, _, tid) =>
      joinAt(player, TeamKind.CrossServer, mapId, tid),
    ),
  ],
  timers: [gone],
  listeners: [when(mapLeft, onMapLeft), when(mapEntered, (player, map) => changed(player, map.id))],
  onLogin(player) {
    gone.cancel(player);
    // Also without a team: one may have been lost while the link was cut.
    sendTeam(player);
  },
  onLogout: (player) => gone.set(player, player.now + PATIENCE),
});
