import { App } from "@/core/App";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asTexts } from "@/core/config/configParsers";
import { isopen } from "@/core/switches/switchTests";
import { isAllowed } from "../frame/listedActivities";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { themeOf } from "./themes";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What the temporary button may offer, the first first: activity types and the keys of their pictures. */
    TOP_FUNNY_SHOWCONFIG: (readonly [type: number, icon: string])[];
  }
}
ConfigManager.instance.define("TOP_FUNNY_SHOWCONFIG", (raw) =>
  asTexts(raw).map((row) => {
    const [type, icon = ""] = row.split(",");
    return [Number(type), icon] as const;
  }),
);

/** The theme week's next activity with something left. The gifts for time online have a button of their own until then. */
export function temporaryOffer(): { activity: FunnyVo; icon: string } | undefined {
  for (const [type, icon] of App.config.getDataByName("TOP_FUNNY_SHOWCONFIG") ?? []) {
    const activity = App.funny.getExistFunnyVoByType(type);
    if (!activity || !isAllowed(activity) || App.funny.checkHasGetOver(activity)) continue;
    const theme = themeOf(activity);
    if (theme && !isopen(theme.switchId, false)) continue;
    return type === ActivityType.ThemeOnlinePack ? undefined : { activity, icon };
  }
  return undefined;
}
