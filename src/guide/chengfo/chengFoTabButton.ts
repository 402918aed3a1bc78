import { Language } from "@/core/text/Language";
import { IconTabButton } from "@/widgets/frame/IconTabButton";
import type { TabKey } from "@/widgets/kit/Tab";
import { chengFoTabIcon } from "./tabIcon";

/** Makes the button of a tab of the way to enlightenment, whichever feature adds it. */
export const chengFoTabButton = (key: TabKey, label: string) => (): IconTabButton =>
  new IconTabButton(Language.getString(label), (selected) => chengFoTabIcon(key, selected ? undefined : "off"));
