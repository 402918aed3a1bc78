/*
 * Opens a short question with coloured text and a notice of 720 characters, twelve repeated sixty
 * times, each closed by its own button.
 */
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    alert: {
      open: (game) =>
        game.evaluate(({ Alert }) => Alert.show("是否花费<font color=#41ff28>200</font>仙玉购买？", { promptKey: 1 })),
      close: "noBtn",
    },
    longNotice: {
      open: (game) =>
        game.evaluate(({ Alert }) => Alert.show("山中无甲子，寒尽不知年。".repeat(60), { buttons: Alert.YES })),
      close: "yesBtn",
    },
  },
});
