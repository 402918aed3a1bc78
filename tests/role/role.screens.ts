import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    role: {
      frame: UIConst.ROLE,
      popups: { attributes: "lockAttrBtn" },
      tabs: { heads: "RoleFrame > headBtn", frames: "frameBtn" },
    },
  },
});
