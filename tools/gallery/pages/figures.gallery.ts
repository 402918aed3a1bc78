/*
 * Shows dressed figures: two still ones above, and below them two parades of players and monsters
 * that run through their actions. A parade takes any items together with a `dress` callback, which
 * is how full looks and single model names share the same code. A repeating timer owned by the row
 * sets action and direction for all its views, so the figures of a row stay in step.
 */
import { GApp } from "@/core/GApp";
import { Container, group, ticker } from "@/engine";
import { page, panel } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils, type Look } from "@/world/avatar/FigureUtils";
import { FigureBattleView } from "@/world/avatar/figures/FigureBattleView";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { defineGalleryPage } from "../GalleryPage";

const { ACTION_STAND, ACTION_WALK, ACTION_ATTACK_I, ACTION_ATTACK_II, ACTION_DIE, PART_WEAPON, DIR_NUM } = AvatarConsts;

const WIDTH = 470;
const ROUTINE = [ACTION_WALK, ACTION_ATTACK_I, ACTION_ATTACK_II, ACTION_STAND, ACTION_DIE];
const BEAT = 900;

const PLAYERS: Look[] = [{ sex: 1 }, { sex: 2 }, { sex: 1, b: 102, w: 202 }, { sex: 2, b: 103, w: 204, wing: 302 }];
const MONSTERS = ["m101", "m102", "m105", "m106", "m108"];

function showcase() {
  const rider = new FigureView().set({ x: 190, y: 320, scale: 0.85 });
  FigureUtils.updateAvatar({ sex: 2, wing: 301, m: 401 }, rider);
  const weapon = new FigureView().set({ x: 410, y: 290, scale: 0.85 });
  weapon.updatePart(203, PART_WEAPON);
  return group({ width: WIDTH, height: 320 }, rider, weapon);
}

/** A row of figures that go through every action, and turn a step after each round. */
function parade<Item>(items: Item[], height: number, dress: (view: FigureBattleView, item: Item) => void) {
  const row = new Container();
  const views = items.map((item, index) => {
    // Divides the width into equal slots and stands each figure at 0.4 of its slot: four players
    // stand at 47, 164.5, 282 and 399.5.
    const view = row.addChild(new FigureBattleView().set({ x: ((index + 0.4) * WIDTH) / items.length, y: height - 8 }));
    dress(view, item);
    return view;
  });
  const start = GApp.timer;
  row.own(
    ticker.every(BEAT, () => {
      // Derives the beat from elapsed time instead of counting calls, so a late call skips ahead
      // rather than falling behind. A call at about 900 ms gives 1 - 1 = 0, and rounding absorbs a
      // delay of less than half a beat.
      const beat = Math.round((GApp.timer - start) / BEAT) - 1;
      for (const view of views) {
        // Moves on once per five beats and stays within 1 to DIR_NUM. With eight directions, beats
        // 0 to 4 give 2, beats 30 to 34 give 8, and beats 35 to 39 wrap round to 1.
        view.direction8 = ((Math.floor(beat / ROUTINE.length) + 1) % DIR_NUM) + 1;
        view.setAction(ROUTINE[beat % ROUTINE.length] ?? ACTION_STAND);
      }
    }),
  );
  return group({ width: WIDTH, height }, row);
}

export default defineGalleryPage({
  title: "人物",
  needsGame: true,
  build: () =>
    page(
      { gap: 12 },
      panel(showcase()),
      panel(
        parade(PLAYERS, 150, (view, look) => FigureUtils.updateAvatar(look, view)),
        parade(MONSTERS, 120, (view, model) => view.updatePart(model)),
      ),
    ),
});
