/*
 * Tests how figures are dressed, stacked, timed and labelled, from plain direction arithmetic up
 * to whole views in the avatar layer. The app starts once with the real avatar feature, and after
 * that time moves only when a test steps the paused ticker. Sheets come from `serveSheets` and
 * arrive with `files.settle()`, so a test can look at a figure before, during and after a load.
 * `App`, its `scene` and the registered scene types are shared by the tests; between them only the
 * avatar layer is emptied.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, beforeAll, describe, expect, test, vi } from "vitest";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import settingsFeature from "@/core/settings/feature";
import { DisplayQuality } from "@/core/settings/protocol";
import { Color } from "@/core/utils/Color";
import { Container, type DisplayObject, drawQueue, resources, TextField, Texture, ticker } from "@/engine";
import { type SceneTraits, sceneTypes } from "../scene/sceneTypes";
import { AvatarHelp } from "./AvatarHelp";
import { FigureUtils, HidePart, type Look } from "./FigureUtils";
import avatarFeature from "./feature";
import { FigureActionView } from "./figures/FigureActionView";
import { FigureShowView } from "./figures/FigureShowView";
import { AvatarPart } from "./parts/AvatarPart";
import { FollowName } from "./plates/FollowName";
import { HpName } from "./plates/HpName";
import { PlateTitle, titleSlot } from "./plates/PlateTitle";
import { RoleName } from "./plates/RoleName";
import type { SheetTraits } from "./sheets/format";
import { GhostView } from "./views/GhostView";
import { MonsterBossView } from "./views/MonsterBossView";
import { MonsterView } from "./views/MonsterView";
import { RoleView } from "./views/RoleView";

/**
 * The last feature below puts this very object on `App`, so a test changes the scene type by
 * writing to it.
 */
const scene = { sceneType: 0 };

beforeAll(async () => {
  await startTestApp(
    settingsFeature,
    avatarFeature,
    defineFeature({ start: () => void Object.assign(App, { scene }) }),
  );
  // Time now stands still between calls of `ticker.step`, which lets a test count frames exactly.
  ticker.pause();
});

// A figure left in the layer by one test would be counted by the searches of the next.
afterEach(() => App.avatarLayer.clear());

/** Serves sheets, given by key with their number of frames. */
function serveSheets(sheets: Record<string, number>, traits: SheetTraits = {}) {
  const files = Object.entries(sheets).flatMap(([key, count]) => {
    // Frames lie side by side: frame 3 starts at x 30. The picture is 400 wide, so up to 40 frames
    // fit. Every sheet of one call gets the same traits.
    const frames = Array.from({ length: count }, (_, index) => ({ x: 10 * index, y: 0, w: 10, h: 20 }));
    return [
      [`${key}.json`, { frames, ...traits }],
      [`${key}.png`, "400x40"],
    ];
  });
  return serveFiles(resources, Object.fromEntries(files));
}

/**
 * Searches depth first, in child order, and doesn't look inside a match. The results therefore
 * come in drawing order, the lowest first.
 */
function within<T extends DisplayObject>(root: DisplayObject, kind: abstract new (...args: never[]) => T): T[] {
  if (root instanceof kind) return [root];
  return root instanceof Container ? root.children.flatMap((child) => within(child, kind)) : [];
}

/**
 * The part keys from the bottom of the stack to its top.
 */
const stackOf = (view: DisplayObject) => within(view, AvatarPart).map((part) => part.partKey);

describe("directions", () => {
  // The last two rows sit on either side of a boundary: the sector that faces 3 begins at 350 and
  // runs on through 0.
  test.each([
    [0, 3],
    [45, 2],
    [80, 1],
    [100, 8],
    [180, 7],
    [190, 6],
    [260, 5],
    [349.9, 4],
    [350, 3],
  ])("an angle of %d faces %d", (angle, direction) => {
    expect(AvatarHelp.angle2direction(angle)).toBe(direction);
  });

  test("the left mirrors the right, and opposites are four apart", () => {
    const all = [1, 2, 3, 4, 5, 6, 7, 8];
    // A negative number is mirrored art: direction 6 uses the art of 4 flipped, hence -4.
    // Directions 1 to 5 have art of their own.
    const art = all.map((each) => AvatarHelp.direction2res(each) * AvatarHelp.direction2mirror(each));
    expect(art).toEqual([1, 2, 3, 4, 5, -4, -3, -2]);
    expect(all.map(AvatarHelp.reverseDirection8)).toEqual([5, 6, 7, 8, 1, 2, 3, 4]);
  });
});

describe("dressing", () => {
  // The body's model is the clothes followed by the sex, so 300 with sex 2 gives 3002. In the last
  // row the weapon would fall back on its default, but its hiding bit wins over that.
  test.each<[Look | undefined, number, string]>([
    [undefined, 0, "b=1011 w=201"],
    [{ sex: 2, b: 300, w: 7, wing: 8, m: 9, sf: 5, mask: 6 }, 0, "a=5 h=6 b=3002 w=7 wing=8 m=9"],
    [{ b: 300, wing: 8, m: 9 }, HidePart.Weapon | HidePart.Mount, "b=3001 wing=8"],
  ])("%j with hiding bits %d", (look, hide, expected) => {
    const worn: string[] = [];
    // An empty model takes a part off, so it is left out of the record; what remains is what is
    // worn, in the order of dressing.
    FigureUtils.updateAvatar(look, { updatePart: (model, part) => model && worn.push(`${part}=${model}`) }, hide);
    expect(worn.join(" ")).toBe(expected);
  });

  test("goods dress the part of their sub-type", () => {
    // Parsing stops at the comma, so only the sub-type counts. An empty text parses to NaN, which
    // `indexOf` never finds, and so gives no part, just like a sub-type outside the list.
    expect(["210005,401", "210002,101", "210010,1", ""].map(FigureUtils.getAvatarPart)).toEqual(["m", "b", "", ""]);
  });
});

describe("avatars", () => {
  test("stand again after an attack and stay dead, falling back on the art that the model has", async () => {
    // There is no sheet for "aIII" and none for the direction set below, so the figure has to make
    // do with "ba2" and its 4 frames.
    const files = serveSheets({ "avatar/wolf/bs2": 2, "avatar/wolf/ba2": 4, "avatar/wolf/bd2": 3 });
    const view = new MonsterView();
    view.updatePart("wolf");
    view.show();
    view.direction8 = 7;
    view.setAction("aIII");
    await files.settle();
    expect(view.frameSize).toBe(4);
    // Three intervals reach frame 3, the last of the 4, and the attack is still on. Two more pass
    // its end, and the figure stands again.
    ticker.step(3 * view.playInterval);
    drawQueue.flush();
    expect([view.getAction(), within(view, AvatarPart)[0]?.frame]).toEqual(["aIII", expect.closeTo(3, 0)]);
    ticker.step(2 * view.playInterval);
    expect(view.getAction()).toBe("s");
    view.setAction("d");
    // Far longer than the 3 frames of "bd2" take: a death has no return to standing.
    ticker.step(2000);
    expect(view.getAction()).toBe("d");
    await files.settle();
  });

  test("keep their picture while the next sheet loads, and free their sheets when disposed", async () => {
    const files = serveSheets({ "avatar/fox/bs2": 2, "avatar/fox/bw2": 5 });
    const view = new MonsterBossView();
    view.updatePart("fox");
    await files.settle();
    view.setAction("w");
    // Checked before the walking sheet has arrived, so this is still the picture from "bs2".
    expect(within(view, AvatarPart)[0]?.texture).not.toBeNull();
    await files.settle();

    // Has the cache tidy up and then asks for the walking sheet again. A request to the server
    // means that the cache had let the sheet go.
    const reloads = async () => {
      files.requests.length = 0;
      GApp.avatarCache.$delayExecute();
      GApp.avatarCache.getDisplay("avatar/fox/bw2");
      await files.settle();
      return files.requests.length > 0;
    };
    // The view still holds the sheet here; only disposing of it gives up that hold.
    expect(await reloads()).toBe(false);
    view.dispose();
    expect(await reloads()).toBe(true);
  });

  test("a rider stands on the mount, and has the wings in front when seen from behind", async () => {
    const keys = ["avatar/r1/bs2", "avatar/r1/bw2", "avatar/cloud/ms2", "avatar/pair/wings2"];
    const files = serveSheets(Object.fromEntries(keys.map((key) => [key, 1])), { heady: 100, seat: 30 });
    const view = new RoleView();
    // The default sex completes the body's model to "r1", the name of the served sheets. The
    // weapon is hidden because no sheet is served for one.
    FigureUtils.updateAvatar({ b: "r", wing: "pair", m: "cloud" }, view, HidePart.Weapon);
    view.setAction("w");
    await files.settle();
    view.update();
    const body = within(view, AvatarPart).find((part) => part.partKey === "b");
    // The mount does the walking while its rider stands. The head is at the sheet's 100 plus the
    // 30 of the seat.
    expect([body?.action, view.heady, stackOf(view)]).toEqual(["s", 130, ["m", "wing", "b"]]);

    view.hideMount();
    // Direction 6 is seen from behind, so the wings now cover the body. With the mount hidden the
    // body walks itself, and its head is back at 100.
    view.direction8 = 6;
    await files.settle();
    view.update();
    expect([body?.action, view.heady, stackOf(view)]).toEqual(["w", 100, ["m", "b", "wing"]]);

    view.hovers = true;
    // Hovering lifts the figure step by step; after 60 updates it is 16 up.
    for (let tick = 0; tick < 60; tick++) view.update();
    expect(view.heady).toBe(116);
  });

  test("after-images trail a dash and dissolve after it", async () => {
    const files = serveSheets({ "avatar/dasher/bs2": 1 });
    const view = new RoleView(true);
    view.updatePart("dasher");
    await files.settle();
    view.acrAction();
    ticker.step(1000);
    // The images are children of the layer and not of the dashing view, so they are sought there.
    expect(within(App.avatarLayer, GhostView)).toHaveLength(GConfig.GHOST_NUM + 1);
    view.acrOver();
    ticker.step(300);
    expect(within(App.avatarLayer, GhostView)).toHaveLength(0);
  });
});

describe("the layer", () => {
  test("orders figures by depth, and goes on stepping while a frame hides it", () => {
    const views = [300, 100, 200].map((y) => new MonsterView().set({ y }));
    for (const view of views) view.show();
    drawQueue.flush();
    expect(within(App.avatarLayer, MonsterView).map((view) => view.y)).toEqual([100, 200, 300]);

    DispatcherManager.dispatch(GEvent.EXIST_FRAME_CHANGE, true);
    // The layer is hidden by now, yet the attack must still run out, or figures would be found in
    // stale actions when the layer reappears.
    views[0]?.setAction("a");
    ticker.step(1000);
    expect([App.avatarLayer.visible, views[0]?.getAction()]).toEqual([false, "s"]);
    DispatcherManager.dispatch(GEvent.EXIST_FRAME_CHANGE, false);
    expect(App.avatarLayer.visible).toBe(true);
  });

  test("a figure comes back with its plate after a change of map; bosses have none", () => {
    const [monster, boss] = [new MonsterView(), new MonsterView()];
    monster.updateData({ name: "wolf", showName: true });
    boss.updateData({ name: "king", showName: true, isboss: true });
    monster.show();
    // Emptying the layer takes the plate away along with the figure; showing the monster again has
    // to bring both back.
    App.avatarLayer.clear();
    expect(within(App.avatarLayer, HpName)).toHaveLength(0);
    monster.show();
    boss.show();
    // The one plate is the monster's: the boss was shown too, but adds none.
    expect(within(App.avatarLayer, HpName)).toHaveLength(1);
  });

  test("a name is never seen before its figure", () => {
    const monster = new MonsterView();
    monster.updateData({ name: "wolf", showName: true });
    monster.show();
    monster.alpha = 0;
    // A missing plate counts as unseen too; the last check proves that there is one.
    const isSeen = () => within(App.avatarLayer, HpName).some(({ visible, alpha }) => visible && alpha > 0);
    expect(isSeen()).toBe(false);
    App.avatarLayer.update();
    expect(isSeen()).toBe(false);
    monster.alpha = 1;
    App.avatarLayer.update();
    expect(isSeen()).toBe(true);
  });
});

describe("figures on screens", () => {
  test("a presented figure shows its other action once it has loaded, and then stands", async () => {
    const files = serveSheets({ "figure/pet/bs2": 2, "figure/pet/bshow2": 12 }, { otherAction: "show" });
    const view = new FigureActionView();
    view.updatePart("pet");
    // Nothing has loaded yet, so the action is only noted. The first update after the load begins
    // it, and that in turn requests "bshow2", which is why there is a second `settle`.
    view.doAction();
    await files.settle();
    ticker.step(50);
    await files.settle();
    // The action lasts 12 frames of one interval each: after 11 it still shows, and the twelfth
    // ends it.
    ticker.step(11 * view.playInterval);
    expect(within(view, AvatarPart)[0]?.action).toBe("show");
    ticker.step(view.playInterval);
    expect(within(view, AvatarPart)[0]?.action).toBe("s");
    // A figure on a screen isn't in the avatar layer, so `afterEach` doesn't reach it.
    view.dispose();
  });

  test("a presented figure is hidden by its effect for a while", async () => {
    const files = serveSheets({ "figure/god/bs2": 2 }, { effect: { res: "light", time: 80 } });
    const view = new FigureActionView();
    view.updatePart("god");
    view.doEffect();
    await files.settle();
    // The first step starts the effect, which hides the figure for 80 ms. The second is 20 ms into
    // that time, and the third reaches 80, where the figure reappears.
    const seen = [20, 20, 60].map((ms) => {
      ticker.step(ms);
      return within(view, AvatarPart)[0]?.parent?.visible;
    });
    expect(seen).toEqual([false, false, true]);
    view.dispose();
  });

  test("turning swaps wings and body", async () => {
    const files = serveSheets({ "avatar/t/bs2": 1, "avatar/t/wings2": 1 });
    const view = new FigureShowView();
    view.updatePart("t");
    view.updatePart("t", "wing");
    // Art directions 4 and 5 show the back, where the wings cover the body. The order changes at
    // once, without waiting for sheets.
    const tops = [2, 4, 5, 1].map((direction) => {
      view.setDirection(direction);
      return stackOf(view).at(-1);
    });
    expect(tops).toEqual(["b", "wing", "wing", "b"]);
    await files.settle();
    view.dispose();
  });
});

describe("plates", () => {
  test("small changes of health are not drawn, except those to empty and to full", () => {
    const attr = { hp: 1000, lefthp: 1000 };
    const plate = new HpName();
    plate.updateData({ name: "wolf", attr });
    // 980 is only 2% below the full bar and leaves it at 1. The steps from 30 to 0 and from 970 to
    // 1000 are just 3%, but are drawn because they end at empty and full.
    const shown = [980, 940, 30, 0, 970, 1000].map((lefthp) => {
      attr.lefthp = lefthp;
      plate.updateHp();
      return plate.bar.progress;
    });
    expect(shown).toEqual([1, 0.94, 0.03, 0, 0.97, 1]);
  });

  test("a player's bar warns while little life is left", () => {
    const plate = new RoleName();
    // The warning is one extra child. It isn't added twice as life falls from 0.2 to 0.1, and it
    // goes at 0 as well as on recovery.
    const parts = [1, 0.2, 0.1, 0, 0.2, 0.6].map((life) => {
      plate.setProgress(life);
      return plate.numChildren;
    });
    const [usual = 0] = parts;
    expect(parts.map((count) => count - usual)).toEqual([0, 1, 1, 0, 1, 0]);
  });

  test.each([
    [{ id: 7 }, Color.H],
    [{ id: 8 }, Color.B],
    [{ id: 7, nameColor: 0x123456 }, 0x123456],
  ])("the name of the follower %j has its colour", (record, color) => {
    App.playerVo.uid = 7;
    const plate = new FollowName();
    plate.updateData({ ...record, name: "fox" });
    expect(within(plate, TextField)[0]?.textColor).toBe(color);
  });

  const textsOf = (plate: Container) => within(plate, TextField).map(({ text }) => text);

  // Stands in for a title's view by writing the title's number as text, where `textsOf` can find
  // it.
  function titleView() {
    const view = new TextField();
    return Object.assign(view, { setData: (id: number) => void view.set({ text: `title ${id}` }) });
  }

  const SIDES: Record<number, SceneTraits["sides"]> = { 1: undefined, 2: "camp", 3: "guild" };
  // Registered while the tests are being collected, and kept: later tests use types 1 and 3 too.
  for (const [type, sides] of Object.entries(SIDES)) sceneTypes.register(Number(type), { sides });

  test.each([
    [2, { camp: 1 }, Color.D],
    [2, { camp: 2 }, Color.x48deff],
    [3, { familyid: 6 }, Color.xff2d2d],
    [3, { familyid: 5 }, Color.x48deff],
    [3, {}, undefined],
    [1, { familyid: 6, camp: 1 }, undefined],
  ])("in scene type %d the player %j shows the colour of their side, if any", (sceneType, side, color) => {
    const colorOf = (record: object) => {
      const plate = new RoleName();
      plate.updateData({ ...record, uid: 99, name: "ann", isRole: true });
      return within(plate, TextField)[0]?.textColor;
    };
    App.playerVo.familyid = 5;
    scene.sceneType = 0;
    // The colour without sides, measured in scene type 0, is what `undefined` in the table stands
    // for.
    const plain = colorOf({});
    scene.sceneType = sceneType;
    expect(colorOf(side)).toBe(color ?? plain);
  });

  test("a rival who joins the player's guild in the middle of a fight gets a friend's bar again", () => {
    const textures: Record<string, Texture> = {};
    // Gives each name one blank texture of its own, so that comparing objects tells which picture
    // the bar uses.
    const find = vi
      .spyOn(resources, "getTexture")
      .mockImplementation((name) => (textures[name] ??= Texture.blank(60, 5)));
    App.playerVo.familyid = 5;
    scene.sceneType = 3;
    const plate = new RoleName();
    // One plate is updated throughout, so each result must also undo the one before. Guild 0 isn't
    // treated as a rival.
    const bars = [6, 5, 6, 0].map((familyid) => {
      plate.updateData({ uid: 99, name: "ann", isRole: true, familyid });
      return plate.bar.fill.texture === textures["main_json.hp_role1_png"];
    });
    find.mockRestore();
    expect(bars).toEqual([true, false, true, false]);
  });

  test("a title comes to a plate that is older than the titles' own code", () => {
    const title = new PlateTitle();
    // Asked for before anything fills the slot, so the plate must remember the title and make its
    // view later.
    title.show(5);
    // The slot stays filled, and the next test gets its titles from it.
    titleSlot.fill({ createView: titleView, isEffectAppell: () => false });
    App.common.sendOver = true;
    ticker.step(20);
    expect(textsOf(title)).toEqual(["title 5"]);
  });

  test("a player's title comes off where many fight, and on again elsewhere", () => {
    sceneTypes.register(4, { crowded: true });
    const plate = new RoleName();
    const textsIn = (sceneType: number) => {
      scene.sceneType = sceneType;
      plate.updateData({ uid: 99, name: "ann", isRole: true, apid: 5 });
      return textsOf(plate);
    };
    expect([1, 4, 1].map(textsIn)).toEqual([["ann", "title 5"], ["ann"], ["ann", "title 5"]]);

    // The scene is an uncrowded one again, so the quality alone decides here, and the plate must
    // respond without a new `updateData`.
    App.gamesetting.takeStored({ qua: DisplayQuality.Low });
    expect(textsOf(plate)).toEqual(["ann"]);
    App.gamesetting.takeStored({ qua: DisplayQuality.High });
    expect(textsOf(plate)).toEqual(["ann", "title 5"]);
  });
});
