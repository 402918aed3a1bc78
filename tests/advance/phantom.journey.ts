/*
 * Plays four stories in the running game: the first demon and the hero's transformation, the
 * growth of cards, parts and skills, the path of the blessing, and the opening of the gods space.
 * Where a story needs progress, it is stored or emitted on the server, while the steps under test
 * are taps on the page. The results are then read from the screen, from the page's models or from
 * the server. Rewards and shows that pop up have to be cleared on the way, as the next tap may be
 * meant for what lies beneath them.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { PhantomAccount } from "@sandbox/server/advance/phantom/PhantomAccount";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { powerOf } from "@sandbox/server/core/player/power";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { monstersSlain } from "@sandbox/server/world/hangup";
import { hasDot, tapForPower } from "@tests/support/steps";
import { blessStepCount } from "@/advance/phantom/blessing";
import { GODS_SPACE } from "@/advance/phantom/PhantomState";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { PhantomType } from "@/advance/phantom/protocol";
import { SkillType } from "@/battle/records/SkillType";
import { expect, type Game, journey } from "../driver";
import { openTip } from "../items/tipSteps";
import { closeRewards } from "../pve/worldSteps";
import { dismissShows } from "./cardSteps";

/**
 * Joins two sources: the grade comes from the first taken skill of the phantom type and is
 * undefined without one, while the rest is read from the hero's battle record.
 */
const transformation = (game: Game) =>
  game.evaluate(({ App }, type) => {
    const skill = [...App.skillai.takeSkill.values()].find(({ st }) => st === type);
    const { is_henshin, henshin_power, morph } = App.player.playerBattleVo;
    return { grade: skill?.grade, is_henshin, henshin_power, morph };
  }, SkillType.PhantomGod);

/** The number on a box of the blessing's path. */
const stepOn = (game: Game, box: string) =>
  game.evaluate(({ find }, target) => Number(Reflect.get(find(target), "index")) + 1, box);

/** Of the rewards in that view: one may wait on the main screen too. */
async function claimAll(game: Game, view: string): Promise<void> {
  // The loop ends only when the view has no such label left, so it relies on each tap taking one
  // away. The rewards are closed before the next look.
  while (await game.sees(`${view} > 领取`)) {
    await game.tap(`${view} > 领取[0]`);
    await closeRewards(game);
  }
}

journey(
  "the first demon is unveiled by its tasks, and the hero transforms, fights on and returns",
  async ({ game }) => {
    await game.login("ann", {
      hangup: true,
      seed(player) {
        updateProfile(player, { chapter: 10 });
        // With one star on card 1 from the start, what holds the demon back is its tasks.
        new PhantomAccount(player).raise("star", 1);
      },
    });
    // The phantom's own charge fills nothing before the seal is broken.
    await game.advance(2000);
    expect(await transformation(game)).toMatchObject({ grade: 0, henshin_power: 0 });
    await game.evaluate(({ SwitchHelps }) => SwitchHelps.openPhantomDemon());
    await game.tap("unveilBtn");
    // The first tap is refused with this message, because the trials are neither done nor claimed.
    await game.until("先完成全部试炼并领取奖励，方可解封");

    // Twenty kills are reported as one event instead of being fought, which makes the rewards
    // claimable.
    await game.onServer((player) => monstersSlain.emit(player, 20));
    await claimAll(game, "PhantomXianDemonFrame");
    await dismissShows(game);
    expect(await hasDot(game, "unveilBtn")).toBe(true);
    await game.tap("unveilBtn");
    await game.until("九首·相柳", 6000);
    await game.tap("PhantomXianDemonFrame > closeBtn");
    // Unveiling grants the skill at grade 1 but does not transform the hero; that takes a full
    // charge and a tap.
    expect(await transformation(game)).toMatchObject({ grade: 1, is_henshin: false });

    // The charge has to reach 1000 before the skill is tapped. It fills by fighting, hence the
    // long limit of a minute.
    await game.until(async () => (await transformation(game)).henshin_power >= 1000, 60_000);
    await game.tap("BigSkillBar > SkillToolItem");
    await game.until(async () => (await transformation(game)).is_henshin, 10_000);
    const secondsLeft = async () => Number(await game.textOf("BigSkillBar > labelDisplay"));
    // Read right after the change, so that the second reading, taken once the hero is himself
    // again, has to be lower if the countdown runs.
    const atFirst = await secondsLeft();
    await game.until(async () => !(await transformation(game)).is_henshin, 20_000);
    expect(await secondsLeft()).toBeLessThan(atFirst);
    expect((await transformation(game)).henshin_power).toBeLessThan(1000);

    // A page that was only waiting to be seen stops calling.
    await game.gm("chapter 47");
    await game.openFrame("PhantomGodsSpaceFrame");
    // The check has to turn false first; the second after it gives the dot on the tab time to
    // follow.
    await game.until(async () => !(await game.evaluate(({ RedPointUtils }) => RedPointUtils.checkPhdGodsSpaceRp())));
    await game.advance(1000);
    expect(await hasDot(game, "PhantomGodsSpaceFrame > tab_0")).toBe(false);
  },
);

journey("cards fight, parts and their suit rise, skills are learnt, and all of it lasts", async ({ game }) => {
  await game.login("veteran");
  // Taken before anything is raised, as the base for the comparison at the very end.
  const power = await game.onServer(powerOf);
  await game.openFrame("PhantomXianFrame");
  await game.tap("TabRow > 幻化");
  await game.advance(600);
  await game.tap("upStarBtn");
  await dismissShows(game);
  await game.tap("fightBtn");

  await game.tap("TabRow > 魄器");
  await game.advance(800);
  // Each of the eight slots is raised by one step, which gives the eight ones expected of the
  // stored parts below.
  for (let part = 0; part < 8; part++) {
    await game.tap(`SlotButton[${part}]`);
    await game.tap("PhdQiPartTips > upStepBtn");
    await game.tap("PhdQiPartTips > closeBtn");
  }
  await game.tap("suitBtn");
  await game.tap("PhdQiSuitPop > upBtn");
  await game.tap("PhdQiSuitPop > closeBtn");

  await game.tap("TabRow > 神通");
  await game.advance(600);
  await game.tap("upgradeBtn");
  await game.tap("TalentSkillItem[1]");
  await game.until("PhantomTalentView > 生命+0");
  const stored = await game.onServer((player) => new PhantomAccount(player).god.records);
  // toMatchObject lets further fields pass, so these are the least that must be stored; the parts
  // are compared in full on their own.
  expect(stored).toMatchObject({ main: { use_: { 1: 1 } }, suits: { 1: 1 }, skills: { 11: 1 } });
  expect(Object.values(stored.parts)).toEqual(Array(8).fill(1));

  await game.reload();
  // The page has just been loaded anew, so equal records mean that the server has kept them and
  // sent them back whole.
  expect(await game.evaluate(({ App }) => App.phd.god.records)).toEqual(stored);
  expect(await game.onServer(powerOf)).toBeGreaterThan(power);

  await game.evaluate(({ App }) => App.chat.showPlayerInfoByUid(App.playerVo.uid));
  await game.tap("PlayerInfoAlert > 幻神");
  await game.until("PhdInfoView > 炎阳战神");
});

journey("the blessing's tasks walk the hero from reward to reward, and on to the next page", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    // Eight steps are already taken, so the box selected next is number 9; the kills then pay for
    // the steps after it.
    new PhantomAccount(player).store("bless", { score: 165, index: 8 });
    monstersSlain.emit(player, 1500);
  });
  await game.openFrame("PhantomXianFrame");
  expect(await hasDot(game, "blessBtn")).toBe(true);
  await game.tap("blessBtn");
  expect(await stepOn(game, "selItem")).toBe(9);
  await game.advance(600);
  await claimAll(game, "PhantomBlessPop");
  // The walk from step to step opens reward boxes by itself, so the test waits until none is in
  // sight.
  await game.until(async () => !(await game.sees("RewardBoxFrame")), 60_000);
  // The last step of a page is the highest.
  expect(await stepOn(game, "PhantomBlessItem[0]")).toBe(20);
  // The box's number is its index plus one: twelve steps are taken, 9 to 12 of them here, and 13
  // is the next.
  expect(await stepOn(game, "selItem")).toBe(13);
  expect(await game.onServer((player) => new PhantomAccount(player).god.getBlessIndex())).toBe(12);
  await game.tap("PhantomBlessPop > closeBtn");
  expect(await hasDot(game, "blessBtn")).toBe(false);

  // At the end of the way only the tasks still give something.
  const isSource = async (tid: number) => {
    // Opens the item's tip and tells whether the blessing is named among the ways to get it.
    await openTip(game, tid);
    await game.until("GoodsJumpItem[0]");
    const isNamed = await game.sees("GoodsJumpItem > 神魔祈福");
    await game.tap("GoodsDetailsTipFrame > closeBtn");
    // The tip has to be gone before the next one opens, or the labels of the old one could be read
    // for the new.
    await game.until(async () => !(await game.sees("GoodsDetailsTipFrame")));
    return isNamed;
  };
  const goods = [itemOf(PhantomType.part, 1), itemOf(PhantomType.grade)] as const;
  expect([await isSource(goods[0]), await isSource(goods[1])]).toEqual([true, true]);
  // An index equal to the count of steps means that no step is left to take. The part's item then
  // loses the blessing as its source, and the grade item keeps it.
  await game.onServer((player) => new PhantomAccount(player).store("bless", { score: 2700, index: blessStepCount() }));
  expect([await isSource(goods[0]), await isSource(goods[1])]).toEqual([false, true]);
});

journey("four phantoms open the gods space, which stays open", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("OlympusFrame");
  await game.tap("temple5");
  await game.tap("unveilBtn");
  await game.until("先完成全部试炼并领取奖励，方可解封");
  await game.onServer((player) => {
    updateProfile(player, { chapter: 50 });
    const account = new CardAccount(player, phantomSystem);
    // One star for each of four different cards, made through the regular card operation rather
    // than written into the records.
    for (const son of [1, 2, 3, 4]) cardOperations.star(account, { son, kind: 0, oneKey: 0 });
  });
  await dismissShows(game);
  await claimAll(game, "PhantomGodsSpaceView");
  await tapForPower(game, "unveilBtn");
  await game.until("PhantomGodsSpaceView > 已解封");
  await game.reload();
  // Read after the reload, so the grade comes from what was stored and not from the page that
  // opened the space.
  expect(await game.evaluate(({ App }, space) => App.phd.god.getMainSkillGrade(space), GODS_SPACE)).toBe(1);
});
