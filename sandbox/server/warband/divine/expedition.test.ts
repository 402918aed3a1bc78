/*
 * Drives the expedition from the outside: logged-in test clients send requests, and the checks
 * read the last push each got or the refusal that an attempt hands back. Where play would take too
 * long, a test writes the band's climb or a player's companions straight into the server's records
 * through onServer. Such writes push nothing, so clients see them after the next blow, claim or
 * passing of time. Blows have random strength, so the tests set a boss's life to something tiny or
 * huge rather than count on a certain damage. Most begin with startExpedition, and those about a
 * season's end call endSeason before they advance the clock.
 */
import { DIVINE_CHAPTER } from "@sandbox/content/warband/chapters";
import { DAY, found, HOUR, type Player } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it, onTestFinished } from "vitest";
import { costOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { CommonPush } from "@/core/common/protocol";
import { ConfigManager } from "@/core/config/ConfigManager";
import type { TaskTemp, TriggerEventTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { EVENT_DONE, EVENT_OPEN } from "@/pve/events/protocol";
import { ShikigamiRequest } from "@/shikigami/model/protocol";
import { MailPush } from "@/social/mail/protocol";
import { RankType } from "@/social/ranks/RankType";
import { BEAST_EXP } from "@/warband/beast/rules";
import { MINING_EVENT, MiningOp, MiningRequest } from "@/warband/divine/area/protocol";
import { suitsMine } from "@/warband/divine/area/rules";
import { bestFighters, bestLineUp, fightPlaces } from "@/warband/divine/fighters";
import { allPositions, eventsAt, FIRST_POSITION, nextPosition, positionOf } from "@/warband/divine/positions";
import { DivineOp, DivinePush, DivineRequest, FighterKind, LINE_UP, LineUpOp } from "@/warband/divine/protocol";
import { DAILY_CHALLENGES } from "@/warband/divine/rules";
import { seasonDays } from "@/warband/model/rules";
import { countOf, give } from "../../core/goods/inventory";
import { taskClaimed } from "../../guide/tasks/taskBook";
import { triggerEvents } from "../../pve/events";
import { shikigami } from "../../shikigami/shikigami";
import { residents } from "../../social/people/people";
import { allBands, type Band, bandOf, createBand, isFull } from "../bands";
import { admit, part, settle } from "../membership";
import { scoreIn } from "../season";
import { barracksOf } from "./barracks";
import { climbOf, eventTemp, preyOf, wound } from "./climb";

const { Replace, Add } = LineUpOp;

/** Ann leads a band with Bob in it. Both have companions. */
async function startExpedition() {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  // Looks Ann up by her id in the world of whoever is passed in, so Bob can use it too while he is
  // being admitted.
  const bandOfAnn = ({ world }: Player) => found(bandOf(world.player(ann.id)), "no band");
  for (const client of [ann, bob]) {
    client.onServer((player) => {
      player.runGmCommand("unlock");
      // The keys are companion ids, the same that go into a line-up. Companion 3 is missing, and
      // the refusals of 3 as "not owned" rest on that.
      Object.assign(shikigami.of(player).upstarInfo, { 1: 2, 2: 2, 8: 1 });
    });
  }
  // Ann's band must exist before Bob's turn, as bandOfAnn throws when it finds none.
  ann.onServer((player) => settle(createBand(player.world, "新队", player), player));
  bob.onServer((player) => admit(bandOfAnn(player), player));
  // Puts a new record in place of the boss's old one, so earlier attacks are lost as well. Having
  // a record with life left is also what makes a boss count as begun for the residents. The life
  // isn't held to the boss's full bar.
  const setLife = (boss: number, life: number) =>
    ann.onServer((player) => {
      climbOf(player.world, bandOfAnn(player)).bosses[boss] = { life, attacks: [] };
    });
  return { server, ann, bob, setLife };
}

/** From now on a season lasts a day. */
function endSeason(): void {
  // Read before the override, or the clean-up would put the one day back instead of the usual
  // length. The configuration is a shared instance, so without the clean-up later tests would have
  // short seasons too.
  const days = seasonDays();
  ConfigManager.instance.override({ FIGHT_TEAM_RANK_DURATION_DAY: 1 });
  onTestFinished(() => ConfigManager.instance.override({ FIGHT_TEAM_RANK_DURATION_DAY: days }));
}

it("lets a band's members wear a boss down together, and each claim what it leaves once", async () => {
  const { ann, bob, setLife } = await startExpedition();
  const [boss = 0] = eventsAt(FIRST_POSITION);
  // No line-up has been sent yet, so the battle must be refused.
  expect(ann.attempt(DivineRequest.battle, 0, boss, LINE_UP)).toBeDefined();
  for (const client of [ann, bob]) {
    // Replace sets the whole list and Add puts one more behind it, hence [1, 2, 8].
    client.send(DivineRequest.lineUp, Replace, LINE_UP, 0, { [FighterKind.Companion]: [1, 2] });
    client.send(DivineRequest.lineUp, Add, LINE_UP, FighterKind.Companion, 8);
    expect(client.last(DivinePush.lineUp)).toEqual({ [FighterKind.Companion]: [1, 2, 8] });
  }

  ann.send(DivineRequest.battle, 0, boss, LINE_UP);
  // Read from Bob's client although Ann struck: wound sends the band's state to every member
  // online. Both figures come from perMille with the same life left and the same full life, so
  // they must agree.
  const wounded = bob.last(CommonPush.triggerEvents)?.[boss];
  expect(wounded).toMatchObject({ state: EVENT_OPEN, damage: [{ uid: ann.id }] });
  expect(wounded?.nhp).toBe(ann.last(DivinePush.battle)?.nhp);

  // A blow deals at least 1, however weak or unlucky, so with 1 life left the first one that Bob's
  // legion lands fells the boss.
  setLife(boss, 1);
  bob.send(DivineRequest.battle, 0, boss, LINE_UP);
  expect(bob.last(DivinePush.battle)?.nhp).toBe(0);
  const next = positionOf(1, 1, 2);
  const [nextBoss = 0] = eventsAt(next);
  for (const client of [ann, bob]) {
    expect(client.last(DivinePush.band)).toEqual({ layer: next });
    // Nobody has struck the next boss, so it has no record. preyOf then answers its full life,
    // which perMille turns into 1000.
    expect(client.last(CommonPush.triggerEvents)).toMatchObject({
      [boss]: { state: EVENT_DONE, nhp: 0 },
      [nextBoss]: { state: EVENT_OPEN, nhp: 1000 },
    });
    // Ann is paid too, though Bob struck the last blow: a fall leaves a reward with each member
    // who is no resident. The claim empties that list, so a second one is refused.
    const food = client.onServer((player) => countOf(player, BEAST_EXP));
    client.send(DivineRequest.expedition, DivineOp.ClaimRewards, 0, 0);
    expect(client.onServer((player) => countOf(player, BEAST_EXP))).toBeGreaterThan(food);
    expect(client.attempt(DivineRequest.expedition, DivineOp.ClaimRewards, 0, 0)).toContain("nothing to claim");
  }
  // A fallen boss can't be struck again, nor one beyond the top line.
  expect(ann.attempt(DivineRequest.battle, 0, boss, LINE_UP)).toBeDefined();
  expect(ann.attempt(DivineRequest.battle, 0, eventsAt(positionOf(1, 1, 3))[0] ?? 0, LINE_UP)).toContain("reach");
});

it("is begun on the first day by companions whom the main tasks alone have brought", async () => {
  const { ann } = await startExpedition();
  // A task without a chapter counts as chapter 0 and so is included.
  const isMain = ({ tt, chapter = 0 }: TaskTemp) => tt === TaskType.Main && chapter < DIVINE_CHAPTER;
  const cards = rowsOf(FighterKind.Companion);
  ann.onServer((player) => {
    // Takes away the companions that startExpedition gave, so that the fighters come from the
    // tasks' rewards alone.
    shikigami.of(player).upstarInfo = {};
    for (const task of TemplateManager.getRows("tasktemp").filter(isMain)) {
      // Keeps just the goods in which some companion's cost is paid.
      const paid = parseGoodsList(task.reward).filter(({ tid }) => cards.some((card) => costOf(card).tid === tid));
      give(player, paid, GoodsReason.Reward);
      taskClaimed.emit(player, task);
    }
  });
  // Tried for every companion, whether or not the goods suffice. With attempt a refusal is merely
  // returned, and here it is ignored.
  for (const { sonType } of cards) ann.attempt(ShikigamiRequest.star, sonType);
  const fighters = ann.onServer((player) => bestFighters(FighterKind.Companion, barracksOf(player)));
  ann.send(DivineRequest.lineUp, Replace, LINE_UP, 0, { [FighterKind.Companion]: fighters });

  const [boss = 0] = eventsAt(FIRST_POSITION);
  const hasFallen = () => ann.last(DivinePush.battle)?.nhp === 0;
  // The boss keeps its wounds between fights, so the damage of the day's challenges adds up. The
  // loop ends at its fall because a further battle against it would be refused.
  for (let fight = 0; fight < DAILY_CHALLENGES && !hasFallen(); fight++) {
    ann.send(DivineRequest.battle, 0, boss, LINE_UP);
  }
  expect(hasFallen()).toBe(true);
});

it("gives each player a few challenges a day, and the band a fresh start with every season", async () => {
  const { server, ann, bob, setLife } = await startExpedition();
  const [boss = 0] = eventsAt(FIRST_POSITION);
  ann.send(DivineRequest.lineUp, Replace, LINE_UP, 0, { [FighterKind.Companion]: [1] });
  // Far more life than these fights can take, so the boss outlasts them. Counting from 1 leaves
  // one challenge over, which then fells it at 1 life.
  setLife(boss, 1e9);
  for (let fight = 1; fight < DAILY_CHALLENGES; fight++) ann.send(DivineRequest.battle, 0, boss, LINE_UP);
  setLife(boss, 1);
  ann.send(DivineRequest.battle, 0, boss, LINE_UP);
  expect(ann.last(DivinePush.own)).toMatchObject({ point: 0, reward: [{ eid: boss, name: "ann" }] });
  const [next = 0] = eventsAt(positionOf(1, 1, 2));
  // The fall has opened the second line, so this boss is within reach. What is lacking is a
  // challenge, as the points stand at 0.
  expect(ann.attempt(DivineRequest.battle, 0, next, LINE_UP)).toBeDefined();

  endSeason();
  // One step passes both the end of the day and that of the season: the challenges are filled up,
  // the unclaimed spoils go out by mail and the climb starts at the first line. Bob gets a letter
  // without having fought.
  server.advance(DAY);
  const letters = (client: typeof ann) => client.pushes(MailPush.some).flat();
  for (const client of [ann, bob]) {
    expect(letters(client).filter(({ key }) => key === "divine_spoils")).toHaveLength(1);
    expect(client.last(DivinePush.own)).toMatchObject({ point: DAILY_CHALLENGES, reward: [] });
    expect(client.last(DivinePush.band)).toEqual({ layer: FIRST_POSITION });
  }
});

it("has residents of the band strike a boss that a player has begun on", async () => {
  const { server, ann, setLife } = await startExpedition();
  const [boss = 0] = eventsAt(FIRST_POSITION);
  const helper = ann.onServer((player) => {
    const resident = found(
      residents(player.world).find((person) => !bandOf(person)),
      "nobody to help",
    );
    admit(found(bandOf(player), "no band"), resident);
    return resident.id;
  });
  const attacks = () => ann.last(CommonPush.triggerEvents)?.[boss]?.damage ?? [];
  server.advance(3 * DAY);
  // Without a record the boss's life counts as 0 for aidAgainstBoss, which then finds nothing to
  // strike. The setLife below makes the record and so lets the residents begin.
  expect(attacks()).toEqual([]);
  setLife(boss, 1e6);
  server.advance(3 * DAY);
  expect(attacks().map(({ uid }) => uid)).toContain(helper);
});

it("lets a player go on from where the residents' band that he joins has come", async () => {
  const { server, ann, bob } = await startExpedition();
  // Gives the bands made up of residents alone several days to climb. Ann's band has players in it
  // and is passed over.
  server.advance(6 * DAY);
  const place = (band: Band) => ann.onServer(({ world }) => scoreIn(world, band, RankType.DIVINEXP_RANK));
  const band = bob.onServer((player) => {
    // Bob has to leave Ann's band before another can admit him.
    part(found(bandOf(player), "no band"), player);
    const hasClimbed = (each: Band) => scoreIn(player.world, each, RankType.DIVINEXP_RANK) > FIRST_POSITION;
    const joined = found(
      allBands(player.world).find((each) => !isFull(each) && hasClimbed(each)),
      "no band has room",
    );
    admit(joined, player);
    return joined;
  });
  const reached = place(band);
  expect(bob.last(DivinePush.band)).toEqual({ layer: nextPosition(reached) });
  const [boss = 0] = eventsAt(FIRST_POSITION);
  // Residents pass lines without striking the bosses there, so the first one is still unhurt and
  // open far below the band's layer.
  expect(bob.last(CommonPush.triggerEvents)?.[boss]).toMatchObject({ state: EVENT_OPEN });
  bob.onServer((player) => wound(player, band, found(eventTemp(boss), "no boss"), 0));
  expect(bob.last(DivinePush.own)?.reward).toHaveLength(1);
  // The fallen boss's line is not the band's top line, so openNext returns at once. The reward is
  // paid, but the band gets no further.
  expect(place(band)).toBe(reached);
});

it("remembers what each member has taken from a boss, however often others strike it", async () => {
  const { ann, bob } = await startExpedition();
  const [boss = 0] = eventsAt(FIRST_POSITION);
  const strike = (client: typeof ann, times: number) =>
    client.onServer((player) => {
      const temp = found(eventTemp(boss), "no boss");
      const band = found(bandOf(player), "no band");
      // The life is read anew before each blow, so that each takes exactly 1.
      for (let i = 0; i < times; i++) wound(player, band, temp, preyOf(climbOf(player.world, band), temp).life - 1);
    });
  strike(ann, 2);
  strike(bob, 50);
  strike(ann, 1);
  // Ann's two blows bring her total to 2. After Bob's 50 the latest 20 are all his, yet her last
  // one is kept because it carries that total. Her third blow adds 1 and gives 3; had it been
  // dropped, the sum would start again at 1.
  expect(ann.last(CommonPush.triggerEvents)?.[boss]?.damage?.at(-1)).toMatchObject({ uid: ann.id, d: 1, ed: 3 });
});

it("isn't held up by a chest that the player has taken with another band", async () => {
  const { ann, setLife } = await startExpedition();
  const [beforeChest, atChest, beyond] = [3, 4, 5].map((line) => positionOf(1, 1, line));
  const [boss = 0] = eventsAt(beforeChest ?? 0);
  const [chest = 0] = eventsAt(atChest ?? 0);
  ann.onServer((player) => {
    // Finds are recorded per player and not per band, so this stands for a chest taken elsewhere.
    triggerEvents.of(player)[chest] = { state: EVENT_DONE };
    climbOf(player.world, found(bandOf(player), "no band")).layer = beforeChest ?? 0;
  });
  setLife(boss, 1);
  ann.send(DivineRequest.lineUp, Replace, LINE_UP, 0, { [FighterKind.Companion]: [1] });
  ann.send(DivineRequest.battle, 0, boss, LINE_UP);
  expect(ann.last(DivinePush.band)).toEqual({ layer: beyond });
});

it("leaves the strongest of the player's own choice in the places that the best do not fill", async () => {
  const { ann } = await startExpedition();
  const cards = rowsOf(FighterKind.Companion);
  const isElite = ({ qua = 0 }: UpgradeTemp) => qua >= 6;
  const [weak = 0, strong = 0] = cards.filter((card) => !isElite(card)).map(({ sonType }) => sonType);
  const [best, lineUp] = ann.onServer((player) => {
    const places = fightPlaces(FighterKind.Companion, barracksOf(player)).length;
    // One elite fewer than there are places, so exactly one place is left to the player's own
    // choice.
    const elite = cards.filter(isElite).slice(0, places - 1);
    const stars = elite.map(({ sonType }) => [sonType, 1]);
    shikigami.of(player).upstarInfo = { ...Object.fromEntries(stars), [weak]: 1, [strong]: 5 };
    // Read again, now that the companions have been replaced.
    const barracks = barracksOf(player);
    return [bestFighters(FighterKind.Companion, barracks), bestLineUp(FighterKind.Companion, barracks, [weak, strong])];
  });
  // With 5 against the elites' 1, the strong one is still not among the best. It comes in through
  // the player's choice, ahead of the weak one, which finds no place left.
  expect(best).not.toContain(strong);
  expect(lineUp).toEqual([...best, strong]);
});

it("refuses fighters that the player doesn't have, and more than there are places", async () => {
  const { ann } = await startExpedition();
  const replace = (fighters: number[]) =>
    ann.attempt(DivineRequest.lineUp, Replace, LINE_UP, 0, { [FighterKind.Companion]: fighters });
  expect(replace([3])).toContain("not owned");
  expect(replace([1, 1])).toContain("one place");
  expect(ann.attempt(DivineRequest.lineUp, Add, LINE_UP, FighterKind.Athena, 1)).toContain("not owned");
});

it("asks of no mine more companions than there are", async () => {
  await startTestServer();
  const mines = allPositions()
    .flatMap(eventsAt)
    .flatMap((id) => eventTemp(id) ?? [])
    .filter(({ type }) => type === MINING_EVENT);
  const minersFor = (mine: TriggerEventTemp) =>
    rowsOf(FighterKind.Companion).filter((row) => suitsMine(row.sonType, mine));
  // Without any mines the check below would pass on an empty list and prove nothing.
  expect(mines.length).toBeGreaterThan(0);
  // Counts all companions in the tables, owned or not. Comparing with an empty list makes a
  // failure show which mines ask too much.
  expect(mines.filter((mine) => minersFor(mine).length < (mine.p5 ?? 0))).toEqual([]);
});

it("lets one mine at a time be worked, pays for it once, and mails what a season's end cuts off", async () => {
  const { server, ann, bob } = await startExpedition();
  const line = positionOf(1, 1, 2);
  ann.onServer((player) => {
    // Moves the layer alone. A player's finds are opened by openFinds, which runs when the band's
    // state is sent.
    climbOf(player.world, found(bandOf(player), "no band")).layer = line;
  });
  server.advance(DAY);
  const [, mine = 0] = eventsAt(line);
  const { operate } = MiningRequest;
  expect(ann.attempt(operate, MiningOp.Send, mine, [1])).toContain("right number");
  expect(ann.attempt(operate, MiningOp.Send, mine, [1, 3])).toContain("not fit");
  for (const client of [ann, bob]) client.send(operate, MiningOp.Send, mine, [1, 2]);
  expect(ann.last(DivinePush.own)).toEqual({ meid: mine });
  expect(ann.attempt(operate, MiningOp.Send, mine, [1, 2])).toContain("one mine");
  expect(ann.attempt(operate, MiningOp.Claim, mine)).toContain("not finished");

  // Counts the pushes that mention the mine, so that the check after eight hours shows the news of
  // its end arriving exactly once.
  const toldOfMine = () => ann.pushes(CommonPush.triggerEvents).filter((events) => events[mine]).length;
  const before = toldOfMine();
  server.advance(8 * HOUR);
  expect(toldOfMine()).toBe(before + 1);
  ann.send(operate, MiningOp.Claim, mine);
  expect(ann.attempt(operate, MiningOp.Claim, mine)).toContain("no open mine");
  // Ann's claim opens the third line for Bob as well, though the boss on the second still stands:
  // any one event of the top line is enough.
  expect(bob.last(DivinePush.band)).toEqual({ layer: positionOf(1, 1, 3) });

  endSeason();
  server.advance(DAY);
  const mined = (client: typeof ann) =>
    client
      .pushes(MailPush.some)
      .flat()
      .filter(({ key }) => key === "divine_mine");
  // Bob has not claimed, so his mine is still noted when the season closes and its yield is
  // mailed. Ann has had hers, and a letter would pay her twice.
  expect(mined(bob)).toHaveLength(1);
  expect(mined(ann)).toHaveLength(0);
  expect(bob.last(CommonPush.triggerEvents)?.[mine]).toBeUndefined();
});
