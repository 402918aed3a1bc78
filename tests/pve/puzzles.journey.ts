/*
 * Plays three puzzle activities from the first day on which the calendar offers them: stairs to be
 * mounted in the right order, jumps timed by the length of a press, and a tower up which the role
 * is dragged. The steps on screen are computed from the same rules modules the game uses, so the
 * journeys hold no fixed solutions. Progress is read back from the activity's data on the server,
 * and reloads and cut requests show what of it survives. Starting points are written straight into
 * that data and must be in place before the page that shows them is opened.
 */
import { calendar } from "@sandbox/content/activity/calendar";
import { ActivityRun } from "@sandbox/server/activity/ActivityRun";
import { DAY, found } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { receive, tapGrouped } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyRequest } from "@/activity/model/protocol";
import { chargeMs, JUMP_ITEM, LONGEST_JUMP, leapTo } from "@/pve/puzzles/jump/rules";
import { levelsOf, subChapterRow } from "@/pve/puzzles/newStairs/rules";
import { StairsRequest } from "@/pve/puzzles/protocol";
import { atFoot, towerAfter } from "@/pve/puzzles/stairs/rules";
import { solveTower } from "./solveTower";

/** The tower after so many has four cards, one of them before a monster. */
const CLEARED = 4;

/**
 * Takes the data of the first run of this type, or undefined if the player has none. The clone
 * detaches it from the live state, so a value kept for later does not change with the next step.
 */
const dataOf = (game: Game, type: number) =>
  game.onServer((player) => structuredClone(ActivityRun.ofType(player, type)[0]?.state.actData));

async function enterOn(game: Game, day: number, button: string, type?: number): Promise<void> {
  // Days count from 1: day 1 skips nothing, day 5 skips four days. The clock moves before the
  // login, so the player arrives on the day itself.
  await game.skip((day - 1) * DAY);
  await game.login("veteran");
  await tapGrouped(game, "group_festivals", button);
  if (type) await game.tap(`activity_${type}`);
}

journey("a player finds the order of a tower's stairs, and opens its box", async ({ game }) => {
  const climb = async () => (await dataOf(game, ActivityType.ClimbStairs))?.p5.climb;
  /** The stairs lie from the top. */
  const mount = async (layer: number) => {
    // Layers count from 1 and items from 0, so layer 4 is item 3.
    await game.tap(`ClimbStairsItem[${layer - 1}]`);
    await game.advance(3500);
  };
  const openTower = async () => {
    await game.reload();
    await tapGrouped(game, "group_festivals", "funny_36");
    await game.tap(`activity_${ActivityType.ClimbStairs}`);
  };
  await game.skip((calendar.climbStairs.firstDay - 1) * DAY);
  await game.login("veteran");
  await game.onServer((player) => {
    const [run] = ActivityRun.ofType(player, ActivityType.ClimbStairs);
    // Puts the player at the foot of the tower that follows four cleared ones. Without a run the
    // values land in a throwaway object and nothing is set.
    Object.assign(run?.state.actData.p5.climb ?? {}, atFoot(CLEARED));
  });
  await openTower();
  await game.until("MapLayersEffect");
  // Going for layer 4 first fails and brings up the offer to revive. What the server keeps of it
  // is checked below: no stair held, and 29 plays left.
  await mount(4);
  expect(await game.sees("RevivalView2")).toBe(true);
  await game.tap(`activity_${ActivityType.ClimbStairsRank}`);
  expect(await game.sees("RevivalView2"), "a countdown over another page").toBe(false);
  await game.tap(`activity_${ActivityType.ClimbStairs}`);
  expect(await climb()).toMatchObject({ held: [], plays: { left: 29 } });
  expect(await game.count("StairCard")).toBe(4);

  // The order is computed for the same tower with no stair held, as after the failed attempt. Its
  // first layer is split off, so that the page can be reloaded midway through the climb.
  const [first = 0, ...others] = await game.onServer(() => {
    const tower = towerAfter(CLEARED);
    return solveTower(tower, { ...tower, held: [] }) ?? [];
  });
  await mount(first);
  const stood = await climb();
  expect(stood).toMatchObject({ layer: first, held: [first] });
  await openTower();
  // The power gained from the first stair must come back after the reload, just as the server
  // holds it.
  expect(await game.textOf("role > powerTxt")).toBe(String(stood?.power));
  for (const layer of others) await mount(layer);
  expect(await climb()).toMatchObject({ chapters: CLEARED + 1, held: [] });
  // Four towers were cleared and this one makes five, so the title names the sixth.
  expect(await game.textOf("towerTxt")).toBe("第6关");
  await game.tap("boxBtn");
  await game.tap("claimBtn[0]");
  await game.until("RewardBoxFrame");
});

journey("a player jumps from cloud to cloud, and goes on from the last after a miss", async ({ game }) => {
  const jump = async () => found(await dataOf(game, ActivityType.JumpGame), "no jump game");
  const press = async (share: number) => {
    const { p1: layer, p5 } = await jump();
    const { distance } = leapTo(p5.jump?.randomId ?? 0, layer);
    // A share of 1 holds long enough to land exactly on the next cloud. If that lies at half of
    // LONGEST_JUMP, the press lasts half of chargeMs; a share of 0.5 then lasts a quarter and
    // falls short.
    await game.press("JumpField", (share * distance * chargeMs(layer)) / LONGEST_JUMP);
    await game.advance(2000);
  };
  const asksForUse = () =>
    game.evaluate(
      ({ GoodsInfo, RedPointUtils }, tid) => RedPointUtils.checkBoxGoodsCanUse(new GoodsInfo(tid)),
      JUMP_ITEM,
    );
  await enterOn(game, calendar.jumpGame.firstDay, "funny_37", ActivityType.JumpGame);
  expect(await asksForUse(), "boots with all jumps left").toBe(false);
  await game.tap("startBtn");
  for (let landing = 0; landing < 5; landing++) await press(1);
  expect((await jump()).p1).toBe(5);
  // A landing of which the server has not heard is made again.
  await game.planCut({ at: "request", only: [FunnyRequest.jumpState] });
  await press(1);
  await game.restoreLink();
  await press(1);
  // Two landings were made but one request was lost, so the count goes from 5 to 6 and not to 7.
  expect((await jump()).p1).toBe(6);
  // Half the needed distance is a miss: it costs one play and leaves the layer at 6, from which
  // the player goes on after the reload.
  await press(0.5);
  expect(await jump()).toMatchObject({ p1: 6, p5: { jump: { plays: { left: 9 } } } });
  await game.tap(`activity_${ActivityType.JumpRank}`);
  expect(await game.sees("JumpGameRevivalView"), "an offer to go on, over another page").toBe(false);

  await game.reload();
  await tapGrouped(game, "group_festivals", "funny_37");
  await game.tap(`activity_${ActivityType.JumpGame}`);
  expect(await game.textOf("layerTxt")).toContain("6");
  await game.tap("startBtn");
  await press(1);
  expect((await jump()).p1).toBe(7);
  await game.tap("boxBtn");
  await game.tap("claimBtn[0]");
  await game.until("RewardBoxFrame");

  // The spare boots wait for the next time without asking for attention.
  await receive(game, JUMP_ITEM);
  // A play has been spent by now, so the item has a use, unlike at the start.
  expect(await asksForUse()).toBe(true);
  await game.skip(4 * DAY);
  expect(await asksForUse()).toBe(false);
});

journey(
  "a player drags the role up a tower, dies of haste, and is joined by a companion for the chapter",
  async ({ game }) => {
    const done = async () => (await dataOf(game, ActivityType.NewClimbStairs))?.p1;
    /** Floors lie from the top. */
    const dragTo = async (floor: number) => {
      // The drag takes an offset, not a target, so both places are measured first. From a role at
      // 100, 800 to a floor at 300, 500 it is 200 to the right and 300 up.
      const [from, to] = [await game.locate("role"), await game.locate(`NewClimbStairsItem[${floor}]`)];
      await game.drag("role", { x: to.x - from.x, y: to.y - from.y });
      await game.advance(2500);
    };
    await enterOn(game, calendar.newClimbStairs.firstDay, "new_climb_stairs");
    await game.onServer((player) => {
      const [run] = ActivityRun.ofType(player, ActivityType.NewClimbStairs);
      // With three stages done the fourth is the next to climb, the one whose levels are looked up
      // below.
      if (run) run.state.actData.p1 = 3;
    });
    await game.advance(1500);
    await game.evaluate(({ stage }) => stage.resizeTo(540, 1170));
    await game.tap("towerImg[0]");
    // A browser's bars come back, and leave less height.
    await game.evaluate(({ stage }) => stage.resizeTo(540, 960));
    await game.advance(500);
    // Goes straight for the top floor, which is the haste that kills.
    await dragTo(0);
    expect(await game.sees("RevivalView2")).toBe(true);
    await game.advance(6000);
    const levels = await game.onServer(() => {
      const row = subChapterRow({ chapter: 1, stype: 4 });
      return row ? levelsOf(row) : [];
    });
    // The report of the last level is lost with the link.
    await game.planCut({ at: "request", only: [StairsRequest.climb] });
    for (const [index, level] of levels.entries()) {
      // Levels are listed from the bottom but floors lie from the top, hence the reversed copy,
      // whose positions match the items on screen.
      const left = level.toReversed();
      if (index === 1) {
        // Leaving now would cost what has been climbed.
        await game.tap("NewClimbStairsFrame > closeBtn");
        await game.tap("BaseAlert > noBtn");
      }
      while (left.length > 0) {
        // Takes the weakest floor left. With 3, 5, 2 from the top that is floor 2; once it is
        // removed 3 and 5 remain, and the next is floor 0. Removing it keeps the positions in step
        // with the floors still standing.
        const weakest = left.indexOf(Math.min(...left));
        await dragTo(weakest);
        left.splice(weakest, 1);
      }
      await game.advance(2000);
    }
    // The stage is climbed on screen, but the server still counts 3 until the link is back and the
    // report reaches it.
    expect(await done()).toBe(3);
    await game.restoreLink();
    expect(await done()).toBe(4);
    await game.until("GoodsAwardAvatarFrame", 20_000);
    await game.reload();
    await tapGrouped(game, "group_festivals", "new_climb_stairs");
    await game.tap("tab_1");
    // One tick for each of the four stages done, counted after a reload.
    expect(await game.count("tickImg")).toBe(4);

    // Passes the whole length of the activity, after which its open frame has to close by itself.
    await game.skip(calendar.newClimbStairs.days * DAY);
    await game.advance(1500);
    expect(await game.sees("NewClimbStairsChapterFrame")).toBe(false);
  },
);
