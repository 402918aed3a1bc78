/** The address that answers with a server's own code: the given one with the server as a query parameter. */
export function memberAddress(address: string, serverId: number | string): string {
  const [target = "", fragment] = address.split("#");
  const joint = /[?&]$/.test(target) ? "" : target.includes("?") ? "&" : "?";
  const query = `${target}${joint}serverId=${encodeURIComponent(serverId)}`;
  return fragment === undefined ? query : `${query}#${fragment}`;
}
