/*
 * Covers how companions grow: stars and awakening, then talents, the hongmeng body, groups and
 * inheritance, and at last which companion the stars page turns to. Upgrades are tapped in the
 * client and confirmed in the server's records, and a reload then shows that the client gets them
 * back. Long climbs are skipped by writing the records on the server.
 */
import { substituteOf } from "@sandbox/content/shikigami/substitutes";
import { inherited } from "@sandbox/server/shikigami/inheritance";
import { recordsChanged, shikigami } from "@sandbox/server/shikigami/shikigami";
import { expect, type Game, journey } from "@tests/driver";
import { receive, tapForPower } from "@tests/support/steps";
import { FetterPlace } from "@/advance/fetters/fetterPlaces";
import { UIConst } from "@/core/ui/UIConst";
import { ShikigamiPage } from "@/shikigami/frame/ShikigamiPage";

const FOX = 1;
const TOP_STAR = 10;
const FIRE = 1;
const ICE = 2;

const records = (game: Game) => game.onServer((player) => shikigami.of(player));
/**
 * Sets the star on the server and announces the change, so the open page can go on without a
 * reload.
 */
const setStar = (game: Game, star: number) =>
  game.onServer((player) => {
    shikigami.of(player).upstarInfo[FOX] = star;
    recordsChanged(player, "upstarInfo");
  });

journey("a companion gains a star by substitutes after a question, and awakens at the last star", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.SHIKIGAMI, ShikigamiPage.Stars, ICE);
  // The frame opened on slot ICE, so the first slot and its card are chosen by hand.
  await game.tap("SkgmUpstarFightItem[0]");
  await game.tap("cardList > 小焰");
  await game.tap("upstarBtn");
  await game.tap("BaseUpgradeAlert > yesBtn");
  // The alert's answer is handled by the server, so the star is polled instead of read once.
  await game.until(async () => (await records(game)).upstarInfo[FOX] === 2);

  // Jumps from star 2 to star 10, where awakening is offered, instead of playing the eight steps
  // between. The substitutes that it uses up are handed out next.
  await setStar(game, TOP_STAR);
  await receive(game, substituteOf(4), 20);
  await game.tap("SkgAwakeBtn");
  await game.tap("awakeBtn");
  await game.tap("BaseUpgradeAlert > yesBtn");
  // Awakening is stored apart from the stars, in awakeTalent.stars under the same card. The client
  // is asked for it only after the reload.
  await game.until(async () => (await records(game)).awakeTalent.stars[FOX] === 1);
  await game.reload();
  expect(await game.evaluate(({ App }, card) => App.shikigami.getAwakeStar(card), FOX)).toBe(1);
});

journey(
  "talents, the hongmeng body, a group and the inheritance make the player stronger for good",
  async ({ game }) => {
    await game.login("veteran");
    await game.openFrame(UIConst.SHIKIGAMI, ShikigamiPage.Stars, FIRE);
    await game.tap("ShikigamiUpstar > TalentSkillItem[0]");
    await tapForPower(game, "upStepBtn");
    await game.tap("ShikigamiTalentPop > closeBtn");
    await game.tap("hmBtn");
    await tapForPower(game, "HongMengBodyPopUI > upBtn");
    await game.tap("HongMengBodyPopUI > closeBtn");
    await game.tap("天赋");
    await tapForPower(game, "SkgTalentSkillView > upBtn");

    await game.openFrame("FettersFrame", FetterPlace.Companions);
    // Both members of the group are tapped before the group itself can be activated.
    for (const member of [0, 1]) await game.tap(`BaseShowItem[${member}]`);
    await tapForPower(game, "activeBtn");
    await game.openFrame(UIConst.SKGM_INHERIT);
    await game.tap("SkgmInheritedItem[0]");
    await tapForPower(game, "upStepBtn");

    const { awakeTalent, hongmengInfo, skgmSkillInfo, groupInfo } = await records(game);
    // For talents and the hongmeng body only the values are taken, so the check does not depend on
    // which ids were upgraded: { 7: 1 } and { 9: 1 } would both give [1]. The other two are
    // compared with their keys.
    const stored = [Object.values(awakeTalent.talents), Object.values(hongmengInfo), skgmSkillInfo, groupInfo];
    expect(stored).toEqual([[1], [1], { 1: 1 }, { 1: 1 }]);
    await game.reload();
    // The client's side of two of these upgrades, read after the reload: group 1 and inheritance
    // part 11.
    const shown = await game.evaluate(({ App }) => [App.shikigami.groupInfo[1], App.skgmInherit.getPartGrade(11)]);
    expect(shown).toEqual([1, 1]);

    // With the first entry complete, the next one waits.
    await game.onServer((player) =>
      Object.assign(inherited.of(player), { star_12: 1, star_13: 1, star_14: 1, grd_1: 1 }),
    );
    // The change above was made without telling the client, so only a new login brings it in.
    await game.reload();
    await game.openFrame(UIConst.SKGM_INHERIT);
    expect(await game.textOf("SkgmInheritedView > nameLab[0]")).toBe("雪团");
  },
);

journey("the page of the stars turns to a companion that waits, whichever slot was shown before", async ({ game }) => {
  await game.login("ann", {
    seed(player) {
      for (const line of ["chapter 28", "shikigami 1", "shikigami 3"]) player.runGmCommand(line);
      // The gift and the story pack of card 1 are entered as taken, while card 3 has no such
      // entries.
      Object.assign(shikigami.of(player), { takenGifts: [FOX], storyPacks: { [FOX]: [1] } });
    },
  });
  await game.openFrame(UIConst.SHIKIGAMI);
  expect(await game.sees("ShikigamiView > 小焰")).toBe(true);
  await game.tap("升星");
  // The frame first showed the companion of card 1; changing to the stars page must bring up the
  // other one without a tap on its slot.
  expect(await game.sees("ShikigamiUpstar > cardList > 雷啾")).toBe(true);
});
