import { DAY } from "@sandbox/server/runtime";
import type { Game } from "../Game";

/** The tab of an activity's page. */
export const activityTab = (type: number): string => `activity_${type}`;

/** Opens the frame of an entry group. */
export const openActivities = (group: number) => (game: Game) =>
  game.evaluate(({ SwitchHelps }, group) => SwitchHelps.openFunnyFrame(group), group);

/** A screen's `prepare`: waits for the activity's next day, unless it runs already, as on a further visit. */
export const awaitActivity = (type: number) => async (game: Game) => {
  const isRunning = () =>
    game.evaluate(({ App }, type) => App.funny.getExistFunnyVoByType(type)?.isProcessing === true, type);
  while (!(await isRunning())) await game.skip(DAY);
};
