/*
 * Supplies the drawn title and the closing hint for the screen that celebrates an activation.
 */
import { lettering } from "../art/recipes/lettering";
import { defineContent } from "../build/defineContent";

export default defineContent({
  texts: { activation_close: "点击任意位置继续" },
  sheets: {
    activation: {
      group: "CardAndSkillActivityFarme",
      frames: { activation_title: lettering("恭喜激活", { size: 52, clouds: true }) },
    },
  },
});
