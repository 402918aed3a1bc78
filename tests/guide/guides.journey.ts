/*
 * Starts guides in the running game, answers their arrows as a player would and checks on the
 * server what came of it. The table GUIDE_CASES gives how to start a guide, how many arrows to
 * expect and which number has to grow. The shared path runs from loginGuided through startGuide to
 * follow, which polls the screen, clears pop-ups, answers arrows and returns their count. Other
 * journeys break that path on purpose with reloads, open screens, closed frames or an idle player,
 * and check that the guide ends or comes back.
 */
import { PhantomAccount } from "@sandbox/server/advance/phantom/PhantomAccount";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { fairies } from "@sandbox/server/fairy/finding/fairies";
import { countTask, skipToTask } from "@sandbox/server/guide/tasks/taskBook";
import { DAY } from "@sandbox/server/runtime";
import { recordOf } from "@sandbox/server/shop/passes/passBook";
import { expect, type Game, journey } from "@tests/driver";
import { chapterOf } from "@tests/support/steps";
import { SkillType } from "@/battle/records/SkillType";
import { GuideId } from "@/core/guide/GuideId";
import { UIConst } from "@/core/ui/UIConst";
import { Fairy } from "@/fairy/finding/protocol";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { RoleJump } from "@/role/frame/RoleTab";
import { claimedCount, PassType } from "@/shop/passes/rules";
import { closeRewards, dismissRewards } from "../pve/worldSteps";
import { GUIDE_CASES, type GuideCase } from "./guideCases";
import { hasArrow, hasGuide, isOnTheRoad, startGuide, tapArrow } from "./steps";

type GuideName = keyof typeof GUIDE_CASES;
const names = Object.keys(GUIDE_CASES) as GuideName[];
/**
 * The return type widens every entry to GuideCase, so fields that some entries lack, such as day
 * or prepare, can be read for any name.
 */
const caseOf = (name: GuideName): GuideCase => GUIDE_CASES[name];
type Answer = (game: Game) => Promise<void>;

/**
 * The idle journey gives this wait as its answer to an arrow and still expects the table's count.
 * Too short a wait would count one arrow twice; too long a one could let the next arrow pass
 * uncounted.
 */
const ARROW_WAIT_MS = 10_000;
/** The pop-ups of a result, which no arrow closes. */
const RESULT_BUTTONS = ["okBtn", "keepBtn"];

/**
 * Undefined stands for the bare map. Pop-ups do not count: with CattleEventPop open the answer is
 * still expected to be undefined.
 */
const openScreen = (game: Game) => game.evaluate(({ App }) => App.ui.getExistUIFrame()?.id);
const isTransforming = (game: Game) =>
  game.evaluate(({ App }, type) => {
    // Either sign is enough: a skill of this type that is still waiting, or the flag already set
    // on the unit. The flag alone would tie the check to the exact moment it is made.
    const isCast = [...App.skillai.takeSkill.values()].some((skill) => skill.asSType(type) && skill.wait);
    return isCast || App.player.playerBattleVo.is_henshin;
  }, SkillType.PhantomGod);
const grantTransformation = (game: Game) =>
  game.onServer((player) => new PhantomAccount(player).store("main", { grd_1: 1 }));

/** The veteran's goods pay for every guide. */
async function loginGuided(game: Game, day = 1): Promise<void> {
  // Time moves before the login, so the session begins on the wanted day. Day 1 skips nothing, day
  // 3 skips 2 * DAY.
  await game.skip((day - 1) * DAY);
  await game.login("veteran", { guides: true, seed: (player) => updateProfile(player, { unguided: 0 }) });
}

/** All that a guide may ask of the player, in one look. */
const look = (game: Game) =>
  game.evaluate(
    ({ App, findAll }, popups) => ({
      isOver: !App.guide.hasGuide,
      hasArrow: App.novice.stage !== null,
      popup: popups.find((name) => findAll(name).length > 0),
    }),
    ["RewardBoxFrame", ...RESULT_BUTTONS],
  );

/** Answers each arrow until the guide is over, and counts them. */
async function follow(game: Game, answer: Answer = tapArrow): Promise<number> {
  let arrows = 0;
  // Each round does one thing at most, and a pop-up goes before an arrow. The state is read before
  // the answer, so the guide's end is noticed a round later: with two arrows, rounds one and two
  // tap, round three sees that it is over, and the result is 2.
  await game.until(async () => {
    const { isOver, hasArrow, popup } = await look(game);
    if (popup === "RewardBoxFrame") await dismissRewards(game);
    else if (popup) await closeResult(game, popup);
    else if (hasArrow) {
      await answer(game);
      arrows++;
    }
    return isOver;
  });
  return arrows;
}

async function closeResult(game: Game, button: string): Promise<void> {
  // An arrow beside a result button would mean that the guide does point there, and then the count
  // in follow would be wrong.
  expect(await hasArrow(game)).toBe(false);
  await game.tap(button);
  // Waits for the button to go, or the next look in follow would find it again and tap it twice.
  await game.until(async () => !(await game.sees(button)));
}

async function expectToLead(game: Game, names: readonly GuideName[], answer: Answer): Promise<void> {
  for (const name of names) {
    const { entry, arrows, result, prepare, enter, staysIn } = caseOf(name);
    // Runs ahead of the first reading, so that what the preparation itself adds is not taken for
    // the guide's result.
    await prepare?.(game);
    const before = await game.onServer(result);
    await startGuide(game, entry);
    await enter?.(game);
    expect(await follow(game, answer), name).toBe(arrows);
    // A second of game time for what the last answer set off, before server and screen are read.
    await game.advance(1000);
    expect(await game.onServer(result), name).toBeGreaterThan(before);
    // An entry without staysIn expects undefined, that is, no screen left open.
    expect(await openScreen(game), name).toBe(staysIn);
    // The names share one session, so a screen left open here would be the next guide's starting
    // point.
    await game.evaluate(({ App }) => App.ui.closeAll());
  }
}

journey("each guide leads to its result by taps on its arrows, and ends", async ({ game }) => {
  journey.slow();
  // Guides with a day are left to the loop below, because this session's clock stays at the first
  // day.
  await loginGuided(game);
  await expectToLead(
    game,
    names.filter((name) => !caseOf(name).day),
    tapArrow,
  );
});

for (const name of names.filter((name) => caseOf(name).day)) {
  journey(`so does the guide of a later day: ${name}`, async ({ game }) => {
    await loginGuided(game, caseOf(name).day);
    await expectToLead(game, [name], tapArrow);
  });
}

journey("a guide waits on its page while the player claims or studies what it takes", async ({ game }) => {
  await loginGuided(game);
  await game.onServer((player) => countTask(player, TaskCondition.KillMonsters, 100));
  // Splits a guide in two: arrows are tapped until a screen opens, then earn does the player's own
  // work there, and follow takes up the rest.
  const followOnceEarned = async (name: GuideName, earn: () => Promise<void>) => {
    const { entry, result } = caseOf(name);
    const before = await game.onServer(result);
    await startGuide(game, entry);
    await game.until(async () => {
      if (await hasArrow(game)) await tapArrow(game);
      return (await openScreen(game)) !== undefined;
    });
    await earn();
    // Counts only the arrows after earn. Those tapped on the way to the screen are left out, so
    // this is not the table's number.
    expect(await follow(game), name).toBe(2);
    expect(await game.onServer(result), name).toBeGreaterThan(before);
  };

  await followOnceEarned("inheritance", async () => {
    for (const part of [0, 1, 2, 3, 4, 5]) {
      await game.tap(`PieceItem[${part}]`);
      await game.tap("PiecePop > upStepBtn");
      await game.tap("PiecePop > closeBtn");
    }
  });
  await followOnceEarned("rebirth", async () => {
    // Row 0 is tapped both times: the test relies on the next claim standing first once the one
    // before is done.
    for (const _task of [1, 2]) {
      await game.tap("ClaimRow[0] > claimBtn");
      await closeRewards(game);
    }
  });
});

journey("whoever awakens a first body is shown how to send it exploring", async ({ game }) => {
  await loginGuided(game);
  await game.onServer((player) =>
    Object.assign(fairies.of(player).fairies, { [Fairy.TenBodies]: { star: 1, exp: 0 } }),
  );
  // The body was written straight into the server's record; the reload makes the client read it.
  await game.reload();
  await game.openFrame(UIConst.FIND_FAIRY_PRI, Fairy.TenBodies);
  await game.tap("activeBtn");
  await game.advance(2000);
  // The guide has to hold back while the frame is open. Nothing here calls startGuide, so the
  // awakening itself must bring the guide up once the frame is closed.
  expect(await hasArrow(game)).toBe(false);
  await game.closeFrame(UIConst.FIND_FAIRY_PRI);
  expect(await follow(game)).toBe(caseOf("exploring").arrows);
  expect(await game.onServer(caseOf("exploring").result)).toBeGreaterThan(0);
});

journey("arrows that are left alone lead through tabs, pop-ups and a hand-over", async ({ game }) => {
  await loginGuided(game);
  await expectToLead(game, ["smelting", "refining", "mount"], () => game.advance(ARROW_WAIT_MS));
});

journey(
  "a guide leads out of an open screen, steps aside for a pop-up, and is gone after a reload",
  async ({ game }) => {
    await loginGuided(game);
    await game.tap("roleBtn");
    await game.until("RoleFrame");
    await startGuide(game, { gid: GuideId.Smelting });
    await game.until(() => hasArrow(game));
    await tapArrow(game);
    await game.until(() => hasArrow(game));
    // The first arrow led out of RoleFrame, so the second has to stand on the bare map.
    expect(await openScreen(game)).toBeUndefined();

    await game.evaluate(({ App }) => void App.ui.showPopup("CattleEventPop"));
    // Long enough for an idle arrow to act by itself. That no screen has opened afterwards shows
    // that the hidden arrow did not act behind the pop-up.
    await game.advance(ARROW_WAIT_MS);
    expect([await hasArrow(game), await openScreen(game)]).toEqual([false, undefined]);
    await game.tap("CattleEventPop > closeBtn");
    await game.until(() => hasArrow(game));
    await tapArrow(game);
    await game.until("再点这一页");

    await game.reload();
    expect([await hasGuide(game), await hasArrow(game)]).toEqual([false, false]);
    await game.tap("roleBtn");
    await game.until("RoleFrame", 1000);
  },
);

journey("a guide's story waits until the player has closed their pop-up", async ({ game }) => {
  await game.login("ann", { guides: true, stories: true });
  await game.evaluate(({ App }) => void App.ui.showPopup("OpenXiuxianView"));
  await game.until("OpenXiuxianView");
  await startGuide(game, { gid: GuideId.MainBoss, gpm: 5 });
  // The story would show its skipBtn in this time if it did not wait; after the pop-up is closed
  // it gets one second to appear.
  await game.advance(3000);
  expect(await game.sees("skipBtn")).toBe(false);
  await game.tap("OpenXiuxianView > closeBtn");
  await game.until("skipBtn", 1000);
});

journey(
  "the automatic tasks are taught, rest during a guide, ask for the player where they must, and outlast a reload",
  async ({ game }) => {
    const isAuto = () =>
      game.evaluate(({ find, ToggleButton }) => {
        // A missing button or a view of another class counts as switched off instead of failing.
        const toggle = find("autoTaskBtn");
        return toggle instanceof ToggleButton && toggle.selected;
      });
    await game.login("ann", { guides: true, seed: (player) => updateProfile(player, { chapter: 3 }) });
    await startGuide(game, { gid: GuideId.AutoTask });
    expect([await follow(game), await isAuto()]).toEqual([2, true]);

    await startGuide(game, { gid: GuideId.RoleWear });
    await follow(game);
    expect(await isAuto()).toBe(true);
    expect(await game.sees("goMark > MovieEffect")).toBe(false);

    await game.onServer((player) => skipToTask(player, TaskType.Main, ({ jid }) => jid === RoleJump.Equipment));
    // Automatic tasks rest during a guide, so any guide is ended before the prompt for the player
    // is awaited.
    await game.evaluate(({ App }) => App.guide.finish());
    await game.until(/需要你动手，还差\d/, 2000);
    // The mark's effect is the opposite of the check above: absent while the tasks run by
    // themselves, present once the player has to act.
    expect(await game.sees("goMark > MovieEffect")).toBe(true);

    await game.reload();
    await game.until(isAuto, 2000);
  },
);

journey("a new realm leads to what its pass holds, also past a folded bar", async ({ game }) => {
  await loginGuided(game);
  await game.onServer((player) => updateProfile(player, { fcul: 300 }));
  await game.tap("LeftToolBar > switchBtn");
  await game.tap("dailyBtn");
  await game.tap("achieveBtn");
  await game.tap("upgradeBtn");
  await game.tap("closeBtn");
  // The upgrade brings up the guide without startGuide. Only a lower bound is checked here, not an
  // exact number of arrows.
  expect(await follow(game)).toBeGreaterThan(2);
  expect(await game.onServer((player) => claimedCount(recordOf(player, PassType.TurnUp).gos))).toBeGreaterThan(0);
});

journey("whoever puts the game down at an arrow finds it back on the map", async ({ game }) => {
  await loginGuided(game);
  for (const name of ["making", "wings"] as const) {
    const { entry, result } = GUIDE_CASES[name];
    const before = await game.onServer(result);
    await startGuide(game, entry);
    // No arrow is answered in this journey. The guide has two minutes of game time to run out by
    // itself, and open screens another minute to close.
    await game.until(async () => !(await hasGuide(game)), 120_000);
    await game.until(async () => !(await openScreen(game)), 60_000);
    expect(await game.onServer(result), name).toBeGreaterThan(before);
  }
});

journey("a guide whose way is shut lets the player go", async ({ game }) => {
  await game.login("ann", { guides: true });
  for (const gid of [GuideId.Refin, GuideId.MakeEquip]) {
    await startGuide(game, { gid });
    await game.until(async () => !(await hasGuide(game)), 5000);
    expect(await openScreen(game)).toBeUndefined();
  }
});

journey("a guide ends for whoever turns back before its own screen, or cannot get there", async ({ game }) => {
  await loginGuided(game);
  for (const gid of [GuideId.FairyPvp, GuideId.WarGod]) {
    await startGuide(game, { gid });
    await game.until(() => hasArrow(game));
    await tapArrow(game);
    // Turns back after the first arrow, before the guide has reached the screen it is about.
    await game.tap("FairyRoadFrame > closeBtn");
    await game.until(async () => !(await hasGuide(game)), 10_000);
  }

  await game.login("ann", { guides: true, seed: (player) => updateProfile(player, { chapter: 6 }) });
  await startGuide(game, { gid: GuideId.FieldBoss });
  await game.until(() => hasArrow(game));
  await tapArrow(game);
  await game.until(async () => !(await hasGuide(game)), 10_000);

  // Its pop-up is lost on a bad line.
  game.expectError(/CattleEventPop/);
  // Aborts each matching request, so the pop-up cannot load; the guide must then end instead of
  // waiting for it.
  await game.page.route(/CattleEventPop/, (route) => route.abort());
  await startGuide(game, { gid: GuideId.Cattle });
  await game.until(async () => !(await hasGuide(game)), 10_000);
});

journey("the guides of a boss each start the fight that the task asks for", async ({ game }) => {
  // Past the first chapter, whose own guide would open a pop-up on the way to the boss.
  await game.login("ann", { guides: true, seed: (player) => updateProfile(player, { chapter: 6 }) });
  await game.gm("level 130");
  // Pairs each guide with the arrows it should show. With 0 the fight has to start without a
  // single tap.
  for (const [gid, arrows] of [
    [GuideId.MainBoss, 0],
    [GuideId.Cattle, 1],
    [GuideId.Chaper, 1],
    // It has no skill to point at.
    [GuideId.TurnupSkill, 0],
  ] as const) {
    // Asked for in every round, because the boss beaten in the round before has moved the chapter
    // on.
    await game.gm("bosstask");
    const chapter = await chapterOf(game);
    await startGuide(game, { gid });
    expect(await follow(game)).toBe(arrows);
    // A higher chapter is the proof that the fight was not only started but won.
    await game.until(async () => (await chapterOf(game)) > chapter, 60_000);
    await game.reload();
  }
});

journey(
  "the transformation is pointed at once its gauge is full, but not by a guide that has ended",
  async ({ game }) => {
    const fillGauge = () =>
      game.evaluate(({ App }) => void Object.assign(App.player.playerBattleVo, { henshin_power: 1000 }));
    await loginGuided(game);
    await startGuide(game, { gid: GuideId.HenShin });
    // Without the transformation granted there is nothing to point at, so the guide is already
    // gone.
    expect(await hasGuide(game)).toBe(false);

    await grantTransformation(game);
    await game.tap("bagBtn");
    await startGuide(game, { gid: GuideId.HenShin });
    await fillGauge();
    await game.advance(50);
    // Ends the guide 50 ms after the gauge is full. A pointer still pending from it would show
    // within the next second, or take the player out of the bag.
    await game.evaluate(({ App }) => App.guide.finish());
    await game.advance(1000);
    expect([await hasArrow(game), await openScreen(game)]).toEqual([false, "BagFrame"]);

    await startGuide(game, { gid: GuideId.HenShin });
    expect([await follow(game), await isTransforming(game)]).toEqual([1, true]);
  },
);

journey("the guide of the transformation calls the boss, points at the skill and ends", async ({ game }) => {
  await loginGuided(game);
  await grantTransformation(game);
  await startGuide(game, { gid: GuideId.TurnupSkill });
  // Here the skill is granted, so the guide that shows no arrow in the boss journey shows one, and
  // the player is in the fight, no longer on the road.
  expect([await follow(game), await isTransforming(game), await isOnTheRoad(game)]).toEqual([1, true, false]);
});

journey("the trial's guide points at a trial that is under way", async ({ game }) => {
  await game.login("ann", { guides: true });
  await startGuide(game, { gid: GuideId.ConTask });
  // A newcomer has no trial under way, so the guide ends without an arrow; bob, at chapter 25,
  // gets one.
  expect(await follow(game)).toBe(0);

  await game.login("bob", { guides: true, seed: (player) => updateProfile(player, { chapter: 25 }) });
  await startGuide(game, { gid: GuideId.ConTask });
  expect(await follow(game)).toBe(1);
  await game.until("继续挂机即可完成", 1000);
});
