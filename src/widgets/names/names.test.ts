/*
 * Checks name plates and titles through their children: whether the still badge is visible, which
 * effect hangs below a view and where it stands. The app is started once, before the tests build
 * their views. Effects are found by class, and their key tells which strip was started.
 */
import { replaceTables } from "@tests/unit/replaceTables";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { type Container, Stage } from "@/engine";
import { MeanEffect } from "../effects/MeanEffect";
import { MovieEffect } from "../effects/MovieEffect";
import { titleView } from "./BaseAppellView";
import { Decoration } from "./Decoration";
import { nameGroup, shortNameGroup } from "./nameGroups";

await startTestApp();

const effectOf = (holder?: Container) => holder?.children.find((child) => child instanceof MeanEffect);

it("keeps a quality given before it is shown, and swaps badge and effect between 6 and 7", () => {
  const plate = new Stage().addChild(nameGroup({ qua: 6 }));
  const shown = () => [plate.parts.quaImg.visible, effectOf(plate)?.key];
  expect(shown()).toEqual([true, undefined]);
  plate.setQuality(7);
  expect(shown()).toEqual([false, "qua_big_7"]);
  // Zero hides only the still badge, which is hidden already, so the strip of 7 stays.
  plate.setQuality(0);
  expect(shown()).toEqual([false, "qua_big_7"]);
  // Going back to 6 takes the effect off the plate instead of hiding it, so no key is found.
  plate.setQuality(6);
  expect(shown()).toEqual([true, undefined]);
});

it.each([
  [nameGroup, 8, 0, [-15, -30]],
  [nameGroup, 10, 5, [-35, -25]],
  [nameGroup, 99, 0, [-15, -20]],
  [shortNameGroup, 8, 5, [-15, -20]],
])("places an animated badge by its quality (%#)", (build, quality, offsetY, place) => {
  const plate = build();
  plate.setQuality(quality, offsetY);
  expect([effectOf(plate)?.x, effectOf(plate)?.y]).toEqual(place);
});

it("keeps a title's animation running when it is shown again, and lets only fine titles glint", () => {
  replaceTables({ appelltemp: { 1: { tid: 1, quality: 5 }, 2: { tid: 2, quality: 6, animated: 1 } } });
  const title = titleView();
  const animation = () => effectOf(title.children.find((child) => child instanceof Decoration));
  const glints = () => title.children.some((child) => child instanceof MovieEffect);

  title.setData(2);
  const running = animation();
  title.setData(2);
  // `toBe` asks for the very same object: a restart would have disposed the effect and made a new
  // one.
  expect(animation()).toBe(running);
  expect([running?.key, glints()]).toEqual(["appell_2", true]);

  title.setData(1);
  expect([animation(), glints()]).toEqual([undefined, false]);
});
