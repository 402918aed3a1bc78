import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    bag: { frame: UIConst.BAG, tabs: { smelting: "smeltingBtn" } },
  },
});
