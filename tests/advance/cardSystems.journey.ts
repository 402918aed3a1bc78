/*
 * Walks the card systems through the page as a player would, and compares what the page shows with
 * what the server stores. Most journeys log in a veteran and then open one system's frame after
 * another in the same game, so an earlier system's changes to goods and power are still there for
 * the next. Taps drive the page, while server calls prepare goods and read records back. What a
 * system supports decides which steps are played and which values are expected.
 */
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { charge, countOf } from "@sandbox/server/core/goods/inventory";
import { powerOf } from "@sandbox/server/core/player/power";
import { hasDot } from "@tests/support/steps";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { FaceMaskType } from "@/advance/faceMask/protocol";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { CardPage } from "@/advance/shared/CardPage";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { OPERATION_NAMES } from "@/advance/shared/operations";
import { costOf, numbersOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import type { CardEntry } from "@/advance/shared/views/cards/BaseCardItem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { SkillType } from "@/battle/records/SkillType";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { request } from "@/core/net/messages";
import { expect, type Game, journey } from "../driver";
import { confirmStep, dismissShows, grow } from "./cardSteps";
import { CARD_SYSTEMS } from "./cardSystems";

const CARDS_IN_SIGHT = 4;
const ANY_VALUES = { son: 1, kind: 1, oneKey: 1 };
/** Until the buttons of a page have all popped in. */
const ENTRANCE_MS = 600;
/** A lucky feeding counts several times. */
const NO_LUCK = 0.5;
/** Until each skill has had its turn, and a pack in reach. */
const SKILLS_WAIT_MS = 120_000;

/**
 * Builds a new account around the player at each call and runs the reader on the server, so only
 * the reader's result comes back to the test.
 */
function stored<T>(game: Game, system: CardSystem, read: (account: CardAccount) => T): Promise<T> {
  return game.onServer((player) => read(new CardAccount(player, system)));
}

/** Taps a button for as long as its red dot promises that this works, and answers how often that was. */
async function tapWhileDotted(game: Game, button: string): Promise<number> {
  let taps = 0;
  // Presence is checked before the dot because the button may be gone after the last tap.
  // Presentations are closed after each tap, as they could cover the button for the next one.
  for (; (await game.sees(button)) && (await hasDot(game, button)); taps++) {
    await game.tap(button);
    await dismissShows(game);
  }
  return taps;
}

const cardsTabOf = ({ cardTab = CardPage.Cards }: CardSystem) => `TabRow > tab_${cardTab}`;

/** Lets all that are asked for take their turns in one game, where none gets in another's way. */
async function eachInTurn(game: Game, play: (system: CardSystem) => Promise<void>, systems = CARD_SYSTEMS) {
  for (const system of systems) {
    await journey.step(system.name, async () => {
      await game.openFrame(system.screen);
      await play(system);
      await game.closeFrame(system.screen);
    });
  }
}

journey("every registered card system is walked through", async ({ game }) => {
  await game.login("veteran");
  const registered = await game.evaluate(({ allCardSystems }) => allCardSystems().map(({ system }) => system.name));
  // Both lists are sorted, so only the names have to agree and not the order of registration. A
  // name missing from either side fails.
  expect(registered.sort()).toEqual(CARD_SYSTEMS.map(({ name }) => name).sort());
});

journey("cards gain stars, pills, an awakening and a fetter, and keep them", async ({ game }) => {
  await game.login("veteran");
  const raised: { system: CardSystem; last: number }[] = [];

  await eachInTurn(game, async (system) => {
    const { types, operations } = system;
    const powerBefore = await game.onServer(powerOf);
    await game.tap(cardsTabOf(system));

    await game.advance(ENTRANCE_MS);
    const cards = await game.evaluate(({ find }) => {
      // The list's items are read by name through Reflect, past the type checker. They are reduced
      // to plain values in the page, where the godware lookup can still use the live model.
      const entries: CardEntry[] = Reflect.get(find("cardList"), "items");
      return entries.map(({ cards, card: { name, sonType, maxgrade } }) => {
        return { name, sonType, maxgrade, isGodware: cards.godwareRow(sonType) !== undefined };
      });
    });
    for (const [index, card] of cards.entries()) {
      // The first four cards are tapped as the list stands. At index 4 the list is dragged once,
      // and the wait lets it settle before the next tap.
      if (index === CARDS_IN_SIGHT) {
        await game.drag("cardList", { x: -200 });
        await game.advance(ENTRANCE_MS);
      }
      await game.tap(`cardList > ${card.name}`);
      // Godware must show no dot here and so gets no taps. Any other card takes one tap per star
      // up to its highest grade: with a maxgrade of 5, five taps and a stored grade of 5.
      const stars = card.isGodware ? 0 : card.maxgrade;
      expect(await tapWhileDotted(game, "upStarBtn")).toBe(stars);
      expect(await stored(game, system, (account) => account.getStarGrade(card.sonType))).toBe(stars);
    }

    // The later steps need a card that has just been given its stars, so godware is passed over.
    // Without such a card the id falls back to 0.
    const { name: lastName, sonType: last = 0 } = cards.findLast(({ isGodware }) => !isGodware) ?? {};
    await game.tap(`cardList > ${lastName}`);
    if (operations.wear) {
      await game.tap("illBtn");
      await game.until("illBtn > 幻化中");
    }
    if (operations.pill) await game.tap("StarSwallowBtn[0]");
    if (types.awake) {
      await game.tap("awakeBtn");
      await game.tap("CpBeautyAwakePopUI > awakeBtn");
      await game.tap("CpBeautyAwakeUpStarPopUI > okBtn");
      await game.tap("CpBeautyAwakePopUI > closeBtn");
    }
    if (types.fetter) {
      await game.tap("TabRow > 羁绊");
      await game.advance(ENTRANCE_MS);
      while (await game.sees("点击点亮")) await game.tap("点击点亮[0]");
      expect(await tapWhileDotted(game, "activeBtn")).toBeGreaterThan(0);
    }
    expect(await game.onServer(powerOf)).toBeGreaterThan(powerBefore);
    raised.push({ system, last });
  });

  const power = await game.onServer(powerOf);
  await game.reload();
  for (const { system, last } of raised) {
    const { name, types, operations } = system;
    const records = await stored(game, system, (account) => account.records);
    // After the reload the page's model has to be rebuilt from what was saved, so these values
    // show what was kept. They stand in the same order as the expected list below.
    const kept = await game.evaluate(
      ({ ownerOf }, [type = 0, son = 0]) => {
        const model = ownerOf(type).cards;
        return [model?.records.star, model?.shownCard(), model?.getStarSwalllow(son, 1), model?.getAwakeStar(son)];
      },
      [types.card, last],
    );
    // A system without wearing, pills or awakening is expected to answer 0 in that place, so one
    // comparison serves all of them. The system's name labels a failure.
    expect(kept, name).toMatchObject([
      records.star,
      operations.wear ? last : 0,
      operations.pill ? 1 : 0,
      types.awake ? 1 : 0,
    ]);
  }
  expect(await game.onServer(powerOf)).toBe(power);
  // Time has to pass before the absence means anything, since a presentation replayed after the
  // reload might appear late.
  await game.advance(2000);
  expect(await game.sees("GoodsAwardAvatarFrame")).toBe(false);
});

journey("with empty hands nothing has a dot, no button sends, and the server refuses", async ({ game }) => {
  await game.login("veteran");

  await eachInTurn(game, async (system) => {
    const { types, operations } = system;
    await game.onServer((player) => {
      const rows = [types.grade, types.card, types.talent, UpgradeType.Pill, FaceMaskType.devour].flatMap((type) =>
        rowsOf(type),
      );
      const tids = rows.flatMap((row) => [costOf(row).tid, ...numbersOf(row.cost2)]);
      // Several rows can cost the same item, and the set keeps it from being charged twice. A
      // system without a pool pill adds the id 0, which the filter below drops if none is held.
      const stock = [...new Set([...tids, system.poolPill ?? 0])].map((tid) => ({ tid, count: countOf(player, tid) }));
      charge(
        player,
        stock.filter(({ count }) => count > 0),
        GoodsReason.Upgrade,
      );
    });
    // The copy keeps the comparison at the end honest, even if an operation were to change the
    // live records in place.
    const before = await stored(game, system, (account) => structuredClone(account.records));
    expect(await game.evaluate(({ ownerOf }, type) => ownerOf(type).cards?.dots.any(), types.card)).toBe(false);

    await game.tap(cardsTabOf(system));
    await game.advance(ENTRANCE_MS);
    expect(await hasDot(game, "upStarBtn")).toBe(false);
    // The button still answers without a dot, but the tap leads to an alert instead of a star.
    await game.tap("upStarBtn");
    await game.tap("OutputAlert > closeBtn");
    if (types.fetter) {
      await game.tap("TabRow > 羁绊");
      expect(await hasDot(game, "activeBtn")).toBe(false);
      await game.tap("activeBtn");
      await game.until("尚未满足条件");
    }
    const known = OPERATION_NAMES.flatMap((operation) => (operations[operation] ? [operations[operation]] : []));
    // Looks up the requests under each operation's id, after the taps above. An empty list means
    // that the page itself held the tap back.
    for (const [id] of known) expect(await game.requests(request<unknown[]>(id))).toEqual([]);

    for (const operation of OPERATION_NAMES.filter((each) => operations[each])) {
      // Calls the operation directly on the server, past the page's own checks. It has to throw,
      // and the comparison after the loop shows that no refusal left a partial change behind.
      const attempt = stored(game, system, (account) => cardOperations[operation](account, ANY_VALUES));
      await expect(attempt, operation).rejects.toThrow();
    }
    expect(await stored(game, system, (account) => account.records)).toEqual(before);
  });
});

/**
 * Leaves out the systems that keep a grade for each card, as the journeys below work on one track
 * per system.
 */
const tracked = CARD_SYSTEMS.filter(({ gradePerCard }) => !gradePerCard);

journey("talents and pills follow their dots, and the skills are cast in the worn looks", async ({ game }) => {
  await game.login("veteran");
  const grown = tracked.filter(({ types }) => types.grade);
  await game.onServer((player) => {
    for (const system of grown) grow(player, system);
  });
  await dismissShows(game);

  await eachInTurn(
    game,
    async (system) => {
      const { types, operations } = system;
      await game.advance(ENTRANCE_MS);
      // Each entry names the control that opens a pop-up, the pop-up, and the button to tap in it.
      // Two talent rows, for example, add TalentItem[0] and TalentItem[1].
      const popups = [
        ...(operations.skill ? [["godSkillBtn", "AdvanceSkillPop", "upStepBtn"]] : []),
        ...(system.poolPill ? [["pillBtn", "PillPoolPop", "onekeyBtn"]] : []),
        ...rowsOf(types.talent).map((_, index) => [`TalentItem[${index}]`, "TalentTips", "upStepBtn"]),
      ];
      for (const [opener = "", popup, button] of popups) {
        expect(await hasDot(game, opener), opener).toBe(true);
        await game.tap(opener);
        expect(await tapWhileDotted(game, `${popup} > ${button}`)).toBeGreaterThan(0);
        await game.tap(`${popup} > closeBtn`);
        // Once the button inside has lost its dot, the opener must lose its own too, or it would
        // promise something that can't be done.
        expect(await hasDot(game, opener), opener).toBe(false);
      }
      // One point in each talent and at least one pool pill are expected, while the skill has to
      // catch up with the track's step.
      const learnt = await stored(game, system, (account) => ({
        talents: rowsOf(types.talent).every(({ sonType }) => account.getTalentGrade(sonType) === 1),
        pills: account.getStarSwalllow() > 0,
        skill: !operations.skill || account.getSkillGrade() === account.getStep(),
      }));
      expect(learnt).toEqual({ talents: true, pills: system.poolPill !== undefined, skill: true });
    },
    grown,
  );

  await game.login("veteran", { hangup: true });
  const casts = await game.onServer((player) =>
    grown.flatMap((system) => {
      const account = new CardAccount(player, system);
      // A skill's id is the track's base id plus the step: a base of 500 at step 1 gives 501.
      // Systems with no such skill, or a passive one, are left out because there is no cast to
      // wait for.
      const skill = TemplateManager.getSkillTempById((account.trackRow()?.skillid ?? 0) + account.getStep());
      if (!skill || skill.mtype === SkillType.Passive) return [];
      // The order matters: card 3 gets its star before it is worn. The son given here replaces the
      // 1 in the shared values.
      for (const operation of [cardOperations.star, cardOperations.wear]) operation(account, { ...ANY_VALUES, son: 3 });
      return { system, skill: skill.id, worn: account.cardRow(3)?.modulstr };
    }),
  );
  await dismissShows(game);
  // Watching begins before the clock is moved on, so that hits during the wait are counted.
  await game.evaluate(({ skillHits }) => skillHits.watch());
  await game.advance(SKILLS_WAIT_MS);
  for (const { system, skill, worn } of casts) {
    expect(await game.evaluate(({ skillHits }, id) => skillHits.damageOf(id), skill), system.name).toBeGreaterThan(0);
    if (system !== wingSystem && system !== artifactSystem)
      expect(await game.evaluate(({ skillHits }) => skillHits.looks), system.name).toContain(worn);
  }
});

journey("one key raises a track on and on, and stops when the food is gone", async ({ game, sandbox }) => {
  await game.login("veteran");
  Object.assign(sandbox.current.server, { random: () => NO_LUCK });

  await eachInTurn(
    game,
    async (system) => {
      const { types } = system;
      await game.tap("upgradeBtn");
      // With luck fixed, a single feeding adds 10, to a bar of 100 for systems with a curve and of
      // 30 for the others.
      expect(await game.textOf("proBar")).toBe(system.curve ? "10/100" : "10/30");

      // One tap keeps feeding past each confirmed announcement, so grade 1 and then grade 11 come
      // up without another tap. The phantom's first announcement is at 11.
      const announced = system === phantomSystem ? [11] : [1, 11];
      await game.tap("onekeyBtn");
      for (const grade of announced) {
        await game.until("BaseAdvanceSkillTip", 20_000);
        await game.advance(1000);
        expect(await stored(game, system, (account) => account.getGrade())).toBe(grade);
        await confirmStep(game);
      }
      // This second tap halts the run, and the button shows its starting label again. Grade 11
      // already counts as the second step.
      await game.tap("onekeyBtn");
      expect([await game.textOf("stepView"), await game.textOf("onekeyBtn")]).toEqual(["二阶", "一键进阶"]);

      const held = await stored(game, system, (account) => {
        const [track] = rowsOf(types.grade);
        if (!track) throw new Error("no track");
        const { tid } = costOf(track);
        // Leaves the player one item short of the next feeding. If that costs 5 and 12 are held, 8
        // are charged and 4 remain.
        const tooFew = account.curve.addStageCost3(track, account.getGrade()) - 1;
        charge(account.player, [{ tid, count: countOf(account.player, tid) - tooFew }], GoodsReason.Upgrade);
        return { tid, count: tooFew };
      });
      expect(await hasDot(game, "onekeyBtn")).toBe(false);
      await game.tap("onekeyBtn");
      await game.until("OutputAlert");
      // The count must be untouched: a feeding that can't be paid in full takes nothing.
      expect(await game.onServer((player) => countOf(player, held.tid))).toBe(held.count);
      await game.tap("OutputAlert > closeBtn");
    },
    // A system that feeds its track in another way has a journey of its own for that.
    tracked.filter(({ operations }) => operations.grade),
  );
});
