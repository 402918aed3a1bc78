import { type ServerEntry, ServerState } from "../service/protocol";

/** A tab of the server list: the player's own servers, or the positions `si` to `ei`, counted from 1. */
export type ServerGroup = { history: true } | { history?: false; si: number; ei: number };

const GROUP_SIZE = 100;
const NEW_SERVERS = 5;

/** The history tab, then the ranges from the highest down. */
export function serverGroups(serverCount: number): ServerGroup[] {
  const ranges = Array.from({ length: Math.ceil(serverCount / GROUP_SIZE) }, (_, index) => ({
    si: index * GROUP_SIZE + 1,
    ei: (index + 1) * GROUP_SIZE,
  }));
  return [{ history: true }, ...ranges.reverse()];
}

export function serversIn(group: ServerGroup, history: readonly ServerEntry[], all: readonly ServerEntry[]) {
  if (group.history) return distinct(history);
  return distinct(all.toSorted(serverSoft).slice(group.si - 1, group.ei)).reverse();
}

/** The name of the picture that tells a server's state. */
export function serverMark({ s, aid }: ServerEntry, highestNumber: number): string {
  if (s === ServerState.Closed) return "close_server";
  return aid > highestNumber - NEW_SERVERS ? "new_server" : "hot_server";
}

function serverSoft(first: ServerEntry, second: ServerEntry): number {
  return first.aid - second.aid;
}

function distinct(servers: readonly ServerEntry[]): ServerEntry[] {
  return servers.filter((server, index) => servers.findIndex(({ id }) => id === server.id) === index);
}
