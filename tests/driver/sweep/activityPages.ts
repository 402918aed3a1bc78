import type { Game } from "../Game";

/** The tab of an activity's page. */
export const activityTab = (type: number): string => `activity_${type}`;

/** Opens the frame of an entry group. */
export const openActivities = (group: number) => (game: Game) =>
  game.evaluate(({ SwitchHelps }, group) => SwitchHelps.openFunnyFrame(group), group);
