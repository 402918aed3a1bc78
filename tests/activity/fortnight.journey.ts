/*
 * Plays fourteen days in a row and visits each activity type on the first day it is seen running,
 * with the steps that the merged case modules give for it. A claim has paid when the sum of
 * haveGet over the type's tiers has grown on the server. At the end the types met must equal those
 * the templates schedule, so an activity that never opens fails the journey too.
 */
import { ActivityRun } from "@sandbox/server/activity/ActivityRun";
import { charged } from "@sandbox/server/shop/payments";
import { expect, type Game, journey } from "@tests/driver";
import { modulesNamed } from "@tests/driver/modulesNamed";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "@/core/utils/lists";
import { dismissRewards } from "../pve/worldSteps";
import type { defineActivityCases } from "./defineActivityCases";

const HOUR = 3_600_000;
const DAYS = 14;
const YUAN = 648;

const modules = await modulesNamed<ReturnType<typeof defineActivityCases>>(".activities.ts");
/**
 * Where two modules name the same type, the entry of the later one replaces the earlier one whole.
 */
const cases = Object.assign({}, ...modules.map(({ content }) => content)) as ReturnType<typeof defineActivityCases>;

const running = (game: Game) =>
  game.evaluate(({ App }) =>
    App.funny.allList.filter(({ isExist }) => isExist).map(({ type, p5, describe }) => ({ type, group: p5, describe })),
  );

const claimsOf = (game: Game, type: number) =>
  game.onServer((player) => {
    const runs = ActivityRun.all(player).filter(({ activity }) => activity.type === type);
    return sumOf(
      runs.flatMap(({ tiers }) => tiers),
      ({ haveGet }) => haveGet,
    );
  });

journey("a fortnight of activities: each type opens on its day, and pays", async ({ game }) => {
  journey.slow();
  await game.login("veteran");
  // Noon is when meals are served, and long enough after the start for the rewards for time online.
  await game.skip(2.5 * HOUR);
  const met = new Set<number>();
  for (let day = 1; day <= DAYS; day++) {
    const fresh = (await running(game)).filter(({ type }) => !met.has(type));
    // The payment is made once for the day, before the first new page opens, and not at all on a
    // day without new types.
    if (fresh.length > 0) await game.onServer((player) => charged.emit(player, YUAN));
    for (const { type, group, describe } of fresh) {
      // The list was filtered before the loop, so two activities of one type can both be in it;
      // only the first is visited.
      if (met.has(type)) continue;
      met.add(type);
      await journey.step(`day ${day}: ${describe} (${type})`, async () => {
        // A type without a case gets no earning step, the general opener and a tap on the first
        // claimBtn.
        const { open, earn, claim } = cases[type] ?? {};
        await earn?.(game);
        if (open) await open(game);
        else
          await game.evaluate(({ SwitchHelps }, [group, type]) => SwitchHelps.openFunnyFrame(group, type), [
            group,
            type,
          ] as const);
        await game.advance(800);
        const before = await claimsOf(game, type);
        // Null means there is nothing to claim, while a missing claim means the default tap, so
        // the two must not be treated alike.
        if (claim !== null) {
          await (claim ? claim(game) : game.tap("claimBtn[0]"));
          await game.advance(1000);
          expect(await claimsOf(game, type)).toBeGreaterThan(before);
        }
        await dismissRewards(game);
        await game.evaluate(({ App, DispatcherManager }) => {
          DispatcherManager.dispatch("POP_CLOSE");
          App.ui.closeAll();
        });
        await game.advance(500);
      });
    }
    // Whole days keep the hour chosen at the start.
    await game.skip(24 * HOUR);
  }
  const planned = await game.onServer(() => {
    const rows = TemplateManager.getRows("funnytemp").filter(({ schedule }) => schedule.firstDay <= DAYS);
    return [...new Set(rows.map(({ type }) => type))];
  });
  // Both lists are sorted as text, so 10 comes before 9, but in both alike.
  expect([...met].sort()).toEqual(planned.sort());
});
