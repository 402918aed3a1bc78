/*
 * Checks what fights and chat draw on the screen, from skill effects and the boss's bar to
 * warnings, emoticons and the test bench. Journeys start views through the page's `visuals`
 * helpers or by tapping, advance the clock to a chosen moment and look at what is shown. Many look
 * twice, once while a thing should be there and once when it should be gone.
 */
import { expect, journey } from "@tests/driver";
import { MapRequest } from "@/world/map/protocol";

journey("every skill has its art, and leaves nothing on the map", async ({ game }) => {
  await game.login("ann");
  const effects = () => game.evaluate(({ visuals }) => visuals.effects().map(({ key }) => key));
  await game.evaluate(({ fight, visuals }) => {
    const { avatar } = fight.player();
    // The shows are all started in one go, aimed 150 to the right of the player, so a single pair
    // of looks covers the whole of the tables.
    for (const show of visuals.shows()) {
      visuals.SkillAction.action(show, avatar, { bx: avatar.x + 150, by: avatar.by });
      visuals.SkillAction.do(show.bruise, 1, avatar.x, avatar.y);
      visuals.SkillNameAction.do(show.title, avatar.x, avatar.y, true);
    }
  });
  await game.advance(100);
  // Named keys must be among the effects; others may be there and the order is free. After 2100 ms
  // in all, the list must be empty.
  expect(await effects()).toEqual(expect.arrayContaining(["skill_flame", "skill_frost", "boss_meteor_trail"]));
  await game.advance(2000);
  expect(await effects()).toEqual([]);
});

journey("shots and arcs fly straight upwards too", async ({ game }) => {
  await game.login("ann");
  const shoot = () =>
    game.evaluate(({ fight, visuals }) => {
      const { avatar } = fight.player();
      for (const atktype of ["shoot", "parabola"] as const) {
        // The target has the player's own x, so the sideways distance is 0. A flight worked out
        // from a slope would divide by zero here.
        visuals.SkillAction.action({ atktype, attack: "boss_breath" }, avatar, { bx: avatar.x, by: avatar.y - 400 });
      }
    });
  await shoot();
  await game.advance(400);
  const heights = await game.evaluate(({ fight, visuals }) => {
    const shots = visuals.effects().filter(({ key }) => key === "boss_breath");
    // y grows downwards, so the player's y less the shot's y is the height gained.
    return shots.map(({ y }) => fight.player().y - y);
  });
  // Two entries are expected, one for the shot and one for the arc, each well on its way but short
  // of the target 400 above.
  expect(heights.map((height) => height > 150 && height < 400)).toEqual([true, true]);
});

journey("the boss's bar runs down through its layers, and leaves after the death", async ({ game }) => {
  await game.login("ann");
  const shown = await game.evaluate(({ visuals, ticker }) => {
    const view = visuals.NpcHpView.instance;
    const { progTxt, layersTxt } = view.parts.bar.parts;
    // Gives null once the view has left its parent. The trim removes the space left over when
    // there is no layer text.
    const read = () => view.parent && `${progTxt.text} ${layersTxt.text}`.trim();
    // 1000 life in 5 layers makes 200 a layer. At 450 two layers are full and a third is begun,
    // which reads as 45.00% ×3.
    const boss = visuals.boss({ hp: 1000 }, { hpc: 5 });
    const hitTo = (...lives: number[]) => {
      for (const left of lives) {
        boss.attr.setLefthp(left);
        view.progress(boss);
      }
    };
    // The fourth and fifth steps report on a boss other than the one shown, so the bar must stay
    // as it was. The last step ends the shown boss and takes the bar away.
    const steps = [
      () => view.show(visuals.boss({})),
      () => view.show(boss),
      () => hitTo(900, 700, 450),
      () => view.progress(visuals.boss({ hp: 1000, lefthp: 1 })),
      () => view.hideByDie(visuals.boss({ hp: 1000, lefthp: 0 })),
      () => [hitTo(0), view.hideByDie(boss)],
    ];
    return steps.map((step) => {
      step();
      // Two seconds pass after each step, so the text is read when the bar has come to rest and
      // not on its way down.
      ticker.step(2000);
      return read();
    });
  });
  expect(shown).toEqual(["0.00%", "100.00% ×5", "45.00% ×3", "45.00% ×3", "45.00% ×3", null]);
});

journey(
  "a warning names each skill in turn, survives a change of map, and stops naming for the seasoned",
  async ({ game }) => {
    await game.login("ann");
    const warn = (name: string) =>
      game.evaluate(({ visuals }, name) => visuals.SkillWarningView.instance.show({ name }), name);
    await warn("撼地");
    await warn("毒雾");
    // One text is expected, not two: the second warning takes the place of the first.
    expect(await game.texts("WarningTipsPop")).toEqual(["首领即将施放毒雾！"]);

    await game.gm("chapter 21");
    // The old tip must be gone before the third warning, or the last check could be seeing a
    // leftover.
    await game.until(async () => !(await game.sees("WarningTipsPop")));
    await warn("吐息");
    expect(await game.sees("SkillWarningView")).toBe(true);
    expect(await game.sees("WarningTipsPop")).toBe(false);
  },
);

journey("only a whole reference with a plain id is an emoticon", async ({ game }) => {
  await game.login("ann");
  const lines = ["icon,1", "nice icon", "icon,../../x", "an icon, is it?"];
  const texts = await game.evaluate(({ visuals }, lines) => {
    const bubble = new visuals.MapChatPop();
    return lines.map((line) => {
      bubble.preData(line);
      return bubble.parts.msgTxt.text;
    });
  }, lines);
  // The first line turns into a picture and leaves the text empty. The other three, among them an
  // id with a path in it, stay as they were typed.
  expect(texts).toEqual(["", ...lines.slice(1)]);
});

journey("the picker sends at most one emoticon in two seconds", async ({ game }) => {
  await game.login("ann");
  await game.evaluate(({ App, visuals }) => {
    App.layer.topLayer.addChild(new visuals.MapEmoticonView().set({ x: 20, y: 600 }));
  });
  await game.tap("emoticonBtn");
  await game.tap("MapEmoticonViewItem[2]");
  await game.tap("emoticonBtn");
  // This comes within two seconds of the first choice. It is refused with a message and sends no
  // request, and the picker stays open for the choice made after the wait.
  await game.tap("MapEmoticonViewItem[0]");
  expect(await game.sees(/发送太频繁/)).toBe(true);
  await game.advance(2000);
  await game.tap("MapEmoticonViewItem[1]");
  // Ids count from 1 and tiles from 0, so tiles 2 and 1 send 3 and 2. The refused tile 0 would
  // have shown up as a 1.
  expect(await game.requests(MapRequest.emoticon)).toEqual([[3], [2]]);

  await game.tap("emoticonBtn");
  // A tap away from the picker closes it.
  await game.tap({ x: 480, y: 300 });
  expect(await game.sees("MapEmoticonViewItem")).toBe(false);
});

journey("the test bench fights with the tester's values, and puts everything back", async ({ game }) => {
  await game.login("veteran", { hangup: true });
  const loadout = () =>
    game.evaluate(({ App }) => ({
      atk: App.player.playerBattleVo.attr.t_atk,
      skills: [...App.skillai.takeSkill.keys()],
    }));
  const companions = () => game.evaluate(({ App }) => Object.keys(App.companions.fightShikigami));
  // Taken before the bench opens, as it changes both; they are compared again after it closes.
  const [own, ownCompanions] = [await loadout(), await companions()];
  await game.evaluate(() => globalThis.battleTools?.openBench());
  await game.tap("BattleDebugBar > roleBtn");
  await game.type("atk > valueTxt", "777");
  await game.tap("editTempBtn");
  await game.tap("BattleDebugBar > 玄冰刺");
  await game.tap("上阵位1");
  expect(await companions()).toEqual(["1"]);
  await game.tap("startBtn");
  // The bench's single skill replaces the veteran's whole set, not just one of its places.
  expect(await loadout()).toEqual({ atk: 777, skills: [2002] });

  await game.tap("BattleDebugBar > closeBtn");
  expect(await loadout()).toEqual(own);
  expect(await companions()).toEqual(ownCompanions);
  // Compares the objects themselves: an equal copy would pass the checks above but miss later
  // changes to the player's data.
  expect(await game.evaluate(({ App }) => App.player.playerBattleVo.attr === App.player.playerBattleData)).toBe(true);
});

journey("a fire spirit, a bust and a buff's word come and go", async ({ game }) => {
  await game.login("ann");
  const shown = () =>
    Promise.all(["FireSkillEffect", "SkillBustView", "DamageBuffTxt"].map((name) => game.count(name)));
  await game.evaluate(({ fight, visuals }) => visuals.raiseSpirit("boss201", fight.player()));
  // The spirit gets a head start of 500 ms, so that at the first look it is there together with
  // the two shorter-lived views.
  await game.advance(500);
  await game.evaluate(({ fight, visuals }) => {
    const { x, y } = fight.player();
    new visuals.SkillBustView().start();
    new visuals.DamageBuffTxt().start("dizzy", x, y - 150);
  });
  await game.advance(240);
  expect(await shown()).toEqual([1, 1, 1]);
  await game.advance(1500);
  expect(await shown()).toEqual([0, 0, 0]);
});
