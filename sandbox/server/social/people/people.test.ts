/*
 * Checks the residents who fill the server and the list that joins them with real accounts. Their
 * state follows from their ids and the server's clock, so the tests can restart the server, move
 * the clock or ask for progress at a later time and still know what to expect. The bounds on
 * numbers online and on power are loose, and guard the balance of the population rather than exact
 * values.
 */
import { DAY, HOUR } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { topRebirth } from "@/core/player/rebirth";
import { StringConst } from "@/core/utils/StringConst";
import { residentPairs } from "../../couple/coupleBoard";
import { allPeople, cardOf, findPerson, type Person, residents } from "./people";
import { powerAtChapter } from "./progress";
import { RESIDENTS } from "./Resident";

it("peoples the server with the same strangers every time, who come and go and grow", async () => {
  const server = await startTestServer();
  const cards = () => server.inWorld((world) => residents(world).map(cardOf));
  const first = cards();
  // A set drops duplicates, so its size equals the number of residents only if no two share a
  // name.
  expect(new Set(first.map(({ name }) => name)).size).toBe(RESIDENTS);
  // With 120 residents, more than 6 must be online at the start and more than 12 away.
  expect(first.filter(({ on }) => on).length).toBeGreaterThan(RESIDENTS / 20);
  expect(first.filter(({ on }) => !on).length).toBeGreaterThan(RESIDENTS / 10);

  await server.restart();
  // Even the online marks must agree, as the restart leaves nothing to be drawn anew.
  expect(cards()).toEqual(first);

  server.advance(12 * HOUR);
  expect(cards().filter(({ on }) => on).length).toBeGreaterThan(RESIDENTS / 3);
  server.advance(30 * DAY);
  // A missing first card counts as infinite power, so it fails the check instead of passing
  // unnoticed.
  expect(cards().every(({ cap }, index) => cap > (first[index]?.cap ?? Infinity))).toBe(true);
});

/** What somebody has after 24 days who comes for 20 minutes on each, and leaves nothing out. */
const THOROUGH = { days: 24, power: 3_500_000, rebirth: 48 };

it("has people to chase after a month, and after a year some for newcomers and veterans alike", async () => {
  const server = await startTestServer();
  const powersAfter = (days: number) =>
    server.inWorld((world) =>
      residents(world).map((resident) => resident.progressAt(world.openedAt + days * DAY).power),
    );
  expect(powersAfter(THOROUGH.days).filter((power) => power > THOROUGH.power).length).toBeGreaterThan(3);
  const afterAYear = powersAfter(365);
  expect(afterAYear.filter((power) => power < powerAtChapter(45)).length).toBeGreaterThan(5);
  expect(Math.max(...afterAYear)).toBeLessThan(2 * powerAtChapter(500));

  const rebirthsAfter = (days: number) =>
    server.inWorld((world) =>
      residents(world).map((resident) => resident.progressAt(world.openedAt + days * DAY).rebirth),
    );
  expect(Math.max(...rebirthsAfter(THOROUGH.days))).toBeGreaterThan(THOROUGH.rebirth);
  // The year's best must reach the highest rebirth exactly, and not go beyond it.
  expect(Math.max(...rebirthsAfter(365))).toBe(topRebirth());
});

it("couples no two of a family, and lets nobody boast of what he has not done", async () => {
  const server = await startTestServer();
  // Finds the family name that begins the full name. Two partners without a known one would both
  // give undefined and fail the check.
  const familyOf = ({ name }: Person) => StringConst.NAME_FRONT.find((family) => name.startsWith(family));
  server.inWorld((world) => {
    for (const [first, second] of residentPairs(world)) expect(familyOf(first)).not.toBe(familyOf(second));
    const worn = residents(world).map((person) => TemplateManager.getAppellTempById(cardOf(person).apid)?.name);
    expect(worn).toContain("初入仙途");
    // That of ten millions of power.
    expect(worn).not.toContain("威震八荒");
  });
});

it("offers newcomers no name that a resident has", async () => {
  const server = await startTestServer();
  const offered = [...StringConst.NAME_BOY, ...StringConst.NAME_GIRL];
  const names = server.inWorld((world) => residents(world).map(({ name }) => name));
  // Compares endings, so a resident's name clashes with an offered given name whatever family name
  // stands before it.
  expect(names.filter((name) => offered.some((given) => name.endsWith(given)))).toEqual([]);
});

it("lists accounts among them as themselves", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.logout();
  // The hour makes the time of logout differ from the present, so `offlinetime` must hold the
  // moment of leaving.
  server.advance(HOUR);
  server.inWorld((world) => {
    // 120 residents and ann make 121.
    expect(allPeople(world)).toHaveLength(RESIDENTS + 1);
    const player = findPerson(world, ann.id);
    expect(player && cardOf(player)).toMatchObject({ uid: ann.id, name: "ann", on: 0 });
    expect(player && cardOf(player).offlinetime).toBe(Math.floor((world.now - HOUR) / 1000));
    // 404 is neither a resident's id nor an account's, so the search gives undefined instead of
    // asking the world for a player.
    expect(findPerson(world, 404)).toBeUndefined();
  });
});
