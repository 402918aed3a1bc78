/*
 * Plays one player's way through guild growth in a single journey: founding, college, beast,
 * ranking, then leaving. Steps go through the interface by tapping component names or visible
 * texts, while the helpers read the beast from the server and the fighting skills from the client.
 * Each part builds on the one before, so the order matters: the goods given at the start pay for
 * the college, and the beast must reach its first stage before its skill can be looked for.
 */
import { countTask } from "@sandbox/server/guide/tasks/taskBook";
import { beasts, feed } from "@sandbox/server/guild/beasts";
import { guildOf } from "@sandbox/server/guild/guilds";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { SkillType } from "@/battle/records/SkillType";
import { Currency } from "@/core/goods/currencies";
import { TaskCondition } from "@/guide/task/protocol";
import { CollegeType } from "@/guild/college/rules";
import { COLLEGE_TYPE } from "@/guild/model/college";
import { GUILD_COIN } from "@/guild/model/rules";

const BEAST_SKILL = SkillType.Guild * 1000 + 1;
/**
 * A college type maps to a goods id in steps of a thousand, so type 2 would give 310_002_001.
 */
const itemOf = (type: number) => 310_000_001 + 1000 * type;

async function openGuild(game: Game): Promise<void> {
  await game.tap("group_social");
  await game.tap("family");
}

const beastOf = (game: Game) =>
  game.onServer((player) => {
    // The spread hands back a plain copy of the beast's record, and a player without a guild
    // yields undefined.
    const guild = guildOf(player);
    return guild ? { ...beasts.of(player.world, guild) } : undefined;
  });
const fightsWithBeast = (game: Game) =>
  game.evaluate(({ App }, skill) => App.skillai.takeSkill.has(skill), BEAST_SKILL);

journey("a member studies in the college and feeds the beast, which then fights for the guild", async ({ game }) => {
  await game.login("ann");
  await game.gm("unlock");
  const materials = [COLLEGE_TYPE, CollegeType.Advance, CollegeType.Element].map(itemOf);
  for (const goods of [Currency.point, GUILD_COIN, ...materials]) await game.gm(`give ${goods} 500`);
  await openGuild(game);
  await game.tap("创立仙盟");
  await game.tap("createBtn");

  await game.tap("FamilyBloodBtn");
  await game.tap("FamilyCollegeUpgrade > upBtn");
  await game.tap("FamilyCollegeAdvanceTips > okBtn");
  await game.advance(1000);
  await game.tap("FamilyCollegeUpgrade > upBtn");
  // After a reload the grade shown comes from a fresh client, so the check proves that the server
  // kept it.
  await game.reload();
  await openGuild(game);
  await game.tap("FamilyBloodBtn");
  expect(await game.textOf("FamilyCollegeUpgrade > gradeLab")).toBe("《剑经》 1级");

  // Four more levels, and the advance that opens the elements.
  for (let step = 0; step < 5; step++) {
    await game.tap("FamilyCollegeUpgrade > upBtn");
    await game.advance(1000);
  }
  await game.tap("FamilyCollegeAdvanceTips > okBtn");
  await game.tap("六合");
  await game.tap("FamilyCollegeFiveElement > upBtn");
  await game.advance(1000);
  expect(await game.textOf("element_1 > levelLab")).toBe("1级");

  await game.tap("closeBtn");
  await game.tap("beastTab");
  await game.onServer((player) => countTask(player, TaskCondition.KillMonsters, 200));
  await game.tap("领取");
  await game.advance(1000);
  expect(await game.textOf("FamilyMonsterView > expLab")).toBe("20/100");
  // The claimed reward left 20 of 100, so feeding 80 fills the bar exactly and the tap on the ball
  // can raise the stage. The experience stays at 100 afterwards.
  await game.onServer((player) => {
    const guild = guildOf(player);
    if (guild) feed(guild, player, 80);
  });
  await game.tap("FamilyMonsterView > ball");
  expect(await beastOf(game)).toMatchObject({ stage: 1, experience: 100 });
  expect(await fightsWithBeast(game)).toBe(true);

  await game.tap("FamilyMonsterView > rankBtn");
  await game.tap("神兽榜");
  expect(await game.sees("ann")).toBe(true);
  await game.tap("closeBtn");

  await game.tap("详情");
  await game.tap("leaveBtn");
  await game.tap("yesBtn");
  // The skill belongs to membership: the same client that held it a moment ago must drop it on
  // leaving, without a reload.
  expect(await fightsWithBeast(game)).toBe(false);
});
