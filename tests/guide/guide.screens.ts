/*
 * Lists the story scenes, the call frame and the guide arrow for the screen sweep, each with a way
 * to open it and to clear it away again. The login has stories switched on, as three of the
 * screens are stories.
 */
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { pointAtBag } from "./steps";

const story = (key: string) => ({
  async open(game: Game) {
    // The key goes in as an argument because the function runs in the page, out of reach of the
    // outer variable.
    await game.evaluate(({ App }, key) => App.story.play(key), key);
    await game.advance(1500);
  },
  close: (game: Game) => game.evaluate(({ App }) => App.story.stopStory()),
});

export default defineScreens({
  start: (game) => game.login("veteran", { stories: true }),
  screens: {
    storyTalk: story("opening_silencer"),
    storyNarration: story("opening_prologue"),
    storyPictures: story("opening_fall"),
    callFrame: {
      open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("NewbieCallFrame", ["c", "lantern_spirit"])),
      close: "NewbieCallFrame",
    },
    guideArrow: {
      open: pointAtBag,
      close: (game) => game.evaluate(({ App }) => App.novice.dispose()),
      floating: ["ArrowTip"],
    },
  },
});
