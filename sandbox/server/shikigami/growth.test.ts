/*
 * Plays the growth of companions through a test server. Each test logs in a player, hands out
 * goods by GM lines and sends requests as a client would, where attempt returns something falsy on
 * success and the refusal otherwise. Successes that should strengthen the player go through grow,
 * which compares the power before and after. Where a test needs a state that it does not earn by
 * requests, it writes the records on the server.
 */
import { lightKeyOf } from "@sandbox/content/advance/shared/cardRows";
import { companionCard } from "@sandbox/content/shikigami/roster";
import { substituteOf } from "@sandbox/content/shikigami/substitutes";
import { SkgmGoods } from "@sandbox/content/shikigami/supplies";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { TurnSuitRequest } from "@/advance/shared/protocol";
import type { RequestId } from "@/core/net/messages";
import { GradeRewardRequest } from "@/guide/gradeReward/protocol";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { groupSystem } from "@/shikigami/groups/groupSystem";
import { SkgmInheritPush, SkgmInheritRequest } from "@/shikigami/inheritance/protocol";
import { GiftKind, ShikigamiPush, ShikigamiRequest, SkgmType } from "@/shikigami/model/protocol";
import { ChatPush, ChatRequest } from "@/social/chat/protocol";
import { countOf } from "../core/goods/inventory";
import { powerOf } from "../core/player/power";
import { claimTasks, countTask } from "../guide/tasks/taskBook";
import { recordsChanged, shikigami, stateOf } from "./shikigami";

/**
 * FOX and SNOW are enlisted by startAnn; LION and LEGEND are not, so tests can meet them without a
 * star.
 */
const [FOX, SNOW, LION, LEGEND] = [1, 2, 7, 15];
const TOP_STAR = 10;

async function startAnn(...lines: string[]) {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  // The caller's lines run last, after the unlocking and the first two companions.
  for (const line of ["unlock", `shikigami ${FOX}`, `shikigami ${SNOW}`, ...lines]) gm(line);

  /** Sends a request that must make the player stronger. */
  function grow<Args extends unknown[]>(request: RequestId<Args>, ...args: Args): void {
    // Taken before the request, so that a request which is accepted but adds no power still fails
    // the test.
    const before = ann.onServer(powerOf);
    expect(ann.attempt(request, ...args)).toBeFalsy();
    expect(ann.onServer(powerOf), JSON.stringify(args)).toBeGreaterThan(before);
  }
  const setStar = (card: number, star: number) =>
    ann.onServer((player) => {
      // This skips the cost and the verdict. recordsChanged must follow, as it refreshes the power
      // that the next grow compares against.
      shikigami.of(player).upstarInfo[card] = star;
      recordsChanged(player, "upstarInfo");
    });
  return { ann, gm, grow, setStar };
}

it("takes substitutes for further stars only, and for an awakening at the last one", async () => {
  const { ann, grow, setStar } = await startAnn(`give ${substituteOf(4)} 50`);
  const held = () => ann.onServer((player) => countOf(player, substituteOf(4)));
  grow(ShikigamiRequest.star, FOX);
  expect(held()).toBeLessThan(50);
  expect(ann.attempt(ShikigamiRequest.awake, FOX)).toContain("advance_awake_closed");
  setStar(FOX, TOP_STAR);
  expect(ann.attempt(ShikigamiRequest.star, FOX)).toContain("shikigami132");
  const before = held();
  const scrolls = () => ann.onServer((player) => countOf(player, SkgmGoods.scroll));
  const scrollsBefore = scrolls();
  grow(ShikigamiRequest.awake, FOX);
  // Two substitutes are the price, and the two scrolls are the gift that awaken hands out.
  expect(held()).toBe(before - 2);
  expect(scrolls()).toBe(scrollsBefore + 2);
  // Back at no star, the card is refused, because substitutes pay for further stars and not for
  // the first one.
  setStar(SNOW, 0);
  expect(ann.attempt(ShikigamiRequest.star, SNOW)).toContain("public015");
});

it("raises a legend by cards and tasks: its stars, and its lives once all their tasks are claimed", async () => {
  const { ann, grow } = await startAnn(`give ${companionCard(LEGEND)} 9`, "shikigami 3");
  // The tasks of this card's first life; a row without a sort counts as 0 and is kept.
  const lifeTasks = taskRows(TaskType.Shikigami).filter(
    ({ p1, p2, sort = 0 }) => p1 === LEGEND && p2 === 1 && sort < 20,
  );
  expect(ann.attempt(ShikigamiRequest.life, LEGEND)).toBeTruthy();
  grow(ShikigamiRequest.star, LEGEND);
  // Nine were given, so the first star took three.
  expect(ann.onServer((player) => countOf(player, companionCard(LEGEND)))).toBe(6);
  expect(ann.attempt(ShikigamiRequest.star, LEGEND)).toContain("skgm_star_task");
  expect(ann.attempt(ShikigamiRequest.life, LEGEND)).toContain("skgm_life_tasks");

  // Slot 1 is already filled by startAnn. Grade 60 meets the task that the second star waits for,
  // and the task stays unclaimed until that star claims it.
  ann.onServer((player) => {
    const slot = shikigami.of(player).upgradeInfo[1];
    if (slot) slot.grade = 60;
  });
  const dew = () => ann.onServer((player) => countOf(player, SkgmGoods.dew));
  const before = dew();
  grow(ShikigamiRequest.star, LEGEND);
  // The reward that was left with its task comes with the star.
  expect(dew()).toBe(before + 20);
  // The kills are counted first, so that the tasks are complete when they are claimed.
  ann.onServer((player) => {
    countTask(player, TaskCondition.KillMonsters, 200);
    claimTasks(player, TaskType.Shikigami, lifeTasks);
  });
  grow(ShikigamiRequest.life, LEGEND);
  // The first star set the life to 1, and this request added one.
  expect(ann.onServer((player) => stateOf(player).getLegendSKgmGrade(LEGEND))).toBe(2);
  const shown = ann.send(ChatRequest.show, { mt: SkgmType.Card, st: LEGEND }).last(ChatPush.line)?.item;
  expect(shown).toMatchObject({
    life_grade: 2,
    cap: ann.onServer((player) => stateOf(player).getStarCapByType(LEGEND)),
  });
});

it("teaches talents by star, and the slots' talent skills in their order", async () => {
  const { ann, grow, setStar } = await startAnn(`give ${SkgmGoods.scroll} 50`, `give ${SkgmGoods.insight} 50`);
  grow(ShikigamiRequest.talent, 11);
  // Talent 12 asks for more stars than FOX has after enlisting; three are enough.
  expect(ann.attempt(ShikigamiRequest.talent, 12)).toContain("skgm_talent_star");
  setStar(FOX, 3);
  grow(ShikigamiRequest.talent, 12);

  // Slot 2 waits until the skill of slot 1 has been learnt.
  expect(ann.attempt(ShikigamiRequest.talentSkill, 2)).toContain("skgm_talent_before");
  grow(ShikigamiRequest.talentSkill, 1);
  grow(ShikigamiRequest.talentSkill, 2);
  // Even in a slot that is still closed.
  grow(ShikigamiRequest.talentSkill, 3);
});

it("greets a player with the news that a talent skill can be learnt", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  for (const line of ["unlock", `give ${SkgmGoods.insight} 2`]) ann.gm(line);
  ann.logout();
  const told = server.login("ann").pushes(ShikigamiPush.records);
  // Merged in the order of arrival, the pushes give what the client ends up with, so the check
  // fails if full records arrive after the news.
  expect(Object.assign({}, ...told)).toMatchObject({ talentLoginRed: true });
});

it("feeds the hongmeng body of a card that is owned", async () => {
  // Four qi pay for one level but not for a second, hence the last refusal.
  const { ann, gm, grow } = await startAnn(`give ${SkgmGoods.qi} 4`);
  expect(ann.attempt(ShikigamiRequest.hongmeng, LION)).toContain("shikigami06");
  gm(`shikigami ${LION}`);
  grow(ShikigamiRequest.hongmeng, LION);
  expect(ann.attempt(ShikigamiRequest.hongmeng, LION)).toContain("public015");
});

it("raises a group whose members are lit, and gives each gift once", async () => {
  const { ann, grow } = await startAnn();
  expect(ann.attempt(ShikigamiRequest.group, 1)).toContain("public113");
  for (const card of [FOX, SNOW]) ann.send(TurnSuitRequest.lightUp, null, lightKeyOf(groupSystem, card));
  // The gift waits for the group's first grade; lit members alone do not release it.
  expect(ann.attempt(ShikigamiRequest.gift, GiftKind.Group, 1, 1)).toContain("skgm_gift_waits");
  grow(ShikigamiRequest.group, 1);

  expect(ann.attempt(ShikigamiRequest.gift, GiftKind.Group, 1, 1)).toBeFalsy();
  expect(ann.attempt(ShikigamiRequest.gift, GiftKind.Group, 1, 1)).toContain("advance_gift_taken");
  expect(ann.attempt(ShikigamiRequest.gift, GiftKind.Story, FOX, 1)).toBeFalsy();
  expect(ann.attempt(GradeRewardRequest.claim, null, SkgmType.Card, FOX)).toBeFalsy();
  expect(ann.attempt(GradeRewardRequest.claim, null, SkgmType.Card, FOX)).toContain("advance_gift_taken");
});

it("raises the quality of a companion with the last part of its inheritance, and then opens the next entry", async () => {
  const { ann, grow } = await startAnn(`give ${SkgmGoods.relic} 50`);
  const quality = () =>
    ann.onServer((player) => {
      const state = stateOf(player);
      return state.getLegendSkgmQua(state.getStarTempArr(1)[0] ?? expect.fail("no card"));
    });
  const before = quality();
  // Part 21 belongs to the next entry and is refused until the first is complete; the same request
  // passes at the end of the test.
  expect(ann.attempt(SkgmInheritRequest.activate, null, 21)).toContain("skgm_cc_before");
  expect(ann.attempt(SkgmInheritRequest.activate, null, 41)).toContain("public082");
  for (const part of [11, 12, 13, 14]) grow(SkgmInheritRequest.activate, null, part);
  // This is the last of the four pushes: it carries part 14 together with the finished entry and
  // the raised card.
  expect(ann.last(SkgmInheritPush.info)).toEqual({ star_14: 1, grd_1: 1, utr_1: 1 });
  expect(quality()).toBe(before + 1);
  // The name over it on the map takes the new colour.
  expect(ann.last(ShikigamiPush.lineUp)).toMatchObject([
    { s: FOX, inhe: 1 },
    { s: SNOW, inhe: 0 },
  ]);
  const shown = ann.send(ChatRequest.show, { mt: SkgmType.Card, st: FOX }).last(ChatPush.line);
  expect(shown?.item?.inhe).toBe(1);
  grow(SkgmInheritRequest.activate, null, 21);
});
