// The login service. It takes the platform's word for the open id: the sandbox has no platform to ask.
import {
  defineServerFeature,
  ensure,
  isVeteran,
  type Player,
  VETERAN,
  type World,
  worldCollection,
} from "@sandbox/server/runtime";
import type { RouteRequest } from "@sandbox/server/runtime/api/defineServerFeature";
import { roleNameFault } from "@/core/player/roleName";
import { Sex } from "@/core/utils/StringConst";
import { type AccountAnswer, LoginCode, type RecentAnswer, ServerState } from "@/login/service/protocol";
import { isCleanText } from "../../platform/isCleanText";
import { profileOf, updateProfile } from "../core/player/profile";
import { isResidentName } from "../social/people/Resident";
import { roleInvited } from "./events";
import { SERVER_COUNT, serverById, servers } from "./servers";

const VETERAN_SERVER_ID = 1;

/** By open id. */
const lastServer = worldCollection<{ id: number }>("login.lastServer");

function openIdOf({ query }: RouteRequest): string {
  const { openId = "" } = query;
  ensure(openId !== "", "no open id");
  return openId;
}

/** The servers where the player has a role, the one last entered first; for a new player, the newest server. */
function recent(world: World, request: RouteRequest): RecentAnswer {
  const openid = openIdOf(request);
  const owned = world.accounts.ofOpenId(openid).map((account) => account.serverId);
  const ids = [lastServer.get(world, openid)?.id, ...owned, openid === VETERAN ? VETERAN_SERVER_ID : undefined];
  const own = [...new Set(ids)].flatMap((id) => (id && serverById(id)) || []);
  const newest = servers.slice(-1).map((server) => ({ ...server, isnew: 1 }));
  const name = request.query.nickName ?? "";
  return { c: LoginCode.Done, s: own.length > 0 ? own : newest, openid, name, ct: SERVER_COUNT };
}

/** What "uid?" and "name?" answer alike. Nothing when the player has no role on a server that is open. */
function enter(world: World, request: RouteRequest): AccountAnswer | undefined {
  const server = serverById(Number(request.query.id));
  if (!server) return { c: LoginCode.NoSuchServer };
  if (server.s === ServerState.Closed) return { c: LoginCode.ServerClosed };
  const player = world.findPlayer(openIdOf(request), server.id);
  return player && admit(player, request);
}

function admit(player: Player, { host, port }: RouteRequest): AccountAnswer {
  const { world, account } = player;
  lastServer.set(world, account.openId, { id: account.serverId });
  return {
    c: LoginCode.Done,
    u: player.id,
    k: world.accounts.issueLoginKey(player.id),
    // The sandbox's chat goes through the game connection and needs no key of its own.
    chatkey: "",
    cip: host,
    cpt: port,
    newbie: profileOf(player).newbie,
  };
}

function createRole(world: World, request: RouteRequest): AccountAnswer {
  const { name = "", id, shareUID } = request.query;
  const sex = Number(request.query.sex);
  ensure(sex === Sex.BOY || sex === Sex.GIRL, "no such sex");
  const fault = roleNameFault(name);
  if (fault) return { c: fault };
  if (!isCleanText(name)) return { c: LoginCode.NameForbidden };
  if (world.accounts.byName(name) || isResidentName(name)) return { c: LoginCode.NameTaken };

  const player = world.createPlayer({ openId: openIdOf(request), serverId: Number(id), name, sex });
  // The player has a role on another server already.
  if (Number(request.query.gunfu)) updateProfile(player, { gunfu: 1 });
  const sharer = world.accounts.byId(Number(shareUID) || 0);
  if (sharer && sharer.openId !== player.account.openId) roleInvited.emit(player, sharer.id);
  return { ...admit(player, request), reportdata: { roleId: player.id, roleName: name, serverId: Number(id) } };
}

export default defineServerFeature({
  routes: {
    "/login/recent": recent,
    "/login/list": () => servers,
    "/login/uid": (world, request) => enter(world, request) ?? { c: LoginCode.NoRole },
    // A role that exists is let in, since the answer to its creation may have been lost on the way.
    "/login/name": (world, request) => enter(world, request) ?? createRole(world, request),
  },
  earlyRoutes: {
    "/login/recent": () => true,
    "/login/list": () => true,
    // A veteran's role is made, with all that it owns, when he first asks for it.
    "/login/uid": ({ openId = "" }) => !isVeteran({ openId }),
  },
});
