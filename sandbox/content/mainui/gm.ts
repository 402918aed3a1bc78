/*
 * Supplies the title, search hint and button label for GM commands.
 */
import { defineContent } from "../build/defineContent";

export default defineContent({
  texts: { gm_title: "GM指令", gm_search: "按名称或编号查找物品", 538: "执行" },
});
