/*
 * Plays fights in the running game and checks what the units look like and what the server says of
 * them. The first journey compares the client with the server's pushes. Most later ones stop the
 * scene's own course, place units through the page's `units` helpers, then move the clock on and
 * compare heights, facings or child counts. Figures that could vary are read beforehand, so the
 * checks compare against the unit's or layer's usual state and not against fixed numbers.
 */
import { SampleBuff } from "@sandbox/content/battle/sampleSkills";
import { lifeOf } from "@sandbox/server/world/sharedMaps";
import { expect, type Game, journey } from "@tests/driver";
import { BuffEffectType } from "@/battle/buffs/buffKinds";
import { FightEffects } from "@/battle/visuals/FightEffects";
import { MapPush } from "@/world/map/protocol";

/** Its boss spits poison, and outlasts a player of this level. */
const CRANE = { chapter: 12, level: 32 };

const showsStars = (game: Game) =>
  game.evaluate(({ visuals }, stars) => visuals.effects().some(({ key }) => key === stars), FightEffects.DIZZY);

journey("a stun holds the server's boss back, and its poison costs life on both sides", async ({ game }) => {
  await game.login("ann");
  // These orders run one after another, each awaited, so the player has the level and chapter
  // before the boss task is asked for.
  for (const order of [`level ${CRANE.level}`, `chapter ${CRANE.chapter}`, "bosstask"]) await game.gm(order);
  // The go button is tapped once the scene agrees to a switch; an earlier tap could come while it
  // still refuses.
  await game.until(() => game.evaluate(({ App }) => App.scene.isCanSwitc(false)));
  await game.tap("TaskBar > goBtn");

  // Each push carries a batch of entries, and each entry its own list l, hence the two flattenings
  // before single hits can be searched.
  const hits = async () => (await game.pushes(MapPush.hits)).flat().flatMap(({ l }) => l);
  const bossAttacks = async () => (await game.pushes(MapPush.bossAttack)).length;
  await game.until(async () => (await hits()).some(({ b }) => b?.includes(SampleBuff.shocked)), 50_000);
  // Counted once the stun has landed. The same number 1400 ms later means that no boss attack was
  // pushed in between.
  const before = await bossAttacks();
  expect(await showsStars(game)).toBe(true);
  await game.advance(1400);
  expect(await bossAttacks()).toBe(before);
  // The stars get up to another 1000 ms, so the stun must be over about 2400 ms after it was seen.
  await game.until(async () => !(await showsStars(game)), 1000);

  const uid = await game.evaluate(({ App }) => App.playerVo.uid);
  // A hit on the player that carries c has to arrive first; only then does comparing the life on
  // both sides say anything about damage taken.
  await game.until(async () => (await hits()).some(({ id, c }) => id === uid && c !== undefined), 20_000);
  expect(await game.evaluate(({ fight }) => fight.player().data.attr.lefthp)).toBe(await game.onServer(lifeOf));
});

journey("a transformed player takes the new shape, gets about in it, and is itself again", async ({ game }) => {
  await game.login("veteran");
  const height = () => game.evaluate(({ fight }) => fight.player().avatar.heady);
  const own = await height();
  const goal = await game.evaluate(({ App, fight, units }, transform) => {
    App.scene.scene?.stop();
    const player = fight.player();
    // The Transform buff below is given no model of its own, unlike the hex in the next journey,
    // so the shape is put on the record before the buff is added.
    player.data.morph = "boss202";
    units.afflict(player.data, transform);
    player.toPoint({ x: player.x + 300, y: player.y });
    return player.x + 300;
  }, BuffEffectType.Transform);
  await game.advance(200);
  expect(await height()).toBeGreaterThan(own);
  // Together with the 200 ms above this makes 2500 ms, past the two seconds that afflict gives a
  // buff. The walk of 300 must be done by then too.
  await game.advance(2300);
  expect(await height()).toBe(own);
  expect(await game.evaluate(({ fight }) => fight.player().x)).toBeGreaterThanOrEqual(goal);
});

journey("a hexed boss and a hexed player are drawn as the buff's model until it ends", async ({ game }) => {
  await game.login("ann");
  // Gives the player's height first and the foe's second; the comparisons below rely on that
  // order.
  const heights = () =>
    game.evaluate(({ fight }) => [fight.player(), fight.player().selectedFoe].map((unit) => unit?.avatar.heady));
  await game.evaluate(({ App, fight, units }) => {
    App.scene.scene?.stop();
    const player = fight.player();
    player.selectedFoe = units.campBoss({ model: "boss202", x: player.x + 160, y: player.y });
  });
  // The boss has just been placed, so its height is read after half a second and not at once.
  await game.advance(500);
  const own = await heights();
  await game.evaluate(({ fight, units }, hex) => {
    const player = fight.player();
    for (const unit of [player, player.selectedFoe]) if (unit) units.afflict(unit.data, hex, "m101");
  }, BuffEffectType.AvatarChange);
  await game.advance(500);
  const hexed = await heights();
  // Both heights must differ from their own. One unit left as it was would give a true in its
  // place.
  expect(hexed.map((height, unit) => height === own[unit])).toEqual([false, false]);
  // 500 and 2000 ms outlast the two-second buff, so both units must have their first heights back.
  await game.advance(2000);
  expect(await heights()).toEqual(own);
});

journey("a camp's boss announces its new form once, and its name does not outlast it", async ({ game }) => {
  await game.login("ann");
  // Lent before the first transformation, so that the name of boss203 has bones to play when it is
  // asked for.
  await game.evaluate(({ lendFiles }, loans) => lendFiles(loans), { "bones/boss203/name/": "bones/lantern_spirit/" });
  const names = () => game.evaluate(({ App }) => App.layer.popLayer.children.length);
  const transform = () =>
    game.evaluate(({ fight }) => fight.player().selectedFoe?.data.view?.buffTransform?.("boss203"));
  await game.evaluate(({ App, fight, units }) => {
    App.scene.scene?.stop();
    const player = fight.player();
    player.selectedFoe = units.campBoss({ model: "boss202", nodeType: 601, x: player.x + 160, y: player.y });
  });
  await game.advance(500);
  const usual = await names();
  await transform();
  // The same form is asked for twice in a row, yet the layer may gain one child, not two.
  await transform();
  await game.advance(400);
  expect(await names()).toBe(usual + 1);
  await game.until(async () => (await names()) === usual, 10_000);

  await transform();
  // The clock is not moved between the transformation and the disposal, so this covers a boss that
  // goes while its name is still due or on show.
  await game.evaluate(({ fight }) => fight.player().selectedFoe?.dispose());
  expect(await names()).toBe(usual);
});

journey("a lasting attack stretches its action until the next blow", async ({ game }) => {
  await game.login("ann", { hangup: true });
  // With atkfre at 2000 the action must still run after the 1600 ms below, which fall short of the
  // next blow.
  await game.evaluate(({ units }) => units.changePlainAttacks({ actType: 1, atkfre: 2000 }));
  const action = () => game.evaluate(({ fight }) => fight.player().avatar.getAction());
  await game.until(async () => (await action()) === "aI");
  await game.advance(1600);
  expect(await action()).toBe("aI");
});

journey("the units of a grid war enter, keep their facing as they fight, and leave", async ({ game }) => {
  await game.login("ann");
  await game.evaluate(({ App }) => App.scene.scene?.stop());
  // The facings are taken right after the blow, leader first and foe second, before the clock
  // moves on.
  const facings = await game.evaluate(({ fight, units }) => units.skirmish(fight.player()));
  await game.advance(260);
  expect(facings).toEqual([5, 1]);
  expect(await game.count("DamageBruise")).toBe(1);
  await game.evaluate(({ units }) => {
    // Both units placed by skirmish are told to leave, so the one RoleView counted below is the
    // player's own.
    for (const unit of units.onGrid) unit.quit();
  });
  await game.advance(400);
  expect(await game.count("RoleView")).toBe(1);
});

journey("a skeletal boss falls, and a skeletal bust plays once each time", async ({ game }) => {
  // The sample model has no entrance.
  game.expectError(/skeleton action: show/);
  await game.login("ann");
  await game.evaluate(({ fight, units }) => {
    const player = fight.player();
    player.selectedFoe = units.skeletalBoss("lantern_spirit", player);
  });
  await game.advance(1100);
  await game.evaluate(({ fight }) => fight.controller().actionNext());
  // A blow may turn out critical, so either kind of damage text will do.
  await game.until(async () => (await game.count("DamageCommon")) + (await game.count("DamageCrit")) > 0);
  await game.evaluate(({ fight }) => fight.player().selectedFoe?.toDie());
  await game.until(async () => (await game.count("BonesView")) === 0, 1000);

  const busts = () => game.evaluate(({ App }) => App.layer.topLayer.children.length);
  // Other children of the layer are part of this figure, so the checks see just the bust that is
  // added.
  const usual = await busts();
  // The second round would fail if a finished bust could not be played again, or if the first had
  // stayed behind.
  for (let cast = 0; cast < 2; cast++) {
    await game.evaluate(({ visuals }) => visuals.SkillNameAction.bust("lantern_spirit"));
    await game.advance(200);
    expect(await busts()).toBe(usual + 1);
    await game.until(async () => (await busts()) === usual, 5000);
  }
});
