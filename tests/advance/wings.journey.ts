/*
 * Plays the wings' stories: the way from the main screen to the hero's back, the boss that new
 * wings call up, the question before a substitute item is spent, and the first arrival on the
 * screen. The page does the acting, and CardAccount on the server tells what has really been
 * stored. The reloads mark what has to last: the worn wings, the beaten boss and the arrival
 * already seen.
 */
import { CardStory } from "@sandbox/content/advance/cardStories";
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { give } from "@sandbox/server/core/goods/inventory";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { triggerEvents } from "@sandbox/server/pve/events";
import { wingSystem } from "@/advance/wings/wingSystem";
import { GoodsReason } from "@/core/goods/protocol";
import { EVENT_DONE } from "@/pve/events/protocol";
import { expect, type Game, journey } from "../driver";
import { confirmStep, dismissShows } from "./cardSteps";

/**
 * The model that the hero wears in battle, as text; it changes with the wings that are put on, not
 * with those looked at.
 */
const heroWings = (game: Game) => game.evaluate(({ App }) => App.player.playerBattleVo.wing);

journey("wings lead from the main screen to the hero's back", async ({ game }) => {
  await game.login("veteran");
  await game.tap("roleBtn");
  await game.tap("pinionBtn");
  await game.tap("onekeyBtn");
  await confirmStep(game);
  expect(await heroWings(game)).toBe("301");
  // The first step of the wings has to bring their skill into battle too, not just a new look.
  const skills = await game.evaluate(({ App }) => [...App.skillai.specialSkill.values()].map(({ temp }) => temp?.name));
  expect(skills).toContain("天羽风暴");

  // Button and popup differ for the god skill and the talent, but the steps inside are the same:
  // raise once and close.
  for (const [button, action] of [
    ["godSkillBtn", "AdvanceSkillPop"],
    ["TalentItem[0]", "TalentTips"],
  ] as const) {
    await game.tap(button);
    await game.tap(`${action} > upStepBtn`);
    await game.tap(`${action} > closeBtn`);
  }
  const learnt = await game.onServer((player) => new CardAccount(player, wingSystem).records);
  expect(learnt).toMatchObject({ skill: { 1: 1 }, talent: { 1: 1 } });

  await game.tap("wearBtn");
  await game.tap("cardList > 涅槃凰羽");
  await game.tap("upStarBtn");
  await dismissShows(game);
  await game.tap("illBtn");
  await game.reload();
  // The chosen wings replace 301 and have to be back after the reload.
  expect(await heroWings(game)).toBe("304");
});

journey("new wings call up a boss who wants them, and who is beaten for good", async ({ game }) => {
  await game.login("veteran");
  // Goes to the card from the frame's beginning, so that it can be used again after the reload.
  const openCard = async () => {
    await game.openFrame(wingSystem.screen);
    await game.tap("TabRow > 幻化");
    await game.tap("cardList > 金乌剑翎");
  };
  await openCard();
  // The story starts only with the card itself, so its button is missing before the first star and
  // present after it.
  expect(await game.sees("storyBtn")).toBe(false);
  await game.tap("upStarBtn");
  await dismissShows(game);
  await game.tap("storyBtn");
  await game.tap("TaskStoryEventPop > allrightBtn");
  // The state is undefined until the event has been triggered for this player.
  const state = () => game.onServer((player) => triggerEvents.of(player)[CardStory.SunWings]?.state);
  // The fight runs by itself; the server's record tells when it is won, and the page then returns
  // to the card's view.
  await game.until(async () => (await state()) === EVENT_DONE, 90_000);
  await game.until("BaseTrumpView", 30_000);

  await game.reload();
  await openCard();
  expect(await game.sees("storyBtn")).toBe(false);
});

journey("a star or an awakening that needs the substitute item asks first", async ({ game }) => {
  await game.login("ann");
  await game.onServer((player) => {
    updateProfile(player, { chapter: 9 });
    // One item of the card itself pays for its first star. The single substitute is left for the
    // second, which therefore has to ask.
    give(player, `${itemOf(153, 1)},1|${itemOf(153, 999)},1`, GoodsReason.Quiet);
  });
  await game.reload();
  await game.openFrame(wingSystem.screen);
  await game.tap("TabRow > 幻化");
  await game.tap("upStarBtn");
  await dismissShows(game);

  const star = () => game.onServer((player) => new CardAccount(player, wingSystem).getStarGrade(1));
  await game.tap("upStarBtn");
  await game.until("BaseUpgradeAlert");
  // Still one star while the question is open: nothing may be spent before the answer.
  expect(await star()).toBe(1);
  await game.tap("yesBtn");
  expect(await star()).toBe(2);

  const TOP_STAR = 5;
  await game.onServer((player) => {
    updateProfile(player, { chapter: 50 });
    // The first substitute went into the second star, so the awakening needs another.
    give(player, `${itemOf(153, 999)},1`, GoodsReason.Quiet);
    // Written straight into the records, because the awakening takes the place of the star button
    // only at the last star.
    new CardAccount(player, wingSystem).write("star", { 1: TOP_STAR });
  });
  expect(await game.sees("starGains"), "what the last star adds, though awakening takes the button's place").toBe(true);
  await game.tap("awakeBtn");
  await game.tap("CpBeautyAwakePopUI > awakeBtn");
  await game.until(/是否消耗仙翼精魄×1/);
  const awakenings = () => game.onServer((player) => new CardAccount(player, wingSystem).getAwakeStar(1));
  // As with the star, asking alone must not change anything.
  expect(await awakenings()).toBe(0);
  await game.tap("yesBtn");
  expect(await awakenings()).toBe(1);
});

journey("a player who comes in before the wings are announced sees them arrive, once", async ({ game }) => {
  await game.login("ann");
  await game.onServer((player) => updateProfile(player, { chapter: 9 }));
  await game.reload();
  // The figure is looked up anew on each call, as every opening of the frame may build another
  // one.
  const showsFigure = () => game.evaluate(({ find }) => Reflect.get(find("figure"), "figureView").visible);
  await game.openFrame(wingSystem.screen);
  // Hidden at first, since the arrival has yet to play; a second later the figure stands there.
  expect(await showsFigure()).toBe(false);
  await game.advance(1000);
  expect(await showsFigure()).toBe(true);

  await game.reload();
  await game.openFrame(wingSystem.screen);
  // No time is given here: the arrival has been seen, so the figure must be visible as soon as the
  // frame is.
  expect(await showsFigure()).toBe(true);
});
