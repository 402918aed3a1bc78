import { Language } from "@/core/text/Language";
import { IconTabButton } from "@/widgets/frame/IconTabButton";
import type { RankType } from "../RankType";
import { rankTabIcon } from "../rankArt";

/** The tab of a list, or of the lists that it leads. */
export const rankTabButton = (labelKey: string, type: RankType): IconTabButton =>
  new IconTabButton(Language.getString(labelKey), (selected) => rankTabIcon(type, selected));
