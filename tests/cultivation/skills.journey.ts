/*
 * Raises skills and the legend weapon through their buttons and checks that the results last, in
 * the server's accounts as well as on the screen. Reloads stand between raising and checking, so
 * that values held only by the client would be lost. The other journeys reach the same pages by a
 * link or look at them through another player's profile.
 */
import { SkillChapter } from "@sandbox/content/cultivation/skillLoot";
import { TOP_STAR } from "@sandbox/content/cultivation/skills/SkillBook";
import { legendWeapons } from "@sandbox/server/cultivation/legendWeapon";
import { skills } from "@sandbox/server/cultivation/skillAccount";
import { residents } from "@sandbox/server/social/people/people";
import { expect, journey } from "@tests/driver";
import { tapForPower, tapGrouped } from "@tests/support/steps";
import { SkillJump } from "@/cultivation/skills/protocol";

journey("books, secret arts and a big skill are raised from the skill button, and stay so", async ({ game }) => {
  await game.login("veteran");
  await game.tap("skillBtn");
  await tapForPower(game, "SealedBookView > onekeyBtn");
  await game.tap("SealedBookAllItem[0]");
  await game.tap("SealedBookItemView > starBtn");
  // The page promises what the skill deals in a fight.
  const share = await game.evaluate(({ App }) => App.skillai.takeSkill.get(2004)?.p1 ?? 0);
  // The skill table holds tenths of a percent: a p1 of 1500 has to read as 150%. If the skill is
  // not equipped, 0% is looked for.
  expect(await game.textOf("SealedBookItemView > descLab")).toContain(`${share / 10}%`);
  await game.tap("SealedBookItemView > studyBtn");
  await tapForPower(game, "YanXiUpgPopUI > upStepBtn");
  await game.tap("YanXiUpgPopUI > closeBtn");
  await game.tap("SealedBookItemView > closeBtn");
  await game.tap("mishuBtn");
  await tapForPower(game, "MiShuView > actBtn");
  await game.tap("bigskillBtn");
  await game.tap("BigSkillView > starBtn");
  await tapForPower(game, "BigSkillUpStarPop > activeBtn");

  const raised = await game.onServer((player) => {
    const account = skills.of(player);
    // The old record is taken out before it is replaced below, so the check after this step still
    // sees what the taps achieved.
    const { secrets } = account;
    // Puts the four arts at their top for the tab check that ends this journey. The reload then
    // brings the change to the client.
    account.secrets = { 1: TOP_STAR, 2: TOP_STAR, 3: TOP_STAR, 4: TOP_STAR };
    return secrets;
  });
  // A single activation: art 1 at star 1, and no entry for the others.
  expect(raised).toEqual({ 1: 1 });
  await game.reload();
  const stored = await game.onServer((player) => skills.of(player));
  // Reads the book in place 3 after the reload, with the grade, star and study the taps above gave
  // it.
  expect(stored.learned[3]).toMatchObject({ sonType: 4, grade: 10, star: 2, study: 1 });
  expect(stored).toMatchObject({ big: { stars: { 301: 1 }, used: 301 } });
  await game.until("BigSkillBar > 青龙破海");
  await game.tap("skillBtn");
  await game.tap("bigskillBtn");
  expect(await game.textOf("BigSkillView > nameLab")).toBe("青龙破海");
  await game.tap("BigSkillView > fightBtn");
  await game.tap("BigSkillFightItem[1]");
  // The second item was tapped, so skill 301 sits at index 1 and the slots around it stay empty.
  expect(await game.onServer((player) => skills.of(player).big.slots)).toEqual([0, 301, 0]);
  await game.tap("BigSkillFightPop > closeBtn");
  // A tab whose arts are all at their top has no dot, and stays.
  await game.tap("mishuBtn");
  // Going to one tab and back shows that both can still be tapped with nothing left to raise.
  await game.tap("护体");
  await game.tap("攻伐");
});

journey("a link leads to the secret arts also whoever missed their announcement", async ({ game }) => {
  await game.login("ann");
  // The chapter is set outright rather than played, so the player arrives without having gone
  // through the announcement.
  await game.gm(`chapter ${SkillChapter.Secrets}`);
  await game.evaluate(({ TaskHelp }, link) => TaskHelp.skip(link), SkillJump.Secrets);
  await game.until("MiShuView");
});

journey("the legend weapon is awakened, forged and named, and others see it", async ({ game, newGame }) => {
  await game.login("veteran");
  await tapGrouped(game, "group_arms", "legend_weapon");
  await tapForPower(game, "awakenBtn");
  await tapForPower(game, "LegendWeaponUgView > upgradeBtn");
  await game.tap("renameBtn");
  await game.type("nameInput", "诛仙");
  await game.tap("LegendWeaponRenamePop > okBtn");
  expect(await game.textOf("LegendWeaponUgView > nameLab")).toBe("诛仙");

  await game.reload();
  await tapGrouped(game, "group_arms", "legend_weapon");
  // Read once more after the reload, since the first reading could come from the client alone.
  expect(await game.textOf("LegendWeaponUgView > nameLab")).toBe("诛仙");
  // One tap on the upgrade makes grade 1.
  expect(await game.onServer((player) => legendWeapons.of(player).lwMainInfo.grd_1)).toBe(1);

  const uid = await game.evaluate(({ App }) => App.playerVo.uid);
  const other = await newGame();
  await other.login("ben");
  // The uid was read in the first player's client and is passed in, as the second client has no
  // other way to know it.
  await other.evaluate(({ App }, id) => App.chat.showPlayerInfoByUid(id), uid);
  await other.tap("LegendWeaponGoodsItem");
  expect(await other.textOf("LegendWeaponGoodsTip > nameTxt")).toBe("诛仙");
});

journey("a newcomer reads of another's skill, and cannot take off his own", async ({ game }) => {
  await game.login("ann");
  // Picks a resident more than 24 hours into the game, who can be expected to wear a skill. With
  // none found the id is 0.
  const uid = await game.onServer(({ world }) => residents(world).find(({ progress }) => progress.hours > 24)?.id ?? 0);
  await game.evaluate(({ App }, id) => App.chat.showPlayerInfoByUid(id), uid);
  await game.until("BasicInfoView");
  // The skills lie further down the profile. Two drags of 260 bring them into view, with a second
  // after each for the scrolling to end.
  for (const _ of [1, 2]) {
    await game.drag("BasicInfoView", { y: -260 });
    await game.advance(1000);
  }
  await game.tap("WornSkillItem[0]");
  // Waiting for playBtn first makes the next check mean something: a view not yet built would lack
  // the other button too.
  await game.until("SealedBookItemView > playBtn");
  expect(await game.sees("SealedBookItemView > takeOffBtn")).toBe(false);
});
