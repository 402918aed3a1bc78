import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    chat: {
      frame: UIConst.CHAT,
      tabs: {
        local: "本服",
        system: "系统",
      },
    },
  },
});
