import { DAY, HOUR } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { allPeople, cardOf, findPerson, residents } from "./people";
import { RESIDENTS } from "./Resident";

it("peoples the server with the same strangers every time, who come and go and grow", async () => {
  const server = await startTestServer();
  const cards = () => server.inWorld((world) => residents(world).map(cardOf));
  const first = cards();
  expect(new Set(first.map(({ name }) => name)).size).toBe(RESIDENTS);
  expect(first.filter(({ on }) => on).length).toBeGreaterThan(RESIDENTS / 10);
  expect(first.filter(({ on }) => !on).length).toBeGreaterThan(RESIDENTS / 10);

  await server.restart();
  expect(cards()).toEqual(first);

  server.advance(12 * HOUR);
  expect(cards().map(({ on }) => on)).not.toEqual(first.map(({ on }) => on));
  server.advance(30 * DAY);
  expect(cards().every(({ cap }, index) => cap > (first[index]?.cap ?? Infinity))).toBe(true);
});

it("lists accounts among them as themselves", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.logout();
  server.advance(HOUR);
  server.inWorld((world) => {
    expect(allPeople(world)).toHaveLength(RESIDENTS + 1);
    const player = findPerson(world, ann.id);
    expect(player && cardOf(player)).toMatchObject({ uid: ann.id, name: "ann", on: 0 });
    expect(player && cardOf(player).offlinetime).toBe(Math.floor((world.now - HOUR) / 1000));
    expect(findPerson(world, 404)).toBeUndefined();
  });
});
