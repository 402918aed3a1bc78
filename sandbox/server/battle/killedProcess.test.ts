/*
 * Stops the server in the middle of a defence fight, twice by a crash and once by a restart, and
 * reads the player's state when it is up again. The rounds run on the same account, so the ticket
 * count must return to its first value after each stop, while the time online adds up.
 */
import { HOUR, MINUTE, type Player, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { DefenceGoods } from "@/pve/defence/protocol";
import { DefenceOp, PlaneRequest } from "@/pve/godsPlane/protocol";
import { MapRequest } from "@/world/map/protocol";
import { onlineSecondsToday } from "../activity/onlineTime";
import { countOf } from "../core/goods/inventory";
import { lastSeen } from "../social/people/lastSeen";

const DEFENCE_MAP = 32521;

it("gives back each fight that dies with the server, and counts the time online up to then", async () => {
  const server = await startTestServer();
  const { id } = server.login("veteran");
  const read = (of: (player: Player) => number) => server.inWorld((world) => of(world.player(id)));
  const tickets = () => read((player) => countOf(player, DefenceGoods.Ticket));
  const before = tickets();
  for (const stop of [() => server.crash(HOUR), () => server.restart(HOUR), () => server.crash(HOUR)]) {
    server.login("veteran").send(MapRequest.enter, DEFENCE_MAP).send(PlaneRequest.defend, DefenceOp.Start, DEFENCE_MAP);
    server.advance(MINUTE);
    await stop();
    expect(tickets()).toBe(before);
  }
  // Nobody has been online for a while, and the server dies in the very second in which somebody comes.
  server.advance(HOUR);
  server.login("veteran");
  await server.crash(HOUR);
  // The login left its mark at once, so only the hour of downtime lies between.
  expect(read((player) => player.second - lastSeen(player))).toBe(HOUR / SECOND);
  // One minute from each of the three rounds; the last login adds nothing.
  expect(read(onlineSecondsToday)).toBe((3 * MINUTE) / SECOND);
});
