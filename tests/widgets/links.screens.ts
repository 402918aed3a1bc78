/*
 * Declares the link choice and the link alert for the sweep. The start step adds the sample links
 * without a switch id, so their openType is undefined.
 */
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  async start(game) {
    await game.login("veteran");
    await game.evaluate(({ addSampleLinks }) => addSampleLinks());
  },
  screens: {
    linkChoice: { open: (game) => game.evaluate(({ TaskHelp }) => void TaskHelp.skip("9001,9002")) },
    linkAlert: {
      open: (game) =>
        game.evaluate(({ Alert }) =>
          Alert.showJump("灵草不足，<font color=#41ff28><u>前往后山</u></font>采集", { jumpid: 9001 }),
        ),
      close: "noBtn",
    },
  },
});
