/*
 * Describes how to reach the frames of three draw events, with their popups and pages, as data for
 * defineScreens. Each opener first skips to a round of its event; those that need progress then
 * write it straight into the server's run state, and only afterwards does the client open the
 * frame. The tabs are reached by a dispatched event instead of a tap.
 */
import { ActivityRun } from "@sandbox/server/activity/ActivityRun";
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { DRAGON_WISH } from "@/activity/dragonWish/protocol";
import type { DrawEvent, DrawEventPart } from "@/activity/drawEvent/rules";
import { PICK_STAR } from "@/activity/pickStar/protocol";
import { SECRET_AREA } from "@/activity/secretArea/protocol";
import { UIConst } from "@/core/ui/UIConst";

const DAY = 86_400_000;

/**
 * Each part becomes a tab whose opener dispatches FUNNY_PAGE_JUMP with the activity type of that
 * part. The type is looked up on the test's side and handed to the callback as its second
 * argument.
 */
const pagesOf = ({ types }: DrawEvent, ...parts: DrawEventPart[]) =>
  Object.fromEntries(
    parts.map((part) => [
      part,
      {
        open: (game: Game) =>
          game.evaluate(
            ({ DispatcherManager }, type) => DispatcherManager.dispatch("FUNNY_PAGE_JUMP", type),
            types[part],
          ),
      },
    ]),
  );
/**
 * The draw part is not listed as a tab; its type serves comeTo as the sign that the event runs.
 */
const ALL: DrawEventPart[] = ["tasks", "guildTasks", "shop", "packs", "login", "rank", "guildRank"];

/** Goes to the event's next round, unless it runs already. */
async function comeTo(game: Game, { types }: DrawEvent): Promise<void> {
  const isOn = () => game.onServer((player) => ActivityRun.ofType(player, types.draw).length > 0);
  // The server is asked again after each week. The loop ends only when a round is found, so the
  // event has to run on some day that lies whole weeks from the starting day.
  while (!(await isOn())) await game.skip(7 * DAY);
}

/** As after some draws, with a wish left. */
const openDragon = (granted: number) => async (game: Game) => {
  // This has to come first: without a running round, ofType yields no runs and the writes below
  // would change nothing.
  await comeTo(game, DRAGON_WISH);
  await game.onServer((player) => {
    for (const part of ["draw", "tasks", "shop"] as const) {
      for (const { state } of ActivityRun.ofType(player, DRAGON_WISH.types[part])) {
        // Replaces these three fields and leaves the others of actData alone. With openDragon(16)
        // the draw run ends up with p5 as { granted: 16 }, while the tasks and shop runs get an
        // empty p5.
        Object.assign(state.actData, { p1: 40, p2: 1, p5: part === "draw" ? { granted } : {} });
      }
    }
  });
  await game.advance(1000);
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openDragonWish());
};

async function openSecretArea(game: Game): Promise<void> {
  await comeTo(game, SECRET_AREA);
  await game.onServer((player) => {
    for (const { state } of ActivityRun.ofType(player, SECRET_AREA.types.draw)) state.actData.p1 = 55;
  });
  await game.advance(1000);
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openSecretArea());
}

async function openStar(game: Game): Promise<void> {
  await comeTo(game, PICK_STAR);
  await game.advance(1000);
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openPickStar());
}

export default defineScreens({
  async start(game) {
    // The world is already two weeks on when the player logs in. From there comeTo looks at days
    // 14, 21, 28 and so on after the start.
    await game.skip(14 * DAY);
    await game.login("veteran");
  },
  screens: {
    dragonWish: {
      frame: "DragonWishFrame",
      open: openDragon(0),
      popups: { prizes: "helpBtn", cards: "drawBtn[0]" },
      tabs: pagesOf(DRAGON_WISH, ...ALL),
    },
    grownDragon: { frame: "DragonWishFrame", open: openDragon(16) },
    secretArea: {
      frame: UIConst.SECRET_AREA,
      open: openSecretArea,
      popups: { odds: "previewBtn", help: "helpBtn", prizes: "rewardBtn" },
      tabs: pagesOf(SECRET_AREA, ...ALL),
    },
    pickStar: {
      frame: UIConst.PICK_STAR,
      open: openStar,
      popups: { odds: "previewBtn", help: "helpBtn" },
      tabs: pagesOf(PICK_STAR, ...ALL),
    },
  },
});
