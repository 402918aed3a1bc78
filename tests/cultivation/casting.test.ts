/*
 * Runs the client without a picture against the sandbox server and records which kinds of skill
 * the fight picks and what damage its buffs deal. The player is first given the goods and then
 * raises the skills through the client's own requests. Two spies note what passes through them and
 * still call the real methods, so the fight goes on as usual.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { PhantomAccount } from "@sandbox/server/advance/phantom/PhantomAccount";
import { give } from "@sandbox/server/core/goods/inventory";
import { startHeadlessGame } from "@tests/headless/startHeadlessGame";
import { expect, it, vi } from "vitest";
import { power } from "@/battle/formulas/Blow";
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { RaiseOp, SkillTrack } from "@/battle/skills/protocol";
import { SkillMsgProxy } from "@/battle/skills/SkillMsgProxy";
import { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { App } from "@/core/App";
import { GoodsReason } from "@/core/goods/protocol";
import { LegendWeaponMsgProxy } from "@/cultivation/legendWeapon/LegendWeaponMsgProxy";
import { LegendOp, LegendTrack } from "@/cultivation/legendWeapon/protocol";
import { FIRST_BIG_SKILL } from "@/cultivation/skills/protocol";

// A timeout of 0 lifts the limit of the test runner, as the fights cover more than two minutes of
// play.
it("a fight casts the big skill, the legend weapon's, and a shentong while transformed", { timeout: 0 }, async () => {
  const game = await startHeadlessGame();
  await game.play(5000);
  game.onServer((player) => {
    player.runGmCommand("unlock");
    const phantom = new PhantomAccount(player);
    phantom.write("star", { [phantom.keyOf("star", 1)]: 1 });
    phantom.write("grade", { [phantom.keyOf("grade", 1)]: 10 });
    // One item for each request below: the big skill's star, the shentong's star and the legend
    // weapon.
    const goods = [itemOf(SkillTrack.BigStar, 1), itemOf(SkillTrack.ShentongStar, 1), itemOf(LegendTrack.Weapon)];
    give(
      player,
      goods.map((tid) => ({ tid, count: 50 })),
      GoodsReason.Quiet,
    );
  });
  // Gives the goods time to reach the client before they are spent.
  await game.play(1000);
  SkillMsgProxy.bigSkillStar(FIRST_BIG_SKILL);
  SkillMsgProxy.sendShenTongUpg(RaiseOp.Star, 101);
  LegendWeaponMsgProxy.sendWeaponInfo(LegendOp.Activate);

  const cast = new Set<number>();
  // Taken before the spy is set, or the replacement would call itself. Binding keeps its own
  // object as this.
  const next = App.skillai.getSkillAttack.bind(App.skillai);
  vi.spyOn(App.skillai, "getSkillAttack").mockImplementation((unit) => {
    const attack = next(unit);
    // No attack may be ready, or one without a skill; neither is recorded.
    if (attack?.skill) cast.add(attack.skill.st);
    return attack;
  });
  const wounds = new Map<number, number>();
  const wound = BaseAvatarHandler.prototype.buffDamage;
  // A plain function, not an arrow, so that this is the unit being hit and can be passed on. A
  // later hit of the same buff overwrites the earlier one.
  vi.spyOn(BaseAvatarHandler.prototype, "buffDamage").mockImplementation(function (this: BaseAvatarHandler, hit) {
    wounds.set(hit.buffid, hit.v);
    wound.call(this, hit);
  });
  await game.play(60_000);
  expect([...cast]).toEqual(expect.arrayContaining([SkillType.Big, SkillType.LegendWeapon]));
  // The damage is stored under the buff's id, which for the big skill equals the id of its first
  // skill at level 1.
  const dealt = wounds.get(skillIdOf(SkillType.Big * 1000 + 1, 1));
  // The bound lies a little below the promised 420%: with a power of 100 the hit should be about
  // 420 and must exceed 400.
  expect(dealt, "the big skill's 420%").toBeGreaterThan(4 * power(App.player.playerBattleData.t_atk));
  // The set is kept for the second minute, so this check makes sure that a Rotation found later
  // was cast after the transformation.
  expect([...cast]).not.toContain(SkillType.Rotation);

  App.player.playerBattleData.toBuffAttr({ henshin_state: 1 });
  await game.play(60_000);
  expect([...cast]).toContain(SkillType.Rotation);
});
