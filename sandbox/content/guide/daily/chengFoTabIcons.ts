import { chengFoTabIcon } from "@/guide/chengfo/tabIcon";
import type { TabKey } from "@/widgets/kit/Tab";
import { skillIcon } from "../../art/recipes/skillIcon";

/** The icon of a tab of the way to enlightenment, lit and unlit. */
export const chengFoTabIcons = (key: TabKey, ...[subject, tone]: Parameters<typeof skillIcon>) => ({
  [chengFoTabIcon(key)]: skillIcon(subject, tone),
  [chengFoTabIcon(key, "off")]: skillIcon(subject, "ink"),
});
