/*
 * Cuts the link at chosen or random moments of play and checks that the player ends up with
 * neither more nor less than is due. A journey plans a cut, plays or waits until the client is
 * offline, and hands over to the outage helper, which restores the link and compares the goods.
 * After that the journey makes its own check on the server: the ledger of paid bosses, or a purse
 * counted before and after. The ledger has to be added to the sandbox before the player logs in.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { SamplePack } from "@sandbox/content/shop/samplePacks";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { profileOf } from "@sandbox/server/core/player/profile";
import { DAY, type Player } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import type { JourneySandbox } from "@tests/driver/JourneySandbox";
import type { Cut } from "@tests/driver/page/link";
import { Newcomer } from "@tests/guide/Newcomer";
import type { Sight } from "@tests/guide/newcomer.scope";
import { chapterOf } from "@tests/support/steps";
import { Currency } from "@/core/goods/currencies";
import { GoodsPush } from "@/core/goods/protocol";
import { LinkRequest } from "@/core/net/wire";
import { PlayerPush } from "@/core/player/protocol";
import { sequence } from "@/core/utils/lists";
import { TaskRequest } from "@/guide/task/protocol";
import { mainBossId } from "@/guide/task/rules";
import { BossRequest } from "@/pve/boss/protocol";
import { PackRequest } from "@/shop/packs/protocol";
import { HangupPush, HangupRequest } from "@/world/drops/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { bossesPaid, ledger } from "./links/ledger";
import { Outages } from "./links/Outages";
import { expectSameAsServer } from "./sameAsServer";
import { report, size } from "./soak";

/** Sent all the time, whatever the player does. */
const CHATTER = [LinkRequest.hello, LinkRequest.ping, HangupRequest.drops, HangupRequest.collect];
/** The request is lost; it is committed and none of its pushes arrive; or only the first of them do. */
const FATES = [undefined, 0, 0, 1, 2, 3];
const SHOW_OF_A_DROP = "GoodsAwardAvatarFrame";
/**
 * After three cuts in one task the newcomer is left in peace there, so that the story moves on.
 */
const CUTS_PER_TASK = 3;
const WATCH_MS = 2000;
const PATIENCE_MS = 2 * 60_000;

/**
 * The keys end up in failure messages and in the report. The order matters, as ci plays just the
 * first two.
 */
const BOSS_CUTS: Record<string, Cut> = {
  "as a boss appears": { at: "push", only: [MapPush.nodes] },
  "before a boss's reward is heard of": { at: "push", only: [MapPush.result] },
  "at the first blow": { at: "request", only: [MapRequest.attack], pushesAfter: 0 },
  "at the call of a boss": { at: "request", only: [BossRequest.mainBoss] },
  "in the pushes of a boss's reward": { at: "push", only: [MapPush.result], pushesAfter: 1 },
  "before a task's reward is heard of": { at: "request", only: [TaskRequest.complete], pushesAfter: 0 },
};

async function keepLedger(sandbox: JourneySandbox): Promise<void> {
  // The restart is what brings the feature into the sandbox, so it has to be added first.
  sandbox.extraFeatures.ledger = ledger;
  await sandbox.restart();
}

async function expectEachBossPaidOnce(game: Game, firstChapter: number): Promise<void> {
  // One boss for each chapter left behind: from chapter 6 to 8 these are the bosses of 6 and 7.
  // The lists are compared whole, so a boss that paid twice, not at all or out of order fails.
  const gained = sequence((await chapterOf(game)) - firstChapter, firstChapter);
  expect(await game.onServer((player) => bossesPaid.of(player).mapIds)).toEqual(gained.map(mainBossId));
}

/** Nobody touches the screen, but to end the show of a rare drop. The tasks between two bosses are passed over. */
async function watchUntil(game: Game, goal: string, isReached: () => Promise<boolean>): Promise<void> {
  await journey.step(`watches until ${goal}`, async () => {
    for (let waited = 0; !(await isReached()); waited += WATCH_MS) {
      // The goal is looked at before the time, so one reached in the last wait still counts. With
      // steps of two seconds that makes 61 waits.
      if (waited > PATIENCE_MS) throw new Error(`Never ${goal}: ${(await game.texts()).join(" | ")}`);
      await game.idle(WATCH_MS);
      // Offline there is no server to take the command, so only the goal is looked at again.
      if (!(await game.isOnline())) continue;
      await game.gm("bosstask");
      if (await game.sees(SHOW_OF_A_DROP)) await game.tap({ x: 6, y: 480 });
    }
  });
}

journey("a newcomer gets through guides and bosses, wherever the link is cut", async ({ game, sandbox }) => {
  await keepLedger(sandbox);
  const fromTheOpening = size({ ci: {}, soak: { stories: true, handover: { newbie: 0 } } });
  await game.login("ann", { hangup: true, popups: true, guides: true, ...fromTheOpening });
  const outages = new Outages(game, sandbox);
  const { chance } = outages;
  const ann = new Newcomer(game, () => sandbox.time);
  const look = () => game.peek(({ glance }) => glance());
  // The fight goes before the guide where both apply. Comparing with undefined keeps a hero with
  // no life left in the fight.
  const momentOf = ({ arrow, isGuided, lifeInFight }: Sight) =>
    lifeInFight !== undefined ? "in a boss fight" : arrow || isGuided ? "in a guide" : "on the road";
  // Drawn anew for each sight that is tested: on the road the soak run cuts at about one sight in
  // fifty.
  const odds = { "in a boss fight": 0.3, "in a guide": 0.5, "on the road": size({ ci: 0.3, soak: 0.02 }) };
  const cutTasks: number[] = [];
  const isSpared = (tid: number) => cutTasks.filter((other) => other === tid).length >= CUTS_PER_TASK;

  while (outages.count < size({ ci: 2, soak: 60 })) {
    // A spared task is ruled out first and uses up no draw.
    await ann.playUntil("a bad moment", (sight) => !isSpared(sight.task.tid) && chance.next() < odds[momentOf(sight)]);
    const before = await look();
    cutTasks.push(before.task.tid);
    const isBrief = chance.next() < 0.5;
    // The chatter is excepted, or it would nearly always be the request that is hit, whatever the
    // player was doing.
    const atRequest: Cut = { at: "request", except: CHATTER, pushesAfter: chance.pick(FATES), isBrief };
    const atReward: Cut = { at: "push", only: [MapPush.result, PlayerPush.info, GoodsPush.gained], isBrief };
    // Undefined drops the link at once. The request stands twice, so half of the cuts strike there
    // and a quarter at a reward.
    const cut = chance.pick([undefined, atRequest, atRequest, atReward]);
    await (cut ? game.planCut(cut) : game.dropLink({ isBrief }));
    // A planned cut may strike well after it was planned, so the outage is filed under the last
    // sight that was still online.
    let last = before;
    await ann
      .playUntil("the cut", (sight) => {
        if (sight.isOnline) last = sight;
        return !sight.isOnline;
      })
      .catch(async (error) => {
        // The notice has come between the finger and its target.
        if (await game.isOnline()) throw error;
      });
    await outages.sitOut(momentOf(last));
    await expectEachBossPaidOnce(game, 1);
  }

  const reached = await chapterOf(game);
  // Shows that the story still goes on after the last cut, and ends outside a guide.
  await ann.playUntil("the next chapter", ({ chapter, isGuided }) => chapter > reached && !isGuided);
  // The chapter is won before the result has closed.
  await game.until(() => game.peek(({ App }) => !App.campaign.isMainBoss));
  await expectEachBossPaidOnce(game, 1);
  outages.report("Newcomer");
  report({ name: "Newcomer: chapter reached", value: await chapterOf(game), unit: "" });
  await expectSameAsServer(game);
});

journey("what the server sends again on a new link is not presented as news", async ({ game }) => {
  await game.login("veteran", { popups: true });
  await game.idle(WATCH_MS);
  const overlays = () => game.peek(({ device }) => device.crowd().overlays);
  const before = await overlays();
  // The overlays were counted after the login had come to rest, so one that the new link adds
  // makes the numbers differ.
  await game.dropLink();
  await game.restoreLink();
  await game.advance(1000);
  expect(await overlays(), (await game.texts()).join(" | ")).toBe(before);
});

journey("the automatic tasks go on by themselves after every cut", async ({ game, sandbox }) => {
  await keepLedger(sandbox);
  await game.login("veteran");
  const firstChapter = 6;
  await game.gm(`chapter ${firstChapter}`);
  await game.gm("bosstask");
  const outages = new Outages(game, sandbox);
  await game.tap("autoTaskBtn");
  await game.tap("确定");

  const cuts = Object.entries(BOSS_CUTS);
  // In the soak run that is 18 rounds, each of the six cuts three times.
  const rounds = size({ ci: cuts.slice(0, 2), soak: [...cuts, ...cuts, ...cuts] });
  for (const [round, [moment, cut]] of rounds.entries()) {
    // Every other cut is brief, beginning with the first.
    await game.planCut({ ...cut, isBrief: round % 2 === 0 });
    await watchUntil(game, `cut ${moment}`, async () => !(await game.isOnline()));
    await outages.sitOut(moment);
    await expectEachBossPaidOnce(game, firstChapter);
  }

  const reached = await chapterOf(game);
  await watchUntil(game, "in the next chapter", async () => (await chapterOf(game)) > reached);
  await expectEachBossPaidOnce(game, firstChapter);
  outages.report("Automatic tasks");
});

/**
 * Runs on the server, so it shows what is stored there and not what the client believes.
 */
const purse = (player: Player) => ({
  points: countOf(player, Currency.point),
  gold: countOf(player, Currency.gold),
  chests: countOf(player, SampleGoods.travelChest),
  yuan: profileOf(player).charge,
});
type Purse = ReturnType<typeof purse>;

const PURCHASES: { name: string; pack: number; isOrdered: boolean; applied(before: Purse): Purse }[] = [
  {
    name: "for points",
    pack: SamplePack.dailyGold,
    isOrdered: false,
    // From 1000 points and no gold this gives 980 points and 50,000 gold.
    applied: (before) => ({ ...before, points: before.points - 20, gold: before.gold + 50_000 }),
  },
  {
    name: "for money",
    pack: SamplePack.dailyChests,
    isOrdered: true,
    applied: (before) => ({ ...before, points: before.points + 60, chests: before.chests + 3, yuan: before.yuan + 6 }),
  },
];

journey("a purchase that is cut off is charged and delivered once, or not at all", async ({ game, sandbox }) => {
  await game.login("ann");
  await game.gm("chapter 30");
  await game.gm(`give ${Currency.point} 1000`);
  const outages = new Outages(game, sandbox);
  let payments = 0;
  // Each dialog stands for one payment. Without an answer it would hold up the page.
  game.page.on("dialog", (dialog) => {
    payments++;
    void dialog.accept();
  });

  const fates = size({ ci: [0], soak: [...FATES, ...FATES] });
  // Every fate meets both purchases: 24 cases in the soak run, two in ci.
  const cases = fates.flatMap((pushesAfter) => PURCHASES.map((purchase) => ({ ...purchase, pushesAfter })));
  for (const { name, pack, isOrdered, applied, pushesAfter } of cases) {
    const buy = () =>
      game.evaluate(({ DirectBuyMsgProxy }, tid) => DirectBuyMsgProxy.buyGoodPackageWithTicket(tid), pack);
    // A new day for each case, so that the purchases of earlier ones do not count against a daily
    // pack.
    await game.skip(DAY);
    const before = await game.onServer(purse);
    payments = 0;

    await game.planCut({ at: "request", only: [PackRequest.buy], pushesAfter });
    await buy();
    // An impatient second tap, which must not be replayed.
    await buy();
    await outages.sitOut(`in a purchase ${name}`);

    // An order counts as bought once its payment was accepted, whatever became of the request. A
    // purchase for points fails only if the request itself was lost; with 0 pushes it is
    // committed, though the client hears nothing.
    const isBought = isOrdered ? payments > 0 : pushesAfter !== undefined;
    expect(await game.onServer(purse), `${name}, ${pushesAfter} pushes`).toEqual(isBought ? applied(before) : before);
    // What was lost can be bought again on the new link, so each case ends with exactly one
    // purchase applied.
    if (!isBought) await buy();
    await expect.poll(() => game.onServer(purse)).toEqual(applied(before));
  }
  outages.report("Purchases");
});

journey("the loot that the hero picks up while the link is down is paid when it is back", async ({ game, sandbox }) => {
  await game.login("ann", { hangup: true });
  await game.gm("bosstask");
  // Without a number of pushes the request never reaches the server, so the loot is still unpaid
  // when the purse is counted.
  await game.planCut({ at: "request", only: [HangupRequest.collect] });
  await game.until(async () => !(await game.isOnline()));
  const [loot] = (await game.pushes(HangupPush.drops)).flat();
  const before = await game.onServer(purse);

  // Restarted while the link is down, so it is a freshly started server that has to pay.
  await sandbox.restart();
  await game.restoreLink();
  // An exact sum, so loot paid twice fails as well. Had no loot been pushed, the sum would be NaN
  // and fail too.
  expect((await game.onServer(purse)).gold).toBe(before.gold + Number(loot?.count));
});
