import { DOOR_CHAPTER } from "@sandbox/content/pve/timePlay";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { defineScreens } from "@tests/driver/sweep/defineScreens";

/** Behind the chapter at which the door is found, and before its tasks are done. */
const CHAPTER = DOOR_CHAPTER + 3;

export default defineScreens({
  start: (game) => game.login("ann", { seed: (player) => updateProfile(player, { chapter: CHAPTER }) }),
  screens: { tasks: { frame: "SpacetimeDoorFrame" } },
});
